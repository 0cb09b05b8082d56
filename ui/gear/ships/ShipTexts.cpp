/*
 * Turns a ship's bonuses at one level into text, which show() puts on the labels by position.
 */
#include "ui/gear/ships/ShipTexts.h"

#include "engine/ui/Text.h"
#include "ui/gear/bonuses/AdditionItem.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/gear/ships/ShipConfig.h"

std::string ShipTexts::of(const ShipConfig& ship, int level, int bonus) {
  auto parts = AdditionManager::instance->GetAddition(ship.getPropertyDataByLevel(level, bonus))->descList();
  if (parts.empty()) return "";
  // The parts "Speed" and "+5" give "Speed:+5"; any after the second are left out.
  return parts.size() == 1 ? parts[0] : parts[0] + ":" + parts[1];
}

void ShipTexts::show(const std::vector<Ref<Text>>& texts, const ShipConfig& ship, int level) {
  for (int i = 0; i < int(texts.size()); ++i) texts[i]->setText(of(ship, level, i));
}
