// Tells customers of China Unicom how they pay.
#pragma once

#include "ui/shell/remote/IptvPanel.h"

class CUUserPanel final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "CUUserPanel";
  static void Show();  // above all others

  void OnClickConfirm() { OnClose(); }
  void OnClose() override;
};
