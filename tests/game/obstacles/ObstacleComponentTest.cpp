// What obstacles do when the hero comes and touches them. Those of the game stand on an empty road here.
#include "game/obstacles/ObstacleComponent.h"

#include "core/data/GameDataManager.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "game/obstacles/component/ObstacleComponentTestTool.h"
#include "game/pickups/LostItemManager.h"
#include "game/pickups/PickupSpawn.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/schemes/ObstacleGroup.h"
#include "game/skills/SkillManage.h"
#include "tests/game/hero/HeroTest.h"
#include "tests/support/ContentFolder.h"

namespace {

using testing::ElementsAre;

// A test fills info first and then places an obstacle, which reads it. Changing info later does
// nothing until the next place or reuse. Since reuse sends the same object through the pool, it
// shows whether anything of the former record or of a former touch has stayed behind.
struct ObstacleComponentTest : HeroTest {
  ContentFolder content;
  ObstacleComponentFieldInfo info;

  ObstacleComponentTest() {
    managers.add<SpawnManager>().pickups = {Resources::load<Template>("Pickups/Coin")};
    managers.add<LostItemManager>();
    info.localScale = Vec3(1);
    info.localPosition = {0, 0, 6};
    // Both clips are held by shared pointers, so a name or speed changed through them also changes
    // for whoever else holds the same clip data.
    info.animClip = std::make_shared<ObstacleAnimClipData>("Idle");
    info.activeAnimClip = std::make_shared<ObstacleAnimClipData>("Active");
    // The obstacle stands at z 6, so a hero at 0 is 6 away and out of range, and one at 3 is near
    // enough. The clip tests below rest on these two places.
    info.activeAnimDis = 4;
  }
  ObstacleComponent& take(const std::string& name) {
    // The whole list is replaced by this one name, so that number 1 means the wanted kind.
    SpawnManager::instance->prefabNames = {name};
    return *SpawnManager::instance->GetSpawnObject(1)->get<ObstacleComponent>();
  }
  void place(ObstacleComponent& obstacle, const Ref<Object>& parent = {}) {
    obstacle.object().setParent(parent);
    obstacle.object().setActive(true);
    // The record has to be read before Init, and the parent set before both, because the record
    // holds a local position.
    obstacle.Deserialize(info, true);
    obstacle.Init();
  }
  ObstacleComponent& place(const std::string& name, const Ref<Object>& parent = {}) {
    ObstacleComponent& obstacle = take(name);
    place(obstacle, parent);
    return obstacle;
  }
  // Works just for the kind taken last, since prefabNames holds no other name by then. The check
  // makes sure that the pool hands out the very same object; if it fails it ends this helper, not
  // the test that called it.
  void reuse(ObstacleComponent& obstacle) {
    SpawnManager::instance->PutbackSpawnObject(obstacle.object());
    ASSERT_EQ(SpawnManager::instance->GetSpawnObject(1), Ref(obstacle.object()));
    place(obstacle);
  }
  // Holds the right key anew at each check, for as long as the condition needs. Use walk where a
  // fixed time will do.
  void walkUntil(const std::function<bool()>& isOver) {
    stepUntil([&] {
      hero.holdKeyType = HoldDirKey::Right;
      return isOver();
    });
  }
  // An obstacle with two clips, and its settings.
  void writePlayer(const std::string& settings = "") {
    // The lengths matter to the tests: Active is over after 0.5, so a check 0.6 or 0.7 later finds
    // it finished unless it loops.
    content.write("Clips/Player.xml",
                  "<clips><clip name='Idle' length='1'/><clip name='Other' length='0.2'/>"
                  "<clip name='Active' length='0.5'/></clips>");
    // The settings are put into the tag as they are, so they must be written as attributes. Call
    // this before placing "Player", which is built from this text.
    content.write(
        "Obstacle/Player.xml",
        "<object name='Player' layer='Obstacle' tag='Obstacle'><ObstacleComponent " + settings +
            "/><ClipPlayer clips='Clips/Player'/><BoxCollider trigger='true'/>"
            "<object name='obstacleTrans'/></object>");
  }
  // Gives the first playing clip in the order of the states, and an empty name if none plays. The
  // obstacle must have a player, as anim is used unchecked.
  static std::string playing(const ObstacleComponent& obstacle) {
    for (const ClipState& clip : obstacle.anim->states())
      if (clip.isPlaying()) return clip.name();
    return "";
  }
  // Puts the hero there at once, without passing what lies between, and makes one step so that the
  // obstacles can notice him.
  void walkTo(float z) {
    hero.object().setPosition({0, 0, z});
    step();
  }
};

// --- a touch

TEST_F(ObstacleComponentTest, ACrateFliesAwayAndIsWholeAtItsNextPlace) {
  ObstacleComponent& crate = place("Crate");
  Object& part = *crate.obstacleTrans;
  walk(HoldDirKey::Right, 1.3f);
  EXPECT_TRUE(crate.isTriggered);
  EXPECT_GT(part.position().y, 1);
  // It was placed at z 6, so it has flown forwards, away from the hero who ran into it.
  EXPECT_GT(part.position().z, 8);
  EXPECT_EQ(playing(crate), "Tumble");
  stepFor(2);
  EXPECT_FALSE(crate.object().isActive());
  reuse(crate);
  // The flight moved the inner part and not just the object. If reuse did not put the part back,
  // the next crate would appear where the last one ended.
  EXPECT_EQ(part.position(), Vec3(0, 0, 6));
  EXPECT_EQ(part.find("Body")->localScale(), Vec3(1));
  EXPECT_FALSE(crate.isTriggered);
}

TEST_F(ObstacleComponentTest, TheCoinsOfAJarLeaveWithTheRoad) {
  auto& road = Object::create("road").add<ObstacleGroup>();
  ObstacleComponent& jar = place("Jar", road.object());
  auto coins = [] { return Scene::getAll<PickupSpawn>().size(); };
  walk(HoldDirKey::Right, 1.1f);
  EXPECT_FALSE(jar.object().isActive());
  // The jar itself is switched off on the touch. Its broken copy hangs below the road.
  ASSERT_TRUE(road.object().find("BrokenJar(Clone)"));
  EXPECT_GE(coins(), 3);  // he may have got one
  road.PutbackObstacles();
  step();
  EXPECT_EQ(coins(), 0);
  EXPECT_GE(managers.getAllBelow<PickupSpawn>().size(), 3);  // the pool has them back
}

TEST_F(ObstacleComponentTest, WhoeverCatchesALanternGetsItsCoins) {
  info.localPosition.y = 1.2f;
  ObstacleComponent& lantern = place("WishLantern");
  // Both start outside the range in which the lantern floats round 1.2, so the first step replaces
  // them. The steps must cover a full swing, which is 0.36 from lowest to highest.
  float lowest = 9, highest = 0;
  for (int i = 0; i < 150; ++i) {
    step();
    lowest = std::min(lowest, lantern.object().position().y);
    highest = std::max(highest, lantern.object().position().y);
  }
  EXPECT_NEAR(highest - lowest, 0.36f, 0.05f);
  int before = GameDataManager::getVali(G_DataType::Coin_Collection);
  walk(HoldDirKey::Right, 1.2f);
  EXPECT_FALSE(lantern.object().isActive());
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Coin_Collection), before + 20);
}

