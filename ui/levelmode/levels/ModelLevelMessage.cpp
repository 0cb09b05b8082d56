/*
 * Turns a table row into a level: the fields are read as description lists them, then analyzeData
 * makes item groups, drops and companion ids of their texts, which the getters of those lists rely
 * on. What the player has reached is not kept in the object but in saved values whose keys contain
 * levelID. Stars are counted in two ways, by the hero's health in getResultStarNums and by a score
 * against Star_Condition in getResultStarNum.
 */
#include "ui/levelmode/levels/ModelLevelMessage.h"

#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "engine/base/Format.h"
#include "ui/levelmode/levels/LevelStars.h"
#include "ui/levelmode/levels/ModelLevelUtil.h"

// The column "description" goes to descriptionText, as the name description belongs to this record
// itself.
const Record ModelLevelMessage::description =
    Record::of<ModelLevelMessage>("ModelLevelMessage")
        .FIELDS(ModelLevelMessage, levelID, levelType, levelTargetID, iconSpriteName, targetDescription)
        .field("description", &ModelLevelMessage::descriptionText)
        .FIELDS(ModelLevelMessage, physicalConsumption, open_need_starNum, Unit, finishDescription,
                mapIconSprite, mapIconLock, mapCurIcon)
        .field("Star_Condition_Str", &ModelLevelMessage::Star_Condition)
        .FIELDS(ModelLevelMessage, Star_Reward_Str, Gift_Package_Reward_Str, level_reward_items_Str,
                level_reward_probability_Str, VIP_Reward_Str, completeType, limitTime, minNumber,
                completeCircle, targetValue, gameTweenIconSprite, expSuccess, expFailed, expRepeat,
                companionIDs, dropItem, cameraID, cameraColorID, number, gameSpeakID);

const Names& names(LevelCompleteType) {
  static const Names table(
      {{"Distance", LevelCompleteType::Distance}, {"Time", LevelCompleteType::Time}}, Names::Stored::Numbers);
  return table;
}

namespace {

constexpr int kCircles = 10;  // the type of a level that counts rounds

// Joins a prefix and the id, such as "game_level_start_4" for the stars of level 4. With another
// prefix, values saved earlier would no longer be found.
Saved<int> saved(const char* what, int levelID) {
  return {what + std::to_string(levelID), Store::Scrambled};
}

// "2_50_30": 50 coins come in 30 of 100 runs.
std::vector<DropItem> readDrops(const std::string& text) {
  std::vector<DropItem> drops;
  for (const std::string& one : split(text, '#')) {
    LevelValues<int> numbers(one, '_', -1);
    if (numbers.count() != 3 || !numbers.problem().empty())
      throw std::invalid_argument("\"" + one + "\" is no drop");
    drops.push_back(
        {ItemManager::instance->CloneItem(numbers.exact(1), numbers.exact(2)), float(numbers.exact(3))});
  }
  return drops;
}

}  // namespace

void ModelLevelMessage::analyzeData() {
  if (!Star_Condition.problem().empty())
    throw std::invalid_argument("star condition " + Star_Condition.problem());
  auto starReward = ModelLevelUtil::ChangeStringToItemListArray(Star_Reward_Str);
  // Star n takes reward group n - 1, so three conditions need three groups.
  if (starReward.size() != Star_Condition.values().size())
    throw std::invalid_argument(fmt::format(
        "level {} has {} star conditions and {} rewards", levelID, Star_Condition.count(),
        starReward.size()));
  Drops = readDrops(dropItem);
  Star_Reward = std::move(starReward);
  VIP_Reward = ModelLevelUtil::ChangeStringToItemListArray(VIP_Reward_Str);
  Companion_IDs = companionIDs.values();
  // -1 is the fallback value given to companionIDs; such entries are removed and logged, and the
  // row is kept.
  if (std::erase(Companion_IDs, -1) > 0) OstrunLog::Error("companionIDs :初始化失败");
}

