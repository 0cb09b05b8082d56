/*
 * Sets up enemies at chosen places along z and asks the manager who is hit, who is nearest, where
 * dropped coins go, whom a pull moves and who is picked for a finisher. enemyAt() puts an enemy
 * into the manager's list, from which the manager draws its answers. Some answers depend on
 * earlier calls: whoever is hit stays in the hurt list until InitEnemyHurtList(), and a failed
 * UpdateEndSkill() moves on to the next chance.
 */
#include "game/hero/action/ModelControl.h"
#include "game/skills/TypeSkill.h"
#include "tests/game/enemies/FightTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class EnemyManagerTest : public FightTest {
 protected:
  EnemyManager& manager = *EnemyManager::instance;
};

TEST_F(EnemyManagerTest, ABlowHitsEverybodyInReachOnce) {
  Enemy &near = enemyAt(1), &far = enemyAt(3), &behind = enemyAt(-1), &farther = enemyAt(3.1f);
  manager.InitEnemyHurtList();
  EXPECT_THAT(manager.EnemysHurt(blow, false), ElementsAre(Ref<EnemyBase>(near), Ref<EnemyBase>(far)));
  // Near and far are already in the hurt list of this swing, so the enemy that now moves into
  // reach is the only new one.
  farther.object().setPosition({0, 0, 2});
  EXPECT_THAT(manager.EnemysHurt(blow, false), ElementsAre(Ref<EnemyBase>(farther)));
  far.object().setPosition({0, 2.1f, 2});
  manager.InitEnemyHurtList();
  EXPECT_EQ(manager.EnemysHurt(blow, false).size(), 2u) << "one is too high";
  EXPECT_EQ(behind.skillCurHP(), 100);
}

TEST_F(EnemyManagerTest, FindsTheNearestAndTheSideWithMore) {
  Ref<Object> target;
  EXPECT_FALSE(manager.GetNearestEnemy(10, target));
  Enemy &left = enemyAt(-3), &right = enemyAt(3);
  enemyAt(0);  // counts as left
  enemyAt(5.1f);
  // Left are -3 and 0, right are at best 3 and 5.1, so the right never has more.
  EXPECT_EQ(manager.GetDirectionEnemyMost(), -1);
  // Takes out the enemy at 0, which would be the nearest and hide the tie between -3 and 3.
  manager.enemyList.erase(manager.enemyList.begin() + 2);
  EXPECT_EQ(manager.GetNearestEnemy(3, target).get(), &left) << "the first of two";
  left.OnHurtEndSkill(1000);
  EXPECT_EQ(manager.GetNearestEnemy(3, target).get(), &right);
  // A failed search leaves the target of the last successful one in place.
  EXPECT_FALSE(manager.GetNearestEnemy(2.9f, target));
  EXPECT_EQ(target, Ref(right.object()));
}

TEST_F(EnemyManagerTest, WhatIsDroppedLandsInPlacesOfItsOwn) {
  float apart = manager.lostCoinDis;
  EXPECT_GT(apart, 0.2f) << "two coins would look like one";
  for (int count : {0, 1, 3, 4, 9}) {
    RecycledList<Vec3> places = manager.GetLostCoinTargets({1, 2, 30}, count);
    ASSERT_EQ(places.size(), count);
    std::ranges::sort(places, {}, &Vec3::z);
    for (std::size_t i = 1; i < places.size(); ++i) EXPECT_GE(places[i].z - places[i - 1].z, apart - 0.001f);
    for (Vec3 place : places) EXPECT_LE(std::abs(place.z - 30), apart * (count + 1));
  }
}

