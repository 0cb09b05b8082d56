/*
 * Walks a level's roads in running order and finds the largest number of each piece of scenery,
 * enemy, obstacle and trap that is there at one time. Calculator::run draws the roads from
 * MapRandom, contentOf turns a road into lists through the segments that read keeps, and count
 * hands them to one Needs per kind, which holds the maximum. Roads under a train go through
 * countTrain, in pairs. The enemy count for the log is a separate walk, which adds up instead.
 */
#include "game/run/loading/PreloadingResources.h"

#include <map>

#include "engine/base/Console.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"
#include "engine/storage/Files.h"
#include "engine/storage/Resources.h"
#include "engine/storage/XmlRecords.h"
#include "game/run/loading/AssetManager.h"
#include "leveldata/track/MapRandom.h"
#include "leveldata/track/SegmentSequence.h"

namespace {

// How many of each are needed at once, in the order in which they were first met.
template <class Key>
class Needs {
 public:
  // Takes a group that is there together and raises the maximum where this group has more. A, A, B
  // gives A 2 and B 1; a later B, B, B leaves A at 2, since counts answers 0 for it, and lifts B
  // to 3.
  template <class List, class Member>
  void add(const List& together, Member key) {
    std::map<Key, int> counts;
    for (const auto& one : together) {
      // True for the first one of its key in this group, if no earlier group had the key. It
      // enters with 0, and the loop below sets the number.
      if (!counts[one.*key]++ && !has(one.*key)) m_most.emplace_back(one.*key, 0);
    }
    for (auto& [known, most] : m_most) most = std::max(most, counts[known]);
  }

  template <class Entry>
  std::vector<Entry> list() const {
    // Entry is filled by position, so its key must be declared before its count. With two ints a
    // swap would compile and go unnoticed.
    std::vector<Entry> entries;
    for (const auto& [key, most] : m_most) entries.push_back({key, most});
    return entries;
  }

 private:
  bool has(const Key& key) const {
    return std::ranges::any_of(m_most, [&](const auto& one) { return one.first == key; });
  }
  std::vector<std::pair<Key, int>> m_most;
};

// What stands on a road.
struct SegmentPreloadingInfo {
  std::vector<BuildInfoData> builds;
  std::vector<EnemyFieldData> enemyFields;
  std::vector<ObstacleComponentFieldInfoData> obstacles;
  std::vector<TrapControlData> trapControls;

  void add(const ObstacleGroupData& scheme) {
    append(enemyFields, scheme.enemyFields);
    append(obstacles, scheme.obstacleInfoList);
    append(trapControls, scheme.trapControls);
  }
  // Joins two roads that are seen together. Doubles stay, so obstacle 7 standing once on both
  // roads counts as 2.
  SegmentPreloadingInfo with(const SegmentPreloadingInfo& other) const {
    SegmentPreloadingInfo both = *this;
    append(both.builds, other.builds);
    append(both.enemyFields, other.enemyFields);
    append(both.obstacles, other.obstacles);
    append(both.trapControls, other.trapControls);
    return both;
  }

 private:
  template <class T>
  static void append(std::vector<T>& to, const std::vector<T>& from) {
    to.insert(to.end(), from.begin(), from.end());
  }
};

class Calculator {
 public:
  explicit Calculator(MapRandom& roads) : m_roads(roads) {}

  PreloadingData run() {
    // The roads are drawn one ahead, because a road before a train is not counted alone but
    // together with the first road under it. countTrain uses up the roads under the train, and the
    // road it answers becomes the next piece.
    m_roads.ResetMapRandom();
    std::optional<MapConfig> piece = m_roads.GetNextMapContent();
    // A train is fought on the road before it, and the first road has none.
    if (isTrain(piece)) fail(": 第一段路类型不能为\"火车专用\"");
    while (piece) {
      std::optional<MapConfig> next = m_roads.GetNextMapContent();
      if (isTrain(next)) {
        next = countTrain(*piece, *next);
      } else {
        count(contentOf(*piece));
      }
      piece = next;
    }
    return {m_builds.list<PreloadingBuildData>(), m_enemies.list<PreloadingEnemyData>(),
            m_obstacles.list<PreloadingObstacleData>(), m_traps.list<PreloadingTrapData>()};
  }

