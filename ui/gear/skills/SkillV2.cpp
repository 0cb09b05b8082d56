/*
 * Fills a skill's values from its config's lists and then puts bonuses on them; initByLevel has to
 * come first, because add_count works on the values it finds.
 */
#include "ui/gear/skills/SkillV2.h"

#include "ui/gear/bonuses/AdditionCount.h"

void SkillV2::initByLevel(int level) {
  cdTime = getCDTimeByLevel(level);
  duration = getDurationByLevel(level);
  distance = config->distanceStr.exact(level + 1);
  hurtValue = float(config->attackValues.exact(level + 1));
  count = config->countStr.exact(level + 1);
}

void SkillV2::add_count(const AdditionCount& sum) {
  // The rate comes off before the amount: 10 with a rate of 0.2 and an amount of 1 gives 7.
  cdTime = std::max(0.0f, cdTime * (1 - sum.skillCDTime.rate) - sum.skillCDTime.amount);
  duration = sum.skillDurationTime.on(duration);
  for (const std::string& special : sum.listSkillSpecial) {  // "151,1.5": item and seconds
    LevelValues<float> numbers(special);
    if (int(numbers.exact(1)) == config->itemID) duration += numbers.exact(2);
  }
}
