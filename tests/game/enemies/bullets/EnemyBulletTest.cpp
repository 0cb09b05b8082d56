/*
 * Shoots single bullets at the hero, who stands at 0, and measures how long they fly, where they
 * end and what he loses. The helper from sets up the same speed, arc and blast for each kind, and
 * fly starts the bullet with a damage of 10 and follows it to its end. Two more tests cover the
 * reuse of bullets that are gone and the pause of the game.
 */
#include "game/enemies/bullets/EnemyBullet.h"

#include "engine/scene/Scene.h"
#include "game/run/control/LevelModelManager.h"
#include "tests/game/enemies/FightTest.h"

namespace {

using Kind = EnemyBullet::TypeBullet;

class EnemyBulletTest : public FightTest {
 protected:
  EnemyBullet& from(Vec3 place, Kind kind) {
    Object& object = Object::create("bullet");
    object.setPosition(place);
    EnemyBullet& bullet = object.add<EnemyBullet>();
    bullet.m_type = kind;
    bullet.gravity = 16, bullet.height = 2;
    bullet.startSpeed = 10, bullet.totalTime = 1;
    bullet.bombDis = 0.5f, bullet.bombTime = 0.1f;
    return bullet;
  }
  // How long it flies, and where it is then.
  std::pair<float, Vec3> fly(EnemyBullet& bullet, Vec3 target) {
    // The reference becomes empty when the bullet is destroyed, which ends the loop instead of
    // reading a dead object.
    Ref<EnemyBullet> flying = bullet;
    bullet.Init(target, 10);
    Vec3 last;
    float seconds = 0;
    for (; flying && !flying->isLeaving() && seconds < 5; seconds += 0.02f) {
      // Read before the step, because afterwards the bullet may be gone.
      last = flying->object().position();
      step();
    }
    return {seconds, last};
  }
};

TEST_F(EnemyBulletTest, AnArcEndsAtTheHeightOfItsTarget) {
  auto [seconds, end] = fly(from({0, 0, -8}, Kind::抛物线), {0, 0, 0});
  EXPECT_NEAR(seconds, 1 + 0.1f, 0.06f) << "half a second up, half a second down, and the blast";
  EXPECT_NEAR(end.y, 0, 1e-3f);
  // At a steady 10 it would be at 2 after one second.
  EXPECT_LT(end.z, 0) << "it slows down";
  EXPECT_GT(end.z, -4);

  // It starts at 8, above the height of 2, so there is no way up: sqrt(2 * 8 / 16) = 1 second of
  // falling.
  auto [falling, ground] = fly(from({0, 8, 6}, Kind::抛物线), {0, 0, 5});
  EXPECT_NEAR(falling, 1 + 0.1f, 0.06f) << "from above its highest point it only falls";
  EXPECT_LT(ground.z, 6);
  EXPECT_EQ(lost(), 0);
}

TEST_F(EnemyBulletTest, WithoutAFlightItBurstsAtOnce) {
  EnemyBullet& bullet = from({0, 0, 0.4f}, Kind::抛物线);
  // An arc without gravity has no duration. At 0.4 the hero is already within bombDis, so the
  // blast reaches him.
  bullet.gravity = 0;
  EXPECT_LT(fly(bullet, {0, 0, 0}).first, 0.2f);
  EXPECT_NEAR(lost(), 10, 1);
}

TEST_F(EnemyBulletTest, AStraightOneStopsAtTheFirstWhomItMeets) {
  LevelModelManager& level = *LevelModelManager::instance;
  level.protectTrans = Object::create("friend");
  level.protectTrans->setPosition({0, 0, 4});
  Vec3 end = fly(from({0, 1, 8}, Kind::直线), {0, 0, 0}).second;
  // The friend at 4 and bombDis of 0.5 stop it at 4.5, before it gets to the hero.
  EXPECT_NEAR(end.z, 4.5f, 0.25f);
  EXPECT_EQ(lost(), 0);

  level.protectTrans->setActive(false);
  EXPECT_NEAR(fly(from({0, 1, 8}, Kind::直线), {0, 0, 0}).second.z, 0.5f, 0.25f);
  EXPECT_NEAR(lost(), 10, 1);
  // It flies on past its target at 9, for the whole totalTime: 3 + 10 * 1 = 13.
  EXPECT_NEAR(fly(from({0, 1, 3}, Kind::直线), {0, 0, 9}).second.z, 13, 0.25f) << "nobody is there";
}

TEST_F(EnemyBulletTest, OneThatIsGoneIsShotAgain) {
  content.write("Stone.xml",
                "<object name='Stone'><EnemyBullet m_type='直线' startSpeed='10' totalTime='0.2'/></object>");
  auto stone = Resources::load<Template>("Stone");
  Ref<Object> first = Projectile::shoot(stone, {0, 0, 8});
  first->get<EnemyBullet>()->Init({0, 0, 0}, 10);
  EXPECT_NE(Projectile::shoot(stone, {0, 0, 9}).position(), first->position()) << "it still flies";
  stepFor(0.5f);
  EXPECT_FALSE(first->isActive());
  for (float place : {3, 4}) EXPECT_EQ(Projectile::shoot(stone, {0, 0, place}).position().z, place);
  // Four shots have made only two bullets, so the later ones took over those that had gone.
  EXPECT_EQ(Scene::getAll<EnemyBullet>(Inactive::Include).size(), 2u);
}

TEST_F(EnemyBulletTest, HangsInTheAirWhileTheGamePauses) {
  EnemyBullet& bullet = from({0, 0, -8}, Kind::直线);
  bullet.Init({0, 0, 0}, 10);
  Master::GameState(GameState::Pause);
  stepFor(3);
  EXPECT_EQ(bullet.object().position().z, -8);
  // Clearing the bullets has to work during the pause as well, when they do not move.
  EnemyManager::instance->DestoryAllEnemyBullets();
  EXPECT_TRUE(bullet.isLeaving());
}

}  // namespace
