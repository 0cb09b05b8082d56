/*
 * Checks callbacks that are tied to an owner, and references to objects that may die. A callback
 * falls silent with its owner, keeps its errors to itself and can be compared with another one.
 */
#include "engine/base/Callback.h"

#include <set>

#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

struct CallbackTest : EngineTest {
  Object& owner = Object::create("owner");
  Callback<int> slot;
  std::vector<int> heard;
};

TEST_F(CallbackTest, IsDroppedWithItsOwner) {
  slot = {owner, [this](int value) { heard.push_back(value); }};
  slot(1);
  // The owner goes with the next step, not at once; after it the slot is empty and calling it does
  // nothing.
  owner.destroy();
  step();
  EXPECT_FALSE(slot);
  slot(2);
  slot.fire(3);
  EXPECT_THAT(heard, ElementsAre(1));
}

TEST_F(CallbackTest, MayStoreItsSuccessor) {
  // fire() uses a callback up. It has to empty the slot before the call, or it would wipe out the
  // successor stored meanwhile: 1 stores it, 2 is heard by it, and 3 finds nothing.
  slot = {owner, [this](int) { slot = {owner, [this](int value) { heard.push_back(value); }}; }};
  slot.fire(1);
  slot.fire(2);
  slot.fire(3);
  EXPECT_THAT(heard, ElementsAre(2));
}

TEST_F(CallbackTest, ItsErrorStaysInside) {
  slot = {owner, [](int) { throw std::runtime_error("broken"); }};
  slot(1);
  EXPECT_THAT(logged(), ElementsAre("broken in a callback of owner"));
}

TEST_F(CallbackTest, ReferencesOutliveTheirTargets) {
  Ref<Object> first = owner;
  std::set<Ref<Object>> kept{first};
  owner.destroyNow();
  // The new object may get the memory of the dead one, so comparing addresses would not be enough
  // to tell the references apart.
  Ref<Object> second = Object::create("in the same place");
  EXPECT_FALSE(first);
  EXPECT_THROW(first->name(), NoneRef);
  EXPECT_NE(first, second);
  EXPECT_EQ(kept.count(first), 1u) << "still a good key";
  EXPECT_EQ(kept.count(second), 0u);
}

struct Shop : Component {
  static const Class description;
  void open() {}
  void close() {}
};
const Class Shop::description = Class::of<Shop>("Shop");

struct BigShop : Shop {
  static const Class description;
};
const Class BigShop::description = Class::of<BigShop, Shop>("BigShop");

void openAll() {}
void closeAll() {}

TEST_F(CallbackTest, TellsFunctionsApart) {
  EXPECT_TRUE(Callback<>(openAll).isLike(Callback<>(openAll)));
  EXPECT_FALSE(Callback<>(openAll).isLike(Callback<>(closeAll)));

  BigShop& big = owner.add<BigShop>();
  Shop& shop = big;
  Callback<> open(big, &BigShop::open);
  // The same object and method count as alike even when named through the base class; another
  // component or another method does not.
  EXPECT_TRUE(open.isLike({shop, &Shop::open}));
  EXPECT_FALSE(open.isLike({big, &BigShop::close}));
  EXPECT_FALSE(open.isLike({owner.add<Shop>(), &Shop::open}));
  EXPECT_FALSE(open.isLike({big, [] {}}));
}

}  // namespace
