// What the cannon of the present ship can do. It has as many levels as the ship, and the player chooses one of those that he has.
#pragma once

#include <memory>
#include <vector>

#include "ui/gear/bonuses/AdditionCount.h"

struct ShipConfig;

class ShipCannon {
 public:
  void init();          // for the ship of this run, on the level that it has
  void countBonuses();  // anew: something was upgraded

  int level() const { return m_level; }
  void setLevel(int level) { m_level = level; }
  const AdditionCount& values() const { return valuesAt(m_level); }
  int price() const { return priceAt(m_level); }  // of a shot
  int priceAt(int level) const;

  const std::shared_ptr<ShipConfig>& ship() const { return m_ship; }
  int shipLevel() const;
  int lowest() const;
  int highest() const;
  bool isShipAtTop() const { return shipLevel() >= highest(); }

  // Goes down until the coins pay a shot; to the lowest level if they never do.
  void lowerTo(int coins);

 private:
  const AdditionCount& valuesAt(int level) const;

  std::shared_ptr<ShipConfig> m_ship;
  std::vector<AdditionCount> m_values;  // from level 1 on
  int m_level = 1;
};
