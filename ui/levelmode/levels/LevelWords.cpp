// Lets play scripts fight without the menu:
//
//   start level 4             as whoever has won the three before it
//   next level
#include "core/items/ItemManager.h"
#include "engine/play/PlayWords.h"
#include "ui/levelmode/levels/LevelStart.h"

namespace {

const PlayCommand startLevel("start level", [](PlayLine& line) {
  int level = line.integer();
  int won = ItemManager::instance->GetItem(ItemID::GameLevel)->Count();
  if (won < level - 1) ItemManager::instance->AddItem(ItemID::GameLevel, level - 1 - won);
  LevelStart::enter(level);
});
const PlayCommand startNextLevel("next level", [](PlayLine&) {
  LevelStart::enter(LevelStart::next());
});

}  // namespace
