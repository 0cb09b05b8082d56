/*
 * Reads road texts in which some build entries name a set from a .scenery file, and checks the
 * single pieces that replace them. Each test writes its sets into the content folder first, wraps
 * its entries with road() and looks at the build list that read() returns. Covered are the spacing
 * of joined pieces, the spread of loose ones, roads that turn, and the wording of errors.
 */
#include "leveldata/scenery/RoadText.h"

#include "leveldata/track/SegmentSequence.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::Field;
using testing::HasSubstr;
using testing::SizeIs;

struct RoadTextTest : EngineTest {
  ContentFolder content;

  // Builds a straight road from the origin to z 100, pointing turn degrees to the side. At 45
  // degrees the second waypoint lies at x 100, which makes the road about 141.4 long.
  static std::string road(const std::string& builds, float turn = 0) {
    return fmt::format(
        "<SegmentSequence><chunks><TrackChunk><waypoints>"
        "<TrackWaypoint halfWidth='4' rotation='0 {0} 0'/><TrackWaypoint position='{1} 0 100' rotation='0 "
        "{0} 0'/>"
        "</waypoints></TrackChunk></chunks>"
        "<builds><BuildGroupData><buildList>{2}</buildList></BuildGroupData></builds></SegmentSequence>",
        turn, 100 * std::tan(turn * kPi / 180), builds);
  }
  // The name matters beyond error messages: it also decides how loose pieces fall.
  static std::vector<BuildInfoData> read(const std::string& text, const char* name = "Road_1_1.xml") {
    return RoadText::read(text, name).as<SegmentSequence>()->builds.at(0).buildList;
  }
};

// Compares only the name and z, so x, y, scale and rotation need checks of their own.
auto stands(const char* name, float z) {
  return AllOf(Field(&BuildInfoData::buildName, name),
               Field(&BuildInfoData::localPosition, Field(&Vec3::z, testing::FloatNear(z, 0.01f))));
}

TEST_F(RoadTextTest, JoinedPiecesFillTheirStretchAndEndsCloseIt) {
  content.write("Scenery/Fences.scenery", "<scenery><row of='Fence' every='18' x='-4.5' y='0.1'/></scenery>");
  content.write("Scenery/Walls.scenery", "<scenery><row of='Wall' every='30'/><end of='Gate'/></scenery>");
  auto pieces = read(road(
      "<BuildInfoData buildName='Scenery/Walls' localPosition='0 0 40'/>"
      "<BuildInfoData buildName='Well' localPosition='-9 0 7' localScale='1'/>"
      "<BuildInfoData buildName='Scenery/Fences'/>"));
  // A set reaches from its own z to the start of the next set, or to the end of the road. The
  // fences get 0 to 40 and the walls 40 to 100, though the walls are listed first. The well is no
  // set, so it passes through unchanged and does not cut the fences short at 7.
  ASSERT_THAT(
      pieces, ElementsAre(stands("Well", 7), stands("Fence", 10), stands("Fence", 30), stands("Wall", 55),
                          stands("Wall", 85), stands("Gate", 40), stands("Gate", 100)));
  // 40 / 18 is about 2.2, so two fences fill the stretch. Each covers 20 and stands in the middle
  // of its part, at 10 and 30. The walls fit exactly: 60 / 30 gives two, at 55 and 85.
  EXPECT_NEAR(pieces[1].localScale.z, 20 / 18.f, 0.001f) << "stretched, so that there is no gap";
  EXPECT_EQ(Vec2(pieces[1].localPosition), Vec2(-4.5f, 0.1f));
  EXPECT_EQ(pieces[5].localScale, Vec3(1));
  EXPECT_EQ(pieces[6].localScale, Vec3(1, 1, -1)) << "faces the other way";
}

