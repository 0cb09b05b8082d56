// Takes the game's statistics, one record after the other: it is opened, filled field by field, and sent.
#pragma once

#include <string>

#include "engine/device/DeviceClass.h"
#include "services/logs/LogType.h"

namespace ServerLib_LOG {

class ILog {
 public:
  virtual ~ILog() = default;
  virtual void doInitLog() {}
  virtual void InitLog(LogType /*type*/) {}
  virtual void CallMethod(const std::string& /*setter*/, const DeviceValue& /*value*/) {}
  virtual void SendLog(LogType /*type*/) {}

  // Whole records in one call, for services that take them so. None does: the setters above carry the same.
  using Text = const std::string&;
  virtual void sendPlayLog(Text /*baseData*/, int /*score*/, int /*game_star*/, int /*coin*/,
                           int /*distance*/, int /*game_level*/, int /*resurrect_count*/, Text /*cost*/,
                           int /*diamond*/, int /*code*/, Text /*items*/, int /*time*/, int /*path*/) {}
  virtual void sendConsumeLog(bool /*isBuy*/, Text /*baseData*/, int /*costItemId*/, int /*itemId*/,
                              int /*curLv*/, int /*costNum*/, int /*path*/, int /*maxLv*/) {}
  virtual void sendPaymentLog(int /*chargeId*/, Text /*baseData*/, float /*money*/, int /*curLv*/,
                              int /*path*/, int /*maxLv*/) {}
  virtual void SendCollectInfo(int /*type*/, Text /*message*/, int /*model*/) {}
  virtual void SendTmpLog(Text /*baseData*/, Text /*message*/, int /*type*/, int /*level*/, Text /*petId*/) {}
  virtual void SendDebugLog(Text /*baseData*/, int /*uniqueId*/, int /*page*/, Text /*param*/) {}
  virtual void SendPageLog(bool /*isPage*/, Text /*from*/, Text /*to*/, Text /*mark*/) {}
};

}  // namespace ServerLib_LOG
