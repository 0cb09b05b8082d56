/*
 * Fills the result page of a fishing contest and opens the panels for fish and ship. Show writes
 * coins, fish and time; afterwards only the coins follow, through their event, while the other two
 * stay as they were.
 */
#include "ui/hud/results/GameOverFishUI.h"

#include "core/data/GameDataManager.h"
#include "core/events/CoreEvents.h"
#include "core/events/GameEventDispatcher.h"
#include "engine/base/Format.h"
#include "engine/ui/Button.h"
#include "ui/events/fish/FishManager.h"
#include "ui/events/fish/UIFishReward.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/ships/UIShipUpgrade.h"

const Class GameOverFishUI::description =
    Class::of<GameOverFishUI>("GameOverFishUI")
        .FIELDS(GameOverFishUI, m_textCoin, m_textFish, m_textTime, m_tweenPop)
        .OPERATIONS(GameOverFishUI, OnClickFish, OnClickUpgradeShip);

// The coins also pay for a stronger ship.
void GameOverFishUI::onEnabled() {
  GameEventDispatcher::listen<G_CollectionCoinEvent>(*this, &GameOverFishUI::countCoins);
}

void GameOverFishUI::countCoins() {
  m_textCoin->setText(toText(GameDataManager::getVali(PickUpType::金币)));
}

void GameOverFishUI::Show() {
  object().setActive(true);
  m_tweenPop->init();
  countCoins();
  int fish = FishManager::instance->countOfFish();
  m_textFish->setText(toText(fish));
  // The button is found above the text, so the layout must keep the text inside it. It is grey
  // when there are no fish.
  m_textFish->object().getAbove<Button>()->setGrey(fish == 0);
  m_textTime->setText(WQUIInterface::instance->GetPlayerRunTime());
}

void GameOverFishUI::OnClickFish() {
  // The count is read again, so a press without fish opens nothing.
  if (FishManager::instance->countOfFish() > 0) UIFishReward::Show();
}

void GameOverFishUI::OnClickUpgradeShip() {
  UIShipUpgrade::Show(ShipManager::instance->sailing(), {});
}
