/*
 * Puts questions to the player and checks the answers, the layout and the depth of the panel. Each
 * question carries the callback that writes into the fixture's list, where 0 stands for OK. The
 * panel stays open after an answer, so whoever asks has to hide it. Questions marked as special go
 * to a second panel with its own texts and its own Hide.
 */
#include "ui/shell/dialogs/UIUniversalView.h"

#include "tests/support/PanelTest.h"
#include "ui/shell/dialogs/UIUniversalViewSpecial.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct UIUniversalViewTest : PanelTest {
  using Question = UIUniversalView::Question;

  // A complete question; the tests change single fields of it. An empty cancel text leaves that
  // button out.
  Question question(const std::string& cancel = "取 消") {
    return {.tile = "提 示", .info = "确定放弃吗？", .ok = "确 定", .cancel = cancel, .callback = heard};
  }
  static float x(const std::string& button) {
    return widget("UIUniversalView/Plate/" + button)->localPosition().x;
  }

  std::vector<int> answers;
  Callback<int> heard{[this](int answer) { answers.push_back(answer); }};
};

TEST_F(UIUniversalViewTest, EveryWayOutHasItsAnswerAndTheAskerCloses) {
  UIUniversalView::Show(question());
  stepFor(0.5f);
  EXPECT_EQ(text("UIUniversalView/Plate/group/m_labelTitle"), "提 示");
  EXPECT_EQ(text("UIUniversalView/Plate/Info/m_labelInfo"), "确定放弃吗？");
  // Cancel and Close give the same answer here, 2, as does the back key at the end.
  for (const char* button : {"m_buttonOK", "m_buttonCancel", "Close"})
    tap("UIUniversalView/Plate/" + std::string(button));
  press(kConfirm);
  stepFor(0.5f);
  // Of the two confirms in a row one brings no answer, so seven inputs give six answers.
  press(kConfirm);
  press(kKeyLeft);
  press(kConfirm);
  press(kBack);
  EXPECT_THAT(answers, ElementsAre(0, 2, 2, 0, 2, 2));
  EXPECT_TRUE(widget("UIUniversalView"));
  UIUniversalView::Hide();
  EXPECT_FALSE(widget("UIUniversalView"));
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(UIUniversalViewTest, ItsButtonsFindTheirPlaceForEveryQuestion) {
  UIUniversalView::Show(question());
  // The places of the normal layout serve as the measure for the others.
  float ok = x("m_buttonOK"), cancel = x("m_buttonCancel");
  EXPECT_LT(cancel, ok);

  UIUniversalView::Show(question(""));
  EXPECT_FALSE(widget("UIUniversalView/Plate/m_buttonCancel"));
  // A single button stands in the middle between the two usual places.
  EXPECT_FLOAT_EQ(x("m_buttonOK"), (ok + cancel) / 2);

  Question video = question("看视频");
  video.fingerVideo = true;
  UIUniversalView::Show(video);
  EXPECT_EQ(text("UIUniversalView/Plate/m_objectFingerVideo/m_labelVideo"), "看视频");
  EXPECT_FALSE(widget("UIUniversalView/Plate/m_buttonCancel"));
  // The video button takes over the text of cancel, and OK moves to where cancel was.
  EXPECT_FLOAT_EQ(x("m_buttonOK"), cancel);
  stepFor(0.5f);
  tap("UIUniversalView/Plate/m_objectFingerVideo/m_labelVideo");
  EXPECT_THAT(answers, ElementsAre(UIUniversalView::kVideo));

  // Asking the plain question again must restore the first layout exactly, with nothing left over
  // from the video.
  UIUniversalView::Show(question());
  EXPECT_FLOAT_EQ(x("m_buttonOK"), ok);
  EXPECT_FLOAT_EQ(x("m_buttonCancel"), cancel);
  EXPECT_FALSE(widget("UIUniversalView/Plate/m_objectFingerVideo"));
}

TEST_F(UIUniversalViewTest, ItShowsOnlyWhatTheQuestionHas) {
  // Without a title that part is hidden, and with a sprite the text moves from Info to Item. There
  // is no callback either, so both keys must do no harm.
  UIUniversalView::Show({.info = "是否购买？", .spriteName = "Coin", .ok = "购 买", .fingerOK = true});
  EXPECT_FALSE(widget("UIUniversalView/Plate/group"));
  EXPECT_FALSE(widget("UIUniversalView/Plate/Info"));
  EXPECT_EQ(text("UIUniversalView/Plate/Item/m_labelInfoItem"), "是否购买？");
  EXPECT_EQ(widget("UIUniversalView/Plate/Item/m_spriteItem")->get<Image>()->sprite()->name, "Coin");
  EXPECT_TRUE(widget("UIUniversalView/Plate/m_buttonOK/m_objectFingerOK"));
  stepFor(0.5f);
  press(kConfirm);
  press(kBack);
  EXPECT_THAT(logged(), IsEmpty()) << "nobody waits for the answer";
}

TEST_F(UIUniversalViewTest, ItLiesAboveTheTopPanelByItsDepth) {
  Question deep = question();
  deep.depth = 1000;
  UIUniversalView::Show(question());
  EXPECT_EQ(UIManager::instance->GetTopPanelZ(), 0);
  UIUniversalView::Hide();

  Object::create("OnlineViewUI", UIManager::instance->UIRoot).setActive(false);
  // Both panels are shown at 20. Above NoticeUI the depth of the question is added, 20 + 1000 =
  // 1020; above OnlineViewUI it is just one more, 21.
  for (const auto& [panel, z] : {std::pair("NoticeUI", 1020), std::pair("OnlineViewUI", 21)}) {
    UIManager::instance->ShowPanel(panel, 20);
    UIUniversalView::Show(deep);
    EXPECT_EQ(UIManager::instance->GetTopPanelZ(), z) << panel;
    UIUniversalView::Hide();
  }
}

TEST_F(UIUniversalViewTest, SpecialUsersAreAskedInOtherWords) {
  Question special = question();
  special.isSpecal = true;
  special.ok = "购 买";
  // The first nine characters give way to a fixed opening and the last five stay, followed by a
  // fixed ending. The OK text is replaced as well.
  special.info = "一二三四五六七八九是否购买？";
  UIUniversalView::Show(special);
  EXPECT_FALSE(widget("UIUniversalView"));
  EXPECT_EQ(text("UIUniversalViewSpecial/Plate/Info/m_labelInfo"),
            "Glaivern捍卫和平！为了增强实力战胜邪恶是否购买？英雄使命，等你来战！");
  EXPECT_EQ(text("UIUniversalViewSpecial/Plate/m_buttonOK"), "确 定");
  stepFor(0.5f);
  tap("UIUniversalViewSpecial/Plate/m_buttonCancel");
  press(kBack);
  // Cancel answers 1 in this panel, unlike the plain one; the back key still gives 2.
  EXPECT_THAT(answers, ElementsAre(1, 2));

  // Three characters are fewer than the nine to be cut, so the whole text is kept.
  special.info = "购买？";
  UIUniversalView::Show(special);
  EXPECT_THAT(text("UIUniversalViewSpecial/Plate/Info/m_labelInfo"), testing::HasSubstr("购买？"))
      << "too short to cut";
  UIUniversalViewSpecial::Hide();
  EXPECT_FALSE(widget("UIUniversalViewSpecial"));
}

}  // namespace
