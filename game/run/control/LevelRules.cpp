/*
 * Counts defeated targets on enemy levels and seconds on timed ones, and keeps the HUD informed of
 * both. take() fills in the demands, and the type of the level decides which half is at work. The
 * countdown moves only between startCountdown and stopCountdown.
 */
#include "game/run/control/LevelRules.h"

#include "engine/base/Clock.h"
#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "ui/hud/run/GameRunTargetUI.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/levelmode/levels/ModelLevelManager.h"

namespace {

constexpr float kTimeOfNewLife = 0.5f;  // the share of the limit that a revived hero gets

}  // namespace

void LevelRules::take(const ModelLevelMessage& row) {
  for (const std::string& target : split(row.levelTargetID, ','))
    if (std::optional<int> id = parseInt(target)) m_targets.push_back(*id);
  m_limit = m_time = float(row.limitTime);
  m_shown = row.limitTime;
}

void LevelRules::countDefeated(int enemyID) {
  if (m_level.type != LevelType::Enemy) return;
  // An enemy counts once, even if both its ID and 0 are listed.
  bool counts = std::ranges::any_of(m_targets, [enemyID](int id) { return id == 0 || id == enemyID; });
  if (counts) ++m_defeated;
  if (GameRunUI::instance) GameRunUI::instance->m_targetUI->SetTarget(float(m_defeated));
}

void LevelRules::startCountdown() {
  if (m_level.type != LevelType::Time) return;
  m_isRunning = true;
  if (GameRunUI::instance) GameRunUI::instance->ShowCountDown(m_shown);
}

void LevelRules::update() {
  if (!m_isRunning || m_time <= 0 || !Master::IsGameRun()) return;
  // The time stands still during an offer and while the obstacle camera is on.
  if (PlayerControl::instance->isPush() || CameraFollow::instance->m_isObstacleCamera) return;
  setTime(std::max(0.f, m_time - Clock::delta()));
  // At 0 the check above ends later updates, so the hero dies once, until giveMoreTime sets the
  // clock going again.
  if (m_time <= 0) PlayerControl::instance->OnDead();
}

void LevelRules::giveMoreTime() {
  // With a limit of 60, a hero revived at 0 gets 30 seconds; one with 45 left gets 60, not 75.
  if (m_level.type == LevelType::Time) setTime(std::min(m_time + m_limit * kTimeOfNewLife, m_limit));
}

void LevelRules::setTime(float seconds) {
  m_time = seconds;
  // Rounded up, so 29.4 shows as 30 and 0 appears only when the time is really up. The HUD is
  // called only when the whole number changes.
  int shown = std::exchange(m_shown, int(std::ceil(seconds)));
  if (shown != m_shown && GameRunUI::instance) GameRunUI::instance->ShowCountDown(m_shown);
}
