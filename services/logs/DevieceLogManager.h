// Serves those who report the steps of a start to the device. Nobody reads these reports any more, so none is sent.
#pragma once

#include "engine/base/Lazy.h"

class DevieceLogManager {
 public:
  static inline Lazy<DevieceLogManager> instance;

  void sendStepLog(int /*step*/) {}
  void SendEnterGameStep() {}
  void SendLoadingStart() {}
  void SendLoadingFinish() {}
  void SendFinish() {}
  void SendLoadingGameStep() {}
  void SendStartGameStep() {}
  bool NeedSendStep() const { return false; }
};
