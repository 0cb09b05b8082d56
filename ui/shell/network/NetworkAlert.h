// Tells the player that there is no network.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"

class NetworkAlert : public IptvPanel {
 public:
  static const Class description;

  void OnConfirm();
  void OnClose() override { OnConfirm(); }
};

class NoNetworkAlertViewUI final : public NetworkAlert {
 public:
  static const Class description;
  static inline Singleton<NoNetworkAlertViewUI> instance;

  void onCreated() override { instance = this; }
};
