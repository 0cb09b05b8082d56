/*
 * Small helpers for levels that split item texts into groups, roll chances, give the time in whole
 * seconds and estimate the width of a text.
 */
#include "ui/levelmode/levels/ModelLevelUtil.h"

#include "core/time/SteadyTime.h"
#include "engine/base/Random.h"
#include "engine/base/Utf8.h"

namespace {

constexpr int kTicks = 10'000'000;  // in a second

// In widths of a Chinese character.
constexpr float kLetter = 0.7f, kDigit = 0.5f;

float widthOf(char32_t character) {
  if (character >= '0' && character <= '9') return kDigit;
  // Setting bit 0x20 turns 'A' into 'a', so one range covers both cases.
  bool isLetter = (character | 0x20) >= 'a' && (character | 0x20) <= 'z';
  return isLetter ? kLetter : 1;
}

}  // namespace

std::vector<ItemManager::Items> ModelLevelUtil::ChangeStringToItemListArray(std::string_view text) {
  std::vector<ItemManager::Items> groups;
  for (const std::string& group : split(text, '#'))
    groups.push_back(ItemManager::instance->CloneItems(group));
  return groups;
}

bool ModelLevelUtil::Probability(int percent) {
  // A roll equal to percent wins too, so 100 always does.
  return percent >= Random::range(0, 100);
}

Date ModelLevelUtil::GetNowTime() {
  Date now = steadyNow();
  return Date(now.ticks() - now.ticks() % kTicks);
}

int ModelLevelUtil::countStringLength(std::string_view text, int size) {
  float width = 0;
  while (!text.empty()) width += widthOf(takeCharacter(text));
  // "关卡1" is 1 + 1 + 0.5 = 2.5 wide, so size 20 gives 50; a fraction is cut off.
  return int(width * float(size));
}
