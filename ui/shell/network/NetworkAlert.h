// Tells the player that there is no network.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/shell/panels/PanelNames.h"
#include "ui/shell/remote/IptvPanel.h"

class NetworkAlert : public IptvPanel {
 public:
  static const Class description;
  // The subclass inherits this name, so OnConfirm hides the same panel for both.
  static constexpr const char* Name = PanelNames::NoNetworkAlertView;

  void OnConfirm();
  // Closing goes the same way as confirming, so a change to OnConfirm changes both.
  void OnClose() override { OnConfirm(); }
};

class NoNetworkAlertViewUI final : public NetworkAlert {
 public:
  static const Class description;
  static inline Singleton<NoNetworkAlertViewUI> instance;

  void onCreated() override { instance = this; }
};
