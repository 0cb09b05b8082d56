/*
 * Checks that a limiter passes quiet samples unchanged and lowers loud ones together with what
 * follows them.
 */
#include "engine/audio/Limiter.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/audio/Sound.h"

namespace {

TEST(LimiterTest, TurnsDownOnlyWhatIsTooLoud) {
  Limiter limiter;
  std::vector<float> quiet{0.5f, -0.9f, 0.2f}, loud{0.5f, -4, 3, 0.5f};
  limiter.limit(quiet);
  EXPECT_THAT(quiet, testing::ElementsAre(0.5f, -0.9f, 0.2f));
  limiter.limit(loud);
  for (float sample : loud) EXPECT_LE(std::abs(sample), 1);
  EXPECT_LT(loud.back(), 0.2f) << "a peak is not cut off alone: that would crackle";
  // The limiter keeps its reduction from call to call; this long silence gives it time to recover
  // before 0.5 is tried again.
  std::vector<float> later(Sound::kRate, 0);
  limiter.limit(later);
  std::vector<float> again{0.5f};
  limiter.limit(again);
  EXPECT_FLOAT_EQ(again[0], 0.5f);
}

}  // namespace
