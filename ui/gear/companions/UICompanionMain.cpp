/*
 * Shows one companion per page and lets the player carry, rest or buy him. The pager and the
 * shared buying logic come from GearPage; this class supplies the companions and draws their card,
 * skill, bonuses and places. Refresh(true) is for a page newly shown and restarts the animations,
 * while Refresh(false) only updates values. Changes to the carried companions go through
 * carriedChanged, which compares the new total power with m_IlastFighting before a refresh
 * overwrites it.
 */
#include "ui/gear/companions/UICompanionMain.h"

#include "core/toolkit/Lots.h"
#include "engine/animation/TweenAnimation.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "services/logs/LogSender.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/companions/CompanionUpDown.h"
#include "ui/gear/companions/UICompanionBottomButton.h"
#include "ui/gear/companions/UICompanionCard.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/skills/SkillConfigManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/UINumber.h"
#include "ui/shop/packages/PackagePanels.h"
#include "ui/shop/pay/UnlockQuestion.h"

const Class UICompanionMain::description =
    Class::of<UICompanionMain, GearPage>("UICompanionMain")
        .FIELDS(UICompanionMain, m_card, m_cardPrevious, m_buttonCarry, m_textCarry, m_stringCarry,
                m_stringCarrryNot, m_listCompanionButton, m_listTweenAnimationButton, m_number,
                m_animatorNumber, m_up, m_down, m_listTextProperty, m_listTextPropertyName, m_textInfo,
                m_textSkill, m_imageSkill, m_listAnimator, m_animatorLock)
        .OPERATIONS(UICompanionMain, OnClickCarry, OnClickCompanion0, OnClickCompanion1, OnClickCompanion2,
                    OnClickPackage, RefreshCompanionBattle);

namespace {

constexpr int kNobody = -1;

CompanionManager& companions() {
  return *CompanionManager::instance;
}

}  // namespace

void UICompanionMain::Show() {
  UIManager::instance->ShowPanel(Name);
}

void UICompanionMain::onEnabled() {
  // Pages count from 1, so 0 means that no page was shown before. It is reset ahead of the base
  // call, so that a refresh made there does not bring back the card from the last visit.
  m_indexPrevious = 0;
  GearPage::onEnabled();
}

std::vector<int> UICompanionMain::pages() const {
  return companions().pages();
}

GearPanel::Thing UICompanionMain::thingOn(int page) const {
  return companions().getCompanionByIndex(page);
}

// Opens on one of the companions still to be unlocked, or on page 1 when none is lacking.
int UICompanionMain::firstPage() const {
  GameHelper::Things lacking = GameHelper::getListAvailableUnlock(companions());
  if (lacking.empty()) return 1;
  return dynamic_cast<const CompanionConfig&>(*Lots::oneOf(lacking)).index;
}

std::string UICompanionMain::iconOf(int page) const {
  return companions().getCompanionByIndex(page)->headIcon;
}

std::shared_ptr<CompanionConfig> UICompanionMain::companion() const {
  return companions().getCompanionByIndex(page());
}

// --- what is shown

void UICompanionMain::Refresh(bool isModel) {
  GearPage::Refresh(isModel);
  // Without a companion on this page only the common parts are drawn, as all that follows reads
  // from him.
  if (!companion()) return;
  RefreshCard(isModel);
  RefreshCarried();
  RefreshSkill();
  RefreshProperty();
  m_textInfo->setText(companion()->Iitem()->descriptionText);
  if (!isModel) return;
  for (const auto& change : {m_up, m_down}) change->object().setActive(false);  // they told of the companion before
  for (const auto& motion : m_listAnimator) motion->restart();
  m_animatorLock->object().setActive(!companion()->isGet());
  // Puts the lock back to its start, since it may have been left opened by an earlier unlocking.
  m_animatorLock->rewind();
}

void UICompanionMain::RefreshCard(bool isAnimator) {
  m_card->init(page(), true);
  if (!isAnimator) return;
  // Uses the old index before it is replaced below. Turning from page 2 to 5 shows companion 2 on
  // the previous card and then stores 5; on the first page after opening the card stays hidden.
  m_cardPrevious->object().setActive(m_indexPrevious > 0 && m_indexPrevious != page());
  m_cardPrevious->init(m_indexPrevious, false);
  m_indexPrevious = page();
}

void UICompanionMain::RefreshCarried() {
  std::vector<int> carried = companions().getCurrentItemIDs();
  bool isCarried = companions().isCurrentItemID(companion()->itemID);
  for (int i = 0; i < int(std::min(m_listCompanionButton.size(), carried.size())); ++i) {
    m_listCompanionButton[i]->init(carried[i]);
    // An empty place turns grey when the shown companion is already carried, because pressing it
    // would change nothing.
    m_listCompanionButton[i]->object().get<Button>()->setGrey(isCarried && carried[i] == kNobody);
  }
  m_buttonCarry->setActive(companion()->isGet());
  m_textCarry->setText(isCarried ? m_stringCarrryNot : m_stringCarry);
  // The baseline for the next comparison in showUpDownAnimator, which therefore has to run before
  // this.
  m_IlastFighting = companions().getCurrentFighting();
  m_number->init(toText(m_IlastFighting));
  RefreshButtonTween();
}

void UICompanionMain::RefreshSkill() {
  auto skill = SkillConfigManager::getSkill(companion()->skillID);
  GameHelper::SetSpriteCustom(*m_imageSkill, skill ? skill->Iitem()->spriteName : "");
  m_textSkill->setText(skill ? skill->Iitem()->name : "");
}

