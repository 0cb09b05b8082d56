/*
 * Starts levels from small tables that the tests write, and then follows the end of a level with
 * its two reward boxes. The first fixture writes the tables and initialises the manager; the
 * second completes the level, so that its tests begin with boxes already on the ground. Boxes are
 * opened by blows or by a finger, and the state in Master decides whether coins and victory go on.
 */
#include "game/run/control/LevelModelManager.h"

#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/scene/Project.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "game/hero/action/AttackData.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/pickups/LostItemManager.h"
#include "game/pickups/PickupSpawn.h"
#include "game/run/control/GameControl.h"
#include "game/run/control/GameLevelReward.h"
#include "game/run/loading/SpawnManager.h"
#include "tests/game/run/RunTest.h"

namespace {

using testing::Contains;
using testing::HasSubstr;
using testing::Not;

struct LevelModelManagerTest : RunTest {
  LevelModelManagerTest() {
    content.write("Open_scene/goscene.xml", "<object name='goscene'/>");
    content.write("data/CameraAdjust.xml",
                  "<ArrayOfCameraAdjustData><CameraAdjustData id='1'/></ArrayOfCameraAdjustData>");
  }

  // Writes a table with level 4 as its only row and starts that level. The columns are further
  // attributes of the row, and cameraID 1 refers to the row in the camera table of the
  // constructor. Each call replaces the table, so a test can play several kinds in turn.
  void play(const std::string& columns) {
    content.write("data/ModelLevelData.xml",
                  "<ArrayOfModelLevelMessage><ModelLevelMessage levelID='4' cameraID='1' " + columns +
                      "/></ArrayOfModelLevelMessage>");
    GameControl::instance->levelId = 4;
    level.Initialize();
  }

  LevelModelManager& level = *LevelModelManager::instance;
};

TEST_F(LevelModelManagerTest, EveryTypeStartsWithoutTargets) {
  for (int type = 1; type <= 4; ++type) {
    // Type 3 gets a comma, which is a list of two empty entries. The others get an empty text.
    play(fmt::format("levelType='{}' limitTime='60' levelTargetID='{}'", type, type == 3 ? "," : ""));
    EXPECT_EQ(level.type, LevelType(type));
    EXPECT_EQ(level.levelID, 4);
  }
}

TEST_F(LevelModelManagerTest, ALevelThatIsMissingIsLogged) {
  play("");
  GameControl::instance->levelId = 5;
  level.Initialize();
  EXPECT_THAT(logged(), Contains(HasSubstr("there is no level 5")));
}

TEST_F(LevelModelManagerTest, ADuelNeedsNoLevelForItsCameras) {
  play("");
  // The distance is cleared first, so the 10 below can only come from Initialize. Level 501 is not
  // in the table.
  CameraFollow::instance->param.distance = 0;
  GameControl::instance->levelId = 501;
  GameControl::instance->isPKMode = true;
  level.Initialize();
  EXPECT_EQ(CameraFollow::instance->param.distance, 10);
}

// The boxes at the end of a level.
struct RewardBoxTest : LevelModelManagerTest {
  RewardBoxTest() {
    content.write(
        "Clips/Box.xml", "<clips><clip name='Drop' length='0.2'/><clip name='Open' length='0.4'/></clips>");
    content.write(
        "Box.xml",
        "<object name='Box'><ClipPlayer clips='Clips/Box'/>"
        "<GameLevelReward openKeyframe='0.5' height='2' gravity='20' size='2' dropAniName='Drop' "
        "openAniName='Open'>"
        "<rewardData><LostCoinRewardData><lostItemData><pickUpData>"
        "<RewardPickUpData pickUpID='1' rate='1' minCount='6' maxCount='6'/>"
        "</pickUpData></lostItemData></LostCoinRewardData></rewardData></GameLevelReward></object>");
    SpawnManager& pool = *SpawnManager::instance;
    // Both boxes come from the same file, so each holds exactly 6 coins and they behave alike.
    pool.goldRewardBox = Resources::load<Template>("Box")->copyInactive();
    pool.cuprumRewardBox = Resources::load<Template>("Box")->copyInactive();
    level.LevelComplete();
    // A fall from rest through 2 under a gravity of 20 takes about 0.45 seconds.
    stepFor(0.6f);  // they fall
  }

