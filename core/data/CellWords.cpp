// Words of play scripts for the blackboard: cell Kill_NPC >= 10 / set cell Health 50
#include "core/data/GameDataManager.h"
#include "engine/base/EnumNames.h"
#include "engine/base/Numbers.h"
#include "engine/play/PlayWords.h"

const Names& names(G_DataType) {
  static const Names table = namesOf<G_DataType, 0, int(G_DataType::Count)>();
  return table;
}

namespace {

G_DataType readCell(PlayLine& line) {
  std::string name = line.word();
  if (auto cell = valueOf<G_DataType>(name)) return *cell;
  throw std::runtime_error("the blackboard has no cell \"" + name + "\"");
}

void setCell(PlayLine& line) {
  G_DataType cell = readCell(line);
  std::string value = line.word();
  // Whole numbers are tried first: 50 is stored as an int, 0.5 as a float, any other word as a
  // text. The kind matters because `getVali` and `getValf` each read one kind only.
  if (auto whole = parseInt(value))
    GameDataManager::setVal(cell, *whole);
  else if (auto number = parseFloat(value))
    GameDataManager::setVal(cell, *number);
  else
    GameDataManager::setVal(cell, value);
}

const PlayCommand setWord("set cell", setCell);
const PlayValue cell("cell", [](PlayLine& line) {
  // The name is looked up once, while the line is read, so an unknown one fails there; the value
  // is read anew at each evaluation.
  return [cell = readCell(line)] { return double(GameDataManager::parseValf(cell)); };
});

}  // namespace
