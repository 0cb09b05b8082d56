// Hears the publisher's services and tells `callback`. The device knows its object by the name "JavaCallback11".
#pragma once

#include <memory>

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "services/publisher/SDKCallback.h"

class SDKCallbackInf : public Component {
 public:
  static const Class description;
  static inline Singleton<SDKCallbackInf> instance;
  static void open();

  std::shared_ptr<SDKCallback> callback;  // none unless somebody wants to know

  void onMailCountChanged(std::string text);
  void giveUserReward(std::string text);
  void reduceUserItems(std::string text);
  void commonMethod(std::string text);
  void onGotPackListData(std::string text);
  void onGotCDKey(std::string text);
  void jumpPage(std::string text);
  void UseUIMode(std::string text);

  void onCreated() override;
};
