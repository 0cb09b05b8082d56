/*
 * Drives the road editor as a person would, pressing buttons and filling in fields of a fake
 * overlay, then compares the road's XML file, the objects in the scene and the editor's message.
 * The fixture first copies the road files into a folder where Save can write. A typical test opens
 * a road, which puts an object of that name into the scene, changes parts of it through the
 * overlay or directly, and saves. The text of the file taken before is then held against the text
 * after, so a refused save shows up as an unchanged file.
 */
#include "app/roads/RoadEditor.h"

#include "engine/base/Numbers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Project.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "engine/storage/Files.h"
#include "game/enemies/fields/EnemyContainer.h"
#include "game/enemies/fields/EnemyControl.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/pickups/PickupSpawnGroup.h"
#include "game/pickups/SpawnCreater.h"
#include "game/run/scenery/BuildGroup.h"
#include "game/run/schemes/ObstacleGroup.h"
#include "leveldata/editor/RoadBakingReceiver.h"
#include "leveldata/editor/SegmentGeneratorEditorBehavior.h"
#include "leveldata/format/DataSerializer.h"
#include "leveldata/track/SegmentSequence.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"
#include "tests/support/FakeOverlay.h"
#include "tests/support/FullDisk.h"
#include "tests/support/GameContent.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// The roads of the game, as copies that can be changed.
struct RoadEditorTest : EngineTest {
  GameContent game;
  ContentFolder copies;
  FakeOverlay overlay;
  Ref<RoadEditor> editor;

  RoadEditorTest() {
    for (const std::string& name : RoadFile::all())
      copies.write("Segments/" + name + ".xml", *Resources::text("Segments/" + name));
    Resources::load<Template>("Levels/Looks")->copy();
    Resources::load<Template>("Levels/Kinds")->copy();
    editor = Object::create("View").add<RoadEditor>();
    step();
  }

  // Reads the copy on the disk, so it shows what was last written and not what the editor holds.
  std::string text(const std::string& road) const {
    return *Files::read(copies.path() / "Segments" / (road + ".xml"));
  }
  // A road with unsaved changes stays open after the first press of "close", hence the second. If
  // the road does not appear in the scene, the editor's own message becomes the error, so a
  // failing test tells the reason. The returned object belongs to the scene and is gone for good
  // use once another road is opened.
  Object& open(const std::string& road) {
    if (editor->isOpen()) overlay.press("close");
    if (editor->isOpen()) overlay.press("close");
    overlay.press(road);
    step();
    if (!Scene::find(road)) throw std::runtime_error(editor->message());
    return *Scene::find(road);
  }
  // Selecting comes first because the overlay offers the fields of the selected object. The value
  // is text, as it would be typed, such as "0 0 43" for a position.
  void change(Object& object, const std::string& field, const std::string& value) {
    editor->Select(object);
    overlay.change(field, value);
  }

  // The lines that have gone and come, behind "-" and "+".
  static std::vector<std::string> changes(const std::string& before, const std::string& after) {
    // Both lists must be sorted for set_difference, which also counts duplicates: a line found
    // twice before and once after gives a single "-" line. A line that merely moved to another
    // place does not show up at all.
    std::vector<std::string> old = sortedLines(before), now = sortedLines(after), gone, come, all;
    std::ranges::set_difference(old, now, std::back_inserter(gone));
    std::ranges::set_difference(now, old, std::back_inserter(come));
    for (const std::string& line : gone) all.push_back("-" + line);
    for (const std::string& line : come) all.push_back("+" + line);
    return all;
  }
  static std::vector<std::string> sortedLines(const std::string& text) {
    std::vector<std::string> lines;
    std::istringstream stream(text);
    // Trimming keeps a change of indentation from counting as a change of the line.
    for (std::string line; std::getline(stream, line);) lines.emplace_back(trimmed(line));
    std::ranges::sort(lines);
    return lines;
  }
};

