#include "ui/shell/ads/Videos.h"

#include "tests/support/PanelTest.h"
#include "ui/shell/tips/UIAlertItem.h"

namespace {

struct VideosTest : PanelTest {};

TEST_F(VideosTest, WithoutAVideoThereIsATipAndTheMusicGoesOn) {
  *GameHelper::s_callbackPauseMuisc = Callback<>([] { Journal::note("pause"); });
  *GameHelper::s_callbackUnPauseMusic = Callback<>([] { Journal::note("resume"); });
  GameHelper::ShowDomobVideo(DomobVideoPosType::商城, LateCallback<>([] { Journal::note("reward"); }));
  EXPECT_THAT(Journal::take(), testing::ElementsAre("pause", "resume"));
  EXPECT_TRUE(UIManager::instance->object().getBelow<UIAlertItem>());
  GameHelper::ShowDomobVideo(DomobVideoPosType::封面X);
  EXPECT_THAT(Journal::take(), testing::IsEmpty());
}

}  // namespace
