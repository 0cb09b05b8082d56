#include "ui/gear/companions/UICompanionCard.h"

#include "core/items/ItemManager.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "services/prices/PayConfigManager.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/companions/UICompanion.h"
#include "ui/gear/companions/UICompanionUpgrade.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/UILevelStar.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/buttons/PriceText.h"

const Class UICompanionCard::description =
    Class::of<UICompanionCard>("UICompanionCard")
        .field("m_button", &UICompanionCard::m_button)
        .field("m_stringBuy", &UICompanionCard::m_stringBuy)
        .field("m_stringUpgrade", &UICompanionCard::m_stringUpgrade)
        .field("m_stringMax", &UICompanionCard::m_stringMax)
        .field("m_level", &UICompanionCard::m_level)
        .field("m_labelName", &UICompanionCard::m_labelName)
        .field("m_labelFighting", &UICompanionCard::m_labelFighting)
        .field("m_spriteItem", &UICompanionCard::m_spriteItem)
        .field("m_objectCompanion", &UICompanionCard::m_objectCompanion)
        .field("m_objectGet", &UICompanionCard::m_objectGet)
        .field("m_objectGetNot", &UICompanionCard::m_objectGetNot)
        .operation("OnClickUnlockUpgrade", &UICompanionCard::OnClickUnlockUpgrade)
        .operation("OnClickChoose", &UICompanionCard::OnClickChoose);

void UICompanionCard::init(int index, bool isRefresh) {
  show(CompanionManager::instance->getCompanionByIndex(index), isRefresh);
}

void UICompanionCard::initByItemID(int itemID, bool isRefresh) {
  show(CompanionManager::instance->getCompanionByItemID(itemID), isRefresh);
}

void UICompanionCard::show(std::shared_ptr<CompanionConfig> companion, bool isRefresh) {
  if (!companion || (companion == m_companionConfig && !isRefresh)) return;
  m_companionConfig = std::move(companion);
  Refresh();
}

bool UICompanionCard::isCarried() const {
  return CompanionManager::instance->isCurrentItemID(m_companionConfig->itemID);
}

void UICompanionCard::Refresh() {
  auto item = m_companionConfig->Iitem();
  if (m_labelName) m_labelName->setText(item->name);
  ImageUtil::SetSprite(*m_spriteItem, item->spriteName);
  m_level->init(m_companionConfig->getStarNumberByLevel(GameHelper::getLevel(*m_companionConfig)));
  RefreshButton();
  if (m_objectCompanion) m_objectCompanion->setActive(isCarried());
  m_labelFighting->setText(toText(m_companionConfig->fighting()));
  RefreshChoose(false);
}

void UICompanionCard::RefreshButton() {
  if (!m_button) return;
  const CompanionConfig& companion = *m_companionConfig;
  if (!companion.isGet())
    return m_button->init(
        companion.getPayConfigIDUnlock(), [] { return true; }, m_stringBuy, "");
  int level = GameHelper::getLevel(companion), missing = companion.getMaxLevel() - level;
  m_button->init(
      companion.getPayConfigIDUpgradeByLevel(level), [missing] { return missing > 0; }, m_stringUpgrade,
      m_stringMax, TypeButtonPay::Unlock, missing);
}

void UICompanionCard::RefreshChoose(bool isChoose) {
  if (!m_button) return;
  bool isOffered = isChoose && !isCarried(), isOwned = m_companionConfig->isGet();
  if (isOffered) object().makeLastSibling();
  m_button->object().setActive(!isOffered);
  if (m_objectGet) m_objectGet->setActive(isOffered && isOwned);
  if (m_objectGetNot) m_objectGetNot->setActive(isOffered && !isOwned);
  if (m_objectGetNot && !isOwned) m_objectGetNot->get<Text>()->setText("未拥有 " + costOfUnlocking());
}

std::string UICompanionCard::costOfUnlocking() const {
  auto price = PayConfigManager::instance->getPayConfig(m_companionConfig->getPayConfigIDUnlock());
  return price ? PriceText::ofPress(*price) : "";
}

void UICompanionCard::OnClickUnlockUpgrade() {
  UICompanionUpgrade::Show(m_companionConfig, false, {}, false);
}

void UICompanionCard::OnClickChoose() {
  if (UICompanion::instance) UICompanion::instance->ChooseCompanion(m_companionConfig);
}
