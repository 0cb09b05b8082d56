/*
 * Opens the pause panel of a run and leaves it in one of two ways. OnClose resumes the game and
 * brings the pause button back. OnClickMenu asks first, and its answer arrives in callback_menu,
 * which ends the run by the kind of game being played.
 */
#include "ui/hud/run/PauseUI.h"

#include "core/data/GameDataManager.h"
#include "services/server/SDKManager.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/dialogs/UIUniversalView.h"
#include "ui/shell/panels/UIManager.h"

const Class PauseUI::description =
    Class::of<PauseUI, IptvPanel>("PauseUI").operation("OnClickMenu", &PauseUI::OnClickMenu);

bool PauseUI::isChallenge() {
  GameModel mode = GameDataManager::GetCurrentGameMode();
  return mode == GameModel::竞技场模式 || mode == GameModel::射击模式;
}

void PauseUI::Show() {
  UIManager::instance->ShowPanel(Name);
  if (SDKManager::instance) SDKManager::instance->sdkInstance->OnGamePause();
  GameHelper::ShowDomobVideo(DomobVideoPosType::暂停界面X);
}

void PauseUI::OnClose() {
  UIManager::instance->HidePanel(Name);
  WQUIInterface::instance->ResumeGame();
  if (GameRunUI::instance) GameRunUI::instance->SetStatePause(true);
}

void PauseUI::OnClickMenu() {
  UIUniversalView::Show(
      {.info = "你还没有完成任务，确定放弃吗？",
       .ok = "确 定",
       .cancel = "取 消",
       .callback = {*this, &PauseUI::callback_menu},
       .isFree = true});
}

void PauseUI::callback_menu(int type) {
  UIUniversalView::Hide();
  // Any other answer closes just the question; the pause panel stays open.
  if (type != UIUniversalView::kOK) return;
  UIManager::instance->HidePanel(Name);
  // This also clears m_isTarget, so initExceptTarget does not bring the goal back.
  if (GameRunUI::instance) GameRunUI::instance->ShowTargetPanel(false);
  if (isChallenge()) {
    WQUIInterface::instance->ShowTipUI(false);  // however far he has come, it counts
  } else {
    GameRunUI::Hide();
    (*ModelLevelUIController::ModelLevelImpl)->OnGameOver(0);
  }
}