void UICompanionMain::RefreshProperty() {
  int level = GameHelper::getLevel(*companion());
  // A companion not yet owned shows only the bonuses of his current level, without a preview of
  // the next.
  bool hasNext = companion()->isGet() && level < companion()->getMaxLevel();
  auto texts = [&](int ofLevel, int slot) {
    auto parts = AdditionManager::instance->GetAddition(companion()->getPropertyDataByLevel(ofLevel, slot))
                     ->descList();
    // Makes sure that both the name and the value can be read below, even if the list is shorter;
    // further parts are dropped.
    parts.resize(2);
    return parts;
  };
  for (int slot : {0, 1}) {
    m_listTextPropertyName.at(slot)->setText(texts(level, slot)[0]);
    m_listTextProperty.at(slot)->setText(texts(level, slot)[1]);
    // Entries 0 and 1 hold the current values, 2 and 3 those of the next level. For slot 1 at
    // level 4, entry 1 shows level 4 and entry 3 shows level 5.
    m_listTextProperty.at(slot + 2)->object().setActive(hasNext);
    if (hasNext) m_listTextProperty.at(slot + 2)->setText(texts(level + 1, slot)[1]);
  }
}

void UICompanionMain::RefreshButtonTween() {
  std::vector<int> carried = companions().getCurrentItemIDs(), empty;
  bool isCarried = std::ranges::count(carried, companion()->itemID) > 0;  // then no press would fill one
  for (int i = 0; i < int(carried.size()); ++i)
    if (carried[i] == kNobody && !isCarried) empty.push_back(i);
  // Only one empty place is hinted at. With none, -1 matches no button and all of them are
  // rewound.
  int hinted = empty.empty() ? kNobody : Lots::oneOf(empty);
  for (int i = 0; i < int(m_listTweenAnimationButton.size()); ++i)
    i == hinted ? m_listTweenAnimationButton[i]->restart() : m_listTweenAnimationButton[i]->rewind();
}

void UICompanionMain::showUpDownAnimator() {
  // A fall from 500 to 460 gives -40, so m_down is shown and starts with 500 and 40.
  int now = companions().getCurrentFighting(), change = now - m_IlastFighting;
  if (change == 0) return;
  m_up->object().setActive(change > 0);
  m_down->object().setActive(change < 0);
  (change > 0 ? m_up : m_down)->init(m_IlastFighting, std::abs(change));
  m_animatorNumber->restart();
}

// --- who goes along

void UICompanionMain::carriedChanged() {
  // Must precede Refresh, which stores the new power as the baseline and would leave no difference
  // to show.
  showUpDownAnimator();
  Refresh(false);
}

void UICompanionMain::carryAt(int slot, int itemID) {
  // Keeps a companion from standing in two places at once.
  if (companions().isCurrentItemID(itemID)) return;
  companions().setCurrentItemIDByIndex(slot, itemID);
  carriedChanged();
}

// Takes the shown companion along or lets him rest. With 7, -1, 9 carried, showing 9 gives 7, -1,
// -1, while showing 5 gives 7, 5, 9.
void UICompanionMain::OnClickCarry() {
  if (!companion() || !companion()->isGet()) return;
  std::vector<int> carried = companions().ICurrentIDs();
  int shown = companion()->itemID;
  auto place = std::ranges::find(carried, shown);
  bool isThere = place != carried.end();
  if (!isThere) place = std::ranges::find(carried, kNobody);
  // With every place taken the last one is replaced: 7, 8, 9 becomes 7, 8, 5. The list must not be
  // empty.
  if (place == carried.end()) --place;
  *place = isThere ? kNobody : shown;
  companions().setICurrentIDs(carried);
  carriedChanged();
}

void UICompanionMain::OnClickCompanionButton(int slot) {
  int there = companions().getCurrentItemIDs().at(slot);
  // An occupied place leads to the page of whoever is there; only an empty one goes on to carry or
  // buy the shown companion.
  if (auto other = companions().getCompanionByItemID(there))
    return object().get<Pager>()->turnTo(other->index);
  if (!companion()) return;
  if (companion()->isGet()) return carryAt(slot, companion()->itemID);
  // The ID is copied now, because the player may have turned the page by the time the payment is
  // answered.
  auto bought = [this, slot, itemID = companion()->itemID](bool isPaid) {
    if (isPaid) carryAt(slot, itemID);
  };
  UnlockQuestion::ask(
      *this, companion(), {.tile = "解锁伙伴", .info = "是否解锁该伙伴\n花费{0}", .ok = "是", .cancel = "否"},
      m_payPos, {*this, bought, false});
}

void UICompanionMain::RefreshCompanionBattle() {
  int last = CompanionManager::kSlots - 1;
  // Looks at the last place only, and does nothing once somebody is there.
  bool isFree = companions().getCurrentItemIDs()[last] == kNobody;
  if (isFree && companion() && companion()->isGet()) carryAt(last, companion()->itemID);
}

void UICompanionMain::OnClickPackage() {
  UIPackageCompanion::Show(m_payPos);
  GameHelper::sendLogButton("伙伴界面", "Kestrow按钮", "");
}

// --- what has changed

void UICompanionMain::OnItemUpgradeEvent(const ItemUpgradeEvent& evt) {
  // Compared before the base handler, since a refresh made there would already store the new
  // power.
  if (isAbout(evt.itemId)) showUpDownAnimator();
  GearPage::OnItemUpgradeEvent(evt);
}

void UICompanionMain::OnItemCountChangeEvent(const ItemCountChangeEvent& evt) {
  GearPage::OnItemCountChangeEvent(evt);
  if (!isAbout(evt.itemId) || !companion()->isGet()) return;
  // Started after the base handler, because a full refresh there would hide the lock of an owned
  // companion and rewind it. It has to be active again before the animation plays.
  m_animatorLock->object().setActive(true);
  m_animatorLock->restart();
}
