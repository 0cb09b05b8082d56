// Checks that the build has compiled every road in content/Segments, and that each can be played.
#include "engine/scene/Project.h"
#include "engine/scene/Roots.h"
#include "engine/scene/Template.h"
#include "engine/scene/TemplateReader.h"
#include "engine/storage/Files.h"
#include "engine/storage/XmlRecords.h"
#include "game/enemies/figures/EnemyLevelConfig.h"
#include "game/run/loading/PreloadingResources.h"
#include "game/run/loading/SpawnManager.h"
#include "leveldata/format/DataSerializer.h"
#include "leveldata/format/RecordText.h"
#include "leveldata/scenery/RoadText.h"
#include "leveldata/track/MapRandom.h"
#include "leveldata/track/RoadRules.h"
#include "leveldata/track/SegmentSequence.h"
#include "tests/support/EngineTest.h"
#include "tests/support/GameContent.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Resources::list gives paths without this ending, so the tests add .xml where they name a file in
// a message.
constexpr const char* kText[] = {".xml"};

// The text must exist, since it is used without a check. The second argument only names the
// source.
std::shared_ptr<SegmentSequence> readText(const std::string& path) {
  return RoadText::read(*Resources::text(path), path + ".xml").as<SegmentSequence>();
}

// Gives null when the build has no such road. The tests that take their names from the levels rely
// on the roads being there, and some use the result without a check.
std::shared_ptr<SegmentSequence> readBuilt(const std::string& name) {
  auto bytes = Resources::bytes("Segments/" + name);
  if (!bytes) return nullptr;
  return DataSerializer::Deserialize(*bytes, SegmentFactory::Instance).as<SegmentSequence>();
}

// Gathers the kinds over all schemes, fields and waves, each once. Bosses are left out, so a level
// needs no row of strength for them.
std::set<int> enemiesOf(const SegmentSequence& road) {
  std::set<int> kinds;
  for (const ObstacleGroupData& scheme : road.obstacles)
    for (const EnemyFieldData& field : scheme.enemyFields)
      for (const EnemyContainerData& wave : field.enemyWaves)
        for (const EnemyControlData& enemy : wave.enemys)
          if (!enemy.isBoss()) kinds.insert(enemy.enemyID);
  return kinds;
}

std::vector<std::string> textsOf(const std::vector<RoadFault>& faults) {
  std::vector<std::string> texts;
  for (const RoadFault& fault : faults) texts.push_back(fault.text);
  return texts;
}

// None for a file that is no level.
Ref<MapRandom> roadsOf(const std::string& path) {
  // The original is asked first, so a file without a MapRandom is never copied into the scene. A
  // level is copied because GetNextMapContent moves on through its roads, and that must not change
  // the loaded template.
  Asset<Template> level = Resources::load<Template>(path);
  return level->original->get<MapRandom>() ? level->copy().get<MapRandom>() : nullptr;
}

class LevelsTest : public EngineTest {
 protected:
  // faultsOf looks for buildings in the scene, so the looks have to be there before a test asks
  // for faults. The member content is set up before this body runs, so the load can already use
  // it.
  LevelsTest() { Resources::load<Template>("Levels/Looks")->copy(); }

  GameContent content;
};

TEST_F(LevelsTest, AreBuiltFromTheirTexts) {
  for (const std::string& path : Resources::list("Segments", kText)) {
    SCOPED_TRACE(path);
    auto built = readBuilt(std::filesystem::path(path).filename());
    ASSERT_TRUE(built);
    const auto& factory = SegmentFactory::Instance;
    // Both are written out as text again, so spacing and comments in the source file do not count,
    // only the records do, and a difference can be read in the failure.
    EXPECT_EQ(RecordText::write(built, factory), RecordText::write(readText(path), factory));
  }
}

