/*
 * Checks that editing a road rewrites just the affected lines of its text and leaves comments,
 * line breaks and indentation alone. Most of it goes through one helper, which parses the sample
 * text twice, changes one of the two roads, has the editor carry the difference over into the
 * text, and lists the lines that went or came. The last test covers single values, which are
 * printed and parsed on their own by their type.
 */
#include "leveldata/format/RecordTextEdit.h"

#include "leveldata/format/RecordText.h"
#include "leveldata/track/SegmentSequence.h"
#include "tests/support/EngineTest.h"

namespace {

// A road as people write it.
const std::string kRoad = R"(<!-- A road. -->
<SegmentSequence>
  <chunks>
    <TrackChunk trackType="tiegui" sidewallMeshGenerator="墙壁">
      <waypoints>
        <TrackWaypoint halfWidth="4"/>
        <TrackWaypoint position="0 0 50" halfWidth="4"/>   <!-- a bend follows -->
      </waypoints>
    </TrackChunk>
  </chunks>

  <obstacles><ObstacleGroupData>
    <!-- The first fight. -->
    <enemyFields>
      <EnemyFieldData localPosition="0 0 46" localScale="1"
                      startPos="0 0 -12">
        <enemyWaves>
          <EnemyContainerData localScale="1"><enemys><EnemyControlData enemyID="1"/></enemys></EnemyContainerData>
        </enemyWaves>
      </EnemyFieldData>
    </enemyFields>
    <pickupGroups>
      <PickupSpawnGroupData name="a" position="0 0 0; 0 0 1"/>
      <PickupSpawnGroupData name="b"/>
      <PickupSpawnGroupData name="c"/>
    </pickupGroups>
  </ObstacleGroupData></obstacles>
  <builds><BuildGroupData><buildList><BuildInfoData buildName="Scenery/Winter"/></buildList></BuildGroupData></builds>
</SegmentSequence>
)";

// Parses anew on each call, so a change to one road does not touch another.
std::shared_ptr<SegmentSequence> readRoad() {
  return RecordText::read(kRoad, "Road", SegmentFactory::Instance).as<SegmentSequence>();
}

// A newline at the end yields no extra empty line, so whether the text ends in one does not show
// in the comparison.
std::vector<std::string> linesOf(const std::string& text) {
  std::vector<std::string> lines;
  std::istringstream stream(text);
  for (std::string line; std::getline(stream, line);) lines.push_back(line);
  return lines;
}

// The lines that went, behind "-", and those that came, behind "+".
std::vector<std::string> changesBy(const std::function<void(SegmentSequence&)>& change) {
  // The road to be changed; apply gets a second, untouched one to compare it with.
  std::shared_ptr<SegmentSequence> road = readRoad();
  change(*road);
  auto before = linesOf(kRoad),
       after = linesOf(RecordTextEdit::apply(kRoad, readRoad(), road, SegmentFactory::Instance));
  // Lines are compared by how often they occur, not by where they stand, so a line that merely
  // moves is not reported. If a line occurs twice before and once after, both of its old copies
  // are listed.
  std::vector<std::string> changes;
  for (const std::string& line : before)
    if (std::ranges::count(after, line) < std::ranges::count(before, line)) changes.push_back("-" + line);
  for (const std::string& line : after)
    if (std::ranges::count(before, line) < std::ranges::count(after, line)) changes.push_back("+" + line);
  return changes;
}

using testing::ElementsAre;
using testing::IsEmpty;

struct RecordTextEditTest : EngineTest {};

