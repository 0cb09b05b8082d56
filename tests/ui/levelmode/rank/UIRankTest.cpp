#include "ui/levelmode/rank/UIRank.h"

#include "engine/base/Clock.h"
#include "engine/ui/TextInput.h"
#include "tests/support/Tips.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/levelmode/rank/UIChangeName.h"

namespace {

using UIRankTest = FlowTest;

constexpr const char* kFour = R"({"status": 1, "data": {"time": 90061, "id": "7", "title": "争霸赛",
  "myrank": {"nickname": "[b]me[-]", "score": "8000", "rank": 4},
  "rank": [{"nickname": "a", "score": "9", "rank": 1}, {"nickname": "b", "score": "8", "rank": 2},
           {"nickname": "c", "score": "7", "rank": 3}, {"nickname": "d", "score": "6", "rank": 4}]}})";

TEST_F(UIRankTest, EveryPlayerOfTheContestHasARowAndTheFirstThreeABadge) {
  UIRank::Show();
  UIChangeName::instance->OnClose();
  stepFor(0.6f);  // the stand-in device has answered
  UIRank::instance->testData = kFour;
  platform.isEditor = true;
  UIRank::instance->initData();
  EXPECT_EQ(text("UIRank/Plate/Time/Left"), "01天01时01分00秒");
  stepFor(2.1f);
  EXPECT_EQ(text("UIRank/Plate/Time/Left"), "01天01时00分58秒");
  EXPECT_EQ(UIRank::s_id(), "7");
  auto& rows = UIRank::instance->m_listRankItem;
  ASSERT_EQ(rows.size(), 4u);
  for (int i = 0; i < 4; ++i) {
    EXPECT_EQ(rows[i]->m_textID->text(), toText(i + 1));
    EXPECT_EQ(rows[i]->m_imageRankIcon->isEnabled(), i < 3) << i;
  }
  EXPECT_EQ(text("UIRank/Plate/Own/Row/Name"), "[b]me[-]");
}

TEST_F(UIRankTest, ThePlayerIsAskedForHisNameOnce) {
  UIRank::Show();
  step(2);
  UIChangeName& question = *UIChangeName::instance;
  question.OnClickGet();
  EXPECT_EQ(lastTip(), "昵称不能为空!");
  question.m_input->setText("小灯");
  question.OnClickGet();
  stepFor(1);
  EXPECT_FALSE(widget("UIChangeName"));
  EXPECT_TRUE(widget("UIRank"));
  UIRank::Hide();
  stepFor(0.5f);
  UIRank::Show();
  step(2);
  EXPECT_FALSE(widget("UIChangeName"));
}

TEST_F(UIRankTest, WithoutNetworkOrContestItStaysClosed) {
  platform.isNetworkReachable = [] { return false; };
  UIRank::Show();
  step(2);
  EXPECT_TRUE(widget("UIUniversalView"));
  EXPECT_FALSE(widget("UIRank"));
}

}  // namespace
