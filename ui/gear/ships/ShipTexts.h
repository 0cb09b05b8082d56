// What a ship can do, as lines of text.
#pragma once

#include "engine/scene/Object.h"

class Text;
struct ShipConfig;

namespace ShipTexts {

std::string of(const ShipConfig& ship, int level, int bonus);
void show(const std::vector<Ref<Text>>& texts, const ShipConfig& ship, int level);  // one bonus in each

}  // namespace ShipTexts
