/*
 * Moves the loading bar by whichever is further, a slow creep of its own or the progress that
 * WQUIInterface reports. onEnabled prepares the panel with the goal of the level. For the way to
 * the menu init has to run after it and puts a tip in place of the goal; in the other order
 * onEnabled would empty the tip again.
 */
#include "ui/flow/scenes/LoadGameSceneUI.h"

#include "core/data/GameDataManager.h"
#include "core/log/OstrunLog.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "services/logs/LogSender.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/flow/scenes/PercentText.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"

const Class LoadGameSceneUI::description =
    Class::of<LoadGameSceneUI>("LoadGameSceneUI")
        .FIELDS(LoadGameSceneUI, m_stringTips, progressBar, m_percent, m_percentStr, m_percentImage, m_target,
                m_tip);

namespace {

constexpr const char* kGoal = "关卡目标";
constexpr const char* kTip = "小提示";

std::string goalOfLevel() {
  auto level = ModelLevelManager::instance->getModelLevelMessage();
  return level ? level->descriptionText : "";
}

constexpr float kLoadShare = 0.95f;  // of the bar; the rest is for what follows the load
constexpr float kCreep = 0.05f;      // of the bar, a second
constexpr float kCreepEnd = 0.8f;

}  // namespace

void LoadGameSceneUI::Show() {
  UIManager::instance->ShowPanel(Name);
  instance->init();
}

void LoadGameSceneUI::LoadFinish() {
  UIManager::instance->HidePanel(Name, true);
  GameHelper::initPoor("GAME", false);
  OstrunLog::Log("LoadFinish");
  LogSender::SendStartGameLog();
}

void LoadGameSceneUI::onEnabled() {
  SetProgress(0);
  m_target->setText(isGameBackUITip ? "" : goalOfLevel());
  m_tip->setText(isGameBackUITip ? kTip : kGoal);
  m_tip->object().setActive(!isGameBackUITip);
  uptime = 0;
}

void LoadGameSceneUI::init() {
  isGameBackUI = isGameBackUITip = true;
  m_tip->setText(kTip);
  m_target->setText(tipOfLevel());
  MusicManager::StopBGM();
}

std::string LoadGameSceneUI::tipOfLevel() const {
  int index = GameDataManager::getVali(G_DataType::Game_Level) - 1;
  int count = int(m_stringTips.size());
  // With 5 tips, level 7 gives 6 % 5 = 1. An endless run has level -1, so index is -2; its
  // remainder is never positive, and std::max makes it 0. Without tips the division is left out.
  if (count) index %= count;
  OstrunLog::Log("index===", index);
  return count ? m_stringTips[std::max(index, 0)] : "";
}

void LoadGameSceneUI::onFrame() {
  // The first frame after init counts the load as 0 and clears the flag; later frames use the real
  // progress. Half a load gives 0.475 of the bar.
  bool hasBegun = !std::exchange(isGameBackUI, false);
  float loaded = hasBegun ? kLoadShare * WQUIInterface::instance->GetLevelLoadProgress() : 0;
  float shown = clamp01(std::max(uptime, loaded));
  // The creep ends near 0.8, after about 16 seconds, so beyond that only the load itself moves the
  // bar.
  if (uptime < kCreepEnd) uptime += Clock::delta() * kCreep;
  SetProgress(shown);
}

void LoadGameSceneUI::SetProgress(float p) {
  progressBar->setValue(p);
  m_percent->setText(percentText(m_percentStr, p));
  m_percentImage->setFillAmount(p);
}

void LoadGameSceneUI::onDisabled() {
  isGameBackUI = isGameBackUITip = false;
  uptime = 0;
  progressBar->setValue(0);
  m_percentImage->setFillAmount(0);
}
