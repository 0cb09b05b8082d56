/*
 * Checks the life of a dropped coin: its flight, its landing, and the ways in which it is
 * collected. The helper takes a coin from the SpawnManager, launches it and returns it; the tests
 * then let time run and read its position or the coin count in GameDataManager, which grows by 5
 * for a coin. The group tests at the end lay out a row of pickups and compare the names of what
 * appears.
 */
#include "core/data/GameDataManager.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Project.h"
#include "engine/scene/Scene.h"
#include "game/enemies/figures/EnemyDrops.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/pickups/LostItemManager.h"
#include "game/pickups/PickupSpawn.h"
#include "game/pickups/PickupSpawnGroup.h"
#include "game/run/loading/SpawnManager.h"
#include "tests/game/run/schemes/RoadTest.h"

namespace {

using testing::ElementsAre;

class PickupSpawnTest : public RoadTest {
 protected:
  PickupSpawn& drop(float fromHeight, float jump, Vec3 target, std::vector<float> bounces = {}) {
    Ref<Object> coin = SpawnManager::instance->GetSpawnObject(SpawnType::收集物, 1);
    coin->setPosition({0, fromHeight, 0});
    coin->setActive(true);
    PickupSpawn& pickup = *coin->get<PickupSpawn>();
    // Coins are handed out again after use, so the bounce list is set at every launch, even to an
    // empty one. Otherwise a coin could keep the bounces of its last flight.
    pickup.bounceHeight = std::move(bounces);
    pickup.InitRewardItemAttribute(jump, jump, 10);
    pickup.Init(target, 0);
    return pickup;
  }
  static int coins() { return GameDataManager::getVali(G_DataType::Coin_Collection); }
  static Vec3 place(const PickupSpawn& pickup) { return pickup.object().position(); }
};

// The jump height of 2 counts from the ground, not from the start at 1. The target's x of 7 is not
// kept; the coin comes to rest at 0.5.
TEST_F(PickupSpawnTest, JumpsOntoTheHerosLaneAndBounces) {
  PickupSpawn& coin = drop(1, 2, {7, 0, 4}, {0.5f, 0.2f});
  float highest = 0;
  for (int i = 0; i < 40; ++i) step(), highest = std::max(highest, place(coin).y);
  EXPECT_NEAR(highest, 2, 0.01f);
  stepFor(3);
  EXPECT_FLOAT_EQ(place(coin).x, 0.5f);
  EXPECT_NEAR(place(coin).z, 4 + 2 + 1, 1e-4);  // each bounce goes half as far as the last
  EXPECT_NEAR(place(coin).y, 0, 1e-5);
}

// A jump to 1 cannot lift a coin that starts at 5, so it sinks from the first frame. Five units in
// one second fit a pull of 10: 10 * 1 * 1 / 2 = 5.
TEST_F(PickupSpawnTest, FallsWhenItsJumpIsTooLow) {
  PickupSpawn& coin = drop(5, 1, {0, 0, 1});
  step();
  EXPECT_LT(place(coin).y, 5);
  stepFor(0.9f);  // less than the second in which it falls five units
  EXPECT_GT(place(coin).y, 0);
  stepFor(0.2f);
  EXPECT_EQ(place(coin).y, 0);
}

TEST_F(PickupSpawnTest, ASlipInARoadDropsNoMillions) {
  Object::create("enemies").add<EnemyManager>();
  // Equal bounds leave nothing to chance: the count asked for is INT_MAX, and the scatter must
  // stop at 100.
  EnemyDrops::scatter({.minLostCount = INT_MAX, .maxLostCount = INT_MAX}, {}, Vec3(0), Vec3(0));
  EXPECT_EQ(Scene::getAll<PickupSpawn>().size(), 100u);
}

TEST_F(PickupSpawnTest, IsTakenOnceByTheHeroAfterItHasLanded) {
  hero->setTag("Player");
  auto& body = hero->add<BoxCollider>();
  // The box is large enough to touch the coin during its whole flight, so what delays the taking
  // is that the coin has not landed.
  body.setSize(Vec3(20));
  hero->setLayer(Project::layer("Player"));
  PickupSpawn& coin = drop(0, 1, {0, 0, 1});
  coin.object().setLayer(Project::layer("Obstacle"));
  coin.object().add<SphereCollider>().setTrigger(true);
  stepFor(0.5f);
  EXPECT_EQ(coins(), 0);
  stepFor(1);
  EXPECT_EQ(coins(), 5);
  EXPECT_FALSE(coin.object().isActive());
  // The coin is already taken, so ending it once more must not pay a second time.
  coin.DestroySelf(true);
  EXPECT_EQ(coins(), 5);
}

TEST_F(PickupSpawnTest, CollectsItselfAfterAWhile) {
  PickupSpawn& coin = drop(0, 0.1f, {0, 0, 1});
  stepFor(2);
  Master::GameState(GameState::Pause);
  // Eleven seconds have passed by now, nine of them paused, and the coin still waits. After 3.5
  // seconds of running time it has been collected, so the pause does not count.
  stepFor(9);
  EXPECT_EQ(coins(), 0);
  Master::GameState(GameState::Running);
  stepFor(1.5f);
  EXPECT_EQ(coins(), 5);

  // The same coin again, which was also told to collect itself.
  coin.AutoPickup(0.1f);
  // If the order to collect itself outlived the new launch, the count would reach 10 within the
  // half second below.
  PickupSpawn& again = drop(0, 1, {0, 0, 1});
  ASSERT_EQ(&again, &coin);
  stepFor(0.5f);
  EXPECT_EQ(coins(), 5);
}

TEST_F(PickupSpawnTest, TheFarthestIsCollectedFirst) {
  PickupSpawn& near = drop(0, 1, {0, 0, 1});
  PickupSpawn& far = drop(0, 1, {0, 0, 9});
  step(10);
  // The 0.1 is the time between two coins: after two frames the far one is gone, and 0.2 seconds
  // later both have paid, 2 * 5 = 10.
  LostItemManager::instance->RemoveAllPickup(0.1f);
  step(2);
  EXPECT_TRUE(near.object().isActive());
  EXPECT_FALSE(far.object().isActive());
  stepFor(0.2f);
  EXPECT_EQ(coins(), 10);
}

class PickupGroupTest : public PickupSpawnTest {
 protected:
  std::vector<std::string> show(PickupSpawnGroupData data) {
    auto& group = Object::create("group").add<PickupSpawnGroup>();
    group.data = std::move(data);
    group.ShowPickup();
    step(5);
    std::vector<std::string> names;
    for (const Ref<Object>& child : group.object().children()) names.push_back(child->name());
    // The names are copied before this, since hiding the group takes its children away.
    group.HideAll();
    EXPECT_EQ(group.object().childCount(), 0);
    return names;
  }
};

TEST_F(PickupGroupTest, MayHaveAFruit) {
  PickupSpawnGroupData row{.position = {{0, 0, 0}, {0, 0, 1}, {0, 0, 2}}, .spawnID = 2};
  EXPECT_THAT(show(row), ElementsAre("Coin", "Coin", "Coin"));
  row.fruitRate = 100;
  // Equal bounds fix the place of the fruit. It shows up second of three, so the index counts from
  // one; isAllFruit then overrides it.
  row.minFruitIndex = row.maxFruitIndex = 2;
  EXPECT_THAT(show(row), ElementsAre("Coin", "Melon", "Coin"));
  row.isAllFruit = true;
  EXPECT_THAT(show(row), ElementsAre("Melon", "Melon", "Melon"));
}

}  // namespace
