// Asks a player who lacks a privilege whether to become a VIP, or one of the next level.
//
//   if (!VIPManager::instance->isVip()) VIPPurchaseUI::Show("青铜VIP");
#pragma once

#include "core/events/ItemEvents.h"
#include "engine/base/Singleton.h"
#include "engine/ui/Text.h"
#include "ui/shell/remote/IptvPanel.h"
#include "ui/shop/buttons/ButtonPayConfig.h"

class VIPPurchaseUI final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<VIPPurchaseUI> instance;
  static constexpr const char* Name = "VIPPurchasePanel";

  static void Show(const std::string& vipName, int depth = -1);  // -1: in front of all others

  std::string vipName;
  Ref<Text> message, labVipName;
  Ref<ButtonPayConfig> m_buttonBuy;  // with the price

  void OnClickPurchaseVIPButton();
  void OnClickCloseButton();
  void OnClose() override { OnClickCloseButton(); }

  void onCreated() override { instance = this; }
  void onEnabled() override;

 private:
  void refresh();
  void onCountChanged(const ItemCountChangeEvent& event);
  void paid(bool isPaid);
};
