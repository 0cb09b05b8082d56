/*
 * Runs the screen of a duel: `init` sets the clock and both health bars, the fight reports blows,
 * and `onFrame` counts down until `endByTime` closes the panel and opens the result. Two flags
 * hold the clock. `isCountDown` belongs to pauses and finishers and starts as false, so
 * `ContinueCountDown` has to be called once before time runs; `m_isDecided` marks the end, and
 * `init` clears it.
 */
#include "ui/pk/PKGameRunPanel.h"

#include "core/data/GameDataManager.h"
#include "engine/base/Clock.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/flow/WQUIInterface.h"
#include "ui/gear/roles/RoleAttr.h"
#include "ui/pk/ChallengeManager.h"
#include "ui/pk/PKResultPanel.h"
#include "ui/shell/panels/ScreenHelper.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/widgets/UIPlayerMsg.h"

const Class PKGameRunPanel::description =
    Class::of<PKGameRunPanel, FightHud>("PKGameRunPanel")
        .field("fightSoundTime", &PKGameRunPanel::fightSoundTime)
        .field("VSShowTime", &PKGameRunPanel::VSShowTime)
        .field("VSHideTime", &PKGameRunPanel::VSHideTime)
        .field("startTime", &PKGameRunPanel::startTime)
        .field("m_playeBlood", &PKGameRunPanel::m_playeBlood)
        .field("m_enemyUI", &PKGameRunPanel::m_enemyUI)
        .field("countTimeText", &PKGameRunPanel::countTimeText);

void PKGameRunPanel::onCreated() {
  FightHud::onCreated();
  instance = this;
}

void PKGameRunPanel::initBufferPool() {
  if (!GameHelper::isGame()) return;
  // Showing the panel comes first because `instance` is set in `onCreated`. Then it is hidden
  // again, and its pools are filled ahead of the fight.
  UIManager::instance->ShowPanel(Name);
  instance->object().setActive(false);
  instance->fillPools();
}

void PKGameRunPanel::Show() {
  UIManager::instance->ShowPanel(Name);
  instance->init();
}

void PKGameRunPanel::Hide() {
  if (!instance) return;
  // Stops the clock for good, so that `onFrame` cannot end the same duel a second time.
  instance->m_isDecided = true;
  UIManager::instance->HidePanel(Name);
}

void PKGameRunPanel::init() {
  m_isDecided = false;
  currentTime = startTime;
  // Zero damage refreshes the bar without marking a hit.
  RefreshBloods(0);
  m_enemyUI->setMaximum(DataSaveManger::instance->GetVal(GameData_Type::PK_AIMaxBlood));
  currentAIBlood = DataSaveManger::instance->GetVal(GameData_Type::PK_AIBlood);
  m_enemyUI->jumpTo(currentAIBlood);
  MusicManager::PKFighting();
}

bool PKGameRunPanel::IsTutorialChallenge() {
  // True while the count is 0 or 1.
  return ChallengeManager::PKGameTimes < 2;
}

void PKGameRunPanel::RefreshBloods(int number) {
  m_playeBlood->initRole(m_roleAttr()->smallLogo);
  m_playeBlood->UpdatePlaeyrBlood(number > 0);
}

void PKGameRunPanel::OnPlayerDropBlood(int tcurLife) {
  MusicManager::PlayHurt();
  RefreshBloods(tcurLife);
}

void PKGameRunPanel::OnAIDropBlood(int curLife) {
  MusicManager::PlayHurt();
  // The number changes at once while the bar takes 0.2 seconds, so `GameWinStatus` never waits for
  // the animation.
  currentAIBlood = curLife;
  m_enemyUI->runTo(curLife, 0.2f);
}

bool PKGameRunPanel::GameWinStatus() const {
  auto cell = [](G_DataType type) { return float(GameDataManager::getVali(type)); };
  float foe = float(currentAIBlood) / float(DataSaveManger::instance->GetVal(GameData_Type::PK_AIMaxBlood));
  // Shares are compared, not points: an opponent with 300 of 1000 has 0.3 and loses to a hero with
  // 40 of 100, who has 0.4. Equal shares are no win.
  return foe < cell(G_DataType::Health) / cell(G_DataType::Health_Max);
}

void PKGameRunPanel::SetFinisher(bool isOn) {
  isOn ? PauseCountDown() : ContinueCountDown();
  for (const Ref<Object>& part : {m_objectUI, m_objectMoveRole, m_objectPause}) part->setActive(!isOn);
}

void PKGameRunPanel::onFrame() {
  if (!isCountDown || m_isDecided || !WQUIInterface::instance->IsGameRunState()) return;
  int before = int(currentTime);
  currentTime = std::max(0.f, currentTime - Clock::delta());
  // The text is set only when the whole second changes, as from 100.01 to 99.99, which shows 99.
  if (int(currentTime) != before) countTimeText->setText(toText(int(currentTime)));
  // The comparison with zero is exact because `std::max` above stops the time there.
  if (currentTime == 0) endByTime();
}

void PKGameRunPanel::endByTime() {
  Hide();
  PKResultPanel::Show();
}
