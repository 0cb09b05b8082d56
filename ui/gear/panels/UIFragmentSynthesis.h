// Puts a thing together from its fragments: a row of slots shows how many the player has, and a button takes them. Nothing else
// pays here.
//
//   view->init(role, TypeButtonPay::Unlock);            // roles and backpacks
//   view->init(weapon, TypeButtonPay::QuickReborn);     // the next weapon of the line
#pragma once

#include "core/events/ItemEvents.h"
#include "core/items/IPayData.h"
#include "ui/shop/buttons/ButtonPayConfig.h"

class RewardItemUI;
class UIModelHelper;

class UIFragmentSynthesis final : public Component {
 public:
  static const Class description;

  void init(std::shared_ptr<IPayData> payData, TypeButtonPay type);
  void Refresh();
  void OnClickGet();

  // Set by the layout; the last two are the captions while something can be bought, and afterwards.
  std::vector<Ref<RewardItemUI>> m_listReward;
  Ref<UIModelHelper> m_model;
  Ref<ButtonPayConfig> m_button;
  std::string m_stringPay = "合 成", m_stringGet = "已拥有";

  void onEnabled() override;

 private:
  // What a press does; `Other` when there is nothing left to buy.
  struct Deal {
    DealReason reason = DealReason::Other, logged = DealReason::Other;
    int toLevel = 0;
  };
  Deal deal() const;
  int payID() const;
  void RefreshReward();
  void RefreshModel();
  void RefreshButton();
  void OnItemUpgradeEvent(const ItemUpgradeEvent& event);

  std::shared_ptr<IPayData> m_data;
  std::shared_ptr<PayConfigItem> m_payItem;
  TypeButtonPay m_type = TypeButtonPay::None;
};
