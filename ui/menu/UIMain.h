// The main menu, from which the player goes to a fight. So far it has the way to the first one.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"

class UIMain final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIMain> instance;
  static constexpr const char* Name = "UIMain";

  static void Show(bool isVideoFirst, bool isShowUnlock, int showIndex, bool isShowModel);

  static int ShowIndex();  // of the role whom the menu is about

  void OnClickStartGame();
  void OnClose() override;  // back to the cover

  void onCreated() override { instance = this; }
};
