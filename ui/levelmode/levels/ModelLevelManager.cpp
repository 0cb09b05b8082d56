/*
 * Reads the level table and builds the records that panels show for the level in CurLevelID. That
 * id has to be set first, because current throws for one without a row. CheckCanGame decides about
 * entry and may take stamina; gameOverAndGetReward rates the run and grants the star rewards,
 * while ModelLevelCompleteManager keeps the progress. The VIP reward is granted separately, by
 * getVIPModelLevelReward.
 */
#include "ui/levelmode/levels/ModelLevelManager.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "engine/base/Format.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "services/payment/Charge.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/levelmode/stamina/PhysicalSystem.h"
#include "ui/shop/vip/VIPManager.h"

const Class ModelLevelManager::description = Class::of<ModelLevelManager>("ModelLevelManager");

namespace {

constexpr int kSpecialLevels = 3;  // behind those of the map, at the end of the table

Saved<int> isAward{"level_award", Store::Plain};

}  // namespace

void ModelLevelManager::onCreated() {
  object().keepAcrossScenes();
  if (!instance) instance = this;
}

void ModelLevelManager::Initialize() {
  // Both callbacks are set before load, so that they are in place when the rows arrive:
  // analyzeData checks a row, and Init needs the whole table.
  m_levels.parse = [](ModelLevelMessage& level) { level.analyzeData(); };
  m_levels.loaded = [] { ModelLevelCompleteManager::instance->Init(); };
  m_levels.load();
}

std::shared_ptr<ModelLevelMessage> ModelLevelManager::getModelLevelMessage(int level) const {
  return m_levels.find(level);
}

std::shared_ptr<ModelLevelMessage> ModelLevelManager::current() const {
  // The methods that build records use the row without a null check and rely on this throw.
  if (auto level = getModelLevelMessage()) return level;
  throw std::out_of_range(fmt::format("there is no level {}", CurLevelID));
}

int ModelLevelManager::getLevelCount() const {
  // 13 rows make 10 levels on the map; a table that is not read yet gives 0, not -3.
  return std::max(getLevelNumber() - kSpecialLevels, 0);
}

int ModelLevelManager::getLevelStarNumer(int level) const {
  return ModelLevelCompleteManager::instance->GetStarNum(level);
}
int ModelLevelManager::getAllStarNumbers() const {
  return ModelLevelCompleteManager::instance->GetAllStarNumber();
}
int ModelLevelManager::getNextChanllegeLevel() const {
  return ModelLevelCompleteManager::instance->NextChallengeLevel();
}
int ModelLevelManager::getPlayerVipLevel() const {
  return VIPManager::instance->getVipLevel();
}

ModelLevelShowMessage ModelLevelManager::getLevelShowMessage() const {
  auto level = current();
  // The target is that of the star after the best so far, and the VIP reward that of the next VIP
  // level, so a player without VIP is shown the first.
  return {
      .id = level->levelID,
      .starTargets = level->getTargetsDescription(),
      .starNumber = level->star(),
      .target = level->getTargetDescription(level->star()),
      .probablyRewardSpriteName = level->getLevelRewardSpriteNames(),
      .Star_Reward = level->getStarReward(),
      .levelTargetId = level->levelTargetID,
      .vipReward = level->getVIPRewardByVIPLevel(getPlayerVipLevel() + 1),
      .physicalPoint = level->physicalConsumption,
      .Full_Message = level};
}

ModelLevelGameMessage ModelLevelManager::getModelLevelGameMessage() const {
  auto level = current();
  // starConditions gets one zero per condition, so only its size tells something.
  return {
      .iconSpriteName = level->iconSpriteName,
      .starConditions = std::vector<int>(level->getStarCondition().size()),
      .targetID = level->levelTargetID,
      .unit = level->Unit,
      .gameRewardTweenIconSpriteName = level->gameTweenIconSprite,
      .minNumber = float(level->minNumber),
      .levelType = level->levelType};
}

ChallengeFailedResultMessage ModelLevelManager::challengeFailed(int resultNum) const {
  auto level = current();
  // Filled by position, so the order must match the fields of ChallengeFailedResultMessage.
  return {resultNum, level->iconSpriteName, level->Unit, level->levelType, level->limitTime};
}

