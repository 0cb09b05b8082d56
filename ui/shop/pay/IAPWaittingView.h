// Lies over everything while the device asks for money, until it says how that ended. Whoever waits for long can close it: what he
// has paid for comes all the same.
#pragma once

#include "engine/base/Routine.h"
#include "ui/shell/remote/IptvPanel.h"

class IAPWaittingView final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "IAPWaittingView";

  static void install(Component& owner);  // from now on payments show it, as long as the owner lives

  Ref<Object> m_closeButton;
  float delay = 30;  // seconds until it is seen

  void OnClickClose();
  void OnClose() override;

  void onEnabled() override;

 private:
  Routine showCloseButton();
  RoutineSlot m_waiting;
};
