// Plays a dialogue, line by line, and tells whoever asked how it ended. Most are played only once.
//
//   UISpeak::Show(4, {*this, [](bool wasPlayed) { ... }});
//
// Four dialogues lead to an offer on the road. Their callbacks hear true when the hero has got what was offered.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "ui/shell/remote/IptvPanel.h"

class UIModelHelper;
class UISpeakItem;
struct SpeakItem;
struct SpeakModelLevel;

class UISpeak final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UISpeak> instance;
  static constexpr const char* Name = "UISpeak";
  static constexpr int GamePush_Start = 6000;  // the dialogue of a level's wings: this + the level's number

  // True when it plays. `callbackProgress` hears the number of each line, and their count at the end; -1 when there is nothing
  // to play.
  static bool Show(int speakId, const Callback<bool>& callback = {}, const std::string& key = {},
                   const Callback<int>& callbackProgress = {}, int soundID = -1);
  static bool ShowStory(int speakId, const Callback<bool>& callback, const std::string& key = {});
  static void Hide();

  // A dialogue with the number -1 is left out.
  static bool ShowPush_Pet(int speakID, const Callback<bool>& callback, Vec3 screenPos,
                           const std::string& key = {});
  static bool ShowPush_Equipment(int speakID, const Callback<bool>& callback, Vec3 screenPos,
                                 const std::string& key = {});
  static bool ShowPush_Wing(int speakID, const Callback<bool>& callback, Vec3 screenPos,
                            const std::string& key = {});
  static bool ShowPush_WingSpecial(const Callback<bool>& callback, const Callback<>& callbackWing,
                                   Vec3 screenPos, const std::string& key = {});

  std::vector<Ref<UISpeakItem>> m_listSpeakItem;  // the bubbles, by the number in a line
  std::vector<Ref<Object>> m_listObjectModel;     // speakers who are no item
  Ref<Object> m_objectBackground, m_objectBreak;
  Ref<Object> m_objectPoint;  // in the bubble that is shown

  void OnClickNextStep();
  void OnClickBreak();  // to the end of the dialogue
  void ShowPoint() { m_objectPoint->setActive(true); }
  void OnTouch();
  bool OnPressedConfirm() override { return OnTouch(), true; }
  void OnClose() override { OnClickBreak(); }

  void onCreated() override { instance = this; }

 private:
  using Offer = void (*)(const Callback<bool>& callback, Vec3 screenPos);
  static bool offer(int speakID, const Callback<bool>& callback, Vec3 screenPos, const std::string& key,
                    Offer show);

  void start(int speakId, const Callback<bool>& callback, const std::string& key,
             const Callback<int>& progress);
  void Refresh();
  void showFigure(const SpeakItem& line, UIModelHelper& view);
  void finish(bool wasPlayed);

  Callback<bool> m_callback;
  Callback<int> m_callbackProgress;
  std::shared_ptr<SpeakModelLevel> m_speakLevel;
  std::string m_key;
  int m_progress = 0;
};