TEST_F(RoadEditorTest, EveryRoadThatWasOnlyLookedAtStaysTheSame) {
  for (const std::string& name : RoadFile::all()) {
    SCOPED_TRACE(name);
    std::string before = text(name);
    // Kept in the same text form as the editor's data below. The file alone would not tell whether
    // opening had altered the data, because an unchanged road is not written.
    std::string data = DataSerializer::Serialize(RoadFile(name).read(), &SegmentFactory::Instance);
    Object& road = open(name);
    step(3);
    // Showing the fields of a part must not alter it, so the children of the road are selected
    // once each before saving.
    for (const Ref<Object>& part : road.children()) editor->Select(part);
    editor->Save();
    EXPECT_EQ(editor->message(), "nothing has changed");
    EXPECT_EQ(text(name), before);
    auto edited = road.get<SegmentGeneratorEditorBehavior>()->segmentGenerator;
    EXPECT_EQ(DataSerializer::Serialize(edited, &SegmentFactory::Instance), data);
    editor->Close();
  }
}

TEST_F(RoadEditorTest, OnlyTheLinesOfWhatWasChangedDiffer) {
  std::string before = text("Road_1_4");
  // The last scheme of the road, which the warning at the end of this test calls scheme 3.
  Object& scheme = open("Road_1_4").getAllBelow<ObstacleGroup>().back()->object();
  EnemyField& field = *scheme.getBelow<EnemyField>();
  change(field.object(), "position", "0 0 43");
  // The enemy needs a container around it, and the field had no list of them yet, so this one call
  // chain adds five lines to the file, the opening and closing tags included.
  field.CreateEnemyContainer().CreateEnemy().data.enemyID = 2;
  scheme.getBelow<ObstacleComponent>()->object().destroyNow();
  editor->Save();
  ASSERT_EQ(editor->message(), "saved");
  // Gone lines stand before new ones, and each group is sorted by character codes: "</" comes
  // before "<E", and capitals come before small letters, which puts "<enemys>" last. The moved
  // field appears once on each side, since its position is part of the line.
  EXPECT_THAT(
      changes(before, text("Road_1_4")),
      ElementsAre(
          R"(-<EnemyFieldData localPosition="0 0 38" localScale="1" startPos="0 0 -8" endPos="0 0 20">)",
          R"(-<ObstacleComponentFieldInfoData obstacleID="9" localPosition="-2.9 0 68" localScale="1"/>)",
          "+</EnemyContainerData>", "+</enemys>", R"(+<EnemyContainerData localScale="1" containerID="2">)",
          R"(+<EnemyControlData localScale="1" enemyID="2"/>)",
          R"(+<EnemyFieldData localPosition="0 0 43" localScale="1" startPos="0 0 -8" endPos="0 0 20">)",
          "+<enemys>"));
  EXPECT_EQ(scheme.getAllBelow<ObstacleComponent>().size(), 1u) << "the other one is shown again";

  // Saving again with nothing changed in between must leave the text exactly as it is.
  std::string once = text("Road_1_4");
  editor->Save();
  EXPECT_EQ(text("Road_1_4"), once);

  // A doubtful place does not stop the save. The road is written, and the message adds a warning
  // that names the scheme and the field by number.
  change(scheme.getBelow<EnemyField>()->object(), "position", "0 0 9");
  editor->Save();
  EXPECT_THAT(editor->message(), HasSubstr("Road_1_4 is saved, but scheme 3 field 1 begins before"));
}

TEST_F(RoadEditorTest, ANewObstacleIsThereUntilItIsSavedOrDropped) {
  std::string before = text("Road_1_2");
  Object& road = open("Road_1_2");
  Object& scheme = road.getBelow<ObstacleGroup>()->object();
  editor->Select(scheme);
  overlay.press("CreateJar");
  // The new obstacle is the last child of the scheme, so it can be found without knowing its name.
  change(*scheme.children().back(), "position", "0 0 70");
  // The new obstacle is not saved yet, so a single press must not throw it away. After the save
  // below, one press is enough.
  overlay.press("close");
  ASSERT_TRUE(editor->isOpen()) << "a slip of the finger";
  editor->Save();
  EXPECT_THAT(
      changes(before, text("Road_1_2")),
      ElementsAre(
          R"(+<ObstacleComponentFieldInfoData obstacleID="2" localPosition="0 0 70" localScale="1"/>)"));
  overlay.press("close");
  EXPECT_FALSE(editor->isOpen());
}

