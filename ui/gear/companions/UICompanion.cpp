/*
 * Runs the panel on which the player picks companions before a run. Show opens it and init stores
 * the callback, leaves choosing mode and goes to page 1. Who is carried is not kept here: each
 * Refresh reads it from CompanionManager again. Whether the player is choosing is told by
 * m_objectChoosing alone, which withCompanion switches on for an empty place and
 * OnClickCloseChoosing switches off. Clicks on cards arrive in ChooseCompanion, whose meaning
 * depends on that mode.
 */
#include "ui/gear/companions/UICompanion.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/TableUpdateEvent.h"
#include "core/items/ItemManager.h"
#include "engine/ui/Button.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/companions/UICompanionBottomButton.h"
#include "ui/gear/companions/UICompanionCard.h"
#include "ui/gear/companions/UICompanionUpgrade.h"
#include "ui/gear/panels/Pager.h"
#include "ui/shell/dialogs/UIUniversalView.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/widgets/Cells.h"
#include "ui/shell/widgets/UINumber.h"
#include "ui/shop/pay/UnlockQuestion.h"

const Class UICompanion::description =
    Class::of<UICompanion, IptvPanel>("UICompanion")
        .FIELDS(
            UICompanion, m_listCompanionCard, m_listCompanionButton, width, height, m_intervalCompanionWidth,
            m_intervalCompanionHeight, m_numberFighting, m_objectChoosing, m_listLeftRightButton)
        .OPERATIONS(UICompanion, OnClickCompanion0, OnClickCompanion1, OnClickCompanion2,
                    OnClickCloseChoosing, OnClickStartGame);

namespace {

constexpr float kOutOfSight = 9999;
// Has to equal the value that CompanionManager keeps for an empty place and that
// UICompanionBottomButton::init takes as one.
constexpr int kFree = -1;

}  // namespace

void UICompanion::Show(const Callback<>& callback) {
  UIManager::instance->ShowPanel(c_name);
  // Comes after ShowPanel, because onEnabled calls init with an empty callback and would wipe out
  // one that was stored earlier.
  instance->init(callback);
}

void UICompanion::onCreated() {
  IptvPanel::onCreated();
  instance = this;
}

void UICompanion::onEnabled() {
  IptvPanel::onEnabled();
  GameEventDispatcher::listen<ItemUpgradeEvent>(*this, &UICompanion::OnItemUpgradeEvent);
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &UICompanion::OnItemCountChangeEvent);
  GameEventDispatcher::listen<TableUpdateEvent>(*this, &UICompanion::OnTableUpdateEvent);
  init({});
}

void UICompanion::init(const Callback<>& callback) {
  m_callback = callback;
  m_objectChoosing->setActive(false);
  object().get<Pager>()->turned = {*this, &UICompanion::turned};
  showPage(1);
}

void UICompanion::showPage(int page) {
  for (const Ref<Object>& button : m_listLeftRightButton) button->setActive(getCount() > 1);
  object().get<Pager>()->init(page, getCount());
  Refresh(true);
}

void UICompanion::OnTableUpdateEvent() {
  // Stays on the same page but counts the pages again, since a new table may hold more or fewer
  // companions.
  showPage(object().get<Pager>()->page());
}

int UICompanion::getCount() const {
  int onPage = width * height;
  // Rounds up: with 6 cards on a page, 7 companions give (7 + 5) / 6 = 2 pages, 6 give 1 and none
  // give 0.
  return (int(CompanionManager::instance->pages().size()) + onPage - 1) / onPage;
}

// While the player chooses for an empty place, another one offers him nothing more.
void UICompanion::RefreshCompanionButton() {
  std::vector<int> carried = CompanionManager::instance->getCurrentItemIDs();
  for (int i = 0; i < int(std::min(carried.size(), m_listCompanionButton.size())); ++i) {
    m_listCompanionButton[i]->init(carried[i]);
    m_listCompanionButton[i]->object().get<Button>()->setGrey(isChoosing() && carried[i] == kFree);
  }
}

void UICompanion::Refresh(bool isRefresh) {
  RefreshCompanionButton();
  m_numberFighting->init(toText(CompanionManager::instance->getCurrentFighting()));
  RefreshCompanion(isRefresh);
}

