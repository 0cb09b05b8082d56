/*
 * Uses one item on a press and then refuses further presses until its time is over. A successful
 * press sets the time, onFrame lowers it and Refresh draws it as a fill and a number. The full
 * time is shared by all buttons and belongs to GameRunPropUI.
 */
#include "ui/hud/props/GameRunPropButton.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/hud/props/GameRunPropTipsUI.h"
#include "ui/hud/props/GameRunPropUI.h"
#include "ui/shell/tips/Refusal.h"

const Class GameRunPropButton::description =
    Class::of<GameRunPropButton>("GameRunPropButton")
        .FIELDS(GameRunPropButton, m_itemID, m_imageCD, m_textCD)
        .operation("OnClickProp", &GameRunPropButton::OnClickProp);

std::shared_ptr<Item> GameRunPropButton::m_item() const {
  return ItemManager::instance->GetItem(m_itemID);
}

void GameRunPropButton::init() {
  m_time = 0;
  Refresh();
}

void GameRunPropButton::Refresh() {
  float whole = *GameRunPropUI::s_cdTime;
  // With 12 of 15 seconds left the fill is 0.8; a full time of 0 must not become a divisor.
  m_imageCD->setFillAmount(whole > 0 ? m_time / whole : 0);
  m_textCD->setText(m_time > 0 ? fmt::format("{:.0f}", m_time) : "");
}

void GameRunPropButton::onFrame() {
  // The time stands still while the game is not in its run state.
  if (m_time <= 0 || !WQUIInterface::instance->IsGameRunState()) return;
  m_time = std::max(0.f, m_time - Clock::delta());
  Refresh();
}

// The game refuses every prop so far. So none is sold here: the player would pay for nothing.
void GameRunPropButton::OnClickProp() {
  if (!WQUIInterface::instance->IsGameRunState()) return;
  if (GameDataManager::getVali(G_DataType::Tutorial) == 1) return GameHelper::refuse("道具暂时不可用");
  if (m_time > 0) return GameHelper::refuse("道具正在恢复中！");
  // The game is asked only if the player owns one, and the item is taken away only after the game
  // has agreed.
  bool isUsed =
      m_item()->Count() > 0 && WQUIInterface::instance->mInf->UseProp(FishRewardType(m_itemID), m_time);
  if (!isUsed) return GameHelper::refuse("道具暂时不可用！");
  ItemManager::instance->UseItem(m_itemID, 1);
  GameDataManager::addCostItem(m_itemID, 1);
  // Nothing is drawn here: onFrame lowers the time and refreshes.
  m_time = *GameRunPropUI::s_cdTime;
  if (auto bar = object().getAbove<GameRunPropUI>()) bar->m_propTips->Show(m_item());
}

void GameRunPropButton::UseProp(int itemID) {
  if (itemID == m_itemID) OnClickProp();
}
