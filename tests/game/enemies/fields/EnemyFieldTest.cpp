/*
 * Walks the hero into a field of enemies and checks who appears, when, and what ends the field.
 * Its data is built by small helpers: entries that come with their wave, after a time or when the
 * hero is near. Entering closes the field and starts the first wave; a beaten wave starts the next
 * one, and after the last the field is switched off. The tests drive this by walkTo, beatAll and
 * steps of time, and compare the kinds of enemies present, in the order of their arrival.
 */
#include "engine/render/Camera.h"
#include "game/enemies/fields/EnemyContainer.h"
#include "game/enemies/fields/EnemyControl.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/roads/GroundManager.h"
#include "game/run/schemes/ObstacleGroup.h"
#include "game/tutorial/TutorialManager.h"
#include "leveldata/records/ObstacleGroupData.h"
#include "tests/game/run/schemes/RoadTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

EnemyControlData withWave(int kind) {
  return {.enemyID = kind, .activeType = ActivityType::场触发};
}
EnemyControlData atTime(int kind, float time) {
  return {.enemyID = kind, .activeTime = time};
}
EnemyControlData atDistance(int kind, float distance, float z = 0) {
  EnemyControlData entry{.enemyID = kind, .activeType = ActivityType::距离触发, .activeDistance = distance};
  // Relative to the field, so a z of 8 in the field at 50 means 58.
  entry.localPosition.z = z;
  return entry;
}

// Between 40 and 60; the hero enters it at 50.
EnemyFieldData fieldOf(std::vector<std::vector<EnemyControlData>> waves) {
  // Both ends are relative to localPosition: 50 - 10 = 40 and 50 + 10 = 60.
  EnemyFieldData field{.startPos = {0, 0, -10}, .endPos = {0, 0, 10}};
  field.localPosition.z = 50;
  field.localScale = Vec3(1);
  for (auto& enemies : waves) {
    // The size is taken before the wave is added, so the numbers count up from 0.
    field.enemyWaves.push_back({.containerID = int(field.enemyWaves.size()), .enemys = std::move(enemies)});
    field.enemyWaves.back().localScale = Vec3(1);
  }
  return field;
}

class EnemyFieldTest : public RoadTest {
 protected:
  // Another field is behind it, so that the road does not end.
  EnemyField& open(const EnemyFieldData& data) {
    EnemyFieldData next;
    next.localPosition.z = 1000;
    return *enter({.enemyFields = {data, next}}).enemyFields[0];
  }
};

TEST_F(EnemyFieldTest, WaitsForTheHeroAndCloses) {
  EnemyField& field = open(fieldOf({{withWave(1), atTime(2, 0)}}));
  walkTo(49);
  // Who belongs to the first wave already stands there before the field closes; the clock of the
  // others has not begun.
  EXPECT_THAT(present(), ElementsAre(1));
  EXPECT_FALSE(GroundManager::instance->hasFieldActive);

  walkTo(50);
  EXPECT_TRUE(GroundManager::instance->hasFieldActive);
  EXPECT_TRUE(SpawnManager::instance->leftFieldWall->isActive());
  EXPECT_EQ(EnemyManager::instance->LeftLimited, 40);
  EXPECT_EQ(EnemyManager::instance->RightLimited, 60);
  EXPECT_THAT(present(), ElementsAre(1));
  // Even a time of 0 needs one step after the field has closed.
  step();
  EXPECT_THAT(present(), ElementsAre(1, 2));
  EXPECT_FALSE(field.CheckWaveFinish());
}

TEST_F(EnemyFieldTest, WaitsForTheLastLesson) {
  auto& lessons = managers.add<TutorialManager>();
  lessons.isTutorial = true;
  open(fieldOf({{withWave(1)}}));
  walkTo(50);
  EXPECT_FALSE(GroundManager::instance->hasFieldActive) << "the hero may not strike as he likes yet";
  lessons.isTutorial = false;
  // The hero does not move again, so the field has to go on asking by itself after he has entered.
  step();
  EXPECT_TRUE(GroundManager::instance->hasFieldActive);
}

TEST_F(EnemyFieldTest, WavesComeOneAfterTheOther) {
  EnemyFieldData data = fieldOf({{withWave(1)}, {withWave(2), atTime(1, 0.5f)}, {withWave(1)}});
  data.enemyWaves[1].interval = 1;
  EnemyField& field = open(data);
  walkTo(50);
  beatAll();
  EXPECT_EQ(field.waveCounter, 1);
  // Those who come with the wave do not wait for the interval, only the timed ones do.
  EXPECT_THAT(present(), ElementsAre(2));
  // The timed enemy is due after 1 + 0.5 = 1.5 seconds: not yet at 1.4, but at 1.6.
  stepFor(1.4f);
  EXPECT_THAT(present(), ElementsAre(2));  // the clock began after the interval
  stepFor(0.2f);
  EXPECT_THAT(present(), ElementsAre(2, 1));
  beatAll();
  EXPECT_EQ(field.waveCounter, 2);
  beatAll();
  step();
  EXPECT_FALSE(field.object().isActive());  // it is beaten
}

