/*
 * Runs single graph actions on enemies and reads the outcome from the hero's lost health, from
 * positions and from the state of the graph. Most graphs stay in "Enter" until an action raises
 * "Told", so leaving that state shows that the action is over or its check has succeeded. An enemy
 * has 30 attack and its clip lasts a second, so keyframes can be read as seconds.
 */
#include "engine/scene/Scene.h"
#include "game/enemies/bullets/EnemyBullet.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/skills/SkillHelper.h"
#include "tests/game/enemies/FightTest.h"

namespace {

// How enemies find, follow and hurt the hero, who stands at 0.
class AttackTest : public FightTest {
 protected:
  static float z(const Enemy& enemy) { return enemy.object().position().z; }
};

TEST_F(AttackTest, EachWindowOfAStrikeHurtsOnce) {
  enemyAt(2,
          "<EnemyAttack animName='Second' damage='$攻击力' maxAttackDis='2.5'><keyframes>"
          "<EnemyAttackKeyframeData keyframe='0.2' keyframeMax='0.4'/>"
          "<EnemyAttackKeyframeData keyframe='0.6' keyframeMax='0.8'/></keyframes></EnemyAttack>");
  stepFor(0.1f);
  EXPECT_EQ(lost(), 0);
  stepFor(0.3f);
  EXPECT_NEAR(lost(), 30, 2);
  // The distance is now 3, more than the 2.5 it can reach, during the second window. A miss must
  // not use that window up, so the hero is still hit when he returns before 0.8.
  putHero(-1);
  stepFor(0.3f);
  EXPECT_NEAR(lost(), 30, 2) << "out of reach";
  putHero(0);
  stepFor(0.06f);
  EXPECT_NEAR(lost(), 60, 3) << "and back in the same window";
}

TEST_F(AttackTest, ChasesTheHeroAndTurnsWhenItHasPassedHim) {
  Enemy& enemy = enemyAt(3, "<EnemyRun animName='Second' runSpeed='5' turnDistance='-1'/>");
  // At speed 5 it needs 0.6 seconds to the hero. It turns only when it is 1 beyond him, at 0.8,
  // and is back at 0 after a full second.
  stepFor(0.5f);
  EXPECT_NEAR(z(enemy), 0.5f, 0.2f);
  EXPECT_TRUE(SkillHelper::isLeft(enemy.object()));
  stepFor(0.5f);
  EXPECT_FALSE(SkillHelper::isLeft(enemy.object()));
  EXPECT_NEAR(z(enemy), 0, 0.3f);
}

TEST_F(AttackTest, KnowsWhenTheHeroIsNear) {
  const char* next = "finishEvent='Told'/><to state='Wait' when='Told'/>";
  Enemy& flying = enemyAt(
      4, "<EnemyDistanceCheck minDistance='1' maxDistance='3' isInField='$是否在场内' " + std::string(next));
  EXPECT_EQ(graphOf(flying).state(), "Enter");
  // The distance falls from 4 to 3, which just counts as within the maximum.
  putHero(1);
  step();
  EXPECT_NE(graphOf(flying).state(), "Enter");

  Enemy& ahead = enemyAt(
      3,
      "<EnemyDistanceRandomCheck checkType='向量检测' finishEvent='Told'><minDistance min='5' max='5'/>"
      "<maxDistance min='1' max='1'/></EnemyDistanceRandomCheck><to state='Wait' when='Told'/>");
  EXPECT_EQ(graphOf(ahead).state(), "Enter") << "it looks to the right, and he stands behind it";
  putHero(5);
  step();
  EXPECT_NE(graphOf(ahead).state(), "Enter");
}

TEST_F(AttackTest, ComesIntoThePictureBeforeItStrikes) {
  // A distance of 40 is within the allowed 50, so only mustBeSeen can hold it back.
  Enemy& enemy = enemyAt(
      40,
      "<EnemyDistanceRandomCheck mustBeSeen='true' finishEvent='Told'>"
      "<maxDistance min='50' max='50'/></EnemyDistanceRandomCheck><to state='Wait' when='Told'/>");
  step();
  EXPECT_EQ(graphOf(enemy).state(), "Enter");
  enemy.object().setPosition({0, 0, CameraFollow::instance->rightScreenSide - 0.3f});
  step();
  EXPECT_EQ(graphOf(enemy).state(), "Enter") << "half of it is seen, and not its alarm";
  enemy.object().setPosition({0, 0, 3});
  step();
  EXPECT_NE(graphOf(enemy).state(), "Enter");
}

TEST_F(AttackTest, RollsWhereThereIsRoom) {
  struct Case {
    float from, toward;  // how likely it rolls toward the hero
    float to;
  };
  // A rate of 1 or 0 leaves nothing to chance. From 5 it rolls 3 to either 2 or 8. From 9 a roll
  // away from the hero would end at 12, beyond the right side at 10, so it goes toward him to 6.
  for (auto [from, toward, to] :
       {Case{5, 1, 2}, {5, 0, 8}, {-5, 1, -2}, {-5, 0, -8}, {9, 0, 6}, {-9, 0, -12}}) {
    Enemy& enemy = enemyAt(
        from, fmt::format("<EnemyRoll animName='Second' distance='3' leftSide='-10' rightSide='10' "
                          "isRoll='$是否滚动' facePlayerRate='{}' finishEvent='Told'/>"
                          "<to state='Wait' when='Told'/>",
                          toward));
    set(enemy, "是否滚动", true);
    // The roll takes as long as its clip, one second; at its end the action also clears the flag
    // that started it.
    stepFor(1.1f);
    EXPECT_NEAR(z(enemy), to, 1e-3f) << from << " " << toward;
    EXPECT_FALSE(get<bool>(enemy, "是否滚动"));
  }
}

TEST_F(AttackTest, ShootsAtTheHero) {
  content.write("Stone.xml",
                "<object name='Stone'><EnemyBullet m_type='直线' startSpeed='10' totalTime='5' "
                "bombDis='0.3' bombTime='0.2'/></object>");
  enemyAt(6,
          "<EnemyShoot animName='Second' keyframes='0.1 0.12' damage='$攻击力' maxAttackDis='9' "
          "bullet='Stone'/>");
  // The bullets start at about 0.1 and need some 0.6 seconds for 6 units at speed 10. Both are
  // still flying now, and both have hit and gone half a second later: 2 * 30 = 60.
  stepFor(0.5f);
  EXPECT_EQ(lost(), 0);
  EXPECT_EQ(Scene::getAll<EnemyBullet>().size(), 2u);
  stepFor(0.5f);
  EXPECT_NEAR(lost(), 60, 4);
  EXPECT_EQ(Scene::getAll<EnemyBullet>().size(), 0u);
}

TEST_F(AttackTest, PushesTheHeroAlongAndLetsGoWithAHit) {
  Enemy& enemy = enemyAt(
      -3,
      "<EnemyPushStart pushPoint='.' minOffset='0.3'/><EnemyRun animName='Second' runSpeed='8' "
      "changeDirect='false'/><Wait seconds='0.8' then='Told'/><to state='Strike' when='Told'/>");
  // It covers the 3 units to the hero in under 0.4 seconds and drags him along. The wait of 0.8
  // has not ended yet, so the push is still on.
  stepFor(0.6f);
  EXPECT_EQ(action.curState, ActionState::Push);
  EXPECT_NEAR(hero.object().position().z, z(enemy), 0.2f);
  EXPECT_FALSE(enemy.OnHurt(blow, false, 0)) << "nobody stops it";
  // The hit that ends the push also makes the enemy vulnerable again.
  hero.StopEnemyPush(enemy, HurtType::后退受伤, 50);
  EXPECT_NEAR(lost(), 50, 3);
  EXPECT_TRUE(enemy.OnHurt(blow, false, 0));
}

// They begin as soon as they may, and strike for a second.
TEST_F(AttackTest, ACrowdTakesTurns) {
  const char* turns =
      "<EnemyTurn waitEvent='Told'/><EnemyRun animName='Second'/><Wait seconds='1' then='Hit'/>"
      "<to state='Wait' when='Told'/><to state='Wait' when='Hit'/>";
  auto strikes = [](const Enemy& enemy) { return graphOf(enemy).state() == "Enter"; };
  Enemy& first = enemyAt(2, turns);
  EXPECT_TRUE(strikes(first));
  EXPECT_FALSE(strikes(enemyAt(3, turns))) << "it has to wait";
  EnemyManager::instance->turns.most = 2;
  // There is a free turn now, but the first enemy has only just begun, and strikes have to keep
  // some time between them.
  EXPECT_FALSE(strikes(enemyAt(3, turns))) << "two blows would fall as one";
  stepFor(0.8f);
  Enemy& second = enemyAt(3, turns);
  EXPECT_TRUE(strikes(second));
  EXPECT_FALSE(strikes(enemyAt(4, turns)));

  // An enemy that is switched off in the middle of its strike has to give its turn back, or the
  // crowd would wait for it.
  second.object().setActive(false);  // dead and gone
  stepFor(0.8f);
  EXPECT_FALSE(strikes(first)) << "its blow is over";
  EXPECT_TRUE(strikes(enemyAt(4, turns)));
}

}  // namespace
