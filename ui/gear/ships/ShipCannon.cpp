/*
 * Holds the bonus values of the present ship for each of its levels and the level at which the
 * cannon fires. init must run before anything is asked, since countBonuses finds the ship and
 * fills the values that the other methods read.
 */
#include "ui/gear/ships/ShipCannon.h"

#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/ships/ShipManager.h"

void ShipCannon::init() {
  countBonuses();
  m_level = shipLevel();
}

// An update may have brought another ship, or one with fewer levels.
void ShipCannon::countBonuses() {
  m_ship = ShipManager::instance->sailing();
  m_values.clear();
  for (int level = 1; level <= m_ship->maxLevel; ++level)
    m_values.push_back(AdditionManager::instance->CalcCountShipByLevel(level));
  // A cannon on level 5 drops to 3 when the ship has just 3 levels, so values() still finds its
  // row.
  m_level = std::min(m_level, highest());
}

int ShipCannon::shipLevel() const {
  return std::min(GameHelper::getLevel(*m_ship), highest());
}
int ShipCannon::lowest() const {
  return m_ship->minLevel;
}
int ShipCannon::highest() const {
  return int(m_values.size());
}

// Level 1 is at index 0. A level outside 1 to highest() throws.
const AdditionCount& ShipCannon::valuesAt(int level) const {
  return m_values.at(level - 1);
}
int ShipCannon::priceAt(int level) const {
  return int(valuesAt(level).fishCostCoinValue);
}

void ShipCannon::lowerTo(int coins) {
  while (m_level > lowest() && price() > coins) --m_level;
}
