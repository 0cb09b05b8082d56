#include "ui/shell/tips/UIAlertItem.h"

#include "tests/support/PanelTest.h"
#include "ui/shell/tips/Refusal.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct UIAlertItemTest : PanelTest {
  // The tips that can be seen, from the lowest up.
  static std::vector<std::string> seen() {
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
  EXPECT_FALSE(tip);
}

TEST_F(UIAlertItemTest, TipsOfOneMomentFollowOneAnotherWithoutTouching) {
  for (const char* text : {"一", "二", "三"}) UIManager::instance->showAlertTip(text);
  step(2);
  EXPECT_THAT(seen(), ElementsAre("一"));
  float height = UIManager::instance->AlertTipPanel->child(0).get<Rectangle>()->size().y;
  float closest = height;
  for (int i = 0; i < 100; ++i) {
    step();
    std::vector<float> heights;
    for (const Ref<Object>& tip : UIManager::instance->AlertTipPanel->children())
      if (tip->localScale() == Vec3(1)) heights.push_back(tip->localPosition().y);
    std::ranges::sort(heights);
    for (std::size_t j = 1; j < heights.size(); ++j) closest = std::min(closest, heights[j] - heights[j - 1]);
  }
  EXPECT_GT(closest, 45) << "a line of text is as high";
  stepFor(3);
  EXPECT_THAT(seen(), IsEmpty());
}

TEST_F(UIAlertItemTest, RefusalsEndWithThePresses) {
  for (int i = 0; i < 15; ++i) {
    GameHelper::refuse("暂时不可用");
    stepFor(0.1f);
  }
  EXPECT_THAT(seen(), ElementsAre("暂时不可用"));
  stepFor(1);
  EXPECT_THAT(seen(), IsEmpty());
  GameHelper::refuse("暂时不可用");
  stepFor(0.3f);
  EXPECT_THAT(seen(), ElementsAre("暂时不可用"));
}

}  // namespace
