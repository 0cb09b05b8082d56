/*
 * Turns the text of a road into its segment and replaces the named scenery sets by the pieces they
 * stand for. The chunks are first laid end to end as a MiddleLine; spread then gives each set its
 * stretch of that line, and Spreading fills the stretch row by row. All chance comes from one
 * generator seeded with the file name, so the order of the draws is part of the result. Both
 * `read` and `spreadSets` go through spread and must draw in the same order to agree.
 */
#include "leveldata/scenery/RoadText.h"

#include "core/toolkit/RandomGenerator.h"
#include "leveldata/format/RecordText.h"
#include "leveldata/scenery/ScenerySet.h"
#include "leveldata/track/SegmentSequence.h"

namespace {

constexpr std::string_view kSets = "Scenery/";
constexpr int kStepsBetweenWaypoints = 4;  // metres; enough to follow a bend

// Says which part of the road is wrong, for `RecordText::place`.
struct WrongPart : std::runtime_error {
  WrongPart(std::string part, const std::string& problem)
      : std::runtime_error(problem), part(std::move(part)) {}
  std::string part;
};

// The middle line of a road, by the distance from its start.
class MiddleLine {
 public:
  // A chunk's error is thrown again with its path in the road, such as "chunks/2", so that `read`
  // can find its line. Refusing an empty road here lets the other methods use back() without a
  // check.
  explicit MiddleLine(const SegmentSequence& road) {
    if (road.chunks.empty()) throw WrongPart("chunks", "the road has no chunks");
    for (std::size_t i = 0; i < road.chunks.size(); ++i) {
      try {
        add(road.chunks[i]);
      } catch (const std::exception& error) {
        throw WrongPart(fmt::format("chunks/{}", i), error.what());
      }
    }
  }

  float length() const { return m_chunks.back()->absoluteDistance + m_chunks.back()->Length(); }

  // Takes the first chunk whose end reaches the distance and asks it for the place within itself.
  // With chunks from 0 to 50 and 50 to 90, 60 is 10 m into the second, and 50 still belongs to the
  // first. Past the end the last chunk answers.
  TrackChunkHitInfo at(float distance) const {
    auto behind = std::ranges::find_if(
        m_chunks, [&](const auto& chunk) { return chunk->absoluteDistance + chunk->Length() >= distance; });
    const TrackChunk& chunk = behind == m_chunks.end() ? *m_chunks.back() : **behind;
    return chunk.CalculateHitInfo(distance - chunk.absoluteDistance);
  }

 private:
  // Works on a copy, so the road that was read keeps its chunks as they were. A chunk is
  // positioned from the one before it, so they must be added in road order.
  void add(const TrackChunk& chunk) {
    std::shared_ptr<TrackChunk> laid = chunk.CloneConfiguration();
    laid->InitPosition(m_chunks.empty() ? nullptr : m_chunks.back().get());
    laid->Init(kStepsBetweenWaypoints);
    if (!laid->IsValid()) throw std::runtime_error("a chunk needs two waypoints or more");
    m_chunks.push_back(std::move(laid));
  }

  std::vector<std::shared_ptr<TrackChunk>> m_chunks;
};

// Places the pieces of one set along one stretch.
class Spreading {
 public:
  Spreading(const MiddleLine& line, float from, float until, RandomGenerator& chance,
            std::vector<BuildInfoData>& pieces)
      : m_line(line), m_from(from), m_until(until), m_chance(chance), m_pieces(pieces) {}

  // Equal limits of `every` mean a closed row, different ones a row with gaps. The end piece is
  // put at both borders, the second time mirrored by the scale of -1 along the road.
  void add(const ScenerySet& set) {
    for (const SceneryRow& row : set.rows) row.every.x == row.every.y ? addJoined(row) : addLoose(row);
    if (set.end.empty()) return;
    put(set.end, m_from, {}, 0, Vec3(1));
    put(set.end, m_until, {}, 0, {1, 1, -1});
  }

 private:
  // Rounds to a whole number of pieces, at least one, and stretches them to fit. For 47 m and
  // `every` 10 that is 5 pieces of 9.4 m, scaled to 0.94, with their centres at 4.7, 14.1 and so
  // on.
  void addJoined(const SceneryRow& row) {
    float length = m_until - m_from, count = std::max(1.0f, std::round(length / row.every.x));
    float step = length / count;
    for (float i = 0; i < count; ++i) put(row, m_from + (i + 0.5f) * step, {1, 1, step / row.every.x});
  }

  // The first piece stands half a gap in, and a new gap is drawn after each. The loop ends because
  // ScenerySet::read refuses gaps below its least distance.
  void addLoose(const SceneryRow& row) {
    for (float place = m_from + between(row.every) / 2; place < m_until; place += between(row.every))
      put(row, place, Vec3(1));
  }