TEST_F(EnemyFieldTest, NobodyComesWhileTheGameStandsStill) {
  open(fieldOf({{atTime(1, 0.1f)}}));
  walkTo(50);
  Master::GameState(GameState::Pause);
  // Ten times as long as the enemy's time, none of which may count.
  stepFor(1);
  EXPECT_THAT(present(), IsEmpty());
  Master::GameState(GameState::Running);
  stepFor(0.2f);
  EXPECT_THAT(present(), ElementsAre(1));
}

TEST_F(EnemyFieldTest, GroupsWaitUntilThereIsRoom) {
  EnemyManager::instance->maxEnemyCount = 2;
  // Entries of the same time make a group, wherever they stand in the list. The two of kind 2
  // belong together although the others lie between them.
  open(fieldOf({{atTime(2, 0.1f), atTime(1, 0), atTime(1, 0), atTime(1, 0), atTime(2, 0.1f)}}));
  walkTo(50);
  step();
  EXPECT_THAT(present(), ElementsAre(1, 1, 1));  // the first group comes whole, however large it is
  // The second group is long due, but three are present and only two are allowed.
  stepFor(1);
  EXPECT_THAT(present(), ElementsAre(1, 1, 1));
  beatAll();
  stepFor(0.2f);
  EXPECT_THAT(present(), ElementsAre(2, 2));
}

TEST_F(EnemyFieldTest, WithoutALimitAllComeAtTheirTime) {
  EnemyManager::instance->maxEnemyCount = 1;
  EnemyFieldData data = fieldOf({{atTime(1, 0), atTime(2, 0.1f)}});
  data.isLimitCount = false;
  open(data);
  walkTo(50);
  // The limit of 1 is already reached by the first enemy and must not hold the second.
  stepFor(0.2f);
  EXPECT_THAT(present(), ElementsAre(1, 2));
}

TEST_F(EnemyFieldTest, SomeWaitForTheHeroToComeNear) {
  // The first waits at 58 until the hero is within 3: at 50 he is 8 away, at 56 only 2. The second
  // would be near enough from the start, but belongs to the next wave.
  EnemyField& field = open(fieldOf({{atDistance(1, 3, 8)}, {atDistance(2, 100)}}));
  walkTo(50);
  stepFor(0.2f);
  EXPECT_THAT(present(), IsEmpty());
  EXPECT_EQ(field.waveCounter, 0);
  walkTo(56);
  EXPECT_THAT(present(), ElementsAre(1));
  beatAll();
  step(2);
  EXPECT_THAT(present(), ElementsAre(2));  // not before its wave, however near
}

// He came before the field closed, so nobody is left to wait for.
TEST_F(EnemyFieldTest, WhoCameEarlyDoesNotHoldTheWave) {
  // A reach of 100 brings him at once, while the hero is still outside.
  EnemyField& field = open(fieldOf({{atDistance(1, 100)}}));
  EXPECT_THAT(present(), ElementsAre(1));
  walkTo(50);
  // Beaten as soon as the field has closed. If the wave still counted him as someone to come, it
  // would never end.
  beatAll();
  step(2);
  EXPECT_FALSE(field.object().isActive());
}

TEST_F(EnemyFieldTest, SomeEnterAtTheEdgeOfTheScreenButInsideTheField) {
  Object& view = CameraFollow::instance->GetMainCamera()->object();
  view.setRotation(Quat::looking(-kRight));
  EnemyControlData left = atTime(1, 0), right = atTime(2, 0);
  left.isScreenMode = right.isScreenMode = true;
  left.screenPosX = 0, right.screenPosX = 800;
  open(fieldOf({{left, right}}));
  view.setPosition({10, 0, 55});
  walkTo(50);
  step();
  const Camera& camera = *view.get<Camera>();
  Vec3 entered = EnemyManager::instance->enemyList[0]->object().position();
  EXPECT_NEAR(camera.toScreen(entered).x, 0, 0.5f);
  // The right edge of the view lies beyond the field, so the place is held at its end.
  EXPECT_EQ(EnemyManager::instance->enemyList[1]->object().position().z, 60);  // the screen reaches farther
}