TEST_F(RoadEditorTest, ASchemeCanGoBackToItsRecord) {
  std::string before = text("Road_1_2");
  Object& road = open("Road_1_2");
  // Destroyed in the scene only; the record of the scheme still has the field.
  road.getBelow<EnemyField>()->object().destroyNow();
  editor->Select(road.getBelow<ObstacleGroup>()->object());
  // Builds the scheme from its record again, which brings the destroyed field back. The build
  // group was not touched, so doing the same to it must change nothing either. Save then finds no
  // difference.
  overlay.press("TransObstacleGroup");
  editor->Select(road.getBelow<BuildGroup>()->object());
  overlay.press("TransBuildGroup");
  editor->Save();
  EXPECT_EQ(editor->message(), "nothing has changed");
  EXPECT_EQ(text("Road_1_2"), before);
}

TEST_F(RoadEditorTest, ListsCanGrowAndShrink) {
  std::string before = text("Road_1_2");
  Object& road = open("Road_1_2");
  // Generic because chunks, obstacles and builds are of three different types, each with a
  // description of its own that tells equalFields what to compare.
  auto areTwins = [](const auto& one, const auto& other) {
    return equalFields(one.description, &one, &other);
  };
  for (std::string list : {"Chunks", "Obstacles", "Builds"}) {
    SCOPED_TRACE(list);
    editor->Select(road.find(list)->child(0));
    overlay.press("copy");
    step(2);
    editor->Save();
    ASSERT_EQ(editor->message(), "saved");
    // Read from the disk again, so the comparison covers what was written and not what the editor
    // holds.
    auto saved = std::dynamic_pointer_cast<SegmentSequence>(RoadFile("Road_1_2").read());
    // Changes the data in memory only, so that a scale in the first record does not keep it from
    // equalling its copy.
    saved->builds[0].buildList[0].localScale = Vec3(1);  // nobody asks for that of a set
    const auto& [chunks, obstacles, builds] = std::tie(saved->chunks, saved->obstacles, saved->builds);
    // A copied chunk follows right behind its original, at 0 and 1. Copies of obstacle and build
    // schemes go to the end instead, because one put in the middle would shift the numbers of
    // those behind it.
    EXPECT_TRUE(list == "Chunks"      ? areTwins(chunks[0], chunks[1])
                : list == "Obstacles" ? areTwins(obstacles.front(), obstacles.back())
                                      : areTwins(builds.front(), builds.back()))
        << "levels know schemes by their numbers";
    editor->Select(*road.find(list)->children().back());
    overlay.press("delete");
    step(2);
    editor->Save();
    ASSERT_EQ(editor->message(), "saved");
    // The text has to be back to the start before the next list has its turn, as the three rounds
    // are compared with the same text.
    EXPECT_EQ(text("Road_1_2"), before);
  }
}

TEST_F(RoadEditorTest, ARoadIsNeitherCopiedNorDeletedAsAWhole) {
  Object& road = open("Road_1_2");
  // The road itself and one of the lists in it stand for what must not offer these buttons.
  for (const char* whole : {"Road_1_2", "Road_1_2/Obstacles"}) {
    editor->Select(Scene::find(whole));
    std::vector<std::string> shown = overlay.draw();
    EXPECT_FALSE(std::ranges::count(shown, "copy") || std::ranges::count(shown, "delete")) << whole;
  }
  // A single scheme does offer "copy", which proves that the label looked for above is the right
  // one.
  editor->Select(road.find("Obstacles")->child(0));
  EXPECT_TRUE(std::ranges::count(overlay.draw(), "copy"));
}

TEST_F(RoadEditorTest, AnEnemyGoesToAnotherScheme) {
  Object& schemes = *open("Road_1_2").find("Obstacles");
  Object& enemy = schemes.child(0).getBelow<EnemyControl>()->object();
  Object& wave = schemes.child(1).getBelow<EnemyContainer>()->object();
  // The parent is a field like the position, given as the path of the new parent in the scene.
  change(enemy, "parent", wave.path());
  EXPECT_EQ(enemy.parent(), &wave) << editor->message();
}

