#include "core/pools/ObjectPool.h"

#include "tests/support/EngineTest.h"

namespace {

struct ObjectPoolTest : EngineTest {
  ObjectPool<std::string> pool{Reuse::Newest};

  Object& used(const char* name) { return Object::create(name); }
  void wait(float seconds) {
    for (float passed = 0; passed < seconds - 0.01f; passed += 0.02f) step(), pool.step();
  }
};

TEST_F(ObjectPoolTest, HandsOutWhatCameBack) {
  Object &a = used("a"), &b = used("b"), &c = used("c");
  ObjectPool<std::string> fair(Reuse::Oldest);
  for (auto* one : {&pool, &fair})
    for (Object* object : {&a, &b, &a, &c}) one->giveBack("spark", *object);
  EXPECT_FALSE(a.isActiveSelf());
  EXPECT_EQ(pool.count("spark"), 3) << "given back twice, a is there once";
  EXPECT_FALSE(pool.take("smoke"));

  EXPECT_EQ(pool.take("spark"), Ref(c));
  EXPECT_EQ(fair.take("spark"), Ref(a));
  b.destroy();
  EXPECT_EQ(pool.take("spark"), Ref(a)) << "b is gone";
  EXPECT_FALSE(pool.take("spark"));
  fair.clear("spark");
  EXPECT_TRUE(c.isLeaving());
}

TEST_F(ObjectPoolTest, TimedReturnsWaitWhileTheirObjectStandsStill) {
  Object &a = used("a"), &b = used("b"), &c = used("c"), &d = used("d");
  Standstill::begin({b});
  pool.returned = [](Object& object) { Journal::note(object.name()); };
  pool.giveBackAfter("spark", a, 0.1f);
  pool.giveBackAfter("spark", b, 0.1f);
  pool.giveBackAfter("spark", c, 0.1f);
  pool.giveBackAfter("spark", d, 0.1f);
  d.destroy();
  pool.giveBack("spark", c);
  EXPECT_EQ(pool.take("spark"), Ref(c));
  c.setActive(true);
  wait(0.08f);
  EXPECT_TRUE(a.isActive());
  wait(0.5f);
  EXPECT_THAT(Journal::take(), testing::ElementsAre("c", "a")) << "c is in use again";
  EXPECT_TRUE(c.isActive());
  Standstill::end();
  wait(0.12f);
  EXPECT_THAT(Journal::take(), testing::ElementsAre("b"));
}

}  // namespace
