// The blackboard: cells with numbers and short texts that all parts of the game share without knowing each other.
//
//   GameDataManager::addVal(G_DataType::Kill_NPC, 1);
//   int kills = GameDataManager::getVali(G_DataType::Kill_NPC);
//
// A write to some of the cells raises an event before the call returns. `eventOf` in the .cpp file lists them.
#pragma once

#include <map>
#include <memory>

#include "core/data/DynamicData.h"
#include "core/data/G_Data.h"
#include "core/data/G_DataType.h"

struct Item;

class GameDataManager {
 public:
  static void Initialize();  // the first use of the blackboard calls it; later calls do nothing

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

  // These write to a part of the cell, then the same to the cell itself. For a negative index they only do the latter.
  static void setVal(G_DataType type, int index, int num);
  static void setVal(G_DataType type, int index, float num);
  static void addVal(G_DataType type, int index, int num);
  static void addVal(G_DataType type, int index, float num);

  // Reading: the value of that kind, even if another kind was written later.
  static int getVali(G_DataType type) { return getData(type).iVal; }
  static float getValf(G_DataType type) { return getData(type).fVal; }
  static const std::string& getValstr(G_DataType type) { return getData(type).sVal; }
  // The value that was written last, turned into that kind. A text that is no number gives -1.
  static int parseVali(G_DataType type) { return getData(type).asInt(); }
  static float parseValf(G_DataType type) { return getData(type).asFloat(); }
  static std::string parseValstr(G_DataType type) { return getData(type).asText(); }
  // The value of a part; 0 when there is no such part.
  static int getSubVali(G_DataType type, int index) { return getSub(type, index).iVal; }
  static float getSubValf(G_DataType type, int index) { return getSub(type, index).fVal; }

  // The same for the cells that count what the hero picks up.
  template <class... A>
  static void addVal(PickUpType type, A... values) {
    addVal(cellOf(type), values...);
  }
  static int getVali(PickUpType type) { return getVali(cellOf(type)); }
  static float getValf(PickUpType type) { return getValf(cellOf(type)); }
  static int getSubVali(PickUpType type, int index) { return getSubVali(cellOf(type), index); }
  static float getSubValf(PickUpType type, int index) { return getSubValf(cellOf(type), index); }

  static G_Data& getData(G_DataType type);  // a change of it raises no event
  static bool hasEvent(G_DataType type);

  // The life of a run.
  static void ResetInGame();  // when a game scene starts
  static void StartGame(int roleId, int weaponId, int levelId, int maxHealth);
  static void Reset();  // clears also the cells that outlive a run
  static bool CurrentGaming();
  static void setCurrentGaming(bool isGaming);
  static bool HasEnterLevelMode();  // at any time, on this device
  static void setHasEnterLevelMode();

  // The items that were used up in this run.
  static void addCostItem(int id, int nums);
  static const std::map<int, std::shared_ptr<Item>>& getCostItems();

  // The cells of role, pet, rider and board hold either an item id or an index among the items of that kind. These give
  // the one that is wanted.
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