TEST_F(ObstacleComponentTest, ADrumThrowsTheHeroToItsTarget) {
  info.bounceStart = {0, 0.6f, 0};
  info.bounceTarget = {0, 0, 8};
  info.flySpeed = 10;
  info.gravity = 20;
  ObstacleComponent& drum = place("Drum");
  float highest = 0;
  stepUntil([&] {
    hero.holdKeyType = HoldDirKey::Right;
    highest = std::max(highest, y());
    // The target is counted from the drum, so he comes down at 6 + 8 = 14.
    return z() >= 14;
  });
  EXPECT_GT(highest, 1.5f);
  EXPECT_NEAR(y(), 0, 1e-3f);
  EXPECT_FALSE(drum.isTriggered);  // it works again

  auto shown = [&] {
    // Parts without children of their own are left out, so that just the models of the drum are
    // listed.
    std::vector<std::string> names;
    for (const Ref<Object>& part : drum.object().children())
      if (part->isActive() && part->childCount() > 0) names.push_back(part->name());
    return names;
  };
  EXPECT_THAT(shown(), ElementsAre("Large"));
  // The count is read as bits: 5 is 1 + 4, which stands for the first and the third small drum.
  // With 0, as before, the large one is shown.
  info.mechanismCount = 5;
  reuse(drum);
  EXPECT_THAT(shown(), ElementsAre("Small1", "Small3"));
}

