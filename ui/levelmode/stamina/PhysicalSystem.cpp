/*
 * Keeps the player's stamina and lets it grow with time up to Physical_Limit. The points are an
 * item count, while this class holds the time of the last update and the seconds to the next
 * point. There is no timer: reading, adding or spending points calls update(), which credits the
 * time passed since. Permanent stamina skips the clock and is just kept full.
 */
#include "ui/levelmode/stamina/PhysicalSystem.h"

#include "core/items/ItemManager.h"
#include "engine/base/Numbers.h"
#include "ui/levelmode/levels/ModelLevelUtil.h"
#include "ui/shop/vip/VIPManager.h"

namespace {

int points() {
  return ItemManager::instance->GetItem(ItemID::Physical)->Count();
}

void add(int value) {
  if (value != 0) ItemManager::instance->AddItem(ItemID::Physical, value);
}

}  // namespace

PhysicalSystem::PhysicalSystem() {
  m_isPermanent = m_savedPermanent == 1;
  if (m_isPermanent) return;
  if (auto ticks = parseLong(m_savedLastChange.get())) {
    m_lastChange = Date(*ticks);
    m_remainTime = std::clamp(m_savedRemainTime.get(), 0, Recover_Interval);
  } else {
    // Without a readable saved time this is taken as a first start, with full stamina.
    physicalFull();
    Save();
  }
  update();
}

bool PhysicalSystem::isPermanent() const {
  return m_isPermanent || VIPManager::instance->isVip();
}

int PhysicalSystem::getPhysicalPoint() {
  update();
  return points();
}

int PhysicalSystem::getPhysicalRecoverRemainTime() {
  update();
  return m_remainTime;
}

void PhysicalSystem::addPhysicalNumber(int value) {
  add(value);
  update();
}

bool PhysicalSystem::buyPhysicalByPoint(int value) {
  if (isPermanent()) return false;
  addPhysicalNumber(value);
  return true;
}

bool PhysicalSystem::buyPermanent() {
  if (isPermanent()) return false;
  m_isPermanent = true;
  physicalFull();
  Save();
  return true;
}

bool PhysicalSystem::costPhysicalPoint(int value) {
  if (isPermanent()) return true;
  // Points that have grown since the last call must be there before the cost is taken.
  update();
  if (!ItemManager::instance->UseItem(ItemID::Physical, value)) return false;
  Save();
  return true;
}

void PhysicalSystem::returnPhysicalForFailed(int value) {
  if (!m_isPermanent) addPhysicalNumber(value);
}

void PhysicalSystem::update() {
  // A count above the limit is left alone, as the difference is never taken below 0.
  if (isPermanent()) return add(std::max(Physical_Limit - points(), 0));
  Date now = ModelLevelUtil::GetNowTime();
  int passed = truncated(now.secondsSince(m_lastChange));
  m_lastChange = now;  // also when the clock was set back, which brings nothing
  if (points() >= Physical_Limit) m_remainTime = Recover_Interval;
  if (passed >= 0) recover(passed);
}

// The time is saved together with each point, so that no start credits the same hours again.
void PhysicalSystem::recover(int seconds) {
  if (seconds < m_remainTime) {
    m_remainTime -= seconds;
    return;
  }
  // With an interval of 300, 100 seconds to go and 750 passed, 650 are over: the first point plus
  // two more make 3, and 250 seconds remain to the next. The points are then cut to the room below
  // the limit.
  int over = seconds - m_remainTime;
  m_remainTime = Recover_Interval - over % Recover_Interval;
  add(std::clamp(over / Recover_Interval + 1, 0, std::max(Physical_Limit - points(), 0)));
  if (points() >= Physical_Limit) m_remainTime = Recover_Interval;
  Save();
}

void PhysicalSystem::physicalFull() {
  // Tops up only what is missing and starts a whole interval from now.
  add(std::max(Physical_Limit - points(), 0));
  m_remainTime = Recover_Interval;
  m_lastChange = ModelLevelUtil::GetNowTime();
}

void PhysicalSystem::Save() {
  m_savedRemainTime = m_remainTime;
  m_savedLastChange = toText(m_lastChange.ticks());
  m_savedPermanent = isPermanent() ? 1 : 0;
}
