/*
 * Asks for videos directly, without a panel, and reads from the journal in which order music and
 * reward follow.
 */
#include "ui/shell/ads/Videos.h"

#include "tests/services/ads/AdPhone.h"
#include "tests/support/PanelTest.h"
#include "ui/shell/tips/UIAlertItem.h"

namespace {

struct VideosTest : PanelTest {
  VideosTest() {
    *GameHelper::s_callbackPauseMuisc = Callback<>([] { Journal::note("pause"); });
    *GameHelper::s_callbackUnPauseMusic = Callback<>([] { Journal::note("resume"); });
  }
};

TEST_F(VideosTest, WithoutAVideoThereIsATipAndTheMusicGoesOn) {
  GameHelper::ShowDomobVideo(DomobVideoPosType::商城, LateCallback<>([] { Journal::note("reward"); }));
  EXPECT_THAT(Journal::take(), testing::ElementsAre("pause", "resume"));
  EXPECT_TRUE(UIManager::instance->object().getBelow<UIAlertItem>());
  // At this place a missing video passes without a sound: the music is not even paused.
  GameHelper::ShowDomobVideo(DomobVideoPosType::封面X);
  EXPECT_THAT(Journal::take(), testing::IsEmpty());
}

TEST_F(VideosTest, ASecondPressBringsNoMusicBackWhileTheVideoPlays) {
  auto phone = std::make_shared<AdPhone>();
  DeviceClass::install("com.games.qd.sdks.AdAPIV2", phone);
  // The offer has to be there before InitSDK asks for it; the two seconds of steps let a video get
  // ready.
  phone->config = R"({"status": 1, "data": [{"pool_type": 1, "ad_detail": ["a|app|key|video|1|5|1"]}]})";
  WAdsAPI::InitSDK();
  step(20, 0.1f);
  for (int i = 0; i < 2; ++i)
    GameHelper::ShowDomobVideo(DomobVideoPosType::商城, LateCallback<>([] { Journal::note("reward"); }));
  EXPECT_THAT(Journal::take(), testing::ElementsAre("pause", "pause"));
  phone->tell("onPlaySuccess", phone->shown.back());
  step(2);
  // Two pauses are answered by one resume, and the music is back before the reward is given.
  EXPECT_THAT(Journal::take(), testing::ElementsAre("resume", "reward"));
}

}  // namespace
