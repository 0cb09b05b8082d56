/*
 * Leads a duel from its opening to the verdict. The stages are routines that share the slot
 * `m_course`: `init` starts the opening, `onFrame` the time-out, and `Hide` the words for win or
 * defeat. The clock runs only while both flags allow it: `m_isCounting` follows the stages,
 * `isCountDown` follows lessons and finishers. In between, the fight reports blows, cooldowns and
 * anger, which are passed to the widgets.
 */
#include "ui/pk/fight/PKGameRunPanel.h"

#include "core/data/GameDataManager.h"
#include "engine/animation/TweenAnimation.h"
#include "engine/base/Clock.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/hud/run/GameRunTipsUI.h"
#include "ui/pk/fight/PKGameRunEnergyUI.h"
#include "ui/pk/fight/PKGameRunSkillUI.h"
#include "ui/pk/fight/PKGameRunTeachingUI.h"
#include "ui/pk/fight/PKResultPanel.h"
#include "ui/pk/fight/PKSkillRoll.h"
#include "ui/pk/lobby/OpponentPortrait.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/shell/panels/ScreenHelper.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/UIPlayerMsg.h"

const Class PKGameRunPanel::description =
    Class::of<PKGameRunPanel, FightHud>("PKGameRunPanel")
        .FIELDS(PKGameRunPanel, VSShowTime, VSHideTime, fightSoundTime, koSoundTime, gameoverTime, timeOut,
                startTime, root, VSImage, timeOutImage, winImage, failedImage, countTimeText, roleNickName,
                enemyNickName, m_hurry, m_playeBlood, m_enemyUI, m_imageEnemy, m_skillUI, m_energyUI,
                rollButton, m_teachUI);

namespace {

constexpr int kLastSeconds = 10;
constexpr Rgba kHurry{1, 0.28f, 0.2f, 1};
constexpr int kHeavyBlow = 101;  // from this damage on the screen flashes
constexpr float kReadWords = 1;  // seconds

int opponents(GameData_Type value) {
  return DataSaveManger::instance->GetVal(value);
}

}  // namespace

// --- the panel

void PKGameRunPanel::onCreated() {
  FightHud::onCreated();
  instance = this;
}

void PKGameRunPanel::initBufferPool() {
  if (!GameHelper::isGame()) return;
  // `instance` is set when the panel is created, so it must be shown once before the next lines
  // can use it.
  UIManager::instance->ShowPanel(Name);
  instance->object().setActive(false);
  instance->fillPools();
}

void PKGameRunPanel::Show() {
  UIManager::instance->ShowPanel(Name);
  instance->init();
}

void PKGameRunPanel::init() {
  // A finished duel leaves its last picture on and, after a fall, `root` hidden. The panel may be
  // used again, so both are put back here.
  for (const Ref<Object>& art : {VSImage, timeOutImage, winImage, failedImage}) art->setActive(false);
  root->setActive(true);
  hideHelp();
  m_teachUI->init();
  m_skillUI->init();
  m_energyUI->init(true);
  currentTime = startTime;
  // Stays empty through the opening. With 120 seconds to start from, the first number seen is 119,
  // when `onFrame` passes the first whole second.
  countTimeText->setText("");

  m_playeBlood->initRole(m_roleAttr()->smallLogo);
  roleNickName->setText(ChallengeManager::NickName);
  RefreshBloods(0);

  auto opponent = RoleManager::instance->getRoleAttr(opponents(GameData_Type::PK_AIID));
  // The ID may match no role, so the portrait is derived only if there is one.
  GameHelper::SetSpriteCustom(*m_imageEnemy, opponent ? OpponentPortrait::like(opponent->smallLogo) : "");
  enemyNickName->setText(ChallengeManager::EnemyNickName);
  m_enemyUI->setMaximum(opponents(GameData_Type::PK_AIMaxBlood));
  currentAIBlood = opponents(GameData_Type::PK_AIBlood);
  m_enemyUI->jumpTo(currentAIBlood);
  // Comes last, when all widgets are filled, because the routine lets the clock go at its end.
  m_course.start(*this, &PKGameRunPanel::ShowVSSprite);
}

bool PKGameRunPanel::IsTutorialChallenge() {
  return ChallengeManager::PKGameTimes < 2;
}

Routine PKGameRunPanel::ShowVSSprite() {
  m_isCounting = false;
  MusicManager::PKFighting();
  // With the default times the picture appears after 2 seconds and goes after 3, when the clock
  // starts. `delayAttackTime` adds `fightSoundTime` and gives 3.5, so the clock is ahead of the
  // first blow by half a second.
  co_await seconds(VSShowTime);
  VSImage->setActive(true);
  co_await seconds(VSHideTime);
  VSImage->setActive(false);
  m_isCounting = true;
}