TEST_F(LevelsTest, CanBePlayed) {
  for (const std::string& path : Resources::list("Segments", kText))
    EXPECT_THAT(faultsOf(*readText(path)), IsEmpty()) << path << ".xml";
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(LevelsTest, TheSampleInTheReadmeCanBePlayed) {
  std::string page = *Files::read(Resources::ownFolder() / "Segments/README.md");
  // Cuts from the opening tag to the end of the code block. If the tag is gone from the page,
  // begin is npos and substr throws, so the test cannot pass by reading nothing.
  std::size_t begin = page.find("<SegmentSequence>"), end = page.find("```", begin);
  auto road = RoadText::read(page.substr(begin, end - begin), "README.md").as<SegmentSequence>();
  EXPECT_THAT(faultsOf(*road), IsEmpty());
}

TEST_F(LevelsTest, HaveTheRoadsAndSchemesThatTheyName) {
  for (const std::string& path : Resources::list("Levels", kText)) {
    Ref<MapRandom> roads = roadsOf(path);
    // Asks for map after map until there is none; a file that is no level ends the loop at once.
    while (auto map = roads ? roads->GetNextMapContent() : std::nullopt) {
      if (map->type != MapType::指定) continue;
      auto road = readBuilt(fmt::format("Road_{}_{}", map->sceneID, map->mapID));
      ASSERT_TRUE(road) << path << ": " << map->sceneID << "_" << map->mapID;
      // The IDs count from 1, so one equal to the size names the last scheme, and 0 names none.
      // With 8 schemes, 8 passes and 9 fails.
      EXPECT_LE(map->obstacleID, std::ssize(road->obstacles)) << path;
      EXPECT_LE(map->decorationID, std::ssize(road->builds)) << path;
    }
  }
}

TEST_F(LevelsTest, SayWhatTheyNeedBeforeTheyBegin) {
  for (const std::string& path : Resources::list("Levels", kText)) {
    Ref<MapRandom> roads = roadsOf(path);
    if (!roads) continue;
    std::string name = std::filesystem::path(path).filename();
    // The texts must match to the last character. The hint leaves out the first five characters of
    // the file name, so a name of the form Level12 gives "preload 12".
    EXPECT_EQ(writeXml(PreloadingResources::Calculate(*roads)), *Resources::text("PreloadingData/" + name))
        << "its roads have changed: play a script with the line: preload " << name.substr(5);
  }
}

// The scene of the runs names the enemies, and each level says how strong they are.
TEST_F(LevelsTest, HaveEnemiesThatAreReadyToFight) {
  Object& scene = Roots::makeScene();
  TemplateReader(*Resources::find<Template>("Scenes/Run")).readScene(scene);
  const std::vector<std::string>& usual = scene.getBelow<SpawnManager>()->enemyNames;
  for (const Ref<MapRandom>& level : scene.getAllBelow<MapRandom>()) {
    SCOPED_TRACE(level->object().name());
    std::set<int> strong;
    // A copy, so that a level with names of its own does not change the list for the levels after
    // it.
    std::vector<std::string> names = usual;
    if (auto config = level->object().get<EnemyLevelConfig>()) {
      for (const EnemyAttribute& row : config->enemyAttributes) strong.insert(row.enemyID);
      // A level's own names replace the usual ones as a whole; the two lists are not joined.
      if (!config->enemyNames.empty()) names = config->enemyNames;
    }
    for (const std::string& name : names) EXPECT_TRUE(Resources::find<Template>("Enemy/" + name)) << name;
    // enemiesOf returns a set of its own, so the road read here may go before the loop over the
    // enemies begins.
    for (const auto& [sceneID, maps] : level->GetAllMapID())
      for (const LoadMapInfo& map : maps)
        for (int enemy : enemiesOf(*readBuilt(fmt::format("Road_{}_{}", sceneID, map.mapID)))) {
          // An enemyID counts from 1 into the names, so with five names the highest that can be
          // made is 5. A level without a config has no strengths at all, and each enemy in its
          // roads fails the next check.
          EXPECT_LE(enemy, std::ssize(names));
          EXPECT_TRUE(strong.contains(enemy)) << "enemy " << enemy;
        }
  }
}

TEST_F(LevelsTest, NobodyWhomTheHeroProtectsFallsToOneBlow) {
  constexpr float kStrongest = 1.05f;  // blows differ a little
  int fields = 0;
  for (const std::string& path : Resources::list("Levels", kText)) {
    Ref<MapRandom> roads = roadsOf(path);
    auto enemies = roads ? roads->object().get<EnemyLevelConfig>() : nullptr;
    while (auto map = enemies ? roads->GetNextMapContent() : std::nullopt) {
      // An obstacleID of 0 means no scheme; without this test, the index below would be -1 and at
      // would throw.
      if (map->type != MapType::指定 || map->obstacleID == 0) continue;
      auto road = readBuilt(fmt::format("Road_{}_{}", map->sceneID, map->mapID));
      for (const EnemyFieldData& field : road->obstacles.at(map->obstacleID - 1).enemyFields) {
        const auto& guarded = field.protectedNpcControl;
        if (!guarded) continue;
        // Every enemy of the level is tried, whether or not it comes in this field. With an attack
        // of 100 against a defence of 20, a blow takes 80, or 84 at its strongest, so 80 hp is too
        // little and 85 is enough.
        for (const EnemyAttribute& enemy : enemies->enemyAttributes)
          EXPECT_GT(guarded->hp, kStrongest * float(enemy.attack - guarded->defend))
              << path << ", enemy " << enemy.enemyID;
        ++fields;
      }
    }
  }
  // Without this, the test would also pass if no level had anybody to protect.
  EXPECT_GT(fields, 0);
}

// Spoils a good road in many places at once and expects exactly these faults in this order: the
// road itself, then its scheme, fields and waves, then the buildings. The messages count from 1
// where the code counts from 0, so chunks[1] is chunk 2.
TEST_F(LevelsTest, FaultsAreFound) {
  auto road = readText("Segments/Road_1_1");
  road->chunks.pop_back();
  // Comes before the references below are taken, and leaves scheme 1 as the only one that can have
  // faults.
  road->obstacles.resize(1);
  road->chunks[1].waypoints[1].position.y = 1;
  auto& fields = road->obstacles[0].enemyFields;
  fields.resize(2);
  // The later field now stands first, so the second begins before the one before it ends.
  std::swap(fields[0], fields[1]);
  fields.push_back({});
  fields[2].localPosition.z = 1000;
  fields[0].enemyWaves[1].containerID = 5;
  // This enemy has nothing but an actionID, so the missing enemyID, localScale and path are each
  // reported on their own.
  fields[0].enemyWaves[1].enemys = {{.actionID = 1}};
  fields[0].enemyWaves[1].enemys[0].localPosition.z = 99;
  fields[0].enemyWaves[1].enemys[0].lostPropData = {{.propID = 1, .num = 1'000'000}};
  // Taken only after fields has its final size: push_back may move the records and would leave an
  // earlier reference dangling.
  EnemyControlData& first = fields[0].enemyWaves[0].enemys[0];
  first.activeEnemyIndex = {1};
  first.bossWeakLastBlood = {{.lastBloodRate = 0.5f}};
  fields[0].protectedNpcControl = std::make_shared<ProtectedNpcControlData>();
  road->obstacles[0].obstacleInfoList = {{.activeType = ActiveType::原点激活}};
  // One record can have several faults: this trap lacks a localScale and also an angle, a speed
  // and an interval.
  road->obstacles[0].trapControls = {{.trapId = 1}};
  road->obstacles[0].cameraParameterRecord = {{.playerStop = true}};
  road->builds[0].buildList = {{.buildName = "Castle", .localScale = Vec3(1)}};
  EXPECT_THAT(
      textsOf(faultsOf(*road)),
      ElementsAre(
          "chunk 2 is not flat where the hero walks", "the road is less than 120 long",
          "scheme 1 has a trap without a localScale",
          "scheme 1 has a trap without an angle, a speed or an interval",
          "scheme 1 has an obstacle without a localScale",
          "scheme 1 has a ride that never arrives: it needs a moveSpeed, and no isLoop",
          "scheme 1 has a camera with playerStop but without isAutoRestore, which holds the hero for ever",
          "scheme 1 field 1 has somebody to protect without a localScale",
          "scheme 1 field 1 has somebody to protect without hp, so nobody can hurt him",
          "scheme 1 field 1 wave 1 has a boss who is weak without a weakType",
          "scheme 1 field 1 wave 1 has an enemy who wakes one without isActiveEnemy, so he comes again and "
          "again",
          "scheme 1 field 1 wave 2 needs its number as containerID; the first is 0",
          "scheme 1 field 1 wave 2 has an enemy without an enemyID",
          "scheme 1 field 1 wave 2 has an enemy without a localScale",
          "scheme 1 field 1 wave 2 has an enemy who leaps without a path",
          "scheme 1 field 1 wave 2 has an enemy who drops more than a hundred things of a kind",
          "scheme 1 field 1 wave 2 has an enemy outside its field, where nobody can hit him",
          "scheme 1 field 2 begins before the one before it ends, or where the hero never gets",
          "scheme 1 field 3 ends before it begins, or where the hero never gets",
          "scheme 1 field 3 has no localScale", "scheme 1 field 3 has no wave", "Castle does not exist"));
}

TEST_F(LevelsTest, ACartThatWaitsForATimeMustGoOn) {
  auto road = readText("Segments/Road_1_4");
  ObstacleComponentFieldInfoData& cart = road->obstacles.at(0).obstacleInfoList.at(2);
  // Both times at which the cart can wait are tried, one after the other. A wait for second 5
  // never ends, because the time of the wave stops at 4.
  for (float* second : {&cart.activeTime, &cart.brokenLinePoints.at(1).activeTime}) {
    float before = std::exchange(*second, 5);  // the ogre, who comes last, comes at second 4
    EXPECT_THAT(textsOf(faultsOf(*road)), ElementsAre("scheme 1 has an obstacle that waits for ever: the "
                                                      "time of a wave ends when its last enemy comes"));
    *second = before;
  }
  EXPECT_THAT(textsOf(faultsOf(*road)), IsEmpty());
}

TEST_F(LevelsTest, ARideMustLeadTheHeroOn) {
  auto road = readText("Segments/Road_1_1");
  // Index 4 is scheme 5 in the messages; at throws if the road no longer has so many.
  TrainModeTriggerData& ride = road->obstacles.at(4).trainModeTrigger.at(0);
  ride.localScale = Vec3(0);
  ride.localPosition.z = 1000;
  EXPECT_THAT(textsOf(faultsOf(*road)),
              ElementsAre("scheme 5 has a ride that begins where the hero never gets",
                          "scheme 5 has a ride without a localScale, on which nobody gets ahead"));
}

}  // namespace