  // The number of each enemy, by its number in the table. A train is fought on the road before it.
  std::map<int, int> countEnemies() {
    // Adds up all waves, bosses too, where run keeps a maximum without bosses. The map is sorted,
    // so the log goes by rising enemy number.
    std::map<int, int> totals;
    std::optional<MapConfig> before;
    m_roads.ResetMapRandom();
    while (std::optional<MapConfig> piece = m_roads.GetNextMapContent()) {
      // The number of the scheme is the train's own, but the segment it is looked up in is that of
      // the road before.
      const std::optional<MapConfig>& place = isTrain(piece) ? before : piece;
      if (place && piece->obstacleID >= 1) {
        std::string name = nameOf(*place);
        if (auto scheme = find(read(name).obstacles, piece->obstacleID, name + "未找到障碍方案: "))
          for (const EnemyFieldData& field : scheme->enemyFields)
            for (const EnemyContainerData& wave : field.enemyWaves)
              for (const EnemyControlData& enemy : wave.enemys) ++totals[enemy.enemyID];
      }
      before = piece;
    }
    return totals;
  }

 private:
  static std::string nameOf(const MapConfig& piece) {
    return fmt::format("Road_{}_{}", piece.sceneID, piece.mapID);
  }
  static bool isTrain(const std::optional<MapConfig>& piece) {
    return piece && piece->type == MapType::火车专用;
  }
  [[noreturn]] void fail(const std::string& complaint) const {
    throw std::runtime_error(m_roads.object().name() + complaint);
  }

  // The roads under the train come again and again, so each is seen with the one behind it. Answers the road after them.
  std::optional<MapConfig> countTrain(const MapConfig& before, const MapConfig& train) {
    // For a train, mapID is the number of roads that pass under it, and obstacleID the scheme of
    // its fight.
    if (train.obstacleID < 1 || train.mapID == 0) fail("\"火车专用\"配置错误");
    std::vector<SegmentPreloadingInfo> under;
    // The list may end before mapID roads are drawn; those that came are enough if there is at
    // least one. A negative mapID draws none and fails below.
    for (int i = 0; i < train.mapID; ++i)
      if (auto piece = m_roads.GetNextMapContent()) under.push_back(contentOf(*piece));
    std::optional<MapConfig> behind = m_roads.GetNextMapContent();
    if (isTrain(behind)) fail(": \"火车专用\"不能连续使用");
    if (under.empty()) fail("\"火车专用\"配置错误");

    SegmentPreloadingInfo previous = contentOf(before, train.obstacleID);
    // With P before, A, B and C under the train and N behind, this counts P+A, A+N, A+B, B+N, B+C
    // and C+N. The line after the loop adds A+C, where the round starts again; with A alone that
    // is A+A.
    for (const SegmentPreloadingInfo& road : under) {
      count(previous.with(road));
      if (behind) count(road.with(contentOf(*behind)));
      previous = road;
    }
    count(under.front().with(under.back()));
    return behind;
  }

  // A trainScheme of 0 adds nothing, as find answers none below 1. On the road before a train, the
  // train's scheme comes on top of the road's own.
  SegmentPreloadingInfo contentOf(const MapConfig& piece, int trainScheme = 0) {
    std::string name = nameOf(piece);
    const SegmentSequence& road = read(name);
    SegmentPreloadingInfo content;
    if (auto scheme = find(road.builds, piece.decorationID, name + "未找到装饰方案: "))
      content.builds = scheme->buildList;
    if (auto scheme = find(road.obstacles, piece.obstacleID, name + "未找到障碍方案: ")) content.add(*scheme);
    if (auto scheme = find(road.obstacles, trainScheme, name + "未找到火车障碍方案: ")) content.add(*scheme);
    return content;
  }