TEST_F(ObstacleComponentTest, ADrumChangesTheViewOnlyWhereItsRecordSaysSo) {
  info.bounceTarget = {0, 0, 8};
  info.flySpeed = 10;
  info.gravity = 20;
  info.cameraParamType = CameraParamType::替换相机参数加自动恢复;
  info.cameraParameterRecorderData = std::make_shared<CameraParameterRecorderData>();
  info.cameraParameterRecorderData->height = 7;
  ObstacleComponent& drum = place("Drum");
  const float usual = cameras.param.height;
  // Gives the height of the view at the moment the bounce begins, and returns when it is over. The
  // hero is put back to 0 first because he lands beyond the drum.
  auto jump = [&] {
    walkTo(0);
    walkUntil([&] { return action.IsBounceState(); });
    float during = cameras.param.height;
    stepUntil([&] { return !action.IsBounceState(); });
    return during;
  };
  EXPECT_EQ(jump(), 7);
  EXPECT_EQ(cameras.param.height, usual);

  info.cameraParamType = CameraParamType::无;
  reuse(drum);
  // Set after the reuse, and different from both 7 and the usual height. So the test fails if the
  // drum still applies its former record, and also if it restores a height it had remembered.
  cameras.param.height = 9;  // he is in a zone with a view of its own
  EXPECT_EQ(jump(), 9);
  EXPECT_EQ(cameras.param.height, 9);
}

TEST_F(ObstacleComponentTest, SomeCarryTheHeroToTheEndOfTheirWay) {
  info.activeType = ActiveType::原点激活;
  info.PointB = {0, 2, 9};
  info.AutoClose = false;
  // The same way is given twice, as a point and as a curve, so that one loop serves both kinds.
  // Either way the hero should end at z 6 + 9 = 15.
  info.splineNodePos = {{0, 0, 0}, {0, 2, 9}};
  info.splineNodeRot.resize(2);
  for (auto [name, speed] : {std::pair("Carpet", 8.f), std::pair("Cloud", 2.f)}) {
    walkTo(0);
    info.moveSpeed = speed;
    ObstacleComponent& ride = place(name);
    walkUntil([&] { return hero.isAutoMove(); });
    EXPECT_NEAR(z(), 6, 0.4f);
    stepFor(0.5f);
    // While he rides, his position is exactly that of the moving part, not merely close to it.
    EXPECT_EQ(hero.object().position(), ride.obstacleTrans->position()) << name;
    stepUntil([&] { return !hero.isAutoMove(); });
    EXPECT_NEAR(z(), 15, 0.2f);
    EXPECT_NEAR(hero.object().up().y, 1, 1e-4f);

    // He is free, too, when the road is put away while he rides.
    walkTo(0);
    reuse(ride);
    walkUntil([&] { return hero.isAutoMove(); });
    // No step follows before the check: putting the ride away must itself let him go, since an
    // object in the pool would not bring him to the end.
    SpawnManager::instance->PutbackSpawnObject(ride.object());
    EXPECT_FALSE(hero.isAutoMove());
  }
}

TEST_F(ObstacleComponentTest, ACloudWithoutACurveLetsTheHeroGoAtOnce) {
  info.activeType = ActiveType::原点激活;
  ObstacleComponent& cloud = place("Cloud");
  // The record has no curve points here, so there is no way to travel and one step after the start
  // he must be free.
  walkUntil([&] { return cloud.Enabled(); });
  step();
  EXPECT_FALSE(hero.isAutoMove());
}

