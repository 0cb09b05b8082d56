#include "engine/audio/Speaker.h"

#include <cstdlib>

#include "engine/audio/Limiter.h"
#include "engine/audio/Sound.h"
#include "tests/support/EngineTest.h"

namespace {

Asset<Sound> tone(float seconds) {
  return std::make_shared<Sound>(SoundRecipe{.layers = {{.length = seconds}}});
}

struct SpeakerTest : EngineTest {
  SpeakerTest() {
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    Speaker::open();
  }
  ~SpeakerTest() override { Speaker::close(); }
};

TEST_F(SpeakerTest, ManyAtOnceAreHeardAsOne) {
  Asset<Sound> hit = tone(0.2f), coin = tone(0.2f);
  Speaker::Channel first = Speaker::play(hit, false, 1);
  EXPECT_TRUE(Speaker::isSounding(first));
  EXPECT_EQ(Speaker::play(hit, false, 1), Speaker::kNone);
  EXPECT_NE(Speaker::play(coin, false, 1), Speaker::kNone);
  step(2);
  EXPECT_NE(Speaker::play(hit, false, 1), Speaker::kNone);
}

TEST(LimiterTest, TurnsDownOnlyWhatIsTooLoud) {
  Limiter limiter;
  std::vector<float> quiet{0.5f, -0.9f, 0.2f}, loud{0.5f, -4, 3, 0.5f};
  limiter.limit(quiet);
  EXPECT_THAT(quiet, testing::ElementsAre(0.5f, -0.9f, 0.2f));
  limiter.limit(loud);
  for (float sample : loud) EXPECT_LE(std::abs(sample), 1);
  EXPECT_LT(loud.back(), 0.2f) << "a peak is not cut off alone: that would crackle";
  std::vector<float> later(Sound::kRate, 0);
  limiter.limit(later);
  std::vector<float> again{0.5f};
  limiter.limit(again);
  EXPECT_FLOAT_EQ(again[0], 0.5f);
}

}  // namespace
