/*
 * Makes, lends and takes back the objects of a run through a pool that is keyed by the path of
 * their template. Init starts LoadAsset, which makes the stock for the level over many frames and
 * puts it into the pool. During the run a kind and a number become a template through shelfOf and
 * templateOf; a pooled object is taken or a new one made, and m_origins later tells
 * PutbackSpawnObject which pool entry it belongs to. m_templates remembers lookups and m_missing
 * the complaints. The functions for an edited scene copy templates directly and leave the pool
 * alone.
 */
#include "game/run/loading/SpawnManager.h"

#include "core/data/GameDataManager.h"
#include "core/log/OstrunLog.h"
#include "core/text/XMLReader.h"
#include "core/toolkit/LimitedCount.h"
#include "engine/base/Console.h"
#include "engine/base/Guard.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/enemies/figures/Enemy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/pickups/PickupSpawn.h"
#include "game/run/control/GameControl.h"
#include "game/run/loading/AssetManager.h"
#include "game/run/loading/FirstShow.h"
#include "game/run/loading/PreloadingData.h"
#include "game/run/roads/GroundManager.h"
#include "ui/flow/DataController.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/pk/fight/PKGameRunPanel.h"

const Class SpawnManager::description =
    Class::of<SpawnManager>("SpawnManager")
        .FIELDS(SpawnManager, prefabNames, enemyNames, trapNames, pickups, props, bossPrefabs, CoinNum,
                obstacleLoadInfo);

const Record ObstacleLoadInfo::description =
    Record::of<ObstacleLoadInfo>("ObstacleLoadInfo")
        .FIELDS(ObstacleLoadInfo, levelId, obstacleInfo, buildInfo);

namespace {

constexpr Vec3 kPark{0, 1000, 0};     // where new objects stand until somebody places them
constexpr float kAssetsShare = 0.7f;  // the share of the progress that `AssetManager` has used
constexpr int kOfEach = 3;            // made of each kind when no list says how many
constexpr int kMostOfEach = 500;      // for a list or a scene that asks for more
// A few milliseconds; not by the clock, so that a script always plays the same.
constexpr int kObjectsPerFrame = 50;

}  // namespace

// What the pool takes back is hung under this object; GetSpawnObjectByPrefab takes it off again
// when it is lent.
void SpawnManager::onCreated() {
  instance = this;
  m_pool.returned = [this](Object& returned) { returned.setParent(object()); };
}

// --- before the run

void SpawnManager::Init(const Callback<>& callback) {
  LoadAsset(callback);
}

// The callback is taken by value, because the routine goes on for many frames after Init has
// returned and calls it at the end. It comes last, when the stock is in the pool and
// FirstShow::prepare has ended.
Routine SpawnManager::LoadAsset(Callback<> loaded) {
  OstrunLog::Log("SpawnManager LoadAsset");
  float& progress = AssetManager::instance->loadedAssetPercent;
  progress = kAssetsShare;
  GameControl::instance->isPKMode ? PKGameRunPanel::initBufferPool() : GameRunUI::initBufferPool();
  LoadSpecialAsset();
  std::vector<Stock> needed;  // without it, all is made when it comes
  guarded("reading what the level needs", this, [&] { needed = stocks(); });
  // The total must be known first, since the progress is a share of it. With 200 to make and 100
  // made, it stands at 0.7 + 100 * 0.3 / 200 = 0.85. When nothing is needed the loop body does not
  // run, so there is no division by 0.
  int total = 0, made = 0;
  for (const Stock& stock : needed) total += stock.count;
  for (const Stock& stock : needed)
    for (int i = 0; i < stock.count; ++i) {
      // make goes round the pool, so every turn adds a new object instead of lending out one that
      // was just put back.
      PutbackSpawnObject(make(*stock.of));
      progress = kAssetsShare + float(made) * (1 - kAssetsShare) / float(total);
      if (++made % kObjectsPerFrame == 0) co_await nextFrame();
    }
  co_await nextFrame();
  co_await FirstShow::prepare(*this);
  loaded();
  OstrunLog::Log("SpawnManager LoadAsset Finish");
}

void SpawnManager::LoadSceneObject(int, const Callback<>& _callback) {
  LoadObjectAsset(_callback);
}

// Both ways of loading take the number of coins from here, so that kMostOfEach holds for both.
int SpawnManager::coinCount() const {
  return limitedCount(CoinNum, kMostOfEach, "coins", "CoinNum");
}

