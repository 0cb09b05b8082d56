/*
 * Keeps all cells in one vector indexed by `G_DataType`, filled with start values on first access.
 * Calls of `setVal` and `addVal` end in `written`, which tells listeners and updates the best
 * distance and score; `getData` and `resetVal` bypass it. `StartGame` clears the old run and
 * stores hero and level, while `ResetInGame` clears only cells 35 to 99, so what `StartGame`
 * stored survives it.
 */
#include "core/data/GameDataManager.h"

#include "core/events/CoreEvents.h"
#include "core/events/GameEventDispatcher.h"
#include "core/items/ItemManager.h"
#include "core/log/Log.h"
#include "core/saved/Saved.h"
#include "engine/base/Dates.h"
#include "engine/base/Global.h"
#include "engine/base/Numbers.h"

namespace {

using Cell = G_DataType;

// Negative, so `ResetInGame` does not take it for a level.
constexpr int kNoLevel = -9999;
constexpr int kFirstPet = ItemID::Pet1, kFirstRider = ItemID::Rider_Start, kFirstBoard = ItemID::Snow_Board;

// These carry no value, since listeners read the cell.
const G_GameStatusEvent statusEvent;
const G_CollectionCoinEvent coinEvent;
const G_KillNpcEvent killEvent;
const G_TimeRemainChangeEvent timeEvent;
const G_HealthEvent healthEvent;
const G_ConsumeEvent consumeEvent(ItemID::None);
const G_TaskProgressChangeEvent taskEvent;

const GameEvent* eventOf(Cell cell) {
  switch (cell) {
    case Cell::Game_Status:
      return &statusEvent;
    case Cell::Coin_Collection:
      return &coinEvent;
    case Cell::Kill_NPC:
      return &killEvent;
    case Cell::Game_Time_Remain:
      return &timeEvent;
    case Cell::Health:
      return &healthEvent;
    case Cell::Last_Consume_Prop:
      return &consumeEvent;
    case Cell::Task_Progress:
      return &taskEvent;
    default:
      return nullptr;
  }
}

Global<std::vector<G_Data>> cells;
Global<std::map<int, std::shared_ptr<Item>>> costItems;
Saved<int> lastLevel{"last_game_level__", Store::Scrambled};
Saved<bool> hasEnteredLevelMode{"is_user_has_enter_level_mode", Store::Scrambled};

ActivityIdD activityOn(const Date& date) {
  // Month and day become one number: 31 October is 1031 and 6 November 1106, both included. The
  // range from 1219 ends with the year, as 1 January is 101.
  int day = date.month() * 100 + date.day();
  if (day >= 1031 && day <= 1106) return ActivityIdD::Activity_Wanshengji;
  return day >= 1219 ? ActivityIdD::Activity_Christmas : ActivityIdD::Normal;
}

// Both ends are included, and no listener hears of the cleared cells.
void resetCells(Cell first, Cell last) {
  for (int i = int(first); i <= int(last); ++i) GameDataManager::resetVal(Cell(i));
  costItems->clear();
  DynamicData::Clear();
}

// Compares only the kind written last. With a best of 500, a run of 520 is stored, one of 500 or
// less is not. Storing leads to `written` again, which does nothing more for a best cell, so the
// recursion ends.
void keepBest(Cell best, const G_Data& run) {
  if (run.mType == G_ValueType::Int && GameDataManager::getVali(best) < run.iVal)
    GameDataManager::setVal(best, run.iVal);
  if (run.mType == G_ValueType::Float && GameDataManager::getValf(best) < run.fVal)
    GameDataManager::setVal(best, run.fVal);
}

// Every write of a cell ends with this.
void written(Cell cell) {
  // Listeners run inside the write and see the new value; one that writes the same cell comes back
  // here before the first call ends.
  if (const GameEvent* event = eventOf(cell)) GameEventDispatcher::dispatcherEvent(nullptr, *event);
  if (cell == Cell::Distance_Game) keepBest(Cell::Distance_Highest, GameDataManager::getData(cell));
  if (cell == Cell::Score_Game) keepBest(Cell::Score_Highest, GameDataManager::getData(cell));
}

template <class T>
void set(Cell cell, T value) {
  GameDataManager::getData(cell).set(value);
  written(cell);
}

template <class T>
void add(Cell cell, T value) {
  GameDataManager::getData(cell).add(value);
  written(cell);
}

int indexIn(Cell cell, int firstItem) {
  int value = GameDataManager::getVali(cell);
  // If the first id were 200, 203 and 3 would both give 3, and negative numbers give -1. Indexes
  // must therefore stay below the first id.
  return value < firstItem ? std::max(value, -1) : value - firstItem;
}

int itemIdIn(Cell cell, int firstItem) {
  int index = indexIn(cell, firstItem);
  return index < 0 ? -1 : index + firstItem;
}

}  // namespace

void GameDataManager::Initialize() {
  if (!cells->empty()) return;
  // Must precede the writes below: they call `getData`, which calls this method again and has to
  // find the vector filled. The extra place is for `Count`, itself a cell.
  cells->resize(int(Cell::Count) + 1);
  setVal(Cell::Activity_ID, activityOn(Date::now()));
  // 0 is a valid index, so -1 stands for none.
  for (Cell cell : {Cell::Weapon_Id, Cell::Pet_ID, Cell::Rider_ID, Cell::Snow_Board_Index}) setVal(cell, -1);
  setVal(Cell::Game_Level, kNoLevel);
  setCurrentGaming(false);
}

G_Data& GameDataManager::getData(Cell cell) {
  Initialize();
  return cells->at(int(cell));
}
bool GameDataManager::hasEvent(Cell cell) {
  return eventOf(cell);
}