int ModelLevelMessage::star() const {
  return saved("game_level_start_", levelID);
}
void ModelLevelMessage::setStar(int stars) {
  saved("game_level_start_", levelID) = stars;
}
LevelStatue ModelLevelMessage::mStatue() const {
  return static_cast<LevelStatue>(saved("game_level_statue_", levelID).get());
}
void ModelLevelMessage::setMStatue(LevelStatue status) {
  // The enum is stored as its number, Open as 1, so reordering LevelStatue would change the
  // meaning of saved values.
  saved("game_level_statue_", levelID) = static_cast<int>(status);
}
int ModelLevelMessage::successTimes() const {
  return saved("level_success_", levelID);
}
void ModelLevelMessage::setSuccessTimes(int times) {
  saved("level_success_", levelID) = times;
}
int ModelLevelMessage::failedTimes() const {
  return saved("level_failed_", levelID);
}
void ModelLevelMessage::setFailedTimes(int times) {
  saved("level_failed_", levelID) = times;
}

ModelLevelMessage::Items ModelLevelMessage::getVIPRewardByVIPLevel(int level) const {
  // A level above the last tier gets the last: VIP 9 with 5 tiers takes the fifth. Level 0 or a
  // row without tiers gives nothing.
  int tier = std::min(level, int(VIP_Reward.size()));
  return tier >= 1 ? VIP_Reward[tier - 1] : Items();
}

ModelLevelMessage::Items ModelLevelMessage::getLevelCompleteReward() const {
  Items drawn;
  // Each entry is rolled for on its own, so a run can bring several items or none.
  for (const DropItem& reward : Level_Reward)
    if (ModelLevelUtil::Probability(int(reward.probality))) drawn.push_back(reward.item);
  return drawn;
}

std::vector<std::string> ModelLevelMessage::getLevelRewardSpriteNames() const {
  std::vector<std::string> sprites;
  for (const DropItem& reward : Level_Reward) sprites.push_back(reward.item->spriteName);
  return sprites;
}

// The unit is a pattern for the number, or stands behind it.
std::string ModelLevelMessage::getTargetSimpleMode(int target) const {
  return Unit.find('{') != Unit.npos ? fillIn(Unit, target) : toText(target) + Unit;
}

std::vector<std::string> ModelLevelMessage::getTargetsDescription() const {
  std::vector<std::string> targets;
  for (int threshold : getStarCondition()) targets.push_back(getTargetSimpleMode(threshold));
  return targets;
}

std::string ModelLevelMessage::getTargetDescription(int starNum) const {
  // Stars count from 1, so a player with one star is told the threshold of the second. Each
  // capital X is replaced: "X coins" becomes "50 coins" for 50.
  std::string threshold = toText(Star_Condition.nearest(starNum + 1)), text;
  for (char letter : targetDescription) letter == 'X' ? text += threshold : text += letter;
  return text;
}

int ModelLevelMessage::getResultStarNums() const {
  return LevelStars::ofHero();
}

bool ModelLevelMessage::isLowerBetter() const {
  // Judged by the first two thresholds alone: true for 60#50#40, false for 10#20#30 and for a
  // single threshold.
  return Star_Condition.count() > 1 && Star_Condition.exact(2) < Star_Condition.exact(1);
}

int ModelLevelMessage::getResultStarNum(int score) {
  if (score <= 0) return 0;
  number = score;
  // Goes from the last star down, so the first match is the best: 25 against 10#20#30 gives two
  // stars, and so does 45 against 60#50#40.
  for (int star = Star_Condition.count(); star > 0; --star)
    if (isLowerBetter() ? Star_Condition.exact(star) >= score : score >= Star_Condition.exact(star))
      return star;
  return 0;
}

int ModelLevelMessage::getFinishGameNumber() const {
  if (levelType == kCircles) return completeCircle;
  // 60#50#40 gives 40, and 10#20#30 gives 10.
  return Star_Condition.exact(isLowerBetter() ? 3 : 1);
}