TEST_F(ObstacleComponentTest, ATapKnocksAwayWhatShowsItself) {
  writePlayer("triggerResult='点击击飞'");
  info.animType = ObstacleAnimType::待机循环;
  info.localPosition = {0, 1, 2};
  ObstacleComponent& obstacle = place("Player");
  step();
  Vec3 onScreen = Camera::main()->toScreen(obstacle.object().position());
  // The touch begins in one step and ends in the next, so that the game gets to see both phases.
  auto tap = [&](Vec2 point) {
    Input::feedTouch(0, Touch::Phase::Began, point);
    step();
    Input::feedTouch(0, Touch::Phase::Ended, point);
    step();
  };
  tap({onScreen.x + 200, onScreen.y + 100});
  EXPECT_FALSE(obstacle.isTriggered);
  tap({onScreen.x, onScreen.y});
  EXPECT_TRUE(obstacle.isTriggered);
  stepFor(0.5f);
  // It started at z 2, so within half a second it has been thrown more than 6 backwards, past the
  // hero.
  EXPECT_LT(obstacle.obstacleTrans->position().z, -4);
  stepFor(1.6f);
  EXPECT_FALSE(obstacle.object().isActive());
}

TEST_F(ObstacleComponentTest, ATapCountsWhileAnotherFingerHoldsAnArrow) {
  writePlayer("triggerResult='点击击飞'");
  info.animType = ObstacleAnimType::待机循环;
  info.localPosition = {0, 1, 2};
  ObstacleComponent& obstacle = place("Player");
  // The first finger stays down in the corner for the whole test. The second one is not lifted
  // either, so the tap has to count as soon as it begins.
  Input::feedTouch(0, Touch::Phase::Began, {5, 5});
  step();
  Vec3 onScreen = Camera::main()->toScreen(obstacle.object().position());
  Input::feedTouch(1, Touch::Phase::Began, {onScreen.x, onScreen.y});
  step();
  EXPECT_TRUE(obstacle.isTriggered);
}

// --- what activates it

TEST_F(ObstacleComponentTest, OnlyItsOwnWaveStartsIt) {
  info.moveSpeed = 4;
  info.PointB = {0, 0, 20};
  // Asking takes 0.2 of game time, so each question also gives the obstacle a chance to move on.
  auto isMoving = [&](ObstacleComponent& obstacle) {
    Vec3 before = obstacle.obstacleTrans->position();
    stepFor(0.2f);
    return obstacle.obstacleTrans->position() != before;
  };
  info.activeType = ActiveType::时间激活;
  info.activeTime = 2;
  ObstacleComponent& carpet = place("Carpet");
  carpet.enemyContainerID = 1;
  // None of these three may start it: wave 0 is not its wave although 3 is late enough, 1.9 is
  // short of the 2 it waits for, and the end of a wave is no matter of time. Exactly 2 is enough.
  carpet.UpdateFieldTime(1, 0, 3);
  carpet.UpdateFieldTime(1, 1, 1.9f);
  carpet.EnemyWaveFinished(1, 1);
  EXPECT_FALSE(isMoving(carpet));
  carpet.UpdateFieldTime(1, 1, 2);
  EXPECT_TRUE(isMoving(carpet));

  info.activeType = ActiveType::怪物血量激活;
  info.activeEnemyID = 3;
  info.enemyHpRate = 0.5f;
  reuse(carpet);
  EXPECT_EQ(carpet.GetActiveEnemyID(), 3);
  // No enemy has been set yet, so there is no health to compare and the carpet must stay where it
  // is.
  carpet.UpdateEnemyTrigger();
  EXPECT_FALSE(isMoving(carpet));
  carpet.SetActiveEnemy(putSandbag(20));  // it has no health
  carpet.UpdateEnemyTrigger();
  EXPECT_TRUE(isMoving(carpet));
  // Once started it no longer names an enemy to wait for.
  EXPECT_EQ(carpet.GetActiveEnemyID(), -1);
}

