// Starts the maker's services once payments are possible, and connects them with the panels. The device knows its object by
// the name "TavrinManager".
#pragma once

#include "engine/base/Global.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Signal.h"
#include "services/facade/LanguageInf.h"
#include "services/facade/SDKEvents.h"
#include "services/facade/UIInf.h"

class LogSender;
class TavrinSDK;

class TavrinManager : public Component {
 public:
  static const Class description;
  static inline Singleton<TavrinManager> instance;

  Ref<TavrinSDK> tavrinSDK;
  Ref<LogSender> logSender;

  void RegisterUIInf(const Ref<UIInf>& inf) { mUIInf = inf; }
  static UIInf& ui();
  static void RegisterLanguageInf(std::shared_ptr<LanguageInf> inf);
  static const LanguageInf& language() { return **mLanguageInf; }
  static void RegisterSDKEvents(std::shared_ptr<SDKEvents> evt) { *mEvents = std::move(evt); }
  static inline Global<std::shared_ptr<SDKEvents>> mEvents;  // none until there is one

  // The device has opened a dialog of its own (true), or closed it.
  static inline Global<Signal<bool>> OnSDKDialogShowEvent;
  // The same with the number of those that are open now.
  static inline Global<Signal<bool, int>> OnSDKDialogShowEvent2;
  static inline Global<int> dialogCount;
  void SDKDialogShow(std::string text);

  void onCreated() override;
  void onFirstFrame() override;

 private:
  void start();

  Ref<UIInf> mUIInf;
  static inline Global<std::shared_ptr<LanguageInf>> mLanguageInf{std::make_shared<LanguageInf>()};
};
