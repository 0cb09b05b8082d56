/*
 * Checks the hero as a whole: walking, being hurt, dying and coming back, being pushed by enemies,
 * and the end of a level. Deaths follow one path: a deadly hit or OnDead, the game state that
 * tells that it is done, then Resurrection, and at last the moment when the player has his buttons
 * again. What the hero, his cameras and the game do in between overlaps, and several tests call
 * the next step early to prove that nothing is left behind.
 */
#include "game/hero/control/PlayerControl.h"

#include "engine/audio/AudioSource.h"
#include "engine/render/Camera.h"
#include "engine/scene/Project.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "game/enemies/figures/Enemy.h"
#include "game/hero/control/PlayerEffect.h"
#include "game/run/control/GameControl.h"
#include "game/run/control/GameOver.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/RunPause.h"
#include "game/run/control/SarvelUIGameInterface.h"
#include "game/run/loading/SpawnManager.h"
#include "game/skills/SkillManage.h"
#include "tests/game/hero/HeroTest.h"
#include "tests/support/ContentFolder.h"
#include "ui/audio/MusicManager.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/shell/panels/UIManager.h"

namespace {

using enum HurtType;
using testing::AllOf;
using testing::Ge;
using testing::Le;

class PlayerControlTest : public HeroTest {
 protected:
  // Goes the whole way through OnHurt and returns the points that were really lost. The managers
  // stand in as the object from which the hit comes.
  int lossBy(float damage) {
    int before = health.HealthyValue();
    EXPECT_TRUE(hero.OnHurt(managers, 普通受伤, damage));
    return before - health.HealthyValue();
  }
  // The damage is far more than he has. Returns once the game has come to its pause, from where
  // Resurrection can be called.
  void die() {
    hero.OnHurt(managers, 普通受伤, 1000);
    stepUntil([] { return Master::GameState() == GameState::Pause; });
  }
};

TEST_F(PlayerControlTest, HeWalksWhileADirectionIsHeldAndStaysInHisField) {
  walk(HoldDirKey::Right, 1);
  EXPECT_NEAR(z(), hero.runSpeed, 0.6f);
  // A step without a key is enough to stop him.
  step();
  EXPECT_EQ(action.curState, ActionState::Stand);

  hero.SetPlayerLimited(0, 8);
  walk(HoldDirKey::Right, 2);
  // His border lies sideOffset inside the field, so that his body does not stick out of it.
  EXPECT_FLOAT_EQ(z(), 8 - hero.sideOffset);
  walk(HoldDirKey::Left, 0.1f);
  // He faces left by a mirrored scale, so the sign of its z tells his direction.
  EXPECT_LT(hero.object().localScale().z, 0);
}

TEST_F(PlayerControlTest, ADirectionCountsOnlyWhileHeCanWalk) {
  for (Leader leader : {Leader::Ride, Leader::Dialogue}) {
    hero.lead.take(leader, hero);
    walk(HoldDirKey::Right, 0.2f);
    hero.lead.giveBack(leader, hero);
  }
  cameras.playerStop(true);
  walk(HoldDirKey::Right, 0.2f);
  cameras.playerStop(false);
  Master::GameState(GameState::Pause);
  walk(HoldDirKey::Right, 0.2f);
  // One check covers all the walks above, since any way he had made would still be in z.
  EXPECT_EQ(z(), 0);
}

TEST_F(PlayerControlTest, HisStepsAreNotHeardInAPause) {
  Object::create("UI").add<UIManager>();
  Object::create("Music").add<MusicManager>();
  // Has to be there for Resume, but is disabled so that it takes no part in the steps.
  managers.add<GameControl>().setEnabled(false);
  auto areStepsHeard = [] {
    // His steps are the sound that loops, so one source that loops and plays is enough to hear
    // them.
    return std::ranges::any_of(
        Scene::getAll<AudioSource>(), [](const auto& source) { return source->loop && source->isPlaying(); });
  };
  walk(HoldDirKey::Right, 0.3f);
  EXPECT_TRUE(areStepsHeard());
  RunPause::begin();
  step();
  EXPECT_FALSE(areStepsHeard());
  Master::GameState(GameState::Running);
  GameControl::instance->Resume();
  walk(HoldDirKey::Right, 0.1f);  // he still holds the key
  EXPECT_TRUE(areStepsHeard());
  EXPECT_TRUE(shows("Run"));
  // A second way into a pause, apart from RunPause, that has to silence him and hold him just the
  // same.
  SarvelUIGameInterface().SaveGameStateAndPause();
  float place = z();
  stepFor(1);
  EXPECT_FALSE(areStepsHeard()) << "also while he pays";
  EXPECT_EQ(z(), place);
}

TEST_F(PlayerControlTest, DefenceTakesItsPartOfAHitButNeverAll) {
  health.defend = 10;
  // Enough to outlive all the hits below, about 200 points in sum.
  health.maxHP = 1000;
  health.ResetBlood();
  // Defence is subtracted: 110 - 10 = 100, with a spread of up to 5. Damage of 10 or 5 would leave
  // nothing, and then 1 point is still lost.
  EXPECT_THAT(lossBy(110), AllOf(Ge(95), Le(105)));
  EXPECT_EQ(lossBy(10), 1);
  EXPECT_EQ(lossBy(5), 1);
  // Adds 100 percent, so defence is 20 and the loss lies around 90.
  health.TempDefend(100);
  EXPECT_THAT(lossBy(110), AllOf(Ge(85), Le(94)));
}

TEST_F(PlayerControlTest, WhoIsThrownBackIsHurtAgainButNotThrownAnew) {
  hero.OnHurt(managers, 后退受伤, 10);
  stepFor(0.3f);
  // The second hit must cost health but let this animation go on. A throw that started anew would
  // set its time back to the beginning.
  float time = body->GetCurrentStateNormalTime();
  int before = health.HealthyValue();
  hero.OnHurt(managers, 后退受伤, 10);
  step();
  EXPECT_LT(health.HealthyValue(), before);
  EXPECT_GT(body->GetCurrentStateNormalTime(), time);
}

TEST_F(PlayerControlTest, HeDiesOnceComesBackAndCanBeHurtOnlyWhenHeStands) {
  const Object& camera = cameras.cam[0]->object();
  Vec3 place = camera.localPosition();
  die();
  EXPECT_EQ(action.curState, ActionState::Dead);
  // While he lies there the main camera leaves out the enemies; their layer must be back in the
  // mask when he stands.
  EXPECT_FALSE(cameras.cam[0]->mask & int(Project::layerMask("Enemy")));
  EXPECT_GT(distance(camera.localPosition(), place), 1);
  stepFor(1);

  hero.Resurrection();
  EXPECT_EQ(health.HealthyValue(), health.maxHP);
  // He is protected from his return until he stands; the same hit is accepted at the end of this
  // part.
  EXPECT_FALSE(hero.OnHurt(managers, 普通受伤, 10));
  stepUntil([&] { return hero.EnableInput(); });
  EXPECT_LT(distance(camera.localPosition(), place), 1e-3f);
  EXPECT_TRUE(cameras.cam[0]->mask & int(Project::layerMask("Enemy")));
  step();
  EXPECT_EQ(action.curState, ActionState::Stand);
  EXPECT_TRUE(hero.OnHurt(managers, 普通受伤, 10));

  // The first death must leave nothing behind that would block a second one.
  die();  // and again
  EXPECT_EQ(action.curState, ActionState::Dead);
}

TEST_F(PlayerControlTest, TheCameraFindsItsPlaceAlsoWhenTimeIsUpBeforeHeStands) {
  const Object& camera = cameras.cam[0]->object();
  Vec3 place = camera.localPosition();
  die();
  hero.Resurrection();
  // The camera is still on its way back when time runs out. If the next flight took this spot for
  // its home, the camera would never find its old place.
  step(2);
  hero.OnDead();
  stepUntil([] { return Master::GameState() == GameState::Pause; });
  hero.Resurrection();
  stepUntil([&] { return hero.EnableInput(); });
  EXPECT_LT(distance(camera.localPosition(), place), 1e-3f);
}

TEST_F(PlayerControlTest, TheCameraLooksAtHimWhicheverWayHeFalls) {
  const Object& camera = cameras.cam[0]->object();
  for (HoldDirKey side : {HoldDirKey::Right, HoldDirKey::Left}) {
    walk(side, 0.1f);
    die();
    // The cosine of the angle between his direction and the view; above 0.9 he is less than about
    // 26 degrees from the centre.
    EXPECT_GT(dot(camera.forward(), normalized(hero.object().position() - camera.position())), 0.9f);
    hero.Resurrection();
    stepUntil([&] { return hero.EnableInput(); });
  }
}

TEST_F(PlayerControlTest, TheChestsOfTheLevelFallWhenHeIsUpAgain) {
  auto& pool = managers.add<SpawnManager>();
  // Both copies are inactive, so a chest that becomes active is one that has fallen.
  pool.goldRewardBox = Resources::load<Template>("Open_scene/LevelRewardBox_gold")->copyInactive();
  pool.cuprumRewardBox = Resources::load<Template>("Open_scene/LevelRewardBox_cuprum")->copyInactive();
  die();
  hero.Resurrection();
  step(2);
  // Called while he is still getting up. The chest has to wait until the player has his buttons
  // again.
  LevelModelManager::instance->LevelComplete();
  stepUntil([&] { return pool.goldRewardBox->isActive(); });
  EXPECT_TRUE(hero.EnableInput());
  EXPECT_NEAR(pool.goldRewardBox->position().x, 0, 0.1f);  // where the camera looks now
}

TEST_F(PlayerControlTest, WhoIsThrownLandsBeforeHeDies) {
  health.HealthyValue(10);
  // This hit only throws him; 7 of his 10 points should be enough to keep him alive in the air.
  hero.OnHurt(managers, 后退击飞受伤, 3);
  stepUntil([&] { return y() > 0.3f; });
  hero.OnHurt(managers, 普通受伤, 1000);
  // Asked for twice, by the deadly hit and by this call, death still waits until he has landed.
  hero.OnDead();
  EXPECT_EQ(Master::GameState(), GameState::Running);
  stepUntil([] { return Master::GameState() == GameState::Die; });
  EXPECT_EQ(y(), 0);
}

TEST_F(PlayerControlTest, NoTimeRunsOutOnceTheLevelIsWon) {
  ContentFolder content;
  // Gives level 4 a limit of 1 s. The levelId set below has to match before Initialize, or this
  // entry would not be the one in use.
  content.write("data/ModelLevelData.xml",
                "<ArrayOfModelLevelMessage><ModelLevelMessage levelID='4' levelType='3' cameraID='1' "
                "limitTime='1'/></ArrayOfModelLevelMessage>");
  auto& control = managers.add<GameControl>();
  control.setEnabled(false);
  control.levelId = 4;
  LevelModelManager& level = *LevelModelManager::instance;
  level.Initialize();
  level.StartCountdown();
  // Keeps the hero busy beyond the end of the level, so the countdown could still strike while he
  // is not free. The 2 s below are twice the limit.
  hero.lead.take(Leader::Skill, level);  // it has felled the last enemy, and goes on
  level.LevelComplete();
  stepFor(2);
  EXPECT_EQ(Master::GameState(), GameState::Running);
}

class PushTest : public HeroTest {
 protected:
  struct Pusher : Enemy {
    static const Class description;
  };
  // The point lies 1 ahead of the enemy and is its first child, where claim looks for it. It marks
  // where the hero is carried: an enemy at z 3 holds him at z 4.
  static Enemy& makePusher(float z) {
    Object& object = Object::create("Pusher");
    object.setPosition({0, 0, z});
    Object::create("Point", object).setLocalPosition({0, 0, 1});
    return object.add<Pusher>();
  }
  void claim(Enemy& enemy, float range = 0.4f) { hero.StartEnemyPush(enemy, enemy.object().child(0), range); }
};
const Class PushTest::Pusher::description = Class::of<Pusher, Enemy>("Pusher");

TEST_F(PushTest, OneEnemyCarriesHimUntilItLetsGo) {
  Enemy &first = makePusher(-2), &second = makePusher(-1);
  claim(first);
  claim(second);
  // The first claim stands, so the second enemy is turned away while the first one has not even
  // reached him.
  EXPECT_FALSE(second.isPushEnemy);
  step();
  EXPECT_EQ(action.curState, ActionState::Stand);  // not there yet

  first.object().setPosition({0, 0, 0.5f});
  step();
  EXPECT_EQ(action.curState, ActionState::Push);
  first.object().setPosition({0, 0, 3});
  step();
  EXPECT_FLOAT_EQ(z(), 4);

  // Only the enemy that carries him can let him go; a call from another one changes nothing.
  hero.StopEnemyPush(second, 后退受伤, 10);
  EXPECT_EQ(action.curState, ActionState::Push);
  int before = health.HealthyValue();
  hero.StopEnemyPush(first, 后退受伤, 10);
  EXPECT_TRUE(action.IsForceHurtState());
  EXPECT_LT(health.HealthyValue(), before);
  EXPECT_TRUE(hero.EnableInput());
}

TEST_F(PushTest, NobodyTakesHimOutOfASkill) {
  Enemy& enemy = makePusher(-2);
  claim(enemy);
  SkillManage::instance->UseSkill(TypeSkill::陨石天降, false, std::make_shared<SkillConfig>());
  // The point is now at z 0.5 and has passed him, but the skill goes on. The push waits for its
  // end, while the enemy is still close.
  enemy.object().setPosition({0, 0, -0.5f});
  step(2);
  EXPECT_TRUE(SkillManage::isSkill());
  stepUntil([&] { return action.curState == ActionState::Push; });
  EXPECT_FALSE(SkillManage::isSkill());
}

TEST_F(PushTest, WhoWasInASkillWhenItPassedHasEscaped) {
  Enemy& enemy = makePusher(-2);
  claim(enemy);
  SkillManage::instance->UseSkill(TypeSkill::陨石天降, false, std::make_shared<SkillConfig>());
  // Here the enemy is far beyond him when the skill ends, so the claim must lapse and not pull him
  // along to z 7.
  enemy.object().setPosition({0, 0, 6});
  step(2);
  stepUntil([] { return !SkillManage::isSkill(); });
  step(2);
  EXPECT_NE(action.curState, ActionState::Push);
  EXPECT_FALSE(enemy.isPushEnemy);
  EXPECT_FLOAT_EQ(z(), 0);
}

TEST_F(PushTest, HeIsFreeWhenThePusherIsGone) {
  Enemy& enemy = makePusher(-1.2f);
  claim(enemy);
  EXPECT_TRUE(enemy.isPushEnemy);
  enemy.object().setPosition({0, 0, -0.5f});
  step();
  EXPECT_EQ(action.curState, ActionState::Push);
  int before = health.HealthyValue();
  // No StopEnemyPush comes from an enemy that is gone, so he has to be freed without it, and
  // without the damage it would bring.
  enemy.object().destroy();
  step(3);
  EXPECT_EQ(action.curState, ActionState::Stand);
  EXPECT_EQ(health.HealthyValue(), before);
}

TEST_F(HeroTest, APropMakesHimStrongerForItsTimeButNotWhileTheGameIsPaused) {
  PlayerEffect& effects = *PlayerEffect::instance;
  health.attack = 100;
  health.TempAttack(20);
  effects.ShowAttackEffect(2, 20);
  // The bonus is a percentage: 100 and 20 percent make 120.
  EXPECT_EQ(health.GetAttack(), 120);
  stepFor(1);
  Master::GameState(GameState::Pause);
  stepFor(5);
  Master::GameState(GameState::Running);

  // The second prop replaces the first: 150, not 170. Its 2 s begin now, so it still works after
  // 1.5 s and is over after 2.1 s. The first one, with 1 s left, must not end it early.
  health.TempAttack(50);
  effects.ShowAttackEffect(2, 50);  // starts anew
  stepFor(1.5f);
  EXPECT_EQ(health.GetAttack(), 150);
  stepFor(0.6f);
  EXPECT_EQ(health.GetAttack(), 100);
}

TEST_F(PlayerControlTest, TheEndOfALevelLiesAheadOrBehind) {
  Object& place = Object::create("End");
  place.setActive(false);  // nobody waits there
  auto& end = place.add<GameOver>();
  Object& mark = Object::create("Mark");
  mark.setPosition({3, 0, z() + 4});
  // Measured along z in the direction he faces; the 3 along x plays no part. When he turns round,
  // the same mark lies behind him and the sign changes.
  EXPECT_NEAR(end.GetTriggerPointOffset(mark), 4, 1e-4f);
  hero.TurnLeft();
  EXPECT_NEAR(end.GetTriggerPointOffset(mark), -4, 1e-4f);
}

}  // namespace
