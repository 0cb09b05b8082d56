/*
 * Builds roads from segment files and hands them out by name. `LoadAsset` starts a routine that
 * builds the copies the random map asks for, parks them in a pool and then calls back. `GetRoad`
 * takes a parked copy if there is one, else builds a new one, else copies a hand-made template.
 * Names that could not be built are kept in `m_missing` and are not tried again.
 */
#include "game/run/loading/AssetManager.h"

#include "core/log/OstrunLog.h"
#include "engine/base/Console.h"
#include "engine/base/Guard.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/roads/Ground.h"
#include "game/run/roads/GroundManager.h"
#include "game/run/roads/RoadModelConfig.h"
#include "leveldata/format/DataSerializer.h"
#include "leveldata/format/RecordText.h"
#include "leveldata/scenery/RoadText.h"
#include "leveldata/track/MapRandom.h"
#include "leveldata/track/RoadRules.h"
#include "leveldata/track/Segment.h"
#include "ui/flow/DataController.h"

const Class AssetManager::description = Class::of<AssetManager>("AssetManager");

namespace {

constexpr float kRoadsShare = 0.6f;  // of the progress, for all roads together
constexpr float kRoadsReady = 0.7f;  // what follows them is the share of `SpawnManager`

// The name is the key for everything: the file, the pool and the list of missing roads all use
// "Road_1_5" for map 5 of scene 1.
std::string roadName(int scene, int map) {
  return fmt::format("Road_{}_{}", scene, map);
}

// The build makes bytes of all roads in content. In a folder of his own a designer has only the text.
struct RoadFiles {
  static constexpr const char* extensions[] = {".bytes", ".xml"};
};

std::shared_ptr<Segment> readRoad(const AssetFile& road) {
  // The extension alone picks the reader: ".xml" is read as text and everything else as bytes. The
  // result may be null when the data holds something other than a segment.
  IDataSerializable read =
      road.file.extension() == ".xml"
          ? RoadText::read(road.text(), road.file.string())
          : DataSerializer::Deserialize(road.text(), SegmentFactory::Instance);
  return read.as<Segment>();
}

std::optional<AssetFile> roadFile(const std::string& name) {
  return Resources::find<RoadFiles>("Segments/" + name);
}

// The tests check the roads of the game. Whoever builds one in a folder of his own reads here what is wrong with it.
void nameFaults(const std::string& name) {
  auto road = roadFile(name);
  // Roads stored as bytes are skipped, since a fault is reported by its place in the text.
  if (!road || road->file.extension() != ".xml") return;
  for (const RoadFault& fault : faultsOf(*readRoad(*road), SpawnManager::instance.get()))
    Console::warning("{}: {}", RecordText::place(road->text(), road->file.string(), fault.part), fault.text);
}

// Roads that were made by hand lie in folders by their scene: "Scene1/Road_1_5".
std::string handMade(const std::string& name) {
  return "Scene" + name.substr(name.find('_') + 1, 1) + "/" + name;
}

}  // namespace

void AssetManager::LoadAsset(const Callback<>& callBack) {
  OstrunLog::Log("LoadAsset");
  loadedAssetPercent = 0;
  LoadSceneAsset(callBack);
}

// The callback is taken by value because the routine goes on in later frames, when a reference to
// the caller's object might no longer hold.
Routine AssetManager::LoadSceneAsset(Callback<> loaded) {
  OstrunLog::Log("LoadSceneAsset");
  DataController::GCCollect();
  std::vector<MapRandom::SceneMaps> scenes;
  // Without a hero or a random map the list stays empty, and loading goes straight on to the
  // callback.
  if (PlayerControl::instance && GroundManager::instance->mapRandom)
    scenes = GroundManager::instance->mapRandom->GetAllMapID();
  std::size_t count = 0;
  for (const auto& scene : scenes) count += scene.maps.size();
  for (const auto& scene : scenes)
    for (const LoadMapInfo& map : scene.maps) {
      std::string name = roadName(scene.sceneID, map.mapID);
      int built = 0;
      // All copies of one map are built within the same frame. The first failure ends the loop, as
      // the name is in `m_missing` from then on and further tries would fail too.
      for (; built < map.num; ++built) {
        Ref<Object> road = GetRoadSystemObj(name);
        if (!road) break;
        addObject(*road);
      }
      if (!built) {
        // Only a lacking file is reported here, because `LoadRoadSystemSegment` passes over it in
        // silence, while it reports a file that it cannot read.
        if (!roadFile(name)) OstrunLog::Error(handMade(name) + " 不存在！");
        continue;
      }
      guarded("checking", this, [&] { nameFaults(name); });
      // Each map counts the same, however many copies it has: with 10 maps every one adds 0.06. A
      // map that could not be built adds nothing, and the fixed value after the loops makes up for
      // it.
      loadedAssetPercent += kRoadsShare / float(count);
      co_await nextFrame();
    }
  loadedAssetPercent = kRoadsReady;
  OstrunLog::Log("LoadSceneAsset End!");
  loaded();
}

