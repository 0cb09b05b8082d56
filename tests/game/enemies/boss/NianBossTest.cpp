/*
 * Plays whole fights against the boss, from its entrance through attacks and weaknesses to its
 * death. The fixture loads the figure, starts it with 1000 health and gives it one kind of attack,
 * which it repeats. Tests wait with reach for a state of the boss, then lower its health or place
 * the hero, and look at what follows. The tables of attacks and weaknesses belong to the fixture
 * and are handed over again after each change. Whether a scene is running is told by the road's
 * camera, which is switched off meanwhile.
 */
#include "game/enemies/boss/NianBoss.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "game/enemies/boss/BossFireBall.h"
#include "game/enemies/boss/BossFireRain.h"
#include "game/enemies/fields/EnemyControl.h"
#include "game/pets/PetControl.h"
#include "game/run/loading/SpawnManager.h"
#include "tests/game/enemies/FightTest.h"
#include "ui/audio/MusicManager.h"
#include "ui/shell/panels/UIManager.h"

namespace {

using enum NianBossState;
using Attack = NianBossAttackType;

// The boss stands at 0, with the health of 1000. The hero looks to the right.
class NianBossTest : public FightTest {
 protected:
  NianBossTest() {
    managers.add<SpawnManager>();
    // The copy stays inactive until Init has given it its entry, so that it does not start without
    // its health.
    Object& figure = Resources::load<Template>("Enemy/NianBoss")->copyInactive();
    auto& entry = Object::create("entry").add<EnemyControl>();
    entry.data.hp = 1000;
    boss = figure.get<NianBoss>();
    boss->Init(entry, nullptr, nullptr, false);
    figure.setActive(true);
    EnemyManager::instance->AddEnemy(boss);
    attack(Attack::左手拍地板);
    health.maxHP = 1000;
  }

  void attack(Attack type) {
    // A single row leaves no choice of attack, and the equal limits of fireBallCount make the
    // number of balls certain.
    rows = {{.attackType = {int(type)}, .damage = {100}, .fireBallCount = {2, 2}}};
    boss->SetBossData(rows, weak);
  }
  void becomeWeak(NianBossWeakType type, float share, NianBossWeakSuccessType scene) {
    // The share counts from 1000 at first: 0.7 makes it weak at 700. Rows add up, as earlier ones
    // stay in the table.
    weak.push_back({.weakType = {int(type)}, .lastBloodRate = share, .weakSuccessType = int(scene)});
    boss->SetBossData(rows, weak);
  }
  void reach(NianBossState state) {
    SCOPED_TRACE(nameOf(state));
    stepUntil([&] { return boss->actionState == state; });
  }
  void hit(int damage) { boss->OnHurtBullet(boss->object(), damage); }
  // Hits of one stop exactly at hp, so a threshold can be tested from both sides. No time passes
  // in between. Do not call it during the entrance, where hits take nothing and the loop would not
  // end.
  void hitTo(int hp) {
    while (boss->curHp > hp) hit(1);
  }
  // Whether the hero is hurt by the next attack, standing there.
  bool isHurtAt(float z) {
    // Health is read only once the attack has begun, so that earlier wounds do not count.
    reach(攻击);
    int before = health.HealthyValue();
    stepUntil([&] {
      // The hero is put back in each frame, since he might be moved, but not while he is hurt, as
      // that state moves him itself.
      if (!action.IsHurtState()) putHero(z);
      return boss->actionState == 待机;
    });
    while (!Scene::getAll<BossFireBall>().empty()) step();
    return health.HealthyValue() < before;
  }
  bool isScene() const { return !cameras.cam[0]->object().isActive(); }

