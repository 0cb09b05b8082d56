// Asks whether to buy the coins or diamonds that are missing. Whoever shows it goes on by himself.
//
//   PayConfirmDialog::Show(ItemID::Coin, 500, {*this, &Shop::buyCoins, false});
#pragma once

#include "core/toolkit/Answer.h"
#include "engine/base/Singleton.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/shell/remote/IptvPanel.h"

class PayConfirmDialog final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<PayConfirmDialog> instance;
  static constexpr const char* Name = "PayConfirmDialog";

  static void Show(int itemId, int nums, Answer<bool> callback);
  void ShowPage(int itemId, int nums, Answer<bool> callback);

  void OnConfirm() { close(true); }
  void OnClose() override { close(false); }

  Ref<Image> spLogo;
  Ref<Text> labMessage;
  int itemId = 0, nums = 0;  // what is missing

  void onCreated() override { instance = this; }

 private:
  void close(bool isConfirmed);
  Answer<bool> callback;
};
