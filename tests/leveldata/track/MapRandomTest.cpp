/*
 * Checks how MapRandom turns lists of entries, one list per scene, into a sequence of roads. 指定
 * names a road directly, 随机 draws one from a library, 打组 plays a whole package, and 随机组 draws the
 * package first; their numbers count from 1. Tests set the public lists and walk forwards,
 * backwards or by jumps, with ResetMapRandom to start over. Counting roads and listing the maps to
 * load work on the same lists.
 */
#include "leveldata/track/MapRandom.h"

#include "engine/scene/Template.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::FieldsAre;
using testing::IsEmpty;

using enum MapType;

class MapRandomTest : public EngineTest {
 protected:
  static MapContentArr list(int sceneID, std::vector<MapContent> entries) {
    return {std::move(entries), sceneID};
  }

  // The ground and obstacle scheme of each segment that follows.
  std::vector<std::pair<int, int>> rest() {
    // Walks to the end and uses the sequence up, so another call needs a ResetMapRandom first.
    std::vector<std::pair<int, int>> roads;
    while (auto road = map.GetNextMapContent()) roads.emplace_back(road->mapID, road->obstacleID);
    return roads;
  }

  MapRandom& map = Object::create("Level4").add<MapRandom>();
};

TEST_F(MapRandomTest, AnswersEntriesInOrder) {
  EXPECT_FALSE(map.GetNextMapContent()) << "a level without lists";
  EXPECT_FALSE(map.GetPreMapContent());
  map.mapContentArrList = {
      list(3, {{指定, 5, 2, 3, 1, 2}}), list(4, {}), list(2, {{火车专用, 2, 7}, {打组, 1}})};
  // The scene's ID is put in after the type, and the entry's own numbers follow in order. The
  // empty list of scene 4 is passed over without an answer.
  EXPECT_EQ(map.GetNextMapContent(), (MapConfig{指定, 3, 5, 2, 3, 1, 2}));
  EXPECT_EQ(map.GetNextMapContent(), (MapConfig{火车专用, 2, 2, 7}));
  // No package was set here: a new MapRandom already has a package 1 with the roads 1_16 and 1_17.
  // They come out as plain 指定 roads.
  EXPECT_EQ(map.GetNextMapContent(), (MapConfig{指定, 2, 1, 16}));
  EXPECT_EQ(map.GetNextMapContent(), (MapConfig{指定, 2, 1, 17}));
  EXPECT_FALSE(map.GetNextMapContent());
  EXPECT_FALSE(map.GetNextMapContent());
  // After the walk this is the scene of the last list, not the 3 that the first list has.
  EXPECT_EQ(map.GetFirstSceneID(), 2);

  EXPECT_EQ(map.GetPreMapContent(), (MapConfig{火车专用, 2, 2, 7})) << "the one before the last";
  // Going back moves by entries, so the two roads of the package count as one step, and the empty
  // list is passed over in this direction too.
  EXPECT_EQ(map.GetPreMapContent(), (MapConfig{指定, 3, 5, 2, 3, 1, 2}));
  EXPECT_FALSE(map.GetPreMapContent());

  map.ResetMapRandom();
  // Skipping one entry leaves scene 3 and the empty list behind and lands on the first entry of
  // scene 2.
  EXPECT_EQ(map.SkipMap(1)->sceneID, 2);
  // The arguments are the positions of list and entry, not a scene ID. There is no fourth list,
  // and the second has no entry, so both answer nothing; list 3, entry 2 starts the package at 16.
  EXPECT_FALSE(map.GotoNewSceneAndMap(4, 1));
  EXPECT_FALSE(map.GotoNewSceneAndMap(2, 1));
  EXPECT_EQ(map.GotoNewSceneAndMap(3, 2)->obstacleID, 16);
}

