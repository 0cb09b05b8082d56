// Opens the page of a level's rewards, as after two stars and much luck:
//
//   show rewards 4
#include "engine/play/PlayWords.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/levelmode/rewards/UIGameResultReward.h"

namespace {

const PlayCommand showRewards("show rewards", [](PlayLine& line) {
  auto level = ModelLevelManager::instance->getModelLevelMessage(line.integer());
  ItemManager& items = *ItemManager::instance;
  UIGameResultReward::Show(
      {.starNumber = 2, .Star_Reward = level->getStarReward(), .Full_Message = level},
      {items.CloneItem(ItemID::Coin, 30)},
      {items.CloneItem(ItemID::Coin, 200), items.CloneItem(ItemID::Diamond, 2)}, 8, 21);
});

}  // namespace
