// The settings: sound on and off, and the ways to what the game has to say about itself.
#pragma once

#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "ui/shell/remote/IptvPanel.h"

class UISet final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "UISet";

  static void Show();

  Ref<Toggle> musicToggle;  // on: the game is silent
  Ref<Text> beiAnText;      // the number of the game in the state's register

  void OnClickMusic(bool isMute);
  void OnClickHelp();
  void OnClickAbout();
  void OnClickSecret();
  void OnClickUserAgent();
  void OnClickAccount();
  void OnClickInfo();
  void OnClickSDK();
  void OnClose() override;

  void onEnabled() override;
};