TEST_F(EnemyFieldTest, WhoEntersWhileTheCameraTurnsStaysOnTheRoad) {
  EnemyControlData entry = atTime(1, 0);
  entry.isScreenMode = true;
  entry.screenPosX = 800;
  open(fieldOf({{entry}}));
  Object& view = CameraFollow::instance->GetMainCamera()->object();
  view.setPosition({10, 3, 55});
  // Looking down and aslant, a ray through the edge of the screen does not meet the road as it
  // does from the side. The enemy must still stand in the middle and on the ground.
  view.setRotation(Quat::looking(normalized(Vec3(-1, -0.3f, 0.8f))));
  walkTo(50);
  step();
  Vec3 entered = EnemyManager::instance->enemyList.at(0)->object().position();
  EXPECT_EQ(Vec2(entered.x, entered.y), Vec2(0));
}

TEST_F(EnemyFieldTest, AWeakEnemyCallsOthers) {
  EnemyControlData caller = withWave(1), called = withWave(2);
  caller.isKeyEnemy = true;
  // The numbers count from 1: 2 is the second enemy, while 0 and 3 name nobody and are logged when
  // the field is opened.
  caller.activeEnemyIndex = {0, 2, 3};
  // This holds him back although he would otherwise come with the wave.
  called.isActiveEnemy = true;
  EnemyField& field = open(fieldOf({{caller, called}}));
  EXPECT_THAT(logged(), ElementsAre(HasSubstr("no enemy 0"), HasSubstr("no enemy 3")));
  walkTo(50);
  EXPECT_THAT(present(), ElementsAre(1));
  // A call during the stop is not lost: he comes once enemies may be created again.
  field.stopEnemyCreate = true;
  dynamic_cast<Dummy&>(*EnemyManager::instance->enemyList[0]).call();
  stepFor(0.1f);
  EXPECT_THAT(present(), ElementsAre(1));
  field.stopEnemyCreate = false;
  step(2);
  EXPECT_THAT(present(), ElementsAre(1, 2));
}

TEST_F(EnemyFieldTest, WavesRepeatWhileTheBossLives) {
  EnemyControlData late = atDistance(2, 100);
  EnemyField& field = open(fieldOf({{withWave(1)}, {withWave(1), late}}));
  walkTo(50);
  field.BossCreated([] { return false; });
  beatAll();
  step();
  beatAll();
  step();
  // After the second wave the count returns to 0 instead of ending the field.
  EXPECT_EQ(field.waveCounter, 0);
  beatAll();
  EXPECT_EQ(field.waveCounter, 1);
  EXPECT_THAT(present(), ElementsAre(1));  // who waited for the hero comes only once
  beatAll();
  EXPECT_EQ(field.waveCounter, 0);

  // Now the wave at hand is the last, even though it is the first of the two. Beating it closes
  // the field.
  field.BossDead();
  beatAll();
  EXPECT_FALSE(field.object().isActive());
  EXPECT_THAT(EnemyManager::instance->fieldDisEnemyControlList, IsEmpty());
}

TEST_F(EnemyFieldTest, AnUnknownEnemyIsLoggedAndNotWaitedFor) {
  EnemyField& field = open(fieldOf({{withWave(7)}}));
  walkTo(50);
  // A wave that waited for an enemy who cannot be made would never be over. He is given up after
  // one message.
  step(3);
  EXPECT_FALSE(field.object().isActive());
  EXPECT_THAT(logged(), testing::ElementsAre(testing::HasSubstr("怪物7不存在")));
}

TEST_F(EnemyFieldTest, TurnsIntoLevelDataAgain) {
  EnemyFieldData data = fieldOf({{withWave(1)}, {atDistance(2, 5, 3)}});
  data.isBossRange = true;
  data.bossLeftPos.z = -4;
  data.enemyWaves[1].interval = 2;
  data.enemyWaves[1].enemys[0].lostItemData =
      std::make_shared<EnemyLostItemData>(EnemyLostItemData{.minLostCount = 3});
  // Values are taken from all levels, the field, its waves and their enemies, since each has to
  // write back its own part.
  EnemyFieldData again = open(data).Serialize();
  EXPECT_EQ(again.localPosition.z, 50);
  EXPECT_EQ(again.startPos.z, -10);
  EXPECT_EQ(again.bossLeftPos.z, -4);
  ASSERT_EQ(again.enemyWaves.size(), 2u);
  EXPECT_EQ(again.enemyWaves[1].interval, 2);
  EXPECT_EQ(again.enemyWaves[1].enemys.at(0).localPosition.z, 3);
  EXPECT_EQ(again.enemyWaves[1].enemys.at(0).lostItemData->minLostCount, 3);
}

}  // namespace
