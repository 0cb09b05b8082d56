/*
 * Fills a companion card, which serves both the panel before a run and the companion pages. Both
 * init methods look up the companion and pass it to show, which decides whether a redraw is
 * needed. Refresh then draws everything and ends with the choosing marks off, so a panel in
 * choosing mode calls RefreshChoose afterwards. Clicks are passed on to UICompanionUpgrade or
 * UICompanion.
 */
#include "ui/gear/companions/UICompanionCard.h"

#include "core/items/ItemManager.h"
#include "engine/scene/Class.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/companions/UICompanion.h"
#include "ui/gear/companions/UICompanionUpgrade.h"
#include "ui/gear/records/Progression.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/UILevelStar.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/buttons/PriceText.h"

const Class UICompanionCard::description =
    Class::of<UICompanionCard>("UICompanionCard")
        .FIELDS(UICompanionCard, m_button, m_stringBuy, m_stringUpgrade, m_stringMax, m_level, m_labelName,
                m_labelFighting, m_spriteItem, m_objectCompanion, m_objectGet, m_objectGetNot)
        .OPERATIONS(UICompanionCard, OnClickUnlockUpgrade, OnClickChoose);

void UICompanionCard::init(int index, bool isRefresh) {
  show(CompanionManager::instance->getCompanionByIndex(index), isRefresh);
}

void UICompanionCard::initByItemID(int itemID, bool isRefresh) {
  show(CompanionManager::instance->getCompanionByItemID(itemID), isRefresh);
}

void UICompanionCard::show(std::shared_ptr<CompanionConfig> companion, bool isRefresh) {
  // Nobody found leaves the card as it was. The same companion is skipped unless a refresh is
  // asked for, so a change of level or ownership needs isRefresh.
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
  // Only an owned companion at the highest level has nothing left to buy, so only then is the
  // button dead.
  m_button->object().get<Button>()->setInteractable(!companion.isGet() || !GameHelper::isMaxLevel(companion));
  if (!companion.isGet())
    return m_button->init(
        companion.getPayConfigIDUnlock(), [] { return true; }, m_stringBuy, "");
  // At level 7 of 10, missing is 3. At the highest level it is 0, the condition fails and
  // m_stringMax is the text that remains for the button.
  int level = GameHelper::getLevel(companion), missing = companion.getMaxLevel() - level;
  m_button->init(
      companion.getPayConfigIDUpgradeByLevel(level), [missing] { return missing > 0; }, m_stringUpgrade,
      m_stringMax, TypeButtonPay::Unlock, missing);
}

void UICompanionCard::RefreshChoose(bool isChoose) {
  if (!m_button) return;
  // Somebody already carried is not offered again, so his card keeps its usual button even while
  // the player is choosing.
  bool isOffered = isChoose && !isCarried(), isOwned = m_companionConfig->isGet();
  if (isOffered) object().makeLastSibling();
  m_button->object().setActive(!isOffered);
  if (m_objectGet) m_objectGet->setActive(isOffered && isOwned);
  if (m_objectGetNot) m_objectGetNot->setActive(isOffered && !isOwned);
  // Written even while the mark is hidden, so the price is in place once the card is offered.
  if (m_objectGetNot && !isOwned)
    m_objectGetNot->get<Text>()->setText("未拥有 " + PriceText::ofUnlocking(*m_companionConfig));
}

void UICompanionCard::OnClickUnlockUpgrade() {
  UICompanionUpgrade::Show(m_companionConfig, false, {}, false);
}

void UICompanionCard::OnClickChoose() {
  // Cards also appear on other panels, where UICompanion may not exist.
  if (UICompanion::instance) UICompanion::instance->ChooseCompanion(m_companionConfig);
}
