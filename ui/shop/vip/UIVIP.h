// Shows a VIP level with what it brings, sells it, and hands out its gifts, once a day.
//
//   UIVIP::Show(PayPosCustom::主界面);
//
// A VIP sees his own level until he has taken today's gifts, and then the next one.
#pragma once

#include "core/events/ItemEvents.h"
#include "engine/base/Singleton.h"
#include "engine/ui/Text.h"
#include "ui/shell/remote/IptvPanel.h"
#include "ui/shop/pay/PayPosCustom.h"

class ButtonPayConfig;
class RewardItemUI;
class UIModelHelper;
class UITimer;
struct VipMessage;

class UIVIP final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIVIP> s_instance;
  static constexpr const char* c_name = "UIVIP";

  static void Show(PayPosCustom payPos);  // in front of all others

  void init(PayPosCustom payPos, int level);  // -1: the level of which the player can have something next
  void Refresh();
  void OnClickButtonOne();
  void OnClose() override;

  // Set by the layout.
  Ref<UIModelHelper> m_model;
  Ref<Text> m_labelVIPName, m_labelAddtion, m_textVIPTips;
  std::vector<Ref<RewardItemUI>> m_listDailyRewards;
  Ref<ButtonPayConfig> m_buttonOne;
  std::string m_stringUnlock, m_stringUpgrade, m_stringGet, m_stringGetNot;  // buy, buy the next; take, taken
  std::string m_stringVIPFormat = "{0}";                                     // with the name of the level
  Ref<UITimer> m_timer;

  void onCreated() override { s_instance = this; }
  void onEnabled() override;
  void onDisabled() override;

 private:
  bool isOwned() const;
  void RefreshButton();
  void RefreshTimer();
  void onTableUpdate();
  void onCountChanged(const ItemCountChangeEvent& event);
  void bought(bool isPaid);
  void getDailyRewards(float delay);

  std::shared_ptr<VipMessage> m_vipMessage;
  int m_level = 1;
  PayPosCustom m_payPos = PayPosCustom::None;
};