Ref<Object> AssetManager::GetRoad(int themeId, int id) {
  OstrunLog::Log(fmt::format("GetRoad:{} {}", themeId, id));
  return getObject(roadName(themeId, id));
}

int AssetManager::GetNextMapId(int theme) {
  OstrunLog::Log(fmt::format("GetNextMapId:{}", theme));
  // The upper bound is one past the last id, so the result is 1 to 5. The theme is only logged.
  return Random::range(1, kFirstRoads + 1);
}

bool AssetManager::IsMissing(int themeId, int id) const {
  std::string name = roadName(themeId, id);
  // A road that failed to build but has a hand-made template does not count as missing, and
  // neither does one that nobody has tried yet.
  return m_missing.contains(name) && !Resources::find<Template>(handMade(name));
}

Ref<Object> AssetManager::getObject(const std::string& name) {
  if (Ref<Object> parked = m_roads.take(name)) return parked;
  if (Ref<Object> built = GetRoadSystemObj(name)) return built;
  if (!Resources::find<Template>(handMade(name))) {
    OstrunLog::Log(handMade(name) + " 不存在!");
    return {};
  }
  Object& road = Resources::load<Template>(handMade(name))->copy();
  OstrunLog::Log("*********map: " + road.name() + " error********");
  // The copy gets the plain name, since `addObject` uses an object's name as its key in the pool.
  road.setName(name);
  return road;
}

void AssetManager::addObject(Object& road, bool) {
  // The count before and after shows whether the pool took the road; if it is unchanged, the log
  // says so.
  int parked = m_roads.count(road.name());
  m_roads.giveBack(road.name(), road);
  if (m_roads.count(road.name()) == parked) OstrunLog::Log(road.name() + " already exist");
}

Ref<Object> AssetManager::GetRoadSystemObj(const std::string& segmentName) {
  // Without this, each request for a bad road would read its file and report the same error again.
  if (m_missing.contains(segmentName)) return {};
  if (std::shared_ptr<Segment> segment = LoadRoadSystemSegment(segmentName)) {
    Object& road = Object::create(segmentName);
    // Starts as false, so only a build that reaches its end and returns true counts.
    bool isBuilt = false;
    guarded("building", &road, [&] {
      isBuilt =
          RoadModelConfig::CreateChunkFromSegmentGenerator(segment, road, Object::create("model", road));
    });
    if (isBuilt) return road;
    road.destroyNow();
  }
  // Reached both when there is no readable segment and when the build failed, so both are
  // remembered alike.
  m_missing.insert(segmentName);
  return {};
}

std::shared_ptr<Segment> AssetManager::LoadRoadSystemSegment(const std::string& segmentName) {
  auto file = roadFile(segmentName);
  if (!file) return {};
  try {
    std::shared_ptr<Segment> segment = readRoad(*file);
    // Thrown inside the `try`, so that a null segment is reported in the same way as an error of
    // the reader.
    if (!segment) throw std::runtime_error("this is no road, or one for a newer game");
    segment->id = segmentName;
    return segment;
  } catch (const std::exception& error) {
    bool isText = file->file.extension() == ".xml";  // then the error names the file and the line
    Console::error("{}{}", isText ? "" : file->file.string() + ": ", error.what());
    return {};
  }
}
