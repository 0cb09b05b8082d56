#include "ui/gear/ships/ShipCannon.h"

#include "core/data/GameDataManager.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/ships/ShipManager.h"

void ShipCannon::init() {
  const ShipManager& ships = *ShipManager::instance;
  m_ship = ships.getShipConfigByItemID(ShipConfig::kFree + GameDataManager::getVali(G_DataType::Ship_ID));
  if (!m_ship) m_ship = ships.getShipConfigByItemID(ShipConfig::kFree);  // an update has taken it away
  countBonuses();
  m_level = shipLevel();
}

void ShipCannon::countBonuses() {
  m_values.clear();
  for (int level = 1; level <= highest(); ++level)
    m_values.push_back(AdditionManager::instance->CalcCountShipByLevel(level));
}

// An update may have taken the highest levels away.
int ShipCannon::shipLevel() const {
  return std::min(GameHelper::getLevel(*m_ship), highest());
}
int ShipCannon::lowest() const {
  return m_ship->minLevel;
}
int ShipCannon::highest() const {
  return m_ship->maxLevel;
}

const AdditionCount& ShipCannon::valuesAt(int level) const {
  return m_values.at(level - 1);
}
int ShipCannon::priceAt(int level) const {
  return int(valuesAt(level).fishCostCoinValue);
}

void ShipCannon::lowerTo(int coins) {
  while (m_level > lowest() && price() > coins) --m_level;
}