void GameDataManager::setVal(Cell cell, int val) {
  set(cell, val);
  // The overloads for enumerations and for whole numbers with an index end here too; `addVal` does
  // not save the level.
  if (cell == Cell::Game_Level) lastLevel = val;
}
void GameDataManager::setVal(Cell cell, float val) {
  set(cell, val);
}
void GameDataManager::setVal(Cell cell, std::string_view val) {
  set(cell, val);
}
void GameDataManager::addVal(Cell cell, int val) {
  add(cell, val);
}
void GameDataManager::addVal(Cell cell, float val) {
  add(cell, val);
}
void GameDataManager::resetVal(Cell cell) {
  getData(cell).reset();
}

void GameDataManager::setVal(Cell cell, int index, int num) {
  // The part is written first, so a listener of the cell finds it up to date.
  if (index >= 0) getData(cell).sub(index).set(num);
  setVal(cell, num);
}
void GameDataManager::setVal(Cell cell, int index, float num) {
  if (index >= 0) getData(cell).sub(index).set(num);
  setVal(cell, num);
}
void GameDataManager::addVal(Cell cell, int index, int num) {
  // Adding 5 to a part of a cell that holds 10 makes the cell 15, so the cell can serve as the
  // total of its parts.
  if (index >= 0) getData(cell).sub(index).add(num);
  addVal(cell, num);
}
void GameDataManager::addVal(Cell cell, int index, float num) {
  if (index >= 0) getData(cell).sub(index).add(num);
  addVal(cell, num);
}

const G_Data& GameDataManager::getSub(Cell cell, int index) {
  static const G_Data nothing;
  const G_Data& data = getData(cell);
  if (index < 0) return data;
  return index < int(data.list.size()) ? data.list[index] : nothing;
}

void GameDataManager::ResetInGame() {
  Log::d("ResetInGame");
  resetCells(Cell::Var_Start, Cell::Tmp_Data3);
  int level = getVali(Cell::Game_Level);
  // Sent after the clearing, so listeners find fresh cells, but before this method marks the run
  // as in progress.
  GameEventDispatcher::dispatcherEvent(G_StartGameEvent::EVT_TAG, G_StartGameEvent(level));
  if (level >= 0) setHasEnterLevelMode();
  setCurrentGaming(true);
}

void GameDataManager::Reset() {
  // `Count` lies past `Var_End`, so `CurrentGaming` keeps its answer.
  resetCells(Cell::Var_Start, Cell::Var_End);
}

void GameDataManager::StartGame(int roleId, int weaponId, int levelId, int maxHealth) {
  // Must come first, as it would wipe the values stored below.
  Reset();
  setVal(Cell::Role_Id, roleId);
  setVal(Cell::Weapon_Id, weaponId);
  setVal(Cell::Game_Level, levelId);
  // Set before `Health`, whose event may make a listener read the maximum.
  setVal(Cell::Health_Max, maxHealth);
  setVal(Cell::Health, maxHealth);
}

bool GameDataManager::CurrentGaming() {
  return getVali(Cell::Count) == 1;
}
void GameDataManager::setCurrentGaming(bool isGaming) {
  Log::d(isGaming ? "CurrentGaming : True" : "CurrentGaming : False");
  setVal(Cell::Count, int(isGaming));
}

bool GameDataManager::HasEnterLevelMode() {
  return hasEnteredLevelMode;
}
void GameDataManager::setHasEnterLevelMode() {
  hasEnteredLevelMode = true;
}

void GameDataManager::addCostItem(int id, int nums) {
  std::shared_ptr<Item>& item = (*costItems)[id];
  // A first use starts from a count of 0, so adding 2 and then 3 gives 5.
  if (!item) item = ItemManager::instance->CloneItem(id, 0);
  item->setCount(addSaturated(item->Count(), nums));
}
const std::map<int, std::shared_ptr<Item>>& GameDataManager::getCostItems() {
  return *costItems;
}

int GameDataManager::getCurrentRoleIndex() {
  int role = getVali(Cell::Role_Id);
  // Below `Role1` the number already is an index; unlike in `indexIn`, negative ones pass
  // unchanged.
  return role < ItemID::Role1 ? role : role - ItemID::Role1;
}
int GameDataManager::getCurrentRoleId() {
  int role = getVali(Cell::Role_Id);
  return role < ItemID::Role1 ? role + ItemID::Role1 : role;
}
int GameDataManager::getCurrentPetIndex() {
  return indexIn(Cell::Pet_ID, kFirstPet);
}
int GameDataManager::getCurrentPetId() {
  return itemIdIn(Cell::Pet_ID, kFirstPet);
}
int GameDataManager::getCurrentRiderIndex() {
  return indexIn(Cell::Rider_ID, kFirstRider);
}
int GameDataManager::getCurrentRiderId() {
  return itemIdIn(Cell::Rider_ID, kFirstRider);
}
int GameDataManager::getCurrentSnowboardIndex() {
  return indexIn(Cell::Snow_Board_Index, kFirstBoard);
}
int GameDataManager::getCurrentSnowboardId() {
  return itemIdIn(Cell::Snow_Board_Index, kFirstBoard);
}

GameChannel GameDataManager::getCurrentChannel() {
  return static_cast<GameChannel>(getVali(Cell::GAME_CHANNEL));
}
void GameDataManager::setCurrentChannel(GameChannel channel) {
  setVal(Cell::GAME_CHANNEL, channel);
}
GameModel GameDataManager::GetCurrentGameMode() {
  return static_cast<GameModel>(getVali(Cell::Game_Mode));
}
void GameDataManager::SetGameMode(GameModel mode) {
  setVal(Cell::Game_Mode, mode);
}
