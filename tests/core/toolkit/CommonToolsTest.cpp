/*
 * Checks helpers that search an object tree, play particle effects and shuffle or join lists.
 * Searches go level by level from the given object, which counts as a match itself. Effects are
 * collected from a subtree into a list that can be timed, played and queried together.
 */
#include "core/toolkit/CommonTools.h"

#include "engine/render/ParticleSystem.h"
#include "tests/support/EngineTest.h"

namespace {

using namespace CommonTools;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

struct CommonToolsTest : EngineTest {
  Object& top = Object::create("top");

  ParticleSystem& addEffect(float delay, float duration, float lifetime) {
    auto& effect = Object::create("effect", &top).add<ParticleSystem>();
    effect.startDelay = delay;
    effect.duration = duration;
    // One value for both ends of the range makes the lifetime constant.
    effect.startLifetime = Vec2(lifetime);
    return effect;
  }
};

TEST_F(CommonToolsTest, SearchesNearestFirst) {
  Object &a = Object::create("a", &top), &b = Object::create("b", &top);
  // The deeper objects reuse the names "b" and "top", so a search that went down first would
  // return the wrong one.
  Object &deep = Object::create("b", &a), &deeper = Object::create("top", &deep);
  deep.setTag("Player");
  deeper.setTag("Player");
  EXPECT_EQ(FindChildByName(top, "top"), Ref(top));
  EXPECT_EQ(FindChildByName(top, "b"), Ref(b));
  EXPECT_THAT(FindChildsByName(top, "b"), ElementsAre(Ref(b), Ref(deep)));
  EXPECT_EQ(FindChildByTag(top, "Player"), Ref(deep));
  EXPECT_THAT(FindChildByTags(top, "Player"), ElementsAre(Ref(deep), Ref(deeper)));
  EXPECT_FALSE(FindChildByName(top, "c"));
  EXPECT_THAT(FindChildByTags(b, "no such tag"), IsEmpty());
  // An unknown tag is logged and gives an empty list.
  EXPECT_THAT(logged(), ElementsAre(testing::HasSubstr("b: tag不存在")));
}

TEST_F(CommonToolsTest, EffectsLastAsLongAsTheirLongestSystem) {
  // Lasts 0.5 + 2 = 2.5 seconds: the delay plus the longer of duration and lifetime, not their
  // sum, which would make 3.5.
  addEffect(0.5f, 1, 2);
  addEffect(0, 2, 1).rate = 0;
  auto& looping = addEffect(0, 90, 90);
  looping.loop = true;
  auto& hidden = addEffect(0, 90, 90);
  hidden.object().setActive(false);
  Effects effects = EffectsOf(top);
  // The inactive system is left out. The looping one is listed and played, but its 90 seconds do
  // not count towards the time.
  ASSERT_EQ(effects.size(), 3);
  StopEffect(top);
  EXPECT_FALSE(IsEffectPlaying(effects));
  EXPECT_EQ(GetEffectTime(effects), 2.5f);
  EXPECT_FALSE(IsEffectPlaying(effects));
  EXPECT_EQ(PlayEffect(top), 2.5f);
  EXPECT_TRUE(looping.isPlaying());
  EXPECT_EQ(PlayEffect(Effects()), 0);
}

TEST_F(CommonToolsTest, Lists) {
  // Both ends belong to the range, and equal ends give one number.
  EXPECT_THAT(RandomRange(3, 5), UnorderedElementsAre(3, 4, 5));
  EXPECT_THAT(RandomRange(5, 5), ElementsAre(5));
  EXPECT_THAT(RandomRange(5, 4), IsEmpty());
  std::vector<std::string> words{"a", "b", "c"};
  // Shuffles in place and returns the same vector.
  EXPECT_EQ(&RandomArrayElements(words), &words);
  EXPECT_THAT(words, UnorderedElementsAre("a", "b", "c"));
  EXPECT_THAT(CombineArrays<int>({{1, 2}, {}, {3}}), ElementsAre(1, 2, 3));
}

}  // namespace