// The two groups must not share their curve: moving a point of the copy may change the coins of
// the copy, but not those of the original.
TEST_F(RoadEditorTest, CopiedCoinsFollowTheirOwnCurve) {
  Object& road = open("Road_1_2");
  ObstacleGroup& scheme = *road.getBelow<ObstacleGroup>();
  scheme.CreateCoinSpline();
  Object& coins = scheme.pickupGroups.back()->object();
  change(coins, "PickupSpawnGroup.data.spawnID", "1");
  change(coins, "SpawnCreater.goldNum", "3");
  change(coins, "SpawnCreater.splinePointsPos", "0 0 0; 0 0 8");
  // The points of the curve become objects that can be moved, named by their place from 0 on, so
  // point_1 is the second one.
  overlay.press("ShowSplineController");
  overlay.press("CreateSpawn");
  overlay.press("copy");
  // The copy is the last child of the scheme. Its curve now ends at z 4 instead of 8.
  scheme.object().children().back()->find("point_1")->setLocalPosition({0, 0, 4});
  editor->Save();
  ASSERT_EQ(editor->message(), "saved");
  auto groups = RoadFile("Road_1_2").read()->GetObstacles()[0].pickupGroups;
  // The original stands just before its copy. Three coins spread from end to end lie at z 0, 4 and
  // 8 on the original, and at 0, 2 and 4 on the shortened copy.
  EXPECT_THAT(groups[groups.size() - 2].position, ElementsAre(Vec3(0), Vec3(0, 0, 4), Vec3(0, 0, 8)));
  EXPECT_THAT(groups.back().position, ElementsAre(Vec3(0), Vec3(0, 0, 2), Vec3(0, 0, 4)));
}

TEST_F(RoadEditorTest, CoinsLieAlongACurve) {
  Object& road = open("Road_1_2");
  ObstacleGroup& scheme = *road.getBelow<ObstacleGroup>();
  std::size_t count = scheme.pickupGroups.size();
  scheme.CreateCoinSpline();
  Object& coins = scheme.pickupGroups.back()->object();
  // The saved positions below start at 0 nevertheless, because coins and points are relative to
  // this object.
  change(coins, "position", "0 0 90");
  change(coins, "SpawnCreater.goldNum", "3");
  change(coins, "SpawnCreater.splinePointsPos", "0 0 0; 0 0 8");
  overlay.press("ShowSplineController");
  // Moved in the scene and not through a field, so Save has to take the point from its object.
  coins.find("point_1")->setLocalPosition({0, 2, 8});
  editor->Save();
  ASSERT_EQ(editor->message(), "saved");
  auto saved = RoadFile("Road_1_2").read();
  const auto& groups = saved->GetObstacles()[0].pickupGroups;
  ASSERT_EQ(groups.size(), count + 1);
  // The end was lifted to height 2, so the middle one of three coins lies halfway, at height 1 and
  // z 4.
  EXPECT_THAT(groups.back().position, ElementsAre(Vec3(0), Vec3(0, 1, 4), Vec3(0, 2, 8)));
  // The moved point replaces the typed "0 0 8", so the curve itself is saved along with the coins.
  EXPECT_THAT(groups.back().splinePointsPos, ElementsAre(Vec3(0), Vec3(0, 2, 8)));
}

TEST_F(RoadEditorTest, LightIsKnownForEachRendererOfARoadAndItsScenery) {
  auto& baking = Object::create("Baking").add<RoadBakingReceiver>();
  // Runs on over both schemes, so that no two renderers get the same number and a mix-up between
  // them would be noticed.
  int lightmap = 0;
  for (int scheme : {0, 1}) {
    Object& road = open("Road_1_2");
    change(road, "RoadBakingTools.buildId", std::to_string(scheme));
    overlay.press("CreateRoadModel");
    EXPECT_FALSE(road.find("Chunks")->isActiveSelf());
    EXPECT_EQ(road.find("model")->childCount(), 3);
    for (const Ref<MeshRenderer>& renderer : road.getAllBelow<MeshRenderer>()) {
      renderer->lightmapIndex = ++lightmap;
      // The last part repeats the index, which lets the check below tell whether index and offset
      // still belong together.
      renderer->lightmapScaleOffset = {0.5f, 0.5f, 0.25f, float(lightmap)};
    }
    // Puts the finished road below the receiver, where SaveData collects it. Afterwards the
    // receiver has no children left.
    change(road, "parent", "Baking");
  }
  baking.SaveData();
  EXPECT_EQ(baking.object().childCount(), 0);
  // Scheme 2 was not baked, so there is nothing to find for it.
  EXPECT_EQ(baking.GetRoadBakingData("Road_1_2", 2), nullptr);
  int seen = 0;
  for (int scheme : {0, 1}) {
    const RoadBakingData* light = baking.GetRoadBakingData("Road_1_2", scheme);
    ASSERT_TRUE(light);
    EXPECT_GT(light->buildBakingData.size(), 0u);
    RoadBakingData stored;
    // Writes the data as text and reads it back, to see that no described field is lost on the
    // way.
    DataSerializer::Deserialize(stored, DataSerializer::Serialize(*light));
    EXPECT_TRUE(equalFields(RoadBakingData::description, light, &stored));
    for (const LightmapBakingData& one : stored.roadBakingData) {
      // Starts from 0 and is not reset for the second scheme, so the indices must rise through
      // both. Gaps are allowed, since other renderers may have taken numbers in between.
      EXPECT_GT(one.lightmapIndex, seen);
      seen = one.lightmapIndex;
      EXPECT_EQ(one.lightmapTilingOffset, Vec4(0.5f, 0.5f, 0.25f, float(seen)));
    }
  }
}

