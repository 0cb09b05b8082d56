/*
 * Checks that the fill of a health bar glides to its new share and that the bar hides itself some
 * time after the last change.
 */
#include "game/enemies/figures/HPBarCtrl.h"

#include "engine/render/MeshRenderer.h"
#include "tests/support/EngineTest.h"

namespace {

using HPBarCtrlTest = EngineTest;

TEST_F(HPBarCtrlTest, FollowsTheHealthAndHides) {
  Object& bar = Object::create("bar");
  auto& health = bar.add<HPBarCtrl>();
  health.rendererHP = bar.add<MeshRenderer>();
  health.rendererHP->setSharedMaterial(Material::make("Bar"));
  auto fill = [&] { return health.rendererHP->material().getFloat("_FillAmount"); };

  health.SetInitValue(50, 0);
  EXPECT_FALSE(bar.isActive());
  health.SetValue(50, 100);
  stepFor(0.2f);
  EXPECT_NEAR(fill(), 0.3f, 0.05f) << "on its way from 0 to a half";
  // The 0 must leave the goal at 50 / 100; the bar still shows 0.9 seconds later but not after
  // 1.1.
  health.SetValue(50, 0);
  stepFor(0.9f);
  EXPECT_NEAR(fill(), 0.5f, 0.02f);
  EXPECT_TRUE(bar.isActive());
  stepFor(0.2f);
  EXPECT_FALSE(bar.isActive());
}

}  // namespace