  // One blow on both boxes. InitRewardBoxHurt begins it, and the two reports that follow count as
  // one; otherwise a single strike would open the boxes.
  void strike(float reach = 3) {
    PlayerAttackData blow;
    blow.maxAttackDistance = reach;
    level.InitRewardBoxHurt();
    level.OnRewardBoxHurt(blow);
    level.OnRewardBoxHurt(blow);  // the second key of the same blow
  }
  int coins() const {
    int active = 0;
    // Only active coins count, since the pool also keeps inactive ones in the scene.
    for (const auto& coin : Scene::getAll<PickupSpawn>()) active += coin->object().isActive();
    return active;
  }
};

TEST_F(RewardBoxTest, TwoBlowsOpenThemAndCoinsFollowOneAnother) {
  stepFor(1);
  EXPECT_EQ(coins(), 0);
  strike();
  stepFor(1);
  EXPECT_EQ(coins(), 0);
  strike();
  // The clip lasts 0.4 seconds and its key lies at 0.5 of it, so coins begin after 0.2. By now
  // each of the two boxes has thrown one.
  stepFor(0.4f);  // half of the clip, and the first of each
  EXPECT_EQ(coins(), 2);
  Master::GameState(GameState::Pause);
  // Five seconds would be enough for more coins, but they do not count during a pause.
  stepFor(5);
  EXPECT_EQ(coins(), 2);
  Master::GameState(GameState::Running);
  stepFor(0.5f);
  EXPECT_EQ(coins(), 4);
}

TEST_F(RewardBoxTest, AFingerOpensThemWhileAnotherHoldsAnArrow) {
  Object& box = *SpawnManager::instance->goldRewardBox;
  box.setLayer(Project::layer("Look"));
  box.add<BoxCollider>().setSize(Vec3(2));
  const Camera& camera = *CameraFollow::instance->GetMainCamera();
  // The camera stands 9 in front of the box, so a ray through the middle of the picture meets the
  // collider.
  camera.object().setPosition(box.position() - kForward * 9.f);
  // The first finger stays down in a corner, away from the box. It must neither open the box nor
  // hide the second finger, which touches the middle.
  Input::feedTouch(0, Touch::Phase::Began, {5, 5});
  step();
  level.UpdateRewardBox();
  EXPECT_TRUE(box.get<GameLevelReward>()->IsNontOpenBox());
  Input::feedTouch(1, Touch::Phase::Began, camera.pixels() * 0.5f);
  step();
  level.UpdateRewardBox();
  EXPECT_FALSE(box.get<GameLevelReward>()->IsNontOpenBox());
}

TEST_F(RewardBoxTest, WhatStillFliesHurtsNobodyAnyMore) {
  PlayerControl& hero = *PlayerControl::instance;
  // With a health of 1, a hurt of 100 would surely kill him. After the level is complete it is
  // refused, and even a direct OnDead leaves the game running.
  Object::create("Health").add<Healthy>().HealthyValue(1);
  EXPECT_FALSE(hero.OnHurt(level.object(), HurtType::普通受伤, 100));
  hero.OnDead();  // whom he protects was hit
  stepFor(1);
  EXPECT_EQ(Master::GameState(), GameState::Running);
}

TEST_F(RewardBoxTest, TheVictoryWaitsWhileThePlayerRests) {
  level.successTarget = Object::create("target");
  // While the dialogue has the lead, the boxes can be emptied without the victory being declared.
  PlayerControl::instance->lead.take(Leader::Dialogue, level);
  strike();
  strike();
  stepFor(10);  // they are empty
  // The pause begins before the lead is given back, so for two frames only the pause holds the
  // victory up. Declaring it now would overwrite the state of the pause.
  Master::GameState(GameState::Pause);
  PlayerControl::instance->lead.giveBack(Leader::Dialogue, level);
  step(2);
  EXPECT_EQ(Master::GameState(), GameState::Pause);
  Master::GameState(GameState::Running);
  step(2);
  EXPECT_EQ(Master::GameState(), GameState::LevelComplete);
}

}  // namespace
