/*
 * Shows tips and checks how they rise, take turns, make room for panels and end. The tips are
 * children of AlertTipPanel, and the tests read their scale to tell whether they can be seen and
 * their position to tell how far they have risen. Tips from showAlertTip follow one another, while
 * repeated refusals with the same text leave a single one.
 */
#include "ui/shell/tips/UIAlertItem.h"

#include "tests/support/PanelTest.h"
#include "ui/shell/tips/Refusal.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct UIAlertItemTest : PanelTest {
  // The tips that can be seen, from the lowest up.
  static std::vector<std::string> seen() {
    // The height stands first in the pair, so the sort goes by it and uses the text just for equal
    // heights.
    std::vector<std::pair<float, std::string>> tips;
    for (const Ref<Object>& tip : UIManager::instance->AlertTipPanel->children())
      if (tip->localScale().x > 0) tips.emplace_back(tip->localPosition().y, tip->getBelow<Text>()->text());
    std::ranges::sort(tips);
    std::vector<std::string> texts;
    for (const auto& [height, text] : tips) texts.push_back(text);
    return texts;
  }
};

TEST_F(UIAlertItemTest, ATipRisesAndVanishes) {
  UIManager::instance->showAlertTip("钻石不足！");
  step(2);
  Ref<Object> tip = UIManager::instance->AlertTipPanel->child(0);
  EXPECT_EQ(tip->localPosition(), UIManager::instance->defaultFromPos);
  stepFor(1.7f);
  EXPECT_NEAR(tip->localPosition().y, UIManager::instance->defaultTopPos.y, 10);
  stepFor(0.4f);
  // The Ref turns false once its object is destroyed, so the tip is gone and not merely hidden.
  EXPECT_FALSE(tip);
}

TEST_F(UIAlertItemTest, TipsOfOneMomentFollowOneAnother) {
  for (const char* text : {"一", "二", "三"}) UIManager::instance->showAlertTip(text);
  std::vector<std::string> order;
  for (int i = 0; i < 300; ++i) {
    step();
    std::vector<std::string> whole;
    for (const Ref<Object>& tip : UIManager::instance->AlertTipPanel->children())
      if (tip->localScale() == Vec3(1)) whole.push_back(tip->getBelow<Text>()->text());
    ASSERT_LE(whole.size(), 1) << "they would cover one another";
    // A tip stays whole for many frames, so its text is noted just when it differs from the last
    // one.
    if (!whole.empty() && (order.empty() || order.back() != whole[0])) order.push_back(whole[0]);
  }
  EXPECT_THAT(order, ElementsAre("一", "二", "三"));
  stepFor(1);
  EXPECT_THAT(seen(), IsEmpty());
}

TEST_F(UIAlertItemTest, TheyStandAboveWhatAPanelHasAtItsLowerEdge) {
  UIManager& manager = *UIManager::instance;
  manager.showAlertTip("获得金币X500");  // it is seen on all of them
  auto height = [&] {
    step();
    return manager.AlertTipPanel->localPosition().y;
  };
  float usual = height();
  manager.ShowPanel("GameRunPanel");
  EXPECT_GT(height(), usual + 60) << "the rage bar stands there";
  manager.ShowPanel("AboutUI");
  EXPECT_EQ(height(), usual) << "a dialog has its own buttons where they would be";
  // GameRunPanel is still open beneath the dialog, so the tips have to rise again.
  manager.HidePanel("AboutUI");
  EXPECT_GT(height(), usual + 60);
}

TEST_F(UIAlertItemTest, RefusalsEndWithThePresses) {
  // Fifteen presses 0.1 seconds apart must not queue up fifteen tips: one is seen at the end, and
  // a second later none is left.
  for (int i = 0; i < 15; ++i) {
    GameHelper::refuse("暂时不可用");
    stepFor(0.1f);
  }
  EXPECT_THAT(seen(), ElementsAre("暂时不可用"));
  stepFor(1);
  EXPECT_THAT(seen(), IsEmpty());
  // The same text has to appear again after the pause.
  GameHelper::refuse("暂时不可用");
  stepFor(0.3f);
  EXPECT_THAT(seen(), ElementsAre("暂时不可用"));
}

}  // namespace