TEST_F(ObstacleComponentTest, ACartIsHiddenUntilItStartsAndStandsStillDuringAPause) {
  info.isActiveEnabled = true;
  info.activeDistance = 5;
  info.brokenLinePoints = {{.point = {0, 0, 2}, .speed = 2}, {.point = {0, 0, 40}, .speed = 2}};
  ObstacleComponent& cart = place("Cart");
  stepFor(0.2f);
  EXPECT_FALSE(cart.obstacleTrans->isActive());
  walkTo(4);
  stepFor(0.5f);
  EXPECT_TRUE(cart.obstacleTrans->isActive());
  // It starts from the first point of its line, at 6 + 2 = 8, and covers 1 in half a second at
  // speed 2. So it is at 9, and still there after the pause.
  EXPECT_NEAR(cart.obstacleTrans->position().z, 9, 0.1f);
  Master::GameState(GameState::Pause);
  stepFor(0.5f);
  EXPECT_NEAR(cart.obstacleTrans->position().z, 9, 0.1f);
}

// --- clips

TEST_F(ObstacleComponentTest, PlaysItsClipsInManyWays) {
  struct Case {
    ObstacleAnimType type;
    std::string far, near, later;  // which clip plays
  };
  // Far is seen from z 0, near right after the hero is put at 3, and later 0.7 after that. By then
  // a single Active of 0.5 is over, and an empty name means that nothing follows it.
  const Case kCases[] = {
      {ObstacleAnimType::无, "", "", ""},
      {ObstacleAnimType::待机循环, "Idle", "Idle", "Idle"},
      {ObstacleAnimType::待机循环加距离触发, "Idle", "Active", ""},
      {ObstacleAnimType::播放一次加距离触发, "", "Active", ""},
      {ObstacleAnimType::距离触发加待机循环, "", "Active", "Idle"},
      {ObstacleAnimType::随机动画, "Other", "Other", "Other"},
      {ObstacleAnimType::循环抵达目标点触发, "Idle", "Idle", "Idle"},
      {ObstacleAnimType::距离触发加循环抵达目标点静止, "", "Idle", "Idle"},
      {ObstacleAnimType::距离触发一个动画, "", "Active", ""},
      {ObstacleAnimType::待机循环加原点触发, "Active", "Active", ""},  // it is active from the start
      {ObstacleAnimType(5000), "", "", ""},                            // a slip in a road
  };
  writePlayer("anim='/'");
  // With a single name to choose from, the random kind has a result that can be foretold.
  info.idleAnimNames = {"Other"};
  for (const Case& each : kCases) {
    SCOPED_TRACE(int(each.type));
    info.animType = each.type;
    // The clip data is shared, so a name changed in one case would last into the next. It is set
    // anew for each.
    info.animClip->name = "Idle";
    walkTo(0);
    ObstacleComponent& obstacle = place("Player");
    step();
    EXPECT_EQ(playing(obstacle), each.far);
    walkTo(3);
    EXPECT_EQ(playing(obstacle), each.near);
    stepFor(0.7f);
    EXPECT_EQ(playing(obstacle), each.later);
    // Destroyed and not put back, so that the next case begins with a new object and not with one
    // from the pool.
    obstacle.object().destroyNow();
  }
}

TEST_F(ObstacleComponentTest, AClipCanAnswerATouchOrTheEndOfTheWay) {
  writePlayer("type='两点移动'");
  info.animType = ObstacleAnimType::循环抵达目标点触发;
  info.autoRecycleAfterAnim = true;
  info.activeDistance = 50;
  info.moveSpeed = 5;
  info.PointB = {0, 0, 2};
  ObstacleComponent& obstacle = place("Player");
  // The way of 2 at speed 5 takes 0.4. So it is still moving at 0.3 and has arrived by 0.5, when
  // Active has begun. That clip lasts 0.5, and by 1.1 the obstacle has recycled itself.
  stepFor(0.3f);
  EXPECT_EQ(playing(obstacle), "Idle");
  stepFor(0.2f);
  EXPECT_EQ(playing(obstacle), "Active");
  stepFor(0.6f);
  EXPECT_FALSE(obstacle.object().isActive());

  info.animType = ObstacleAnimType::待机循环加碰撞触发;
  reuse(obstacle);
  step();
  EXPECT_EQ(playing(obstacle), "Idle");
  // Set by hand in place of a real touch, to test the clip alone.
  obstacle.isTriggered = true;
  step();
  EXPECT_EQ(playing(obstacle), "Active");
}