Routine SpawnManager::LoadObjectAsset(Callback<> loaded) {
  for (const Ref<Object>& made : object().children()) {
    if (made) made->destroy();
    co_await nextFrame();
  }
  DataController::GCCollect();
  for (int i = 0; i < coinCount(); ++i) PutbackSpawnObject(GetSpawnObject(SpawnType::收集物, 1));
  // Four obstacles and two enemies give 18 objects, three of each, with a frame between one kind
  // and the next. A number whose template does not exist is passed over without a log line.
  for (auto [type, count] :
       {std::pair(SpawnType::障碍物, prefabNames.size()), {SpawnType::小怪, enemyNames.size()}})
    for (int number = 1; number <= int(count); ++number) {
      Asset<Template> original = templateOf(type, number);
      if (!original) continue;
      for (int i = 0; i < kOfEach; ++i) PutbackSpawnObject(make(*original));
      co_await nextFrame();
    }
  loaded();
}

// The index of the role counts from 0 and the files from 1, so index 0 takes prop/weapon1_2,
// prop/weapon1_3 and prop/wing_1. The copies are switched off and hang under this object. They are
// not in m_origins, so they must not go to PutbackSpawnObject.
void SpawnManager::LoadSpecialAsset() {
  int role = GameDataManager::getCurrentRoleIndex() + 1;
  auto add = [this](const std::string& path) -> Ref<Object> {
    auto original = Resources::load<Template>(path);
    return original ? Ref<Object>(original->copyInactive(object())) : nullptr;
  };
  weaponIcon1 = add(fmt::format("prop/weapon{}_2", role));
  weaponIcon2 = add(fmt::format("prop/weapon{}_3", role));
  wingIcon = add(fmt::format("prop/wing_{}", role));
  goldRewardBox = add("Open_scene/LevelRewardBox_gold");
  cuprumRewardBox = add("Open_scene/LevelRewardBox_cuprum");
  leftFieldWall = add("Build/Fx_fengqiang_1");
  rightFieldWall = add("Build/Fx_fengqiang_1");
  // This one stays a template; whoever needs the camera makes the copy.
  independentCameraPrefab = Resources::load<Template>("Open_scene/RoadIndependentCamera");
}

// What the list of the level names, and coins. The list may be older than the level, so it is no error when it names what does
// not exist.
std::vector<SpawnManager::Stock> SpawnManager::stocks() {
  std::vector<Stock> needed;
  // Turns one entry of the list into stock, with its count held to kMostOfEach. An entry without a
  // template is logged and dropped, and the rest still counts.
  auto add = [&](const char* kind, const auto& which, const Asset<Template>& original, int count) {
    if (original)
      needed.push_back({original, limitedCount(count, kMostOfEach, "copies", original->path)});
    else
      OstrunLog::Log(fmt::format("{}: {}", kind, which));
  };
  auto list = XMLReader<PreloadingData>::ImportXMLDataInPlayingMode(
      fmt::format("PreloadingData/Level{}", GroundManager::instance->levelID));
  // In PK mode the list is left unused and coins are the only stock. Scenery is listed by name;
  // the other three kinds go by their number in the scene's tables.
  if (list && !GameControl::instance->isPKMode) {
    for (const auto& [name, count] : list->buildDataList) add("Build", name, GetBuildPrefab(name), count);
    for (const auto& [id, count] : list->enemyDataList)
      add("Enemy", id, templateOf(SpawnType::小怪, id), count);
    for (const auto& [id, count] : list->obstacleDataList)
      add("Obstacle", id, templateOf(SpawnType::障碍物, id), count);
    for (const auto& [id, count] : list->trapDataList)
      add("Trap", id, templateOf(SpawnType::陷阱, id), count);
  }
  // Coins do not depend on the list, so they are made even when the level has none.
  if (!pickups.empty() && pickups.front()) needed.push_back({pickups.front(), coinCount()});
  return needed;
}

// --- templates

SpawnManager::Shelf SpawnManager::shelfOf(SpawnType type) const {
  // A shelf has either templates or names with a folder, and templateOf tells them apart by
  // whether names is empty. Its spans look into the tables of this component, so a shelf must not
  // be kept while these change.
  switch (type) {
    case SpawnType::Boss1:
      return {"Boss{}不存在", "bossPrefabs", bossPrefabs};
    case SpawnType::障碍物:
      return {"ID: {} 的障碍物不存在！", "prefabNames", {}, prefabNames, "Obstacle/"};
    case SpawnType::收集物:
      return {"收集物{}不存在", "pickups", pickups};
    case SpawnType::道具:
      return {"道具{}不存在", "props", props};
    case SpawnType::小怪:
      return {"怪物{}不存在", "enemyNames", {}, enemyNames, "Enemy/"};
    case SpawnType::陷阱:
      return {"陷阱{}不存在", "trapNames", {}, trapNames, "Trap/"};
  }
  // An empty shelf has a count of 0, so templateOf finds no number in it.
  return {};
}