TEST_F(RoadTextTest, LoosePiecesStandByChanceButWithinTheirRule) {
  content.write(
      "Scenery/Wood.scenery",
      "<scenery><row of='Fir; Oak' every='2 6' x='-8 -12' y='0 2' size='0.5 1.5' turn='-20 20'/></scenery>");
  std::string text = road("<BuildInfoData buildName='Scenery/Wood'/>");
  auto trees = read(text);
  // Steps of 2 to 6 on a road of 100 allow 100 / 2 = 50 trees at most and need 17 at least, since
  // 16 steps of 6 reach only 96.
  ASSERT_THAT(trees, SizeIs(AllOf(testing::Ge(17u), testing::Le(50u))));
  int firs = 0;
  for (std::size_t i = 0; i < trees.size(); ++i) {
    Vec3 place = trees[i].localPosition;
    firs += trees[i].buildName == "Fir";
    EXPECT_TRUE(place.x <= -8 && place.x >= -12);
    // Both ranges share one draw: x -8 goes with y 0 and x -12 with y 2, so x -10 has to give y 1.
    // Separate draws would leave trees floating or buried.
    EXPECT_NEAR(place.y, (-8 - place.x) / 2, 0.001f) << "on the slope";
    EXPECT_TRUE(trees[i].localScale.x >= 0.5f && trees[i].localScale.x <= 1.5f);
    if (i == 0) continue;
    float step = place.z - trees[i - 1].localPosition.z;
    // The margin of 0.001 absorbs the rounding in the difference of two float positions.
    EXPECT_TRUE(step >= 1.999f && step <= 6.001f) << step;
  }
  // Both names of the list have to turn up. This cannot fail now and then, because the same road
  // draws the same trees on each run.
  EXPECT_TRUE(firs > 0 && firs < std::ssize(trees));

  auto places = [](const std::vector<BuildInfoData>& all) {
    std::vector<Vec3> found;
    for (const BuildInfoData& one : all) found.push_back(one.localPosition);
    return found;
  };
  // The draw depends on the file's name but not on its folder, so a road looks the same wherever
  // it is built.
  EXPECT_EQ(places(read(text, "/elsewhere/Road_1_1.xml")), places(trees))
      << "every build makes the same road";
  EXPECT_NE(places(read(text, "Road_1_2.xml")), places(trees)) << "another road looks different";
}

TEST_F(RoadTextTest, PiecesFollowTheRoad) {
  content.write("Scenery/Posts.scenery", "<scenery><row of='Post' every='10' x='-5'/></scenery>");
  auto posts = read(road("<BuildInfoData buildName='Scenery/Posts'/>", 45));
  // 141.4 / 10 is rounded down to 14 posts, which are stretched a little.
  ASSERT_THAT(posts, SizeIs(14u));
  for (const BuildInfoData& post : posts) {
    // On the middle of this road x equals z. Five to the left at 45 degrees means about -3.54 in x
    // and +3.54 in z, so z - x is 7.07, or 5 times the root of 2.
    EXPECT_NEAR(post.localPosition.z - post.localPosition.x, 5 * std::sqrt(2.f), 0.01f);
    EXPECT_NEAR(post.localRotation.y, 45, 0.1f);
  }
}

TEST_F(RoadTextTest, MistakesAreNamedOnceWithTheirLine) {
  content.write("Scenery/Moon.scenery", "<scenery>\n<crater/></scenery>");
  content.write("Scenery/Sand.scenery", "<scenery><row of='Grain' every='0.0001'/></scenery>");
  // The line breaks inside the texts put the mistake on a known line. A mistake within a set is
  // reported with the file and line of the set, not those of the road that uses it.
  const std::pair<std::string, const char*> cases[] = {
      {road("<BuildInfoData buildName='Well'/>\n<BuildInfoData buildName='Scenery/Sun'/>"),
       "Road_1_1.xml:2: there is no set Scenery/Sun"},
      {road("<BuildInfoData buildName='Scenery/Moon'/>"), "Moon.scenery:2: a set has rows"},
      {road("<BuildInfoData buildName='Scenery/Sand'/>"), "Sand.scenery:1: a set has rows"},
      {"<SegmentSequence><chunks>\n<TrackChunk><waypoints><TrackWaypoint/><TrackWaypoint position='0 0 "
       "90000'/>"
       "</waypoints></TrackChunk></chunks></SegmentSequence>",
       "Road_1_1.xml:2: two waypoints lie 90000 apart"},
      {"<SegmentSequence>\n<builds/></SegmentSequence>", "Road_1_1.xml:1: the road has no chunks"},
      {"<SegmentSequence><chunks>\n<TrackChunk/></chunks></SegmentSequence>",
       "Road_1_1.xml:2: a chunk needs two waypoints or more"},
  };
  for (const auto& [text, problem] : cases) {
    try {
      read(text);
      ADD_FAILURE() << text;
    } catch (const std::exception& error) {
      // An exception thrown for another reason fails here, because its text does not contain the
      // expected place and problem.
      EXPECT_THAT(error.what(), HasSubstr(problem));
    }
  }
  // The exception is the only report; a log entry as well would name the mistake twice.
  EXPECT_THAT(logged(), testing::IsEmpty());
}

}  // namespace