TEST_F(ObstacleComponentTest, WhatCarriesTheHeroPlaysOnUntilItArrives) {
  writePlayer("type='两点移动' triggerResult='主角跟随'");
  info.animType = ObstacleAnimType::循环抵达目标点触发;
  info.activeType = ActiveType::原点激活;
  info.localPosition.z = 0.5f;
  info.moveSpeed = 2;
  info.PointB = {0, 0, 4};
  ObstacleComponent& ride = place("Player");
  walk(HoldDirKey::Right, 0.3f);
  EXPECT_TRUE(hero.isAutoMove());
  // The ride takes 4 / 2 = 2, so after about 1.5 he is still on his way.
  stepFor(1.2f);  // longer than the clip
  EXPECT_EQ(playing(ride), "Idle");
  stepUntil([&] { return !hero.isAutoMove(); });
  EXPECT_EQ(playing(ride), "Active");
}

TEST_F(ObstacleComponentTest, WhoGetsOffARideStandsOnTheRoad) {
  writePlayer("type='两点移动' triggerResult='主角跟随'");
  info.activeType = ActiveType::原点激活;
  info.localPosition = {0, 0.1f, 0.5f};
  info.moveSpeed = 4;
  info.PointB = {0, 0, 4};
  place("Player");
  walk(HoldDirKey::Right, 0.3f);
  EXPECT_NEAR(y(), 0.1f, 1e-4f);
  info.localPosition.z = 3;
  // The first ride would let him go at 4.5. The second begins at 3 and goes 4 further, so 7 shows
  // that it took over. He was already raised by 0.1 at that moment, and must still come down to 0
  // and not to that height.
  place("Player");  // takes him over on his way
  stepUntil([&] { return !hero.isAutoMove(); });
  EXPECT_NEAR(z(), 7, 0.1f);
  EXPECT_NEAR(y(), 0, 1e-4f);
}

TEST_F(ObstacleComponentTest, WhoTurnsBackOnARideStandsOnIt) {
  info.activeType = ActiveType::原点激活;
  info.moveSpeed = 2;
  info.PointB = {0, 0, 4};
  ObstacleComponent& ride = place("Carpet");
  walkUntil([&] { return ride.isTriggered; });
  step(2);
  // The left key neither ends the ride nor makes him walk on it.
  walk(HoldDirKey::Left, 0.1f);
  EXPECT_TRUE(hero.isAutoMove());
  EXPECT_EQ(action.curState, ActionState::Stand);
}

TEST_F(ObstacleComponentTest, WhoWalksOnInASkillIsNotFetchedBack) {
  info.activeType = ActiveType::原点激活;
  info.moveSpeed = 4;
  info.PointB = {0, 0, 4};
  ObstacleComponent& ride = place("Carpet");
  walkUntil([&] { return ride.isTriggered; });
  // Used in the middle of a ride, while he keeps walking. A ride that went on after the skill
  // would set him back to the place of the carpet.
  SkillManage::instance->UseSkill(TypeSkill::龙卷风移动, false, nullptr);
  walkUntil([&] { return !SkillManage::isSkill(); });
  step(2);
  EXPECT_GT(z(), 8);
  EXPECT_FALSE(hero.isAutoMove());
  walkTo(5);
  walk(HoldDirKey::Right, 0.5f);
  EXPECT_TRUE(hero.isAutoMove()) << "it takes him the next time";
}

TEST_F(ObstacleComponentTest, AClipThatLoopsAtOnePlaceEndsAtTheNext) {
  writePlayer("anim='/'");
  info.animType = ObstacleAnimType::距离触发加随机动画;
  // The first record slows Active to half its speed. The second plays the same clip as its loop
  // and must find the speed at 1 again.
  info.activeAnimClip->speed = 0.5f;
  ObstacleComponent& obstacle = place("Player");
  info.animType = ObstacleAnimType::循环抵达目标点触发;
  info.animClip->name = "Active";
  reuse(obstacle);
  EXPECT_EQ(obstacle.anim->state("Active").speed(), 1);
  // Back to full speed, because at half speed the clip would take 1 and still be playing at the
  // last check. If the loop of the second record stayed on, it would be playing there too.
  info.activeAnimClip->speed = 1;
  info.animType = ObstacleAnimType::播放一次加距离触发;
  walkTo(3);
  reuse(obstacle);
  step();
  EXPECT_EQ(playing(obstacle), "Active");
  stepFor(0.6f);
  EXPECT_EQ(playing(obstacle), "");
}