// None for a number that is not in the table.
Asset<Template> SpawnManager::templateOf(SpawnType type, int number) {
  Shelf shelf = shelfOf(type);
  // Numbers count from 1: with 12 entries, 1 is index 0, 12 is index 11, and 0 and 13 give none.
  if (number < 1 || number > shelf.count()) return {};
  return shelf.names.empty() ? shelf.templates[number - 1] : load(shelf.path(number));
}

Asset<Template> SpawnManager::GetBuildPrefab(const std::string& name) {
  return load("Build/" + name);
}

Asset<Template> SpawnManager::load(const std::string& path) {
  // A path that is not found is kept too, as an empty asset, so load searches for it once. If
  // loading throws, the empty entry stays as well, and later calls answer none instead of throwing
  // again.
  auto [known, isNew] = m_templates.try_emplace(path);
  if (isNew && Resources::find<Template>(path)) known->second = Resources::load<Template>(path);
  return known->second;
}

// With a log line when it is missing.
Asset<Template> SpawnManager::wanted(SpawnType type, int number) {
  Asset<Template> found = templateOf(type, number);
  // missing answers an empty text for what was already told, so asking again logs nothing more.
  std::string complaint = found ? "" : missing(type, number);
  if (!complaint.empty()) Console::error("{}", complaint);
  return found;
}

std::string SpawnManager::missing(SpawnType type, int number) {
  if (templateOf(type, number)) return {};
  Shelf shelf = shelfOf(type);
  // Two reasons are told apart: a number in the table whose file is not there, and a number
  // outside the table. With 8 enemy names, 9 gives the reason "enemyNames counts from 1 to 8",
  // while 3 names the path that was not found.
  bool isNamed = number >= 1 && number <= std::ssize(shelf.names);
  std::string path = isNamed ? shelf.path(number) : "";
  std::string reason =
      isNamed ? "there is no " + path : fmt::format("{} counts from 1 to {}", shelf.list, shelf.count());
  return toldOnce(fmt::format("{} ({})", fmt::format(fmt::runtime(shelf.complaint), number), reason), path);
}

std::string SpawnManager::missingBuild(const std::string& name) {
  return GetBuildPrefab(name) ? "" : toldOnce("建筑对象\"" + name + "\"不存在!", "Build/" + name);
}

// A file that is there, but broken, was told by its own mistake.
std::string SpawnManager::toldOnce(const std::string& complaint, const std::string& path) {
  // The whole complaint is the key, so numbers 9 and 10 get a line each. It counts as told even
  // when the file exists and nothing is answered.
  bool isNew = m_missing.insert(complaint).second;
  return isNew && !Resources::find<Template>(path) ? complaint : "";
}

// --- during the run

Ref<Object> SpawnManager::make(const Template& original) {
  // The copy stays switched off at kPark until its taker places it. Its path is noted at once,
  // because PutbackSpawnObject finds the pool entry by it. InitFsm is called here, once for an
  // enemy, and not again when it is lent from the pool.
  Object& made = original.copyInactive();
  made.setName(original.original->name());
  made.setPosition(kPark);
  m_origins[made] = original.path;
  if (auto enemy = made.get<Enemy>()) enemy->InitFsm();
  return made;
}

Ref<Object> SpawnManager::GetSpawnObject(SpawnType type, int spawnID) {
  return GetSpawnObjectByPrefab(wanted(type, spawnID));
}

Ref<Object> SpawnManager::GetSpawnObject(int ID) {
  return GetSpawnObject(SpawnType::障碍物, ID);
}

Ref<Object> SpawnManager::GetSpawnObject(SpawnType type) {
  // The type serves as a place in the obstacle table here, not as a kind: value 0 is obstacle 1.
  return GetSpawnObject(SpawnType::障碍物, int(type) + 1);
}

// The second argument has no effect. An empty pool is no failure, as a new object is made then;
// only a missing template gives none.
Ref<Object> SpawnManager::GetSpawnObjectByPrefab(const Asset<Template>& prefab, bool) {
  if (!prefab) return {};
  Ref<Object> pooled = m_pool.take(prefab->path);
  if (!pooled) return make(*prefab);
  pooled->setParent({});
  return pooled;
}

