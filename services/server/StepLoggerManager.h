// Once told the server which steps of the start-up were reached. Old callers still find it, and it remembers what they mark as
// sent.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class StepLoggerManager final : public Component {
 public:
  static const Class description;
  static StepLoggerManager& Instance();

  int version = 0;  // each has marks of its own
  std::string appId = "-1", channelId = "0", imei;
  bool printSendData = false;

  void SendStep(int step);  // only warns
  void SaveStepSaved(int step);
  bool IsStepSend(int step) const;

  void onCreated() override;

 private:
  std::string keyOf(int step) const;

  static inline Singleton<StepLoggerManager> _instance;
};
