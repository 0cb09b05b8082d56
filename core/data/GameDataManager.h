// The blackboard: plain numbers and short texts, in numbered cells, that all parts of the game share without
// knowing each other.
//
//   GameDataManager::addVal(G_DataType::Kill_NPC, 1);
//   int kills = GameDataManager::getVali(G_DataType::Kill_NPC);
//
// Writing some of the cells raises an event before the call returns; see `eventOf` in the .cpp file.
#pragma once

#include <map>
#include <memory>

#include "core/data/DynamicData.h"
#include "core/data/G_Data.h"
#include "core/data/G_DataType.h"

struct Item;

class GameDataManager {
 public:
  static void Initialize();  // before anything else here; only the first call acts

  // Writing.
  static void setVal(G_DataType type, int val);
  static void setVal(G_DataType type, float val);
  static void setVal(G_DataType type, std::string_view val);
  template <class E>
  requires std::is_enum_v<E>
  static void setVal(G_DataType type, E val) { setVal(type, static_cast<int>(val)); }
  static void addVal(G_DataType type, int val);
  static void addVal(G_DataType type, float val);
  static void resetVal(G_DataType type);  // raises no event

  // A sub-cell and then, with the same value, the cell itself; only the cell for a negative index.
  static void setVal(G_DataType type, int index, int num);
  static void setVal(G_DataType type, int index, float num);
  static void addVal(G_DataType type, int index, int num);
  static void addVal(G_DataType type, int index, float num);

  // Reading: the value of that kind, whatever was written last.
  static int getVali(G_DataType type) { return getData(type).iVal; }
  static float getValf(G_DataType type) { return getData(type).fVal; }
  static const std::string& getValstr(G_DataType type) { return getData(type).sVal; }
  // What was written last, read as that kind; -1 for a text that is no number.
  static int parseVali(G_DataType type) { return getData(type).asInt(); }
  static float parseValf(G_DataType type) { return getData(type).asFloat(); }
  static std::string parseValstr(G_DataType type) { return getData(type).asText(); }
  // Of a sub-cell; 0 when there is none.
  static int getSubVali(G_DataType type, int index) { return getSub(type, index).iVal; }
  static float getSubValf(G_DataType type, int index) { return getSub(type, index).fVal; }

  // The same for what pickups feed.
  template <class... A>
  static void addVal(PickUpType type, A... values) {
    addVal(cellOf(type), values...);
  }
  static int getVali(PickUpType type) { return getVali(cellOf(type)); }
  static float getValf(PickUpType type) { return getValf(cellOf(type)); }
  static int getSubVali(PickUpType type, int index) { return getSubVali(cellOf(type), index); }
  static float getSubValf(PickUpType type, int index) { return getSubValf(cellOf(type), index); }

  static G_Data& getData(G_DataType type);  // writing to it raises no event
  static bool hasEvent(G_DataType type);

  // The life of a run.
  static void ResetInGame();  // when a game scene starts
  static void StartGame(int roleId, int weaponId, int levelId, int maxHealth);
  static void Reset();  // also what outlives runs
  static bool CurrentGaming();
  static void setCurrentGaming(bool isGaming);
  static bool HasEnterLevelMode();  // ever, on this device
  static void setHasEnterLevelMode();

  // What was used up in this run, by item id.
  static void addCostItem(int id, int nums);
  static const std::map<int, std::shared_ptr<Item>>& getCostItems();

  // Cells hold either the number of a role, pet, rider or board among its kind or its item id.
  static int getCurrentRoleIndex();
  static int getCurrentRoleId();
  static int getCurrentPetIndex();
  static int getCurrentPetId();
  static int getCurrentRiderIndex();
  static int getCurrentRiderId();
  static int getCurrentSnowboardIndex();
  static int getCurrentSnowboardId();

  static GameChannel getCurrentChannel();
  static void setCurrentChannel(GameChannel channel);
  static GameModel GetCurrentGameMode();
  static void SetGameMode(GameModel mode);

 private:
  static constexpr G_DataType cellOf(PickUpType type) { return static_cast<G_DataType>(type); }
  static const G_Data& getSub(G_DataType type, int index);
};
