// Hears how an advertisement of the publisher's own service has ended. So far no scene has it.
#pragma once

#include "engine/base/Callback.h"
#include "engine/scene/Component.h"
#include "services/ads/ZLQSDK.h"

class VkxAdResultCallback : public Component {
 public:
  static const Class description;

  // The number is the reward, or the seconds until there is another one.
  Callback<bool, PushType, AdPlayResultCode, float> OnResultEvt;

 private:
  void OnSuccess(std::string type) { tell(type, AdPlayResultCode::成功); }
  void OnVIPSkip(std::string type) { tell(type, AdPlayResultCode::VIP跳过); }
  void OnFail(std::string type) { tell(type, AdPlayResultCode::未知); }
  void OnSkip(std::string type) { tell(type, AdPlayResultCode::跳过); }
  void OnNoData(std::string type) { tell(type, AdPlayResultCode::无数据); }
  void OnPlaying(std::string type) { tell(type, AdPlayResultCode::其他广告播放中); }
  void OnLimit(std::string type) { tell(type, AdPlayResultCode::上限); }
  void OnCD(std::string text) { tellWithNumber(text, AdPlayResultCode::CD); }
  void OnZLQWallReward(std::string text) { tellWithNumber(text, AdPlayResultCode::成功); }

  void tell(const std::string& type, AdPlayResultCode code, float number = 0);
  void tellWithNumber(const std::string& text, AdPlayResultCode code);
};
