// How many there are of a thing, as panels write it.
//
//   label->setText(GameHelper::countText(500));                                  // "X500"
//   RewardItemUI::showRow(m_rewards, rewards, GameHelper::kCountFormat);
#pragma once

#include "engine/base/Format.h"

namespace GameHelper {

inline constexpr const char* kCountFormat = "X{0}";

inline std::string countText(int count) {
  return fillIn(kCountFormat, count);
}

}  // namespace GameHelper
