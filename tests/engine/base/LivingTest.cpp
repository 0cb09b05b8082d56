/*
 * Checks a list of engine objects that leaves out those that were destroyed, may change while it
 * is being walked and serves as a range for standard algorithms. The fixture fills it with a, b
 * and c, and names() joins the names met on a walk, so that one comparison covers both membership
 * and order.
 */
#include "engine/base/Living.h"

#include "tests/support/EngineTest.h"

namespace {

struct LivingTest : EngineTest {
  Object &a = Object::create("a"), &b = Object::create("b"), &c = Object::create("c"),
         &d = Object::create("d");
  Living<Object> all;

  LivingTest() {
    // a is given twice, yet the walk reads "abc": adding an object again changes nothing.
    for (Object* one : {&a, &b, &a, &c}) all.add(*one);
  }
  std::string names() {
    std::string names;
    for (const Object& one : all) names += one.name();
    return names;
  }
};

TEST_F(LivingTest, MeetsThoseThatLive) {
  EXPECT_EQ(names(), "abc");
  b.destroy();
  EXPECT_EQ(names(), "ac") << "although it works on until the end of the frame";
  a.destroyNow();
  EXPECT_EQ(names(), "c");
  all.add(d);
  all.remove(c);
  EXPECT_EQ(names(), "d");
  EXPECT_TRUE(all.contains(d));
  EXPECT_EQ(all.count(), 1);
  all.clear();
  EXPECT_TRUE(all.isEmpty());
}

TEST_F(LivingTest, MayChangeDuringAWalk) {
  std::string met;
  for (Object& one : all) {
    met += one.name();
    if (&one != &a) continue;
    a.destroyNow();
    all.remove(b);
    // The inner walk already meets d, while the outer one still ends with c, so met is "ac" and
    // not "acd".
    all.add(d);
    EXPECT_EQ(names(), "cd") << "a walk inside of a walk";
  }
  EXPECT_EQ(met, "ac");
  EXPECT_EQ(names(), "cd");
}

TEST_F(LivingTest, AWalkOutlivesTheList) {
  auto list = std::make_unique<Living<Object>>();
  list->add(a), list->add(b);
  std::string met;
  for (Object& one : *list) {
    met += one.name();
    // From here on the loop has nothing but its own iterators to reach b with.
    list.reset();
  }
  EXPECT_EQ(met, "ab");
}

TEST_F(LivingTest, WorksWithAlgorithms) {
  b.setPosition({0, 0, -5});
  auto nearest = std::ranges::min_element(all, {}, [](const Object& one) { return one.position().z; });
  ASSERT_TRUE(nearest != all.end());
  EXPECT_EQ(&*nearest, &b);
}

}  // namespace