  // Schemes are counted from 1; a number below that means none.
  template <class Scheme>
  static const Scheme* find(const std::vector<Scheme>& schemes, int number, const std::string& complaint) {
    // Of three schemes, 3 gives the last, and 4 throws the complaint with 4 at its end.
    if (number < 1) return nullptr;
    if (number > std::ssize(schemes)) throw std::runtime_error(complaint + std::to_string(number));
    return &schemes[number - 1];
  }

  const SegmentSequence& read(const std::string& name) {
    // A load that gave nothing leaves an empty entry, which is tried again next time. What was
    // loaded stays in the map, so references and pointers into it hold while the Calculator lives.
    std::shared_ptr<Segment>& segment = m_segments[name];
    if (!segment) segment = AssetManager::LoadRoadSystemSegment(name);
    if (!segment) throw std::runtime_error(name + "不存在");
    if (auto sequence = dynamic_cast<SegmentSequence*>(segment.get())) return *sequence;
    throw std::runtime_error(name + "类型与SegmentSequence类型不匹配");
  }

  void count(const SegmentPreloadingInfo& road) {
    m_builds.add(road.builds, &BuildInfoData::buildName);
    m_obstacles.add(road.obstacles, &ObstacleComponentFieldInfoData::obstacleID);
    m_traps.add(road.trapControls, &TrapControlData::trapId);
    // Fields are counted one by one, so the enemies of two fields do not add up, even when their
    // roads are seen together.
    for (const EnemyFieldData& field : road.enemyFields) countWaves(field.enemyWaves);
  }

  // The last ones of a wave still live when the next wave comes. Bosses come from a table of their own.
  void countWaves(std::vector<EnemyContainerData> waves) {
    // The waves are a copy, so sorting and erasing leave the kept segment as it was. Two of enemy
    // 5 in the first wave, three in the second and one in the third give 2, 5 and 4 at once, so 5
    // are needed.
    std::ranges::stable_sort(waves, {}, &EnemyContainerData::containerID);
    std::vector<EnemyControlData> before;
    for (EnemyContainerData& wave : waves) {
      std::erase_if(wave.enemys, std::mem_fn(&EnemyControlData::isBoss));
      before.insert(before.end(), wave.enemys.begin(), wave.enemys.end());
      m_enemies.add(before, &EnemyControlData::enemyID);
      before = wave.enemys;
    }
  }

  MapRandom& m_roads;
  std::map<std::string, std::shared_ptr<Segment>> m_segments;
  Needs<std::string> m_builds;
  Needs<int> m_enemies, m_obstacles, m_traps;
};

}  // namespace

PreloadingData PreloadingResources::Calculate(MapRandom& mapRandom) {
  return Calculator(mapRandom).run();
}

void PreloadingResources::StatisticsEnemyCount(MapRandom& mapRandom) {
  std::string line = mapRandom.object().name() + ": ";
  int sum = 0;
  // After the name, 3_12|7_4|总计: 16 means twelve of enemy 3, four of enemy 7 and sixteen together.
  for (const auto& [enemy, count] : Calculator(mapRandom).countEnemies()) {
    line.append(fmt::format("{}_{}|", enemy, count));
    sum += count;
  }
  Console::error("{}总计: {}", line, sum);
}

std::vector<Ref<MapRandom>> PreloadingResources::AddMapRandomInfoOneKey(const Object& levels) {
  std::vector<Ref<MapRandom>> found;
  for (const Ref<Object>& level : levels.children())
    if (auto roads = level->get<MapRandom>()) found.push_back(roads);
  return found;
}

void PreloadingResources::ExportXML(const PreloadingData& data, const std::string& name) {
  // From a level file in content/Levels the two steps up lead to content, and from there to
  // PreloadingData/Level4.xml. The level must exist, since its place decides where the list goes.
  auto level = std::filesystem::absolute(Resources::find<Template>("Levels/" + name).value().file);
  Files::write(level.parent_path().parent_path() / "PreloadingData" / (name + ".xml"), writeXml(data));
}
