/*
 * Passes the calls of the level mode on to the music, the scenes, the panels and the logs, and
 * keeps no state of its own. The end of a run takes the longest way: it pays the player, clears
 * the hero and the offers away, and then changes the scene.
 */
#include "ui/flow/LevelModelInterface.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "services/logs/LogSender.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/flow/WQUIInterface.h"
#include "ui/hud/offers/PushUI.h"
#include "ui/hud/run/GameRunUI.h"

void LevelModelInterface::PlayWinMusic() {
  MusicManager::PlayWin();
}

void LevelModelInterface::PlayFailMusic() {
  MusicManager::PlayDefalt();
}

// An id without a case here plays nothing.
void LevelModelInterface::PlayMusic(PlayMusicID type) {
  switch (type) {
    case PlayMusicID::获得奖励:
      return MusicManager::PlayGetReward();
    case PlayMusicID::切换界面:
      return MusicManager::PlayChangePage();
    case PlayMusicID::按钮点击:
      return MusicManager::PlayButtonClick();
    case PlayMusicID::返回按钮:
      return MusicManager::PlayBackButtonClick();
  }
}

void LevelModelInterface::EnterModelLevel() {
  OstrunLog::Log("EnterModelLevel");
  WQUIInterface::instance->GoToLevelModelScene();
}

void LevelModelInterface::OnGameOver(int destination) {
  WQUIInterface& facade = *WQUIInterface::instance;
  if (facade.isChanging()) return;  // a second press would pay the run again
  // Both payments come before `GotoMenuScene`. Once that change is under way, the check above
  // turns further calls away, so a run is paid once.
  ItemManager::instance->AddItem(ItemID::Coin, facade.GetPlayerSingleRoundCurrencyWithAdd(ItemID::Coin));
  ItemManager::instance->AddItem(ItemID::Diamond, GameDataManager::getVali(PickUpType::钻石));
  facade.mInf->HidePlayer();
  PushUI::Hide(false);
  facade.GotoMenuScene(destination);
}

void LevelModelInterface::HideGameRun() {
  GameRunUI::Hide();
}

void LevelModelInterface::SendGameOverLog(bool result) {
  // The state is saved and the run paused before the result is reported.
  WQUIInterface::instance->SaveGameStateAndPause();
  LogSender::sendPlayLog(result);
}

void LevelModelInterface::ShowGameResultFailure(bool, const GameOverMessage&) {}

bool LevelModelInterface::IsBackMap() {
  return ServerSwitches::IsBackMap();
}