void UICompanion::RefreshCompanion(bool isRefresh) {
  // Pages count from 1, so page 2 with 6 cards skips the first 6 companions.
  int onPage = width * height, before = (object().get<Pager>()->page() - 1) * onPage;
  std::vector<int> companions = CompanionManager::instance->pages();
  // The last page may be partly filled: 8 companions on page 2 leave 8 - 6 = 2 cards. A page past
  // the end gives a negative number, which becomes 0.
  int shown = std::clamp(int(companions.size()) - before, 0, onPage);
  showCells(m_listCompanionCard, shown);
  // The first card is the origin of the grid and gets a zero offset itself, so repeated refreshes
  // do not shift it. The list must hold at least one card.
  Vec3 first = m_listCompanionCard.front()->object().localPosition();
  for (int i = 0; i < shown; ++i) {
    // With a width of 3, card 4 stands in column 1 and row 1, so at the default distances it is
    // moved by (384, -240).
    Vec3 way{m_intervalCompanionWidth * float(i % width), m_intervalCompanionHeight * float(i / width), 0};
    m_listCompanionCard[i]->object().setLocalPosition(first + way);
    m_listCompanionCard[i]->init(companions[before + i], isRefresh);
    // Must follow init, because a card that redraws itself drops its choosing marks.
    m_listCompanionCard[i]->RefreshChoose(isChoosing());
  }
}

void UICompanion::changed(int itemId) {
  // The events come for items of other kinds too; those that belong to no companion need no
  // redraw.
  if (CompanionManager::instance->getCompanionByItemID(itemId)) Refresh(true);
}

// --- who goes along

bool UICompanion::isChoosing() const {
  return m_objectChoosing->isActive();
}

void UICompanion::withCompanion(int slot) {
  m_companionIndex = slot;
  int there = CompanionManager::instance->getCurrentItemIDs().at(slot);
  if (there == kFree) {
    m_objectChoosing->setActive(true);
    // The companions on the cards stay the same, so only the marks for choosing and the grey
    // buttons have to change.
    return Refresh(false);
  }
  auto answered = [this](int answer) {
    if (answer == UIUniversalView::kOK) {
      CompanionManager::instance->setCurrentItemIDByIndex(m_companionIndex, kFree);
      Refresh(true);
    }
    // Either answer closes the dialog; only OK empties the place first.
    UIUniversalView::Hide();
  };
  UIUniversalView::Show(
      {.tile = "出战",
       .info = "该角色已出战，是否让他休息？",
       .spriteName = ItemManager::instance->GetItem(there)->spriteName,
       .ok = "是",
       .cancel = "否",
       .callback = {*this, answered},
       .isFree = true});
}

// Outside choosing mode a click opens the details. In that mode an owned companion is taken along,
// and one not yet owned is offered for sale first.
void UICompanion::ChooseCompanion(const std::shared_ptr<CompanionConfig>& cc) {
  if (!isChoosing()) return UICompanionUpgrade::Show(cc, false, {}, false);
  if (cc->isGet()) {
    // If the manager refuses, choosing mode stays on and the player can pick somebody else.
    if (CompanionManager::instance->setCurrentItemID(cc->itemID)) OnClickCloseChoosing();
    return;
  }
  auto bought = [this, cc](bool isPaid) {
    // The answer comes later, when choosing may already be over. Without the second check the call
    // would then open the details panel instead of filling a place.
    if (isPaid && isChoosing()) ChooseCompanion(cc);
  };
  UnlockQuestion::ask(
      *this, cc, {.tile = "购买", .info = "该角色尚未购买，是否购买？\n花费{0}", .ok = "是", .cancel = "否"},
      PayPosCustom::Kestrow界面, {*this, bought, false});
}

void UICompanion::OnClickCloseChoosing() {
  m_objectChoosing->setActive(false);
  // A full refresh, since a card updates its mark for being carried only when it redraws.
  Refresh(true);
}

void UICompanion::OnClose() {
  // The first close only leaves choosing mode; the next one moves the panel away.
  if (isChoosing()) return OnClickCloseChoosing();
  UIManager::instance->MovePanel(c_name, kOutOfSight);
}

void UICompanion::OnClickStartGame() {
  // OnClose would stop at leaving choosing mode and keep the panel in view, so that mode is ended
  // beforehand.
  if (isChoosing()) OnClickCloseChoosing();
  OnClose();
  m_callback.fire();
}
