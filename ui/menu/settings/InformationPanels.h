// Texts about the game, most of which the device brings along.
#pragma once

#include "engine/ui/Text.h"
#include "ui/shell/remote/IptvPanel.h"

class UIHelp final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "UIHelp";
  static void Show();

  Ref<Text> help;
  Ref<Text> labPlayerID;

  void onFirstFrame() override;
  void OnClose() override;
};

class AboutUI final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "AboutUI";
  static void Show();

  Ref<Text> other;

  void onEnabled() override;
  void OnClose() override;
};

// For whom the game is meant.
class AgeUI final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "AgeUI";
  static void Show();

  void OnClose() override;
};

// Asks the player to read the terms, or to leave.
class UserPolicyPanel final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "UserPolicyPanel";
  static void Show();

  void OnClickPolicyDetail();
  void OnClicklegalProvisions();
  void OnclickExit();
  void OnClose() override;
};