TEST_F(ObstacleComponentTest, StandsStillDuringAPauseOfItsWalk) {
  writePlayer("type='两点移动'");
  info.animType = ObstacleAnimType::距离触发加随机动画;
  info.idleAnimNames = {"Other"};
  // Equal limits make the random time a fixed one. The large distances keep the hero in range
  // while the obstacle walks away from him.
  info.minRandomTime = info.maxRandomTime = 0.4f;
  info.activeDistance = 50;
  info.activeAnimDis = 30;
  info.moveSpeed = 5;
  info.PointB = {0, 0, 50};
  ObstacleComponent& obstacle = place("Player");
  int pauses = 0;
  for (int i = 0; i < 100; ++i) {
    float before = obstacle.obstacleTrans->position().z;
    std::string clip = playing(obstacle);
    step();
    bool isMoving = obstacle.obstacleTrans->position().z > before;
    // In a step where the clip changes, part of the time may belong to either clip, so it proves
    // nothing.
    if (clip != playing(obstacle)) continue;
    EXPECT_EQ(isMoving, clip == "Active");
    pauses += clip == "Other";
  }
  // Makes sure that the loop has really seen both, pauses as well as walking. Otherwise the check
  // inside it could pass without testing anything.
  EXPECT_GT(pauses, 10);
  EXPECT_LT(pauses, 60);
}

TEST_F(ObstacleComponentTest, BlocksBuildTheModelOfTheRecord) {
  info.totemsAniID = 7;
  info.isFowardPlay = false;
  info.activeAnimClip->name = "";
  ObstacleComponent& blocks = place("Blocks");
  auto shown = [&] {
    std::vector<std::string> names;
    for (const Ref<Object>& part : blocks.obstacleTrans->children())
      if (part->isActive()) names.push_back(part->name());
    return names;
  };
  step();
  // Until the hero is near, the collider is there without its model.
  EXPECT_THAT(shown(), ElementsAre("Collider_7"));
  walkTo(3);
  EXPECT_THAT(shown(), ElementsAre("jimu3-02", "Collider_7"));
  EXPECT_EQ(playing(blocks), "积木动画三");
  float before = blocks.anim->state("积木动画三").time();
  step();
  // Played backwards, so the time of the clip falls from step to step.
  EXPECT_LT(blocks.anim->state("积木动画三").time(), before);

  info.totemsAniID = 2;
  info.isFowardPlay = true;
  // Far out of range, so that the blocks do not start in the moment they are placed again.
  walkTo(-100);
  reuse(blocks);
  walkTo(3);
  EXPECT_THAT(shown(), ElementsAre("jimu2", "Collider_2"));
  EXPECT_GT(blocks.obstacleTrans->find("jimu2/D")->localPosition().y, 5)
      << "nobody sees it finished at first";
}

// --- series of steps

TEST_F(ObstacleComponentTest, ATheatreOpensBeforeTheHeroArrives) {
  info.localPosition.z = 20;
  ObstacleComponent& theatre = place("Theatre");
  Object& curtain = *theatre.object().find("CurtainR");
  // The closed curtain stands at 0.82 and the open one at 1.75, so the limit lies just above
  // closed.
  auto isOpening = [&] { return curtain.localPosition().z > 0.83f; };
  for (int turn = 0; turn < 2; ++turn) {
    walkTo(0);
    stepFor(0.5f);
    EXPECT_FALSE(isOpening());  // nobody comes while he stands
    walkUntil([&] { return isOpening(); });
    // The theatre starts when the hero needs 1.6 more to reach it at his running speed. That is
    // the time in the first entry of its own list, which a later test reads.
    EXPECT_NEAR(z(), 20 - 1.6f * hero.runSpeed, 0.5f);
    stepFor(1.5f);
    EXPECT_NEAR(curtain.localPosition().z, 1.75f, 1e-3f);
    EXPECT_NEAR(theatre.object().find("Puppet")->localPosition().y, 1.25f, 1e-3f);
    reuse(theatre);
    EXPECT_NEAR(curtain.localPosition().z, 0.82f, 1e-3f);
  }
}

