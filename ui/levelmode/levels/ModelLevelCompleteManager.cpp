/*
 * Measures progress on the map by the count of the item GameLevel and opens the levels up to it. A
 * victory passes through UpdateMessage, which saves the stars, raises that count and grants the
 * star rewards. Init registers a listener, so a change of the count opens levels too. The rows
 * come from ModelLevelManager, whose table has to be read first.
 */
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"

#include "core/events/GameEventDispatcher.h"
#include "core/log/OstrunLog.h"
#include "services/payment/Charge.h"
#include "ui/levelmode/levels/ModelLevelManager.h"

namespace {

std::shared_ptr<ModelLevelMessage> rowOf(int level) {
  return ModelLevelManager::instance->getModelLevelMessage(level);
}

std::string iconOf(int level, std::string ModelLevelMessage::*icon) {
  auto row = rowOf(level);
  return row ? (*row).*icon : "";
}

}  // namespace

int ModelLevelCompleteManager::highestLevel() {
  return ItemManager::instance->GetItem(ItemID::GameLevel)->Count();
}

int ModelLevelCompleteManager::clearedLevels() {
  // The smaller number counts: 12 levels won with 10 on the map give 10, so the loops stay on the
  // map.
  return std::min(ModelLevelManager::instance->getLevelCount(), highestLevel());
}

void ModelLevelCompleteManager::openLevel() {
  // Ids without a row are skipped, and a level that is open already is not written again.
  for (int level = 1; level <= clearedLevels(); ++level)
    if (auto row = rowOf(level); row && row->mStatue() != LevelStatue::Open)
      row->setMStatue(LevelStatue::Open);
}

void ModelLevelCompleteManager::Init() {
  static constexpr auto onItemCountChange = [](const ItemCountChangeEvent& event) {
    if (event.itemId == ItemID::GameLevel) openLevel();
  };
  GameEventDispatcher::addListener<ItemCountChangeEvent>(+onItemCountChange);
  openLevel();
}

void ModelLevelCompleteManager::UpdateMessage(ModelLevelMessage& level, const GameOverMessage& result) {
  if (level.star() < result.starNumber) level.setStar(result.starNumber);
  if (level.star() > 0 && level.mStatue() != LevelStatue::Open) level.setMStatue(LevelStatue::Open);
  OstrunLog::Log("star", level.star());
  int cleared = highestLevel();
  // The item is a running count, so only the difference is added: after level 3, winning level 5
  // adds 2. Winning an older level adds nothing.
  if (result.starNumber > 0 && cleared < level.levelID)
    ItemManager::instance->AddItem(ItemID::GameLevel, level.levelID - cleared);
  grantStars(result);
}

void ModelLevelCompleteManager::grantStars(const GameOverMessage& result) {
  // Star n has the group at n - 1: a best of 1 and a run of 3 grant groups 1 and 2, those of two
  // and three stars.
  for (int star = result.bestStarNum; star < std::min(result.starNumber, int(result.Star_Reward.size()));
       ++star)
    for (const auto& item : result.Star_Reward[star]) Charge::give(item->itemId, item->Count());
}

int ModelLevelCompleteManager::GetStarNum(int level) const {
  auto row = rowOf(level);
  return row ? row->star() : 0;
}

int ModelLevelCompleteManager::GetAllStarNumber() const {
  int stars = 0;
  for (int level = 1; level <= clearedLevels(); ++level) stars += GetStarNum(level);
  return stars;
}

int ModelLevelCompleteManager::getLevelCount() const {
  return ModelLevelManager::instance->getLevelNumber();
}

const ConfigTable<ModelLevelMessage>::Rows& ModelLevelCompleteManager::getLevelMessageDic() const {
  return ModelLevelManager::instance->getModelLevelMessageDic();
}

int ModelLevelCompleteManager::NextChallengeLevel() const {
  // Gives an index from 0; an empty list gives 0 too, and a list without a closed entry gives its
  // size.
  auto closed = std::ranges::find(completeMessages, false, &ModelLevelCompleteMessage::CanChallenge);
  return int(closed - completeMessages.begin());
}

std::string ModelLevelCompleteManager::getMapIcon(int level) const {
  return iconOf(level, &ModelLevelMessage::mapIconSprite);
}
std::string ModelLevelCompleteManager::getMapIconLock(int level) const {
  return iconOf(level, &ModelLevelMessage::mapIconLock);
}
std::string ModelLevelCompleteManager::getMapCurIcon(int level) const {
  return iconOf(level, &ModelLevelMessage::mapCurIcon);
}