// --- health

void PKGameRunPanel::RefreshBloods(int number) {
  m_playeBlood->UpdatePlaeyrBlood(number > 0);
}

void PKGameRunPanel::OnPlayerDropBlood(int tcurLife) {
  MusicManager::PlayHurt();
  RefreshBloods(tcurLife);
  // The argument is the damage, not the health left: 100 does not flash, 101 does.
  if (tcurLife >= kHeavyBlow) m_tipsUI->ShowRedImage();
}

void PKGameRunPanel::OnAIDropBlood(int curLife) {
  MusicManager::PlayHurt();
  currentAIBlood = curLife;
  m_enemyUI->runTo(curLife, 0.2f);
}

bool PKGameRunPanel::GameWinStatus() const {
  auto cell = [](G_DataType type) { return float(GameDataManager::getVali(type)); };
  // Both sides are turned into floats, as whole numbers would divide to 0. An opponent with 500 of
  // 2000 has 0.25 and loses to a hero with 30 of 100; a tie counts as defeat.
  float foe = float(currentAIBlood) / float(opponents(GameData_Type::PK_AIMaxBlood));
  return foe < cell(G_DataType::Health) / cell(G_DataType::Health_Max);
}

// --- buttons

void PKGameRunPanel::SetRollCDTime(float current, float maximum) {
  rollButton->SetRollCDTime(current, maximum);
}
void PKGameRunPanel::SetEnegyPoint(float anger) {
  m_energyUI->SetEnegyPoint(anger);
}

bool PKGameRunPanel::useSkill() {
  // The finisher goes first, and a skill is tried only if it did not begin, so one press never
  // starts both.
  return m_energyUI->OnIptvEnergy() || m_skillUI->useSkill();
}

void PKGameRunPanel::SetFinisher(bool isOn) {
  isOn ? PauseCountDown() : ContinueCountDown();
  root->setActive(!isOn);
}

// --- the time

void PKGameRunPanel::onFrame() {
  if (!m_isCounting || !isCountDown || !WQUIInterface::instance->IsGameRunState()) return;
  int before = int(currentTime);
  currentTime = std::max(0.f, currentTime - Clock::delta());
  // `endCount` at the head of `ShowTimeOut` clears `m_isCounting`, which makes later frames return
  // early. The last second still shows 0 before this, as 0.9 is cut to 0.
  if (currentTime == 0)
    m_course.start(*this, &PKGameRunPanel::ShowTimeOut);
  else if (int(currentTime) != before)
    showSeconds(int(currentTime));
}

void PKGameRunPanel::showSeconds(int seconds) {
  countTimeText->setText(toText(seconds));
  // The colour is set each time, so a new duel gets the plain one back. From 10 on the number is
  // red, moves and sounds.
  countTimeText->setColour(seconds > kLastSeconds ? Rgba() : kHurry);
  if (seconds > kLastSeconds) return;
  m_hurry->restart();
  MusicManager::PKTimeEnd();
}

void PKGameRunPanel::endCount() {
  ignoreGear();
  m_isCounting = false;
  countTimeText->setText("");
}

// --- the end

// Nobody comes back from a pause to a screen without anything, and a finisher that has begun counts.
Routine PKGameRunPanel::ShowTimeOut() {
  endCount();
  timeOutImage->setActive(true);
  co_await seconds(timeOut);
  // `m_isCounting` is already off here, so this asks for the other two conditions of `onFrame` by
  // itself.
  co_await until([this] { return isCountDown && WQUIInterface::instance->IsGameRunState(); });
  UIManager::instance->HidePanel(Name);
  PKResultPanel::Show();
}

void PKGameRunPanel::Hide() {
  // Does nothing if no panel was created. The panel stays up until the routine has shown the
  // words.
  if (instance) instance->m_course.start(*instance, &PKGameRunPanel::ShowWinOrFailed);
}

Routine PKGameRunPanel::ShowWinOrFailed() {
  endCount();
  root->setActive(false);
  // A fall can come while either picture is up, so both are taken away before the words.
  VSImage->setActive(false);
  timeOutImage->setActive(false);
  co_await seconds(koSoundTime);
  MusicManager::PKend();
  co_await seconds(gameoverTime);
  // The verdict is read after both waits, by default 2 seconds after the fall, from the health
  // known then.
  bool hasWon = GameWinStatus();
  (hasWon ? winImage : failedImage)->setActive(true);
  hasWon ? MusicManager::PKWinner() : MusicManager::PKLose();
  co_await seconds(kReadWords);
  // Only the panel is closed here; `PKResultPanel` is opened by `ShowTimeOut` alone.
  UIManager::instance->HidePanel(Name);
}