TEST_F(ObstacleComponentTest, GongsSoundOneAfterTheOtherAtEachPlace) {
  info.animType = ObstacleAnimType::时间触发连环动画;
  info.multiAnimTriggerData.activeTime = 0.5f;
  ObstacleComponent& gongs = place("Gongs");
  Object& flag = *gongs.object().find("Flag");
  auto swinging = [&] {
    int count = 0;
    for (const ObstacleChainLink& link : gongs.multiAnimList)
      if (auto anim = link.animTarget->get<ClipPlayer>()) count += anim->isPlaying();
    return count;
  };
  walk(HoldDirKey::Right, 0.1f);
  EXPECT_EQ(swinging(), 0);
  walkUntil([&] { return swinging() > 0; });
  EXPECT_EQ(swinging(), 1);
  stepFor(0.35f);
  // One gong swings at first and three do 0.35 later, so the next begins before the last has
  // finished.
  EXPECT_EQ(swinging(), 3);
  stepFor(0.9f);
  EXPECT_GT(flag.localPosition().y, 2);

  // It is put away while the flag turns.
  reuse(gongs);
  // Long enough for a turn left over from the former place to move the flag, if reuse had not
  // stopped it.
  stepFor(0.5f);
  EXPECT_EQ(flag.localPosition(), Vec3(0, 0.9f, 3.7f));
  EXPECT_EQ(flag.localRotation(), Quat::none());
}

TEST_F(ObstacleComponentTest, WhatOneRecordChangesInAListIsAsBeforeAtTheNextPlace) {
  info.multiAnimList = {{.animTargetPos = {0, 5, 0}, .speed = 3}};
  info.moreDataList = {{.state = ObstacleMoreState::初始化, .time = 9}};
  ObstacleComponent& gongs = place("Gongs");
  Object& first = *gongs.object().find("Gong1");
  EXPECT_EQ(first.localPosition(), Vec3(0, 5, 0));
  ObstacleComponent& theatre = place("Theatre");
  EXPECT_EQ(theatre.moreDataList[0].time, 9);

  // With empty lists in the record the obstacle's own values must return: a time of 1.6 and a
  // speed of 1. If the record were written over them for good, 9 and 3 would remain.
  info.multiAnimList.clear();
  info.moreDataList.clear();
  reuse(theatre);
  EXPECT_EQ(theatre.moreDataList[0].time, 1.6f);
  // Placed again without the pool, because reuse would now ask for a theatre. So reading the
  // record alone has to bring the old values back.
  place(gongs);
  EXPECT_EQ(first.localPosition(), Vec3(0, 1.8f, -2.775f));
  EXPECT_EQ(gongs.multiAnimList[0].speed, 1);
}

TEST_F(ObstacleComponentTest, OneObstacleInTheSceneCanTuneAllOfItsKind) {
  Object& tuning = Object::create("Tuning");
  auto& tool = tuning.add<ObstacleComponentTestTool>();
  auto& tuned = tuning.add<ObstacleComponent>();
  tuned.data.obstacleID = 7;
  tuned.multiAnimList.resize(1);
  tuned.multiAnimList[0].speed = 3;
  info.animType = ObstacleAnimType::时间触发连环动画;
  ObstacleComponent& other = place("Gongs");
  // The record does not carry number 7 yet, so the tuned speed of 3 must not reach this one.
  EXPECT_EQ(other.multiAnimList[0].speed, 1);
  info.obstacleID = 7;
  EXPECT_EQ(place("Gongs").multiAnimList[0].speed, 3);
  tool.copyToList = {other};
  // Copying by hand reaches the listed obstacle whatever its number. The tuned entry has no target
  // of its own, so the target must be kept or found again; a plain copy of the list would lose it.
  tool.CopyToFunc();
  EXPECT_EQ(other.multiAnimList[0].speed, 3);
  EXPECT_TRUE(other.multiAnimList[0].animTarget);
}

}  // namespace
