/*
 * Feeds four keys to a panel without placing buttons on it, and expects an empty log two steps
 * later.
 */
#include "app/arena/panels/RemoteKeys.h"

#include "tests/support/CanvasTest.h"

namespace {

TEST_F(CanvasTest, APanelWithNothingToChooseTakesKeys) {
  Object& panel = place("panel", canvas, {0, 0}, {100, 100});
  panel.add<RemoteKeys>();
  for (int key : {kKeyUp, kKeyDown, kKeyLeft, kConfirm}) Input::feedKey(key, true);
  step(2);
  EXPECT_THAT(logged(), testing::IsEmpty());
}

}  // namespace
