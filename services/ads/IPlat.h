// What the advertisements ask of the device. Its answers come to `LoadEvents`.
#pragma once

#include <vector>

#include "core/toolkit/LateCallback.h"
#include "engine/storage/Json.h"
#include "services/ads/AdDetail.h"

class IPlat {
 public:
  virtual ~IPlat() = default;

  // The device can show one of that type.
  virtual bool HasAdType(const std::string& platform, AdType type) const = 0;
  virtual void ShowAd(int position, AdType pool, const AdDetail& unit) = 0;
  virtual void GetAdConfig(const LateCallback<std::string>& answer) = 0;
  virtual std::string GetDefaultAdConfig() = 0;
  virtual void LoadAd(AdType pool, const std::vector<AdUnit>& units) = 0;
  virtual void setEventObjName(const std::string& name) = 0;  // the object that hears what becomes of a unit

  // Statistics.
  virtual void SendWQLog(const std::string& platform, int type, int position, const std::string& message,
                         const std::string& unit) = 0;
  virtual void SendFirebaseLog(const std::string& category, const std::string& action) = 0;
  virtual void SendFacebookLog(const std::string& eventName, const std::string& data) = 0;
  virtual void log(const std::string& message) = 0;

  static Json ToJson(AdType pool, const AdDetail& unit);
};

struct PlatManager {
  static IPlat& CurrentPlat();  // while the level editor is running, one that does nothing
};
