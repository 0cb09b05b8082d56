/*
 * Checks two kinds of singleton: Fader's kind is made when it is asked for, while
 * BehaviorSingleton is only looked for among the existing components and logs when there is none
 * or one too many.
 */
#include "engine/scene/BehaviorSingleton.h"

#include "engine/scene/OstrunInstanceMono.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

struct Fader : OstrunInstanceMono<Fader> {
  static const Class description;
  void OnInstance() override { Journal::note("instance " + object().name()); }
};
const Class Fader::description = Class::of<Fader>("Fader");

struct Sole : BehaviorSingleton {
  static const Class description;
  void Initialize() override { Journal::note("initialize " + object().name()); }
  void Destroy() override { Journal::note("destroy " + object().name()); }
};
const Class Sole::description = Class::of<Sole, BehaviorSingleton>("Sole");

struct SceneSingletonTest : EngineTest {};

TEST_F(SceneSingletonTest, IsMadeWhenAskedFor) {
  EXPECT_FALSE(Fader::HasInstance());
  EXPECT_EQ(Fader::Instance().object().name(), "Fader");
  EXPECT_TRUE(Fader::HasInstance());
  // One making calls OnInstance twice, so an override must bear being repeated.
  EXPECT_THAT(Journal::take(), ElementsAre("instance Fader", "instance Fader"));

  Object::create("second").add<Fader>().object().destroyNow();
  EXPECT_FALSE(Fader::HasInstance()) << "it ends with any of them";
  step();
  // After the step no Fader is left at all, neither the first nor the second, so the next request
  // makes a new one.
  EXPECT_FALSE(Scene::get<Fader>());
  Fader::Instance();
  EXPECT_THAT(Journal::take(), ElementsAre("instance Fader", "instance Fader"));
}

TEST_F(SceneSingletonTest, IsOnlyLookedFor) {
  EXPECT_FALSE(BehaviorSingleton::Instance());
  EXPECT_THAT(logged(), ElementsAre("Missing Singleton 'BehaviorSingleton'"));
  Sole& first = Object::create("first").add<Sole>();
  Object& second = Object::create("second");
  second.add<Sole>();
  EXPECT_THAT(logged(), ElementsAre("Two instances of the same singleton 'second (Sole)'"));
  // The double is logged, but the one that came first stays the instance.
  EXPECT_EQ(BehaviorSingleton::Instance().get(), &first);

  first.object().destroyNow();
  EXPECT_FALSE(BehaviorSingleton::IsInitialized());
  EXPECT_TRUE(BehaviorSingleton::IsAvailable());
  EXPECT_TRUE(BehaviorSingleton::Instance());
  // The second is not initialized when it is added, but only after the first has gone.
  EXPECT_THAT(Journal::take(), ElementsAre("initialize first", "destroy first", "initialize second"));

  BehaviorSingleton::Dispose();
  step();
  // Unlike the request at the start, this one logs nothing, because an instance had existed
  // before.
  EXPECT_FALSE(BehaviorSingleton::Instance());
  EXPECT_TRUE(logged().empty()) << "there was one";
}

}  // namespace
