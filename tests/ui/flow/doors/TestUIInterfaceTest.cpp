/*
 * Checks an interface that answers without a running game: props and skills succeed with set
 * durations, the card distance is remembered, and a call it cannot serve throws an error with the
 * method's name.
 */
#include "ui/flow/doors/TestUIInterface.h"

#include "core/data/DynamicData.h"
#include "tests/support/EngineTest.h"

namespace {

TEST(TestUIInterfaceTest, ItPlaysARunThatGoesOn) {
  TestUIInterface game;
  float duration = 0;
  EXPECT_TRUE(game.UseProp(FishRewardType{3}, duration));
  EXPECT_EQ(duration, 10);
  EXPECT_TRUE(game.UseSkill(1, 1, duration));
  EXPECT_EQ(duration, 20);
  EXPECT_EQ(game.acquiredToyCardDistance(), 100);
  game.acquiredToyCardDistance(7);
  EXPECT_EQ(game.acquiredToyCardDistance(), 7);
  DynamicData::RunDistance = 12.5f;
  // 12.5 is cut to 12, not rounded. DynamicData is shared, hence the Clear afterwards.
  EXPECT_EQ(game.getDistance(), 12);
  DynamicData::Clear();
}

TEST(TestUIInterfaceTest, ItSaysWhatOnlyAGameCanDo) {
  TestUIInterface game;
  try {
    game.PreviewScenes_Destroy();
    FAIL();
  } catch (const std::logic_error& error) {
    EXPECT_THAT(error.what(), testing::HasSubstr("PreviewScenes_Destroy"));
  }
}

}  // namespace
