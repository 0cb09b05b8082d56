/*
 * Loads the backpacks and translates between item IDs and the small number by which the game data
 * know the counted one.
 */
#include "ui/gear/backpacks/BackpackManager.h"

#include "core/data/GameDataManager.h"

namespace {

constexpr int kBeforeFirst = 499;  // the item before the first backpack

}  // namespace

BackpackManager::BackpackManager()
    : RecordManager("BackpackAttrs", {"cur_backpack_itemID", Store::Scrambled, -1}) {
  Initialize();
}

void BackpackManager::syncBackpackByItemID(int itemID) const {
  // Item 500 is stored as 1 and item 503 as 4, which leaves 0 free for none. `counted` reverses
  // this.
  GameDataManager::setVal(G_DataType::背包, itemID == -1 ? 0 : itemID - kBeforeFirst);
}

std::shared_ptr<BackpackConfig> BackpackManager::counted() const {
  int cell = GameDataManager::getVali(G_DataType::背包);
  return cell > 0 ? records.find(kBeforeFirst + cell) : nullptr;
}
