/*
 * Checks two kinds of shared instance: a component that enters itself when it is created, and a
 * plain value that is made on first use. The first becomes empty when its component is destroyed,
 * the second starts afresh once the engine has been cleared.
 */
#include "engine/base/Singleton.h"

#include "engine/Engine.h"
#include "engine/base/Lazy.h"
#include "tests/support/EngineTest.h"

namespace {

struct Manager : Component {
  static const Class description;
  static inline Singleton<Manager> instance;
  // A later Manager overwrites an earlier one here. When the later one goes, the earlier does not
  // come back, though it is still alive.
  void onCreated() override { instance = this; }
};
const Class Manager::description = Class::of<Manager>("Manager");

struct Tally {
  static inline Lazy<Tally> instance;
  int count = 0;
};

struct SingletonTest : EngineTest {};

TEST_F(SingletonTest, IsTheOneThatWasCreatedLast) {
  EXPECT_FALSE(Manager::instance);
  EXPECT_THROW(Manager::instance->path(), NoneRef);
  Manager& first = Object::create("first").add<Manager>();
  EXPECT_EQ(&*Manager::instance, &first);
  Object& second = Object::create("second");
  second.add<Manager>();
  second.destroyNow();
  EXPECT_FALSE(Manager::instance) << "nobody else has taken its place";
}

TEST_F(SingletonTest, ALazyOneIsMadeAnewForEveryGame) {
  Tally::instance->count = 3;
  EXPECT_EQ(Tally::instance->count, 3);
  Engine::clear();
  EXPECT_EQ(Tally::instance->count, 0);
}

}  // namespace