TEST_F(RecordTextEditTest, ValuesChangeInTheirLines) {
  // With nothing changed, the text must come back as it was, hand-made layout included.
  EXPECT_THAT(changesBy([](SegmentSequence&) {}), IsEmpty());
  EXPECT_THAT(
      changesBy([](SegmentSequence& road) {
        // The known attribute is changed where it stands. The rotation was not written before, so
        // it is added behind the last attribute, as angles in degrees and not as a quaternion.
        EnemyFieldData& field = road.obstacles[0].enemyFields[0];
        field.startPos.z = -10;
        field.localRotation = Quat::fromEuler({0, 90, 0});
      }),
      ElementsAre("-                      startPos=\"0 0 -12\">",
                  "+                      startPos=\"0 0 -10\" localRotation=\"0 90 0\">"));
  EXPECT_THAT(
      changesBy([](SegmentSequence& road) { road.chunks[0].waypoints[1].halfWidth = 17; }),
      ElementsAre(R"(-        <TrackWaypoint position="0 0 50" halfWidth="4"/>   <!-- a bend follows -->)",
                  R"(+        <TrackWaypoint position="0 0 50"/>   <!-- a bend follows -->)"))
      << "the usual value is not written";
  EXPECT_THAT(
      changesBy([](SegmentSequence& road) {
        // The new point joins the list behind a semicolon, and characters with a meaning in XML
        // are escaped in the name.
        road.obstacles[0].pickupGroups[0].position.push_back({0, 0.5f, 2});
        road.obstacles[0].pickupGroups[0].name = "<\"&";
      }),
      ElementsAre(
          R"(-      <PickupSpawnGroupData name="a" position="0 0 0; 0 0 1"/>)",
          R"(+      <PickupSpawnGroupData name="&lt;&quot;&amp;" position="0 0 0; 0 0 1; 0 0.5 2"/>)"));
}

TEST_F(RecordTextEditTest, RecordsComeAndGoWithTheirLines) {
  EXPECT_THAT(
      changesBy([](SegmentSequence& road) {
        // Removing the first group moves b and c up by one index, yet their lines must stay.
        // Matching the groups by index alone would rewrite them.
        auto& groups = road.obstacles[0].pickupGroups;
        groups.erase(groups.begin());
        groups.push_back({.name = "d"});
      }),
      ElementsAre(R"(-      <PickupSpawnGroupData name="a" position="0 0 0; 0 0 1"/>)",
                  R"(+      <PickupSpawnGroupData name="d"/>)"));
  EXPECT_THAT(
      changesBy([](SegmentSequence& road) {
        road.obstacles[0].enemyFields[0].enemyWaves.push_back({{.localScale = Vec3(1)}, 1, 0.5f, {{{}, {}}}});
      }),
      testing::SizeIs(5));
  EXPECT_THAT(
      changesBy([](SegmentSequence& road) { road.obstacles[0].pickupGroups.clear(); }), testing::SizeIs(5))
      << "an empty list goes, too";
  EXPECT_THAT(
      changesBy([](SegmentSequence& road) {
        // The text has no such list yet, so its enclosing element is added as well, indented like
        // its neighbours.
        road.obstacles[0].obstacleInfoList.resize(1);
        road.obstacles[0].obstacleInfoList[0].obstacleID = 4;
      }),
      ElementsAre("+    <obstacleInfoList>", "+      <ObstacleComponentFieldInfoData obstacleID=\"4\"/>",
                  "+    </obstacleInfoList>"));
}

TEST_F(RecordTextEditTest, SingleValuesAreTypedAsTheyAreWritten) {
  std::vector<Vec3> places{{0, 0, 1}, {0, 1, 2}};
  EXPECT_EQ(RecordTextEdit::print(typeOf<std::vector<Vec3>>(), &places), "0 0 1; 0 1 2");
  // Parsing replaces the old contents: two points become one.
  RecordTextEdit::parse(typeOf<std::vector<Vec3>>(), "0 0 5", &places);
  EXPECT_THAT(places, ElementsAre(Vec3(0, 0, 5)));

  std::vector<BrokenLinePointData> way;
  // Records in a list are written side by side with no element around them, and just with the
  // fields that differ from their defaults, so that printing gives the same text again.
  std::string text = R"(<BrokenLinePointData speed="3"/><BrokenLinePointData point="0 0 -20"/>)";
  RecordTextEdit::parse(typeOf<std::vector<BrokenLinePointData>>(), text, &way);
  EXPECT_EQ(RecordTextEdit::print(typeOf<std::vector<BrokenLinePointData>>(), &way), text);

  ActiveType type = ActiveType::时间激活;
  EXPECT_ANY_THROW(RecordTextEdit::parse(typeOf<ActiveType>(), "tomorrow", &type));
  // The second point has two numbers instead of three, so the whole text is refused and the list
  // keeps its single point.
  EXPECT_ANY_THROW(RecordTextEdit::parse(typeOf<std::vector<Vec3>>(), "0 0 1; 5 5", &places));
  EXPECT_EQ(type, ActiveType::时间激活);
  EXPECT_EQ(places.size(), 1u);
}

}  // namespace