  Ref<NianBoss> boss;
  std::vector<BossAttackData> rows;
  std::vector<BossWeakData> weak;
};

TEST_F(NianBossTest, ItsEntranceIsASceneWithoutHits) {
  EXPECT_TRUE(isScene());
  EXPECT_TRUE(boss->BossPauseField());
  EXPECT_EQ(action.curState, ActionState::BossAction);
  // The entrance takes no hits, although the boss is already in the list of enemies.
  hit(100);
  EXPECT_EQ(boss->curHp, 1000);
  reach(待机);
  EXPECT_FALSE(isScene());
  EXPECT_FALSE(boss->BossPauseField());
  step(3);
  EXPECT_EQ(hero.object().rotation(), Quat::none());
}

TEST_F(NianBossTest, ItGroansWhenItIsHit) {
  Object::create("UI").add<UIManager>();
  Object::create("Music").add<MusicManager>();
  reach(待机);
  // Silences whatever the entrance has left, so that a sound heard afterwards comes from the hit.
  MusicManager::StopUI();
  hit(100);
  EXPECT_TRUE(MusicManager::isPlayingUI());
}

TEST_F(NianBossTest, EachAttackIsAnnouncedAndHitsOnlyThere) {
  struct Case {
    Attack type;
    float hurt, safe;
  };
  for (const Case& one :
       {Case{Attack::左手拍地板, 3, -3}, Case{Attack::右手拍地板, -3, 3}, Case{Attack::喷火, 0, 5}}) {
    SCOPED_TRACE(nameOf(one.type));
    attack(one.type);
    reach(待机);
    // The marks are ordered by the number of the attack type.
    const Object& mark = *boss->attackWarningEffect[std::size_t(one.type)];
    stepUntil([&] { return mark.isActive(); });
    EXPECT_EQ(boss->actionState, 待机) << "before it begins";
    // The same attack is tried twice, first where it must miss and then where it must strike. Each
    // hand covers its own side only, 3 or -3.
    EXPECT_FALSE(isHurtAt(one.safe));
    EXPECT_FALSE(mark.isActive());
    EXPECT_TRUE(isHurtAt(one.hurt));
  }
}

// There he stands after each of its scenes.
TEST_F(NianBossTest, BothHandsReachTheMiddle) {
  constexpr float kPlace = 45;  // on the road, where places are less exact
  boss->object().setPosition({0, 0, kPlace});
  for (Attack hand : {Attack::左手拍地板, Attack::右手拍地板}) {
    attack(hand);
    // The hero stands at the very place of the boss, where the ranges of both hands have to meet.
    EXPECT_TRUE(isHurtAt(kPlace)) << nameOf(hand);
  }
}

TEST_F(NianBossTest, ItWaitsUntilItsFireHasFallen) {
  attack(Attack::扔火球);
  reach(攻击);
  stepUntil([&] { return !Scene::getAll<BossFireBall>().empty(); });
  auto balls = Scene::getAll<BossFireBall>();
  ASSERT_EQ(balls.size(), 2u);
  Vec3 mark = balls[0]->warnEffect->position();
  EXPECT_EQ(mark.y, 0);
  // Under the mark of the first ball, so that the hero is certain to be struck when it lands.
  putHero(mark.z);
  reach(待机);
  stepFor(0.1f);
  EXPECT_EQ(balls[0]->warnEffect->position(), mark) << "the mark does not fall";
  stepUntil([&] { return lost() > 0; });
  stepUntil([&] { return Scene::getAll<BossFireBall>().empty(); });
  // Had it not waited for the last ball, it would be attacking again by now.
  EXPECT_EQ(boss->actionState, 待机);
}

TEST_F(NianBossTest, EachWeaknessCountsFromWhatTheLastOneHasLeft) {
  becomeWeak(NianBossWeakType::手臂虚弱, 0.7f, NianBossWeakSuccessType::手臂虚弱结束QTE);
  reach(待机);
  // Near the arm he would run up, and the weakness would take another course.
  putHero(-8);  // far from its arm
  hitTo(701);
  EXPECT_EQ(boss->actionState, 待机);
  hitTo(700);
  EXPECT_EQ(boss->actionState, 手臂虚弱);
  // Hits during the weakness count as well. The next one is therefore due at 600 * 0.7 = 420, not
  // at 1000 * 0.7 * 0.7 = 490.
  hitTo(600);
  reach(手臂虚弱恢复);
  reach(待机);
  hitTo(421);
  EXPECT_NE(boss->actionState, 手臂虚弱);
  hitTo(420);
  EXPECT_EQ(boss->actionState, 手臂虚弱);
}

TEST_F(NianBossTest, TheHeroRunsUpItsArmAndStrikesTheWoundThere) {
  auto& pet = managers.add<PetControl>();
  Enemy& other = enemyAt(-6);
  becomeWeak(NianBossWeakType::手臂虚弱, 0.7f, NianBossWeakSuccessType::手臂虚弱结束QTE);
  reach(待机);
  float side = cameras.object().position().x;
  hitTo(700);
  // Standing at the first way point is what sends the hero up the arm.
  putHero(boss->wayPoints[0]->position().z);
  stepUntil([&] { return action.IsBounceState(); });
  EXPECT_FALSE(pet.isFollowPlayer);
  EXPECT_TRUE(other.IgnoreEnemyHurt()) << "the others look on";
  stepUntil([&] { return !action.IsBounceState(); });
  EXPECT_LT(distance(hero.object().position(), boss->wayPoints[0]->position()), 0.01f);
  // Begins at 0, so the -1 expected below must have been written by CheckEnemyHurt.
  int box = 0;
  EXPECT_FALSE(boss->CheckEnemyHurt({.maxAttackHeight = 2, .maxAttackDistance = 1}, box));
  stepFor(0.5f);
  // From where he lands the wound is out of reach. Only after walking to it does a blow count.
  walk(HoldDirKey::Left, 1);
  EXPECT_TRUE(boss->CheckEnemyHurt({.maxAttackHeight = 2, .maxAttackDistance = 1.6f}, box));
  EXPECT_EQ(box, -1);

  // Nobody strikes the wound, so the weakness ends as a failure for the hero, and everything that
  // was set aside for it has to come back: pet, enemies, place and camera.
  reach(手臂虚弱结束QTE);
  EXPECT_EQ(action.curState, ActionState::WeakFail);
  EXPECT_FALSE(action.isBounceToBoss);
  reach(待机);
  EXPECT_TRUE(pet.isFollowPlayer);
  EXPECT_FALSE(other.IgnoreEnemyHurt());
  EXPECT_EQ(hero.object().position(), Vec3(0));
  EXPECT_FALSE(isScene());
  EXPECT_EQ(cameras.object().position().x, side) << "and seen from the front again";
}

TEST_F(NianBossTest, TheLastHitLeadsToItsDeath) {
  becomeWeak(NianBossWeakType::倒地虚弱, 0.5f, NianBossWeakSuccessType::倒地虚弱结束QTE);
  Vec3 view = cameras.cam[0]->object().localPosition();
  enemyAt(5);
  reach(待机);
  hitTo(500);
  EXPECT_EQ(boss->actionState, 倒地虚弱);
  EXPECT_EQ(boss->getMinZ().size(), 4u) << "its head can be reached, too";
  // Far more than is left: health stops at 0, and since the boss lies on the ground, the closing
  // scene comes before its death.
  hit(5000);
  EXPECT_EQ(boss->curHp, 0);
  EXPECT_EQ(boss->actionState, 倒地虚弱结束QTE) << "it falls in the scene that ends this";
  reach(死亡);
  // The one who remains is the boss itself, which leaves the list only when its figure vanishes.
  EXPECT_EQ(EnemyManager::instance->enemyList.size(), 1u) << "all others are gone";
  Ref<Object> figure = boss->object();
  stepUntil([&] { return !figure->isActive(); });
  EXPECT_TRUE(EnemyManager::instance->enemyList.empty());
  EXPECT_FALSE(isScene());
  EXPECT_NE(cameras.cam[0]->object().localPosition(), view) << "the camera of the road is back";
}

TEST_F(NianBossTest, OnItsFeetItDiesAtOnce) {
  reach(待机);
  hit(5000);
  EXPECT_EQ(boss->actionState, 死亡);
  // A dead boss must not be sent into another state by a late hit.
  hit(10);
  EXPECT_EQ(boss->actionState, 死亡);
}

// A blow freezes the hero's picture for a moment, which must not happen to the scene that it has started.
TEST_F(NianBossTest, ABlowThatStartsASceneHoldsNobody) {
  becomeWeak(NianBossWeakType::倒地虚弱, 0.99f, NianBossWeakSuccessType::倒地虚弱结束QTE);
  reach(待机);
  hitTo(990);
  reach(倒地虚弱);
  while (boss->curHp > 1) hit(1);
  boss->curHp = 1;
  // The last point is left to the hero's own blow, because hit goes straight to the boss and would
  // freeze nobody.
  press();
  reach(倒地虚弱结束QTE);
  reach(死亡);
  stepFor(0.2f);
  // If the freeze had caught the scene, the hero would still be stuck in its state after the boss
  // has died.
  EXPECT_NE(action.curState, ActionState::HeadWeakFail);
}

TEST_F(NianBossTest, APauseStopsItsScenes) {
  stepFor(2.5f);
  boss->GamePause();
  // The eye moves with the figure's animation, so its place shows whether the scene stands still.
  Vec3 place = boss->object().findBelow("Eye")->position();
  stepFor(1);
  EXPECT_EQ(boss->object().findBelow("Eye")->position(), place);
  boss->GameResume();
  stepFor(0.5f);
  EXPECT_NE(boss->object().findBelow("Eye")->position(), place);
}

TEST_F(NianBossTest, APauseStopsTheAttackThatItBeginsDuringASkill) {
  reach(待机);
  boss->SkillPause();
  reach(攻击);
  boss->GamePause();
  stepFor(5);
  // A pause that only stopped what was running before the skill would let this attack run out.
  EXPECT_EQ(boss->actionState, 攻击);
  boss->GameResume();
  boss->SkillResume();
  reach(待机);
  reach(攻击);
}

TEST_F(NianBossTest, FireDoesNotFallInMillionsOfPlaces) {
  auto& rain = Object::create("rain").add<BossFireRain>();
  rain.fireBallRange = 8;
  // 8 / 1e-9 is more than an int can hold. The number must be limited before it is converted, and
  // then again to the 50 balls that are really made.
  rain.fireBallDis = 1e-9f;
  // Drops earlier messages, as the check below allows just one.
  logged();
  rain.Init(Vec3(0));
  EXPECT_THAT(logged(), testing::ElementsAre("rain asks for 2147483647 fire balls, and gets 50"));
}

}  // namespace