TEST_F(MapRandomTest, DrawsFromLibrariesAndLists) {
  map.mapLib = {{"8_1"}, {"3_1_4,5_2"}};
  map.mapPackage = {{"1_1,1_2,1_3"}, {"2_1"}, {"4_1,4_2"}};
  map.mapPackageIDsArr = {{"1,3"}};
  map.mapContentArrList = {list(1, {{随机, 2}, {随机组, 1}})};
  // The set sorts the sequences and drops repeats, so the expected ones can be listed in a fixed
  // order. Two draws with two outcomes each give four sequences, and 100 rounds make it very
  // unlikely that one stays unseen.
  std::set<std::vector<std::pair<int, int>>> seen;
  for (int i = 0; i < 100; ++i) {
    map.ResetMapRandom();
    seen.insert(rest());
  }
  EXPECT_THAT(
      seen, ElementsAre(ElementsAre(FieldsAre(3, 1), FieldsAre(1, 1), FieldsAre(1, 2), FieldsAre(1, 3)),
                        ElementsAre(FieldsAre(3, 1), FieldsAre(4, 1), FieldsAre(4, 2)),
                        ElementsAre(FieldsAre(5, 2), FieldsAre(1, 1), FieldsAre(1, 2), FieldsAre(1, 3)),
                        ElementsAre(FieldsAre(5, 2), FieldsAre(4, 1), FieldsAre(4, 2))));
}

TEST_F(MapRandomTest, JumpsOutOfPackages) {
  map.mapPackage = {{"1_1,1_2,1_3"}, {"2_1,2_2"}};
  map.mapPackageIDsArr = {{"1,1,1,1,1,1,1,1,1,1"}, {"2"}};
  map.mapContentArrList = {list(1, {{随机组, 1}, {随机组, 2}, {打组, 2}})};
  for (int entry : {2, 3}) {
    map.ResetMapRandom();
    // Two steps leave package 1 with 1_3 still to come. After the jump both roads have to be those
    // of package 2; a remainder of the old package would show as mapID 1.
    map.GetNextMapContent(), map.GetNextMapContent();
    EXPECT_EQ(map.GotoNewSceneAndMap(1, entry)->mapID, 2);
    EXPECT_EQ(map.GetNextMapContent()->mapID, 2);
  }
}

TEST_F(MapRandomTest, BrokenTextsAreErrors) {
  // A road needs at least two numbers, and an underscore must be followed by one. The text is only
  // examined when a road is drawn from it, so the error comes from GetNextMapContent.
  for (const char* maps : {"", "3", "3_", "3_x", "3_1_"}) {
    map.mapLib = {{maps}};
    map.mapContentArrList = {list(1, {{随机, 1}})};
    map.ResetMapRandom();
    EXPECT_THROW(map.GetNextMapContent(), std::invalid_argument) << maps;
  }
  map.mapContentArrList = {list(1, {{打组, 9}})};
  EXPECT_THROW(map.GetNextMapContent(), std::out_of_range);
  // item counts from 0, unlike the numbers in the entries. The third number of a road is its
  // decorationID and the fourth its PathID.
  EXPECT_EQ((MapLib{"1_2,3_4_5_6"}.item(1).PathID), 6);
  EXPECT_EQ((MapLib{"1_2,3_4_5"}.GetMapContentArray()[1].decorationID), 5);
  // Reading the whole library is more lenient than drawing: the bad number is logged and its road
  // keeps its place among the three.
  EXPECT_EQ((MapLib{"1_2,x_4,5_6"}.GetMapContentArray().size()), 3u);
  EXPECT_THAT(logged(), ElementsAre("'x' is no number"));
}

TEST_F(MapRandomTest, DebugShowsAWindow) {
  map.mapContentArrList = {list(1, {{指定, 1}, {指定, 2}, {指定, 3}, {指定, 4}, {指定, 5}})};
  map.isDebug = true;
  // Both ends count from 1 and belong to the window, so 3 and 4 leave exactly the third and fourth
  // entry.
  map.mapContentStartID = 3, map.mapContentEndID = 4;
  map.ResetMapRandom();
  EXPECT_THAT(rest(), ElementsAre(FieldsAre(3, 1), FieldsAre(4, 1)));
}