void SpawnManager::PutbackSpawnObject(const Ref<Object>& obj) {
  // The object must come from make, which noted the path that is looked up here. None is ignored,
  // so the result of a failed GetSpawnObject can be passed straight on.
  if (obj) m_pool.giveBack(m_origins[obj], *obj);
}

// --- in a scene that is edited

Ref<Object> SpawnManager::GetSpawnObjectInEdit(int ID) {
  // An empty name is a gap in the table and counts as unknown, so the bare folder is not looked up
  // as a path.
  bool isKnown = ID >= 1 && ID <= std::ssize(prefabNames) && !prefabNames[ID - 1].empty();
  Asset<Template> original = isKnown ? load("Obstacle/" + prefabNames[ID - 1]) : nullptr;
  if (original) return original->copyAt(kPark);
  OstrunLog::Log(fmt::format("GetSpawnObjectInEdit ID无效 ：{}", ID));
  return {};
}

Ref<Object> SpawnManager::GetSpawnObjectInEdit(SpawnType type) {
  return GetSpawnObjectInEdit(SpawnType::障碍物, int(type) + 1);
}

Ref<Object> SpawnManager::GetSpawnObjectInEdit(SpawnType type, int spawnID) {
  // Obstacles, pickups and props can be made this way; an enemy, a trap or a boss gives none,
  // without a log line.
  bool isKind = type == SpawnType::障碍物 || type == SpawnType::收集物 || type == SpawnType::道具;
  Asset<Template> original = isKind ? wanted(type, spawnID) : nullptr;
  return original ? Ref<Object>(original->copyAt(kPark)) : nullptr;
}

Asset<Template> SpawnManager::GetBuildPrefabInEditor(const std::string& name) {
  return Resources::find<Template>("Build/" + name) ? GetBuildPrefab(name) : nullptr;
}

Ref<Object> SpawnManager::GetBuildObjectInEdit(const std::string& name) {
  Asset<Template> original = GetBuildPrefabInEditor(name);
  if (!original) {
    OstrunLog::Error("error: 未找到build(" + name + ")!");
    return {};
  }
  Object& made = original->copy();
  // The copy is named after the file that was asked for, since the name inside a template can be
  // another one.
  made.setName(name);
  return made;
}

Asset<Template> SpawnManager::GetTrapPrefabByEditor(int ID) {
  bool isKnown = ID >= 1 && ID <= std::ssize(trapNames) && !trapNames[ID - 1].empty();
  return isKnown ? load("Trap/" + trapNames[ID - 1]) : nullptr;
}

std::string SpawnManager::GetObstacleLoadInfo(int levelId) const {
  // The first entry for the level counts. Texts "a" and "b" come out as "a;b", and an entry with
  // two empty texts still gives ";".
  auto found = std::ranges::find(obstacleLoadInfo, levelId, &ObstacleLoadInfo::levelId);
  return found == obstacleLoadInfo.end() ? "" : found->obstacleInfo + ";" + found->buildInfo;
}

void SpawnManager::UpdateObstacleID() {
  // Writes into the templates themselves, so copies made later carry the number. Gaps and
  // templates without a PickupSpawn are skipped but keep their place: the third entry is 3 even if
  // the second is empty.
  for (std::size_t i = 0; i < pickups.size(); ++i)
    if (auto pickup = pickups[i] ? pickups[i]->original->get<PickupSpawn>() : nullptr)
      pickup->spawnID = int(i) + 1;
}

// --- the walls of a field

void SpawnManager::ShowFieldWall(float left, float right) {
  // The walls stand across z at the height of the hero, and the offset moves both inwards: a field
  // from 100 to 160 with an offset of 2 gets them at 102 and 158. A wall that could not be loaded
  // is left out.
  Vec3 hero = PlayerControl::instance->trans->position();
  float inset = GroundManager::instance->fieldWallOffset;
  auto show = [&](const Ref<Object>& wall, float z) {
    if (!wall) return;
    wall->setPosition({hero.x, hero.y, z});
    wall->setActive(true);
  };
  show(leftFieldWall, left + inset);
  show(rightFieldWall, right - inset);
}

void SpawnManager::HideFieldWall() {
  for (const Ref<Object>& wall : {leftFieldWall, rightFieldWall})
    if (wall) wall->setActive(false);
}
