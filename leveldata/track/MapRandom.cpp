/*
 * Walks through the lists of a level and answers one road at a time, forwards or backwards. The
 * state is a list counted from 1, the number of entries passed in it, the progress within a
 * package and the package chosen by chance, or -1 for none. GetNextMapContent and GetPreMapContent
 * find the entry; `take` turns it into a road and moves the state. GetAllMapID leaves that state
 * alone and works out from the same lists which grounds to have ready and in how many copies.
 */
#include "leveldata/track/MapRandom.h"

#include <algorithm>

#include "engine/base/Console.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"

namespace {

// Entries are counted from 1. `name` is the field with the list.
const MapLib& entryOf(const std::vector<MapLib>& list, int number, const char* name) {
  if (number >= 1 && number <= std::ssize(list)) return list[number - 1];
  throw std::out_of_range(
      fmt::format("{} has no entry {}: it counts from 1 to {}", name, number, list.size()));
}

}  // namespace

const Class MapRandom::description =
    Class::of<MapRandom>("MapRandom")
        .FIELDS(MapRandom, sceneNum, mapContentArrList, mapLib, mapPackage, mapPackageIDsArr, isDebug,
                mapContentStartID, mapContentEndID);

// Counts how many copies of each ground a run needs at the same time.
class MapRandom::MapCounts {
 public:
  std::vector<SceneMaps> scenes;

  // Adds the scene if it is new. Lists with the same scene number share one count. The reference
  // holds until another scene is added.
  std::vector<LoadMapInfo>& of(int sceneID) {
    auto scene = std::ranges::find(scenes, sceneID, &SceneMaps::sceneID);
    return scene == scenes.end() ? scenes.emplace_back(sceneID).maps : scene->maps;
  }

  void add(int sceneID, int mapID) {
    find(sceneID, mapID);
    m_last = mapID;
  }

  // A train shows two roads at once. If both are the same, two copies are needed.
  void addBehindTrain(int sceneID, int mapID) {
    // A new ground gets one copy from `find`, which is enough here. If ground 5 was the last under
    // the train and 5 is also behind it, the count becomes 2; it doesn't grow beyond that. m_last
    // stays, so several candidates can be compared with the same ground.
    LoadMapInfo* known = find(sceneID, mapID);
    if (known && mapID == m_last) known->num = 2;
  }
  void addUnderTrain(int sceneID, int mapID) {
    addBehindTrain(sceneID, mapID);
    m_last = mapID;
  }

  void log() const {
    for (const SceneMaps& scene : scenes) {
      Console::information("{}--------------------------->", scene.sceneID);
      for (const LoadMapInfo& map : scene.maps)
        Console::information("地图ID:{}  加载次数:{}", map.mapID, map.num);
    }
  }

 private:
  // Answers none when the ground is new in the list.
  LoadMapInfo* find(int sceneID, int mapID) {
    // A new ground is entered with one copy. The pointer to a known one holds until the list
    // grows.
    std::vector<LoadMapInfo>& maps = of(sceneID);
    auto map = std::ranges::find(maps, mapID, &LoadMapInfo::mapID);
    if (map != maps.end()) return &*map;
    maps.push_back({mapID});
    return nullptr;
  }

  int m_last = 0;
};

void MapRandom::onCreated() {
  self = this;
  ResetMapRandom();
}

void MapRandom::ResetMapRandom() {
  m_listPosition = 1;
  // The start counts from 1 and the position from 0: a start of 3 gives 2, so the third entry
  // comes first.
  m_sceneMapId = isDebug ? std::max(mapContentStartID - 1, 0) : 0;
  m_arrayMapId = 0;
  m_randomPackMapId = -1;
}

// The position is the index of the entry to take, and also the number of those already passed. At
// the end of a list the search goes on at the start of the next, so empty lists are skipped;
// behind the last list the answer is none.
std::optional<MapConfig> MapRandom::GetNextMapContent() {
  if (mapContentArrList.empty()) return {};
  for (;;) {
    if (isDebug && m_sceneMapId >= mapContentEndID) return {};
    const std::vector<MapContent>& entries = list().mapContents;
    if (m_sceneMapId < std::ssize(entries)) return take(entries.at(m_sceneMapId), Way::Forward);
    if (m_listPosition == std::ssize(mapContentArrList)) return {};
    ++m_listPosition;
    m_sceneMapId = m_arrayMapId = 0;
  }
}

