// Before his first duel the player chooses a name and a picture.
#pragma once

#include "engine/ui/TextInput.h"
#include "ui/shell/remote/IptvPanel.h"

class LoginPlayerInfoPanel final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "LoginPlayerInfoPanel";

  static void Show();
  void OnComfirmClick();
  void OnCancelClick();
  void OnClose() override { OnCancelClick(); }

  Ref<TextInput> m_nickName;

  void onCreated() override;
  void onEnabled() override;

 private:
  void chooseAvatar();
  void registerPlayer(const std::string& name);
};
