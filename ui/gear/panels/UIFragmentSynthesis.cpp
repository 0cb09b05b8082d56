/*
 * Shows what one purchase with fragments costs and carries it out. init fixes the thing, the kind
 * of purchase and its price record; deal() then works out from the present state of the thing what
 * a press would bring, and both the button and OnClickGet ask it. Once the fragments are spent,
 * the deal goes to the thing and the view is drawn anew. An upgrade event for the same item
 * redraws it too.
 */
#include "ui/gear/panels/UIFragmentSynthesis.h"

#include "core/events/GameEventDispatcher.h"
#include "core/items/ItemManager.h"
#include "engine/scene/Class.h"
#include "services/prices/PayConfigManager.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/shell/widgets/Counts.h"
#include "ui/shell/widgets/RewardItemUI.h"
#include "ui/shop/pay/PayFlow.h"

const Class UIFragmentSynthesis::description =
    Class::of<UIFragmentSynthesis>("UIFragmentSynthesis")
        .FIELDS(UIFragmentSynthesis, m_listReward, m_model, m_button, m_stringPay, m_stringGet)
        .operation("OnClickGet", &UIFragmentSynthesis::OnClickGet);

namespace {

const Rgba kLacking{0.8f, 0.8f, 0.8f, 1};

// Weapons come in lines of three. Each one that the player has can become the next.
DealReason evolutionOf(const EquipmentConfig& weapon) {
  if (!weapon.isGet() || weapon.ShowIndex() == 0) return DealReason::Other;
  // The next weapon of a line has the item id that follows, so 102 comes after 101. If there is no
  // such weapon, or the player has it already, nothing is left to evolve into.
  auto next = EquipmentManage::instance->getEquipmentByItemID(weapon.itemID + 1);
  if (!next || next->isGet()) return DealReason::Other;
  return weapon.ShowIndex() == 1 ? DealReason::Evolution : DealReason::SuperEvolution;
}

}  // namespace

void UIFragmentSynthesis::onEnabled() {
  GameEventDispatcher::listen<ItemUpgradeEvent>(*this, &UIFragmentSynthesis::OnItemUpgradeEvent);
}

void UIFragmentSynthesis::OnItemUpgradeEvent(const ItemUpgradeEvent& event) {
  // Listening starts when the view is enabled, which may be before init has set the thing.
  if (m_data && m_data->Iitem()->itemId == event.itemId) Refresh();
}

void UIFragmentSynthesis::init(std::shared_ptr<IPayData> payData, TypeButtonPay type) {
  m_data = std::move(payData);
  m_type = type;
  m_payItem = PayConfigManager::instance->getPayConfig(payID());
  Refresh();
}

int UIFragmentSynthesis::payID() const {
  switch (m_type) {
    case TypeButtonPay::Unlock:
      return m_data->getPayConfigIDUnlock();
    case TypeButtonPay::QuickUpgrade:
      return m_data->getPayConfigIDQuickUpgrade();
    case TypeButtonPay::QuickReborn:
      return m_data->getPayConfigIDQuickReborn();
    default:
      return m_data->getPayConfigIDUpgradeByLevel(GameHelper::getLevel(*m_data));
  }
}

// An empty Deal means that nothing is on offer. The two reasons differ just for a quick upgrade:
// the log names it as such, while the thing gets a plain Upgrade with the final level worked out
// here.
UIFragmentSynthesis::Deal UIFragmentSynthesis::deal() const {
  using enum DealReason;
  const IPayData& thing = *m_data;
  if (m_type == TypeButtonPay::Unlock)
    return thing.isGet() ? Deal{} : Deal{Unlock, Unlock, thing.getMinLevel()};
  if (m_type == TypeButtonPay::QuickReborn) {
    if (auto* weapon = dynamic_cast<const EquipmentConfig*>(&thing)) {
      DealReason evolution = evolutionOf(*weapon);
      if (evolution == Other) return {};
      return {evolution, evolution, GameHelper::termsOf(thing, evolution).toLevel};
    }
    int level = GameHelper::getRebornLevel(thing) + 1;
    return GameHelper::isRebornMax(thing) ? Deal{} : Deal{Upgrade, Upgrade, level};
  }
  if (GameHelper::isMaxLevel(thing)) return {};
  // The limit rises with each rebirth: a maximum of 10 and one rebirth give 10 * (1 + 1) = 20.
  if (m_type == TypeButtonPay::QuickUpgrade)
    return {Upgrade, QuickUpgrade, thing.getMaxLevel() * (GameHelper::getRebornCount(thing) + 1)};
  return {Upgrade, Upgrade, GameHelper::getLevel(thing) + 1};
}

void UIFragmentSynthesis::Refresh() {
  if (!m_data || !m_payItem) return;
  RefreshReward();
  RefreshModel();
  RefreshButton();
}

void UIFragmentSynthesis::RefreshReward() {
  if (m_listReward.empty() || m_payItem->buyInFragmentId < 1) return;
  // Rounded up, so that the slots together can hold the whole price. For 4 slots and a price of 10
  // each takes (10 + 3) / 4 = 3; a player with 7 fragments sees 3, 3, 1 and an empty grey slot.
  int slots = int(m_listReward.size()), each = (m_payItem->priceInFragment + slots - 1) / slots;
  int left = ItemManager::instance->GetItem(m_payItem->buyInFragmentId)->Count();
  for (const Ref<RewardItemUI>& slot : m_listReward) {
    int here = std::min(each, left);
    left -= here;
    slot->init(m_payItem->buyInFragmentId, here, here > 0 ? GameHelper::kCountFormat : "", false);
    for (const Ref<Image>& image : slot->object().getAllBelow<Image>())
      image->setColour(here > 0 ? Rgba{1} : kLacking);
  }
}

void UIFragmentSynthesis::RefreshModel() {
  if (m_model) m_model->init(m_data->Iitem(), false, false);
}

void UIFragmentSynthesis::RefreshButton() {
  if (!m_button) return;
  // Passed as a question, not as an answer, so each call judges the state of that moment. It holds
  // a bare this and must not be called after the view is gone.
  auto isOffered = [this] { return deal().reason != DealReason::Other; };
  m_button->init(m_payItem, isOffered, m_stringPay, m_stringGet, m_type, 0);
}

void UIFragmentSynthesis::OnClickGet() {
  if (!m_data || !m_payItem) return;
  // Kept from before the purchase, because dealSuccess changes the very state that deal() reads:
  // for a thing already owned, an unlock comes out empty.
  Deal bought = deal();
  if (bought.reason == DealReason::Other) return;
  GameHelper::sendPayLog(*m_data, bought.logged, PayPosCustom::关卡结算界面, bought.toLevel);
  // An id below 1 stands for no price in fragments and is tested first, so UseItem is not called
  // with it. If UseItem fails, the thing gets nothing.
  if (m_payItem->buyInFragmentId < 1 ||
      !ItemManager::instance->UseItem(m_payItem->buyInFragmentId, m_payItem->priceInFragment))
    return;
  m_data->dealSuccess(bought.reason, bought.toLevel);
  Refresh();
}
