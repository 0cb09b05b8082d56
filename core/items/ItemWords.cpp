// Words of play scripts for items, by name or number: item Coin >= 500 / give item 1002 3
#include "core/items/ItemManager.h"
#include "engine/base/EnumNames.h"
#include "engine/base/Numbers.h"
#include "engine/play/PlayWords.h"

const Names& names(ItemID::Id) {
  static const Names table = namesOf<ItemID::Id, 0, ItemID::Egg>();
  return table;
}

namespace {

// The word is tried as a number first and as a name after that. Both must lead to an item that has
// a count, or else the error quotes the word.
int readItem(PlayLine& line) {
  std::string name = line.word();
  std::optional<int> id = parseInt(name);
  if (!id) id = valueOf<ItemID::Id>(name);
  if (id && ItemManager::instance->GetItem(*id)->hasCount()) return *id;
  throw std::runtime_error("there is no item \"" + name + "\"");
}

const PlayCommand give("give item", [](PlayLine& line) {
  int id = readItem(line);
  ItemManager::instance->AddItem(id, line.integer());
});
// The item is read only once. The function that is returned asks for the count at each call, so it
// follows later changes.
const PlayValue item("item", [](PlayLine& line) {
  return [id = readItem(line)] { return double(ItemManager::instance->GetItem(id)->Count()); };
});

}  // namespace
