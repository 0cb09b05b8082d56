/*
 * Checks which ways of switching a Toggle are told to its listeners.
 */
#include "engine/ui/Toggle.h"

#include "tests/support/CanvasTest.h"

namespace {

struct ToggleTest : CanvasTest {};

TEST_F(ToggleTest, AToggleTellsOfRealChangesOnly) {
  auto& toggle = place("toggle", canvas, {0, 0}, {50, 50}).add<Toggle>();
  std::vector<bool> told;
  toggle.changed.add(canvas, [&](bool on) { told.push_back(on); });
  toggle.setOn(false);
  toggle.setOn(true);
  toggle.setOn(true);
  toggle.setOnSilently(false);
  // The silent change left it off, so this tap gives the second true.
  tap({0, 0});
  EXPECT_THAT(told, testing::ElementsAre(true, true));
}

}  // namespace