TEST_F(MapRandomTest, CountsRoads) {
  map.mapPackage.push_back({"1_1"});
  map.mapContentArrList = {list(7, {{指定}, {随机, 1}, {打组, 1}, {火车专用, 2}, {指定}, {指定}}),
                           list(8, {{随机组, 1}, {打组, 3}})};
  // 1 + 1 + 2 + 0 + 1 + 1: the package counts with its two roads, and the 火车专用 entry adds none.
  EXPECT_EQ(map.GetRoadCount(1), 6);
  EXPECT_EQ(map.GetRoadCount(2), 3) << "every package that may come";
  // The argument is the position of the list, so 2 means scene 8. This counts entries, not roads,
  // and a position without a list gives 0 and a log line.
  EXPECT_EQ(map.GetSceneMapCount(2), 2);
  EXPECT_EQ(map.GetSceneMapCount(3), 0);
  EXPECT_THAT(map.GetAllSceneID(), ElementsAre(7, 8));
  EXPECT_THAT(logged(), ElementsAre("打组ID超过组数量", "sceneID：3无效！"));
}

TEST_F(MapRandomTest, PreparesTwoCopiesWhereATrainRepeatsARoad) {
  const int A = 11, B = 12;
  map.mapLib = {{"5_1,6_1"}};
  struct Case {
    std::vector<MapContentArr> lists;
    std::vector<std::vector<LoadMapInfo>> maps;
  };
  // The first two cases differ mainly in 火车专用: with it the repeated A needs two copies, without it
  // one is enough. Lists with the same scene ID are joined into one result, and separate scenes
  // stay apart. A library counts with every road it may give, a missing one adds nothing, and a
  // negative or trailing 火车专用 has no effect.
  const Case cases[] = {
      {{list(1, {{火车专用, 2}, {指定, A}, {指定, A}, {指定, B}})}, {{{A, 2}, {B, 1}}}},
      {{list(1, {{指定, A}, {指定, A}, {随机, 1}, {指定, B}})}, {{{A, 1}, {5, 1}, {6, 1}, {B, 1}}}},
      {{list(1, {{火车专用, 1}, {指定, A}}), list(1, {{指定, A}})}, {{{A, 2}}}},
      {{list(1, {{火车专用, 1}, {指定, A}}), list(2, {{指定, B}})}, {{{A, 2}}, {{B, 1}}}},
      {{list(1, {{火车专用, 1}, {随机, 1}, {打组, 1}})}, {{{5, 1}, {6, 2}, {1, 1}}}},
      {{list(1, {{随机, 4}, {指定, B}})}, {{{B, 1}}}},
      {{list(1, {{指定, A}, {火车专用, -2}, {指定, B}})}, {{{A, 1}, {B, 1}}}},
      {{list(1, {{火车专用, 9}, {指定, A}})}, {{{A, 2}}}},  // it ends with the list
      {{list(1, {{指定, A}, {火车专用, 1}})}, {{{A, 1}}}},
  };
  for (const Case& c : cases) {
    map.mapContentArrList = c.lists;
    std::vector<std::vector<LoadMapInfo>> maps;
    for (auto& scene : map.GetAllMapID()) maps.push_back(scene.maps);
    EXPECT_EQ(maps, c.maps) << "case " << &c - cases;
  }
  EXPECT_EQ(logged().size(), 1u);
}

TEST_F(MapRandomTest, ComesFromContent) {
  ContentFolder content;
  content.write("Level.xml", R"(<object><MapRandom>
    <mapContentArrList><MapContentArr SceneID="2"><mapContents>
      <MapContent mapID="3" decorationID="0"/><MapContent type="打组" mapID="1"/>
    </mapContents></MapContentArr></mapContentArrList>
    <mapPackage><MapLib maps="7_1"/></mapPackage>
  </MapRandom></object>)");
  MapRandom& level = *Resources::load<Template>("Level")->copy().get<MapRandom>();
  // A missing type means 指定, and a missing obstacleID means 1.
  EXPECT_EQ(level.GetNextMapContent(), (MapConfig{指定, 2, 3, 1}));
  // The package from the file replaces the built-in one, so package 1 is now the road 7_1.
  EXPECT_EQ(level.GetNextMapContent(), (MapConfig{指定, 2, 7, 1}));
  EXPECT_THAT(logged(), IsEmpty());
}

}  // namespace