  void put(const SceneryRow& row, float distance, Vec3 stretch) {
    const std::string& name = row.of[m_chance.Range(0, int(row.of.size()))];
    // One share serves both x and y, so the height fits the place across the road: x from -12 to
    // -8 and y from 0 to 1 give -11 and 0.25 for a share of 0.25.
    float share = m_chance.value();
    Vec2 place{blend(row.x.x, row.x.y, share), blend(row.y.x, row.y.y, share)};
    put(name, distance, place, between(row.turn), stretch * between(row.size));
  }

  void put(const std::string& name, float distance, Vec2 place, float turn, Vec3 scale) {
    TrackChunkHitInfo here = m_line.at(distance);
    // The offset follows the full direction of the road, slope included, but the piece takes over
    // just the turn about the vertical axis and so stays upright on a hill.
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
  // Folder and extension don't count: "a/ab.xml" gives 97 * 31 + 98 = 3105 and the seed 3106.
  // Letters are read as unsigned because plain char is signed on some machines, and the sum may
  // wrap around.
  for (unsigned char letter : std::filesystem::path(file).stem().string()) sum = sum * 31 + letter;
  return static_cast<int>(sum % 1'000'000'000) + 1;
}

// The sets of a scheme, in their order along the road.
std::vector<RoadText::SpreadSet> spread(
    const MiddleLine& line, RandomGenerator& chance, const SegmentSequence& road, std::size_t scheme) {
  const std::vector<BuildInfoData>& list = road.builds.at(scheme).buildList;
  std::vector<RoadText::SpreadSet> sets;
  for (std::size_t i = 0; i < list.size(); ++i)
    if (RoadText::isSet(list[i])) sets.push_back({i, {}});
  auto start = [&](const RoadText::SpreadSet& set) { return list[set.place].localPosition.z; };
  // A stretch ends where the next set starts, so the sets must be in road order. Sets with equal z
  // keep their order in the list, which keeps the draws the same.
  std::ranges::stable_sort(sets, {}, start);
  for (std::size_t i = 0; i < sets.size(); ++i) {
    std::size_t place = sets[i].place;
    auto file = Resources::find<ScenerySet>(list[place].buildName);
    if (!file)
      throw WrongPart(
          fmt::format("builds/{}/buildList/{}", scheme, place), "there is no set " + list[place].buildName);
    // Sets at z 0 and 120 on a road of 300 m cover 0 to 120 and 120 to 300.
    float until = i + 1 < sets.size() ? start(sets[i + 1]) : line.length();
    Spreading(line, start(sets[i]), until, chance, sets[i].pieces).add(*ScenerySet::read(*file));
  }
  return sets;
}

void spreadScenery(const MiddleLine& line, SegmentSequence& road, int seed) {
  RandomGenerator chance;
  chance.Init(seed);
  for (std::size_t i = 0; i < road.builds.size(); ++i) {
    // This must come before the erasing below, since spread finds the sets in the list and `place`
    // is an index into it as it was. The pieces then go behind those placed by hand.
    std::vector<RoadText::SpreadSet> sets = spread(line, chance, road, i);
    std::vector<BuildInfoData>& list = road.builds[i].buildList;
    std::erase_if(list, RoadText::isSet);
    for (const RoadText::SpreadSet& set : sets) list.insert(list.end(), set.pieces.begin(), set.pieces.end());
  }
}

}  // namespace

IDataSerializable RoadText::read(const std::string& text, const std::string& name) {
  IDataSerializable segment = RecordText::read(text, name, SegmentFactory::Instance);
  try {
    // A segment that is no SegmentSequence is returned as it was read.
    if (auto road = segment.as<SegmentSequence>()) spreadScenery(MiddleLine(*road), *road, seedOf(name));
  } catch (const WrongPart& error) {
    throw std::runtime_error(RecordText::place(text, name, error.part) + ": " + error.what());
  }
  return segment;
}

std::vector<RoadText::SpreadSet> RoadText::spreadSets(
    const SegmentSequence& road, std::size_t scheme, const std::string& name) {
  MiddleLine line(road);
  RandomGenerator chance;
  chance.Init(seedOf(name));
  // The earlier schemes are spread and thrown away just to bring the generator to the state it has
  // in `read` at this scheme. The road must still hold its sets by name; in one that comes from
  // `read` they are already replaced.
  for (std::size_t i = 0; i < scheme; ++i) spread(line, chance, road, i);
  return spread(line, chance, road, scheme);
}

bool RoadText::isSet(const BuildInfoData& piece) {
  return piece.buildName.starts_with(kSets);
}