TEST_F(EnemyManagerTest, PullsEachToAQuarterOfItsOwn) {
  // The rectangle spans z 2 to 6 and y 1 to 3, so its quarters meet at z 4 and y 2.
  EnemyAbsorbData pull{.absorbRect = {2, 1, 4, 2}, .minAbsorbDis = 1, .maxAbsorbDis = 20, .accelerate = 400};
  std::vector<Ref<Enemy>> pulled;
  for (float z : {6, 7, 8, 9}) pulled.push_back(enemyAt(z));
  Enemy& tooNear = enemyAt(0.5f);
  manager.InitAbsorbEnemy(pull);
  manager.UpdateAbsorbEnemy();
  stepFor(0.4f);
  std::set<std::pair<bool, bool>> quarters;
  for (const Ref<Enemy>& enemy : pulled) {
    Vec3 place = enemy->object().position();
    EXPECT_TRUE(Rect({2, 1, 4.001f, 2.001f}).contains({place.z, place.y})) << place.z << " " << place.y;
    EXPECT_EQ(get<float>(*enemy, "当前上升高度"), place.y);
    quarters.insert({place.z > 4, place.y > 2});
  }
  EXPECT_EQ(quarters.size(), 4u);
  EXPECT_EQ(tooNear.object().position().z, 0.5f);

  pulled[0]->Init(nullptr, nullptr, nullptr, false);
  EXPECT_FALSE(get<bool>(*pulled[0], "是否吸怪")) << "a new life";
  manager.AbsorbEnemyEnd();
  EXPECT_FALSE(get<bool>(*pulled[1], "是否吸怪"));
}

TEST_F(EnemyManagerTest, ChoosesOneForTheFinisher) {
  manager.endSkillRange = {{0, 2}, {2, 5}};
  manager.endSkillRate = {0, 1};
  Enemy& near = enemyAt(1, "", "endSkillIds='2'");  // too near for this one
  Enemy& far = enemyAt(4, "", "endSkillIds='1 2'");
  EXPECT_FALSE(manager.UpdateEndSkill()) << "the first time there is no chance";
  // The chances are taken in turn, first 0 and then 1. Far stands at 4, which is within 2 to 5 for
  // skill 2 but beyond 0 to 2 for skill 1.
  EXPECT_TRUE(manager.UpdateEndSkill());
  EXPECT_EQ(get<int>(far, "终结技ID"), 2);
  EXPECT_EQ(get<int>(near, "终结技ID"), 0);

  Enemy& must = enemyAt(4.5f, "", "endSkillIds='2'");
  must.hasEndSkillMust = true;
  far.SetSkillEndID(0, false);
  EXPECT_TRUE(manager.UpdateEndSkill());
  EXPECT_EQ(get<int>(must, "终结技ID"), 2);
  EXPECT_EQ(get<int>(far, "终结技ID"), 0);

  must.hasEndSkillMust = false;
  manager.endSkillRate = {0, 0, 1};
  hero.modelControl->data.finisherGain = 5;
  EXPECT_FALSE(manager.UpdateEndSkill());
  // The gain of 5 runs past the three chances, so the count has to stop at the last one, which is
  // certain.
  EXPECT_TRUE(manager.UpdateEndSkill()) << "a blow that counts for several does not skip the last chance";

  must.hasEndSkillMust = true;
  for (Enemy* enemy : {&near, &far, &must}) enemy->IType(TypeSkill::雷霆万钧);
  EXPECT_FALSE(manager.UpdateEndSkill()) << "a skill still carries them";
  for (Enemy* enemy : {&near, &far, &must}) {
    enemy->IType(EnemyBase::kNoSkill);
    set(*enemy, "是否教学", true);
  }
  EXPECT_FALSE(manager.UpdateEndSkill()) << "in a lesson the player learns his own blows";
}

TEST_F(EnemyManagerTest, ClearsTheRoadWhileItWalks) {
  for (float z : {1, 2, 3}) enemyAt(z);
  EXPECT_FALSE(manager.CheckAllEnemysDeadState());
  manager.ClearAllEnemys();
  EXPECT_THAT(manager.enemyList, IsEmpty());
  EXPECT_TRUE(manager.CheckAllEnemysDeadState());
}

}  // namespace
