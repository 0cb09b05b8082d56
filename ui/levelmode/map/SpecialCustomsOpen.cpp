/*
 * Runs a box that leads to a special level, through three states: closed until a level is won,
 * open without a wait for the first visit, and afterwards closed for some minutes after each
 * visit. onEnabled picks the state from the victories and two saved values, and showTime switches
 * between waiting and open. A press opens the level's panel, and onStarted writes the saved values
 * only once that panel calls back.
 */
#include "ui/levelmode/map/SpecialCustomsOpen.h"

#include "engine/base/Format.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "services/logs/LogSender.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/levelmode/map/LevelMapUI.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shell/widgets/UITimer.h"

const Class SpecialCustomsOpen::description =
    Class::of<SpecialCustomsOpen>("SpecialCustomsOpen")
        .FIELDS(SpecialCustomsOpen, m_openLevel, m_targetLevel, m_totalTime, m_timer, m_levelTip, m_timeTip,
                m_labTip)
        .operation("OnClickStartGame", &SpecialCustomsOpen::OnClickStartGame);

// The key joins both numbers: target 502 and level 4 give "level_current_Time5024". Changing
// either number in the layout, or the text here, makes the box count as never visited.
Saved<int> SpecialCustomsOpen::m_firstOpen() const {
  return {fmt::format("level_current_Time{}{}", m_targetLevel, m_openLevel), Store::Plain};
}

// The key holds only m_openLevel, so boxes with the same one share their wait.
Countdown SpecialCustomsOpen::wait() const {
  return {"specialCustoms_" + toText(m_openLevel), Store::Scrambled};
}

// m_openLevel counts from 1, so equal means won. On a level button the same comparison also lets
// in the next level, because that number counts from 0.
bool SpecialCustomsOpen::isEnableClick() const {
  return ModelLevelCompleteManager::highestLevel() >= m_openLevel;
}

// True only while the box's level is the latest victory: with m_openLevel 4 the box beckons after
// the fourth victory and stops after the fifth, even if nobody visited it. It stays open all the
// same.
bool SpecialCustomsOpen::iSsPecialCustomOpen() const {
  return ModelLevelCompleteManager::highestLevel() == m_openLevel && !m_firstOpen();
}

std::string SpecialCustomsOpen::levelTip() const {
  return fillIn(m_levelTip, m_openLevel);
}

void SpecialCustomsOpen::onEnabled() {
  m_isFinish = false;
  m_timer->RefreshTime("");
  if (!isEnableClick()) return m_labTip->setText(levelTip());
  // Before the first visit no wait has been started, so the box opens at once without asking the
  // timer.
  if (!m_firstOpen()) return showTime(0);
  // The layout gives minutes and the timer takes seconds: 30 becomes 1800.
  m_timer->init({*this, &SpecialCustomsOpen::showTime}, wait(), m_totalTime * 60, TypeTimer::Minuts_Seconds);
}

// Called by the timer, and directly with 0 by onEnabled. While time is left the label is emptied,
// and at 0 the timer's text is.
void SpecialCustomsOpen::showTime(int seconds) {
  m_isFinish = seconds == 0;
  m_labTip->setText(m_isFinish ? "已开启" : "");
  if (m_isFinish) m_timer->RefreshTime("");
}

void SpecialCustomsOpen::OnClickStartGame() {
  // The press is logged before the checks, so refused presses count as well.
  GameHelper::sendLogButton("大地图界面", "大地图界面_宝箱按钮" + toText(m_openLevel), "");
  if (!isEnableClick()) return GameHelper::refuse(levelTip());
  if (!m_isFinish) return GameHelper::refuse(m_timeTip);
  ModelLevelManager::instance->CurLevelID = m_targetLevel;
  (*ModelLevelUIController::ModelLevelImpl)
      ->ShowMapPanel(LevelMapUI::placeOf(*this), m_targetLevel, {*this, &SpecialCustomsOpen::onStarted});
}

// Runs as the panel's callback and not at the press, so opening the panel alone uses up neither
// the first visit nor the wait.
void SpecialCustomsOpen::onStarted() {
  m_firstOpen() = 1;
  wait().restart(m_totalTime * 60);
}