TEST_F(RoadEditorTest, WhatCannotBeDoneIsReportedAndChangesNothing) {
  std::string before = text("Road_1_4");
  Object& road = open("Road_1_4");
  EnemyField& field = *road.getBelow<EnemyField>();
  // This is no vector, so the message repeats the word and the field stays at z 38.
  change(field.object(), "position", "north");
  EXPECT_THAT(editor->message(), HasSubstr("north"));
  EXPECT_EQ(field.object().localPosition(), Vec3(0, 0, 38));

  change(field.object(), "position", "0 0 44");
  {
    // Writing fails for as long as this object lives. The file must keep its old text, and the
    // move to z 44 stays in the editor for a later save.
    FullDisk full;
    editor->Save();
  }
  EXPECT_NE(editor->message(), "saved");
  EXPECT_EQ(text("Road_1_4"), before);

  ObstacleComponent& obstacle = *road.getBelow<ObstacleComponent>();
  // Remembered so that the obstacle can get its number back after 0 has been refused.
  std::string number = std::to_string(obstacle.data.obstacleID);
  change(obstacle.object(), "ObstacleComponent.data.obstacleID", "0");
  editor->Save();
  EXPECT_THAT(editor->message(), HasSubstr("ObstacleID == 0"));
  EXPECT_EQ(text("Road_1_4"), before);
  change(road.getBelow<ObstacleComponent>()->object(), "ObstacleComponent.data.obstacleID", number);
  // The number is as before, but the move to z 44 is still waiting from the failed save, so there
  // is something to write.
  editor->Save();
  EXPECT_EQ(editor->message(), "saved") << "nothing was lost";

  Object& waypoints = *road.find("Chunks")->child(0).find("Waypoints");
  // Leaves the chunk with one waypoint too few, which Save refuses.
  editor->Select(*waypoints.children().back());
  overlay.press("delete");
  step(2);
  editor->Save();
  EXPECT_THAT(editor->message(), HasSubstr("needs two waypoints"));
  editor->Select(waypoints.child(0));
  overlay.press("copy");
  // The copy is selected as soon as it is made, so the change reaches it and not its original. At
  // 0 0 50 it takes the place of the deleted waypoint, and the road equals its file again.
  overlay.change("position", "0 0 50");
  step(2);
  editor->Save();
  EXPECT_EQ(editor->message(), "nothing has changed") << "the scenery is there once";

  std::string now = text("Road_1_4");
  Object &scenery = road.find("Builds")->child(0), &schemes = *scenery.parent();
  // A build scheme among the obstacles is refused by the name of its data type, and the file stays
  // as it was.
  change(scenery, "parent", "Road_1_4/Obstacles");
  step(2);
  editor->Save();
  EXPECT_THAT(editor->message(), HasSubstr("BuildGroupData does not belong"));
  EXPECT_EQ(text("Road_1_4"), now);
  // Put back first, so that the wrong parent cannot be what stops the next save.
  change(scenery, "parent", schemes.path());
  step(2);

  before = now;
  // One blank at the end is enough to make the file differ from what the editor knows. Save must
  // then leave the foreign text alone, although the editor has a change of its own.
  copies.write("Segments/Road_1_4.xml", before + " ");
  change(road.getBelow<EnemyField>()->object(), "position", "0 0 45");
  editor->Save();
  EXPECT_EQ(text("Road_1_4"), before + " ") << "somebody else has changed it";
}

}  // namespace