// After entry 3 was taken going forward the position is 3, so the one before it has index 1.
// Taking it lowers the position to 2, and the next step forward gives entry 3 again.
std::optional<MapConfig> MapRandom::GetPreMapContent() {
  if (mapContentArrList.empty()) return {};
  for (;;) {
    if (isDebug && m_sceneMapId <= mapContentStartID) return {};
    if (m_sceneMapId > 1) return take(list().mapContents.at(m_sceneMapId - 2), Way::Back);
    if (m_listPosition == 1) return {};
    --m_listPosition;
    // One past the size makes the index above that of the last entry: a list of 4 gives 5, and 5 -
    // 2 = 3. An empty list gives 1, which sends the loop on to the list before it.
    m_sceneMapId = int(list().mapContents.size()) + 1;
    m_arrayMapId = 0;
  }
}

// Skips entries, not roads: a package counts as one. A skip past the end of the list continues
// with the first entry of the next, and the excess is dropped.
std::optional<MapConfig> MapRandom::SkipMap(int skipNum) {
  m_sceneMapId += skipNum;
  return GetNextMapContent();
}

// Both positions count from 1. A wrong one answers none and leaves the state as it was.
std::optional<MapConfig> MapRandom::GotoNewSceneAndMap(int listPosition, int mapPosition) {
  if (listPosition < 1 || listPosition > std::ssize(mapContentArrList) || mapPosition < 1 ||
      mapPosition > std::ssize(mapContentArrList[listPosition - 1].mapContents))
    return {};
  m_listPosition = listPosition;
  m_sceneMapId = mapPosition - 1;
  return GetNextMapContent();
}

// Adding `way` moves on by one entry in the direction of travel. It is done after the lookups, so
// a wrong number throws before the position changes. Roads from libraries and packages are
// answered as 指定, with colour and fog left at 0.
std::optional<MapConfig> MapRandom::take(const MapContent& entry, Way way) {
  const int scene = list().SceneID;
  switch (entry.type) {
    case MapType::指定:
      m_sceneMapId += int(way);
      return MapConfig{
          entry.type, scene, entry.mapID, entry.obstacleID, entry.decorationID, entry.colorID, entry.fogID};
    case MapType::随机: {
      const MapLib& library = entryOf(mapLib, entry.mapID, "mapLib");
      MapItem item = library.item(Random::range(0, library.Count()));
      m_sceneMapId += int(way);
      return MapConfig{MapType::指定, scene, item.GroundID, item.ObstaclesID, item.DecorationID};
    }
    case MapType::打组:
      return takeFromPackage(entry.mapID, way);
    case MapType::随机组: {
      const MapLib& packages = entryOf(mapPackageIDsArr, entry.mapID, "mapPackageIDsArr");
      // The package is chosen once and kept until takeFromPackage has given its last road and sets
      // -1. Otherwise the roads of different packages would mix. A choice too large for this list
      // is drawn anew.
      if (m_randomPackMapId < 0 || m_randomPackMapId >= packages.Count())
        m_randomPackMapId = Random::range(0, packages.Count());
      return takeFromPackage(packages.packageNumber(m_randomPackMapId), way);
    }
    case MapType::火车专用:
      m_sceneMapId += int(way);
      return MapConfig{entry.type, scene, entry.mapID, entry.obstacleID};
  }
  return {};
}

MapConfig MapRandom::takeFromPackage(int package, Way way) {
  const MapLib& items = entryOf(mapPackage, package, "mapPackage");
  if (m_arrayMapId >= items.Count()) m_arrayMapId = 0;  // the last package was longer
  // Backwards the package is read from its end: with 3 items the progress 0, 1, 2 gives the items
  // 2, 1, 0.
  MapItem item = items.item(way == Way::Forward ? m_arrayMapId : items.Count() - m_arrayMapId - 1);
  MapConfig road{MapType::指定, list().SceneID, item.GroundID, item.ObstaclesID, item.DecorationID};
  // The entry is left with the last road of the package. With 3 items, two calls keep the position
  // and the third moves it.
  if (++m_arrayMapId >= items.Count()) {
    m_arrayMapId = 0;
    m_randomPackMapId = -1;
    m_sceneMapId += int(way);
  }
  return road;
}

int MapRandom::GetFirstSceneID() const {
  return list().SceneID;
}

int MapRandom::GetSceneMapCount(int listPosition) const {
  if (listPosition >= 1 && listPosition <= std::ssize(mapContentArrList))
    return int(mapContentArrList[listPosition - 1].mapContents.size());
  Console::error("sceneID：{}无效！", listPosition);
  return 0;
}

std::vector<int> MapRandom::GetAllSceneID() const {
  std::vector<int> all;
  for (const MapContentArr& scene : mapContentArrList) {
    all.push_back(scene.SceneID);
    Console::information("{}", scene.SceneID);
  }
  return all;
}

