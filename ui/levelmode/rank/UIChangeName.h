// Asks for the name under which the player stands in rank lists.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/ui/TextInput.h"
#include "ui/shell/remote/IptvPanel.h"

class UIChangeName final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIChangeName> instance;
  static constexpr const char* Name = "UIChangeName";

  static void Show();
  static bool s_isFirstTime();  // the player was never asked

  Ref<TextInput> m_input;

  void OnClickGet();
  void OnClose() override;

  void onCreated() override { instance = this; }

 private:
  void showRanks();
};
