/*
 * Hits a health bar and checks its scale and the answer of hurtBlood, which is true while
 * something is left. The first hit takes 80 of 100 to 30.
 */
#include "ui/shell/widgets/UISliderBlood.h"

#include "tests/support/EngineTest.h"

namespace {

struct UISliderBloodTest : EngineTest {};

TEST_F(UISliderBloodTest, ShrinksWithEachHitUntilNothingIsLeft) {
  Object& bar = Object::create("bar");
  UISliderBlood& blood = Object::create("blood").add<UISliderBlood>();
  blood.m_textLevel = Object::create("level").add<MeshText>();
  blood.m_transformScale = bar;
  blood.init(5, 80, 100, 0);
  EXPECT_EQ(blood.m_textLevel->text(), "Lv.5");
  EXPECT_TRUE(blood.hurtBlood(50));
  // The bar must still be on its way from 0.8 to 0.3.
  stepFor(0.1f);
  EXPECT_LT(bar.localScale().x, 0.8f);
  EXPECT_GT(bar.localScale().x, 0.3f);
  EXPECT_FALSE(blood.hurtBlood(50));
  stepFor(0.5f);
  EXPECT_EQ(bar.localScale(), Vec3(0, 1, 1));
  EXPECT_FALSE(blood.hurtBlood(50));
}

}  // namespace
