/*
 * Checks that the editor passes for CM and CU at once, but not for CT.
 */
#include "services/payment/Cards.h"

#include <gtest/gtest.h>

namespace {

TEST(CardsTest, TheEditorHasTwoKinds) {
  EXPECT_FALSE(GameHelper::isCardCM() || GameHelper::isCardCU() || GameHelper::isCardCT());
  platform.isEditor = true;
  EXPECT_TRUE(GameHelper::isCardCM() && GameHelper::isCardCU());
  EXPECT_FALSE(GameHelper::isCardCT());
  // The platform is shared by all tests.
  platform.isEditor = false;
}

}  // namespace