GameOverMessage ModelLevelManager::gameOverAndGetReward(
    int /*resultNum*/, bool isSuccess, bool /*isGetReward*/) {
  auto level = current();
  // The stars come from the hero's health and not from resultNum, so this has to run while that
  // health is still the one the run ended with.
  int vip = getPlayerVipLevel(), stars = level->getResultStarNums();
  OstrunLog::Log("vipLevel=" + toText(vip));
  auto vipRow = VIPManager::instance->getMessage(std::max(vip, 1));
  // Built before any stars are saved, so bestStarNum is the earlier best and grantStars gives only
  // what is new. rewardItems and VIP_Reward are reported here but not granted.
  GameOverMessage result{
      .starNumber = stars,
      .bestStarNum = level->star(),
      .vipLevel = std::max(vip, 1),
      .starTarget = level->getTargetsDescription(),
      .rewardItems = level->getLevelCompleteReward(),
      .Star_Reward = level->getStarReward(),
      .VIP_Reward = stars < 1 ? ItemManager::Items() : level->getVIPRewardByVIPLevel(std::max(vip, 1)),
      .showLevelName = vipRow ? vipRow->vipName : "",
      .Full_Message = level};
  // A special level does not save its stars here, so its next victory brings the same rewards
  // again.
  if (isSuccess && level->isNormal())
    ModelLevelCompleteManager::instance->UpdateMessage(*level, result);
  else if (isSuccess)
    ModelLevelCompleteManager::grantStars(result);
  isAward = level->isNormal() ? 0 : 1;
  return result;
}

bool ModelLevelManager::isChallegeFail(int /*resultNum*/) const {
  auto level = current();
  return level->getResultStarNums() == int(level->getStarCondition().size());
}

void ModelLevelManager::getVIPModelLevelReward() const {
  // Unlike in the result record, VIP 0 is not raised to 1 here, so such a player gets nothing.
  if (int vip = getPlayerVipLevel(); vip > 0) getRewardByItems(current()->getVIPRewardByVIPLevel(vip));
}

void ModelLevelManager::getRewardByItems(const ItemManager::Items& items) const {
  for (const auto& item : items) {
    // The bonus is calculated in floats and the fraction is dropped: 12.9 gives 12.
    int count = truncated(AdditionManager::instance->CalcRewardResult(float(item->Count())));
    OstrunLog::Log("获得物品：" + item->spriteName + "\t" + toText(count) + "个。");
    Charge::give(item->itemId, count);
  }
  if (auto levelMode = *ModelLevelUIController::ModelLevelImpl) levelMode->PlayMusic(PlayMusicID::获得奖励);
}

EnterGameResult ModelLevelManager::CheckCanGame(bool usePhysic) {
  if (isDebug) {
    GameDataManager::setVal(G_DataType::Game_Level, CurLevelID);
    return EnterGameResult::Success;
  }
  // Progress is checked before stamina, so a refused level costs nothing. With level 3 won, 4 can
  // be entered and 5 cannot.
  if (ModelLevelCompleteManager::highestLevel() < CurLevelID - 1)
    return EnterGameResult::Last_Level_Not_Complete;
  // The points are taken only if the balance suffices: at the default cost of 8, a balance of 7
  // gives Lock_Physical. Without usePhysic the balance is tested but nothing is taken.
  bool isPaid = getPhysicalNumber() >= costPhyForLevel &&
                (!usePhysic || PhysicalSystem::instance->costPhysicalPoint(costPhyForLevel));
  return isPaid ? EnterGameResult::Success : EnterGameResult::Lock_Physical;
}

int ModelLevelManager::getPhysicalNumber() const {
  return PhysicalSystem::instance->getPhysicalPoint();
}
int ModelLevelManager::getMaxPhysicalNumber() const {
  return PhysicalSystem::Physical_Limit;
}
int ModelLevelManager::getRemainTimeForRecoverPhysicalInt() const {
  return PhysicalSystem::instance->getPhysicalRecoverRemainTime();
}
std::string ModelLevelManager::getRemainTimeForRecoverPhysicalString() const {
  int seconds = getRemainTimeForRecoverPhysicalInt();
  // 125 seconds give "2:05"; minutes are not carried into hours, so 3600 give "60:00".
  return fillIn("{0}:{1:D2}", seconds / 60, seconds % 60);
}
bool ModelLevelManager::buyPhysical(int point) {
  return PhysicalSystem::instance->buyPhysicalByPoint(point);
}
bool ModelLevelManager::buyPermanent() {
  return PhysicalSystem::instance->buyPermanent();
}
bool ModelLevelManager::isPermanent() const {
  return PhysicalSystem::instance->isPermanent();
}
