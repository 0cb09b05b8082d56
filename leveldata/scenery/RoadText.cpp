#include "leveldata/scenery/RoadText.h"

#include "core/toolkit/RandomGenerator.h"
#include "leveldata/format/RecordText.h"
#include "leveldata/scenery/ScenerySet.h"
#include "leveldata/track/SegmentSequence.h"

namespace {

constexpr std::string_view kSets = "Scenery/";
constexpr int kStepsBetweenWaypoints = 4;  // metres; enough to follow a bend

// The middle line of a road, by the distance from its start.
class MiddleLine {
 public:
  explicit MiddleLine(const SegmentSequence& road) {
    if (road.chunks.empty()) throw std::runtime_error("the road has no chunks");
    for (const TrackChunk& chunk : road.chunks) {
      std::shared_ptr<TrackChunk> laid = chunk.CloneConfiguration();
      laid->InitPosition(m_chunks.empty() ? nullptr : m_chunks.back().get());
      laid->Init(kStepsBetweenWaypoints);
      if (!laid->IsValid()) throw std::runtime_error("a chunk of the road has too few waypoints");
      m_chunks.push_back(std::move(laid));
    }
  }

  float length() const { return m_chunks.back()->absoluteDistance + m_chunks.back()->Length(); }

  TrackChunkHitInfo at(float distance) const {
    auto behind = std::ranges::find_if(
        m_chunks, [&](const auto& chunk) { return chunk->absoluteDistance + chunk->Length() >= distance; });
    const TrackChunk& chunk = behind == m_chunks.end() ? *m_chunks.back() : **behind;
    return chunk.CalculateHitInfo(distance - chunk.absoluteDistance);
  }

 private:
  std::vector<std::shared_ptr<TrackChunk>> m_chunks;
};

// Places the pieces of one set along one stretch.
class Spreading {
 public:
  Spreading(const MiddleLine& line, float from, float until, RandomGenerator& chance,
            std::vector<BuildInfoData>& pieces)
      : m_line(line), m_from(from), m_until(until), m_chance(chance), m_pieces(pieces) {}

  void add(const ScenerySet& set) {
    for (const SceneryRow& row : set.rows) row.every.x == row.every.y ? addJoined(row) : addLoose(row);
    if (set.end.empty()) return;
    put(set.end, m_from, {}, 0, Vec3(1));
    put(set.end, m_until, {}, 0, {1, 1, -1});
  }

 private:
  void addJoined(const SceneryRow& row) {
    float length = m_until - m_from, count = std::max(1.0f, std::round(length / row.every.x));
    float step = length / count;
    for (float i = 0; i < count; ++i) put(row, m_from + (i + 0.5f) * step, {1, 1, step / row.every.x});
  }

  void addLoose(const SceneryRow& row) {
    for (float place = m_from + between(row.every) / 2; place < m_until; place += between(row.every))
      put(row, place, Vec3(1));
  }

  void put(const SceneryRow& row, float distance, Vec3 stretch) {
    const std::string& name = row.of[m_chance.Range(0, int(row.of.size()))];
    float share = m_chance.value();
    Vec2 place{blend(row.x.x, row.x.y, share), blend(row.y.x, row.y.y, share)};
    put(name, distance, place, between(row.turn), stretch * between(row.size));
  }

  void put(const std::string& name, float distance, Vec2 place, float turn, Vec3 scale) {
    TrackChunkHitInfo here = m_line.at(distance);
    Quat along = Quat::looking(here.hitForward);
    m_pieces.push_back(
        {.buildName = name,
         .localPosition = here.waypoint.position + along * Vec3(place, 0),
         .localRotation = {0, along.euler().y + turn, 0},
         .localScale = scale});
  }

  float between(Vec2 limits) { return m_chance.Range(limits.x, limits.y); }

  const MiddleLine& m_line;
  float m_from, m_until;
  RandomGenerator& m_chance;
  std::vector<BuildInfoData>& m_pieces;
};

// The same on every machine, and never 0.
int seedOf(const std::string& file) {
  std::uint32_t sum = 0;
  for (unsigned char letter : std::filesystem::path(file).stem().string()) sum = sum * 31 + letter;
  return static_cast<int>(sum % 1'000'000'000) + 1;
}

// In their order along the road.
std::vector<RoadText::SpreadSet> spread(
    const MiddleLine& line, RandomGenerator& chance, const std::vector<BuildInfoData>& list) {
  std::vector<RoadText::SpreadSet> sets;
  for (std::size_t i = 0; i < list.size(); ++i)
    if (RoadText::isSet(list[i])) sets.push_back({i, {}});
  auto start = [&](const RoadText::SpreadSet& set) { return list[set.place].localPosition.z; };
  std::ranges::stable_sort(sets, {}, start);
  for (std::size_t i = 0; i < sets.size(); ++i) {
    const std::string& name = list[sets[i].place].buildName;
    auto set = Resources::load<ScenerySet>(name);
    if (!set) throw std::runtime_error("there is no set " + name);
    float until = i + 1 < sets.size() ? start(sets[i + 1]) : line.length();
    Spreading(line, start(sets[i]), until, chance, sets[i].pieces).add(*set);
  }
  return sets;
}

}  // namespace

IDataSerializable RoadText::read(const std::string& text, const std::string& name) {
  IDataSerializable segment = RecordText::read(text, name, SegmentFactory::Instance);
  try {
    if (auto road = segment.as<SegmentSequence>()) spreadScenery(*road, seedOf(name));
  } catch (const std::exception& error) {
    throw std::runtime_error(name + ": " + error.what());
  }
  return segment;
}

void RoadText::spreadScenery(SegmentSequence& road, int seed) {
  auto hasSet = [](const BuildGroupData& scheme) { return std::ranges::any_of(scheme.buildList, isSet); };
  if (std::ranges::none_of(road.builds, hasSet)) return;
  MiddleLine line(road);
  RandomGenerator chance;
  chance.Init(seed);
  for (BuildGroupData& scheme : road.builds) {
    std::vector<SpreadSet> sets = spread(line, chance, scheme.buildList);
    std::erase_if(scheme.buildList, isSet);
    for (const SpreadSet& set : sets)
      scheme.buildList.insert(scheme.buildList.end(), set.pieces.begin(), set.pieces.end());
  }
}

std::vector<RoadText::SpreadSet> RoadText::spreadSets(
    const SegmentSequence& road, std::size_t scheme, const std::string& name) {
  MiddleLine line(road);
  RandomGenerator chance;
  chance.Init(seedOf(name));
  for (std::size_t i = 0; i < scheme; ++i) spread(line, chance, road.builds.at(i).buildList);
  return spread(line, chance, road.builds.at(scheme).buildList);
}

bool RoadText::isSet(const BuildInfoData& piece) {
  return piece.buildName.starts_with(kSets);
}