// A 随机组 entry adds the roads of all its packages, not just of one, and a train entry adds none. A
// list number out of range throws.
int MapRandom::GetRoadCount(int listPosition) const {
  int count = 0;
  for (const MapContent& entry : mapContentArrList.at(listPosition - 1).mapContents) {
    if (entry.type == MapType::指定 || entry.type == MapType::随机) {
      ++count;
    } else if (entry.type == MapType::打组) {
      if (entry.mapID <= std::ssize(mapPackage))
        count += entryOf(mapPackage, entry.mapID, "mapPackage").Count();
      else
        Console::error("打组ID超过组数量");
    } else if (entry.type == MapType::随机组) {
      const MapLib& packages = entryOf(mapPackageIDsArr, entry.mapID, "mapPackageIDsArr");
      for (int i = 0; i < packages.Count(); ++i)
        count += entryOf(mapPackage, packages.packageNumber(i), "mapPackage").Count();
    }
  }
  Console::information("GetRoadCount:{}", count);
  return count;
}

// All grounds that the entry can choose. A wrong number in the entry is logged and gives no ground.
std::vector<int> MapRandom::groundsOf(const MapContent& entry) const {
  // Repeats are kept, and countTrain relies on them: a library "3_1,3_2" gives ground 3 twice,
  // which under a train means two copies. If an item in the middle can't be read, the grounds
  // before it stay in the answer.
  std::vector<int> grounds;
  auto addAll = [&](const MapLib& items) {
    for (int i = 0; i < items.Count(); ++i) grounds.push_back(items.item(i).GroundID);
  };
  try {
    if (entry.type == MapType::指定) grounds.push_back(entry.mapID);
    if (entry.type == MapType::随机) addAll(entryOf(mapLib, entry.mapID, "mapLib"));
    if (entry.type == MapType::打组) addAll(entryOf(mapPackage, entry.mapID, "mapPackage"));
    if (entry.type == MapType::随机组) {
      const MapLib& packages = entryOf(mapPackageIDsArr, entry.mapID, "mapPackageIDsArr");
      for (int i = 0; i < packages.Count(); ++i)
        addAll(entryOf(mapPackage, packages.packageNumber(i), "mapPackage"));
    }
  } catch (const std::exception& error) {
    Console::error("{}  {} {}  {}", error.what(), nameOf(entry.type), entry.mapID, entry.obstacleID);
  }
  return grounds;
}

// The train passes the entries from `first` to the one before `behind`. The road after them may be in the next list.
// Those beyond the end of the list are built when they are needed.
void MapRandom::countTrain(std::size_t position, std::size_t first, std::size_t behind,
                           MapCounts& counts) const {
  // `position`, `first` and `behind` count from 0, and `behind` may lie beyond the list. A train
  // at index 2 that passes 3 entries has first 3 and behind 6.
  const MapContentArr &scene = mapContentArrList[position], *nextScene = &scene;
  if (first >= scene.mapContents.size()) return;
  std::size_t next = behind;
  // If the train reaches the end of its list, the road behind it is the first of the next list,
  // counted for that scene.
  if (behind >= scene.mapContents.size() && position + 1 < mapContentArrList.size()) {
    nextScene = &mapContentArrList[position + 1];
    next = 0;
  }
  std::vector<int> groundsBehind;
  if (next < nextScene->mapContents.size()) groundsBehind = groundsOf(nextScene->mapContents[next]);

  for (std::size_t i = first; i < std::min(behind, scene.mapContents.size()); ++i) {
    for (int ground : groundsOf(scene.mapContents[i])) counts.addUnderTrain(scene.SceneID, ground);
    for (int ground : groundsBehind) counts.addBehindTrain(nextScene->SceneID, ground);
  }
  // The first entry is also compared with the last ground passed. A train over a single road with
  // ground 5 therefore needs two copies of 5.
  for (int ground : groundsOf(scene.mapContents.at(first))) counts.addBehindTrain(scene.SceneID, ground);
}

std::vector<MapRandom::SceneMaps> MapRandom::GetAllMapID() const {
  MapCounts counts;
  for (std::size_t position = 0; position < mapContentArrList.size(); ++position) {
    const MapContentArr& scene = mapContentArrList[position];
    // Enters the scene even if its list gives no ground.
    counts.of(scene.SceneID);
    for (std::size_t i = 0; i < scene.mapContents.size(); ++i) {
      const MapContent& entry = scene.mapContents[i];
      if (entry.type == MapType::火车专用) {
        std::size_t behind = i + 1 + std::max(entry.mapID, 0);
        countTrain(position, i + 1, behind, counts);
        // The loop then adds 1 and so also passes over the road behind the train, which countTrain
        // has dealt with. With the train at index 2 and 3 entries, it goes on at 7.
        i = behind;
      } else {
        for (int ground : groundsOf(entry)) counts.add(scene.SceneID, ground);
      }
    }
  }
  counts.log();
  return counts.scenes;
}
