/*
 * Checks how numbers become text and back, and how they are rounded or clamped at the limits of
 * int.
 */
#include "engine/base/Numbers.h"

#include <gtest/gtest.h>

namespace {

TEST(NumbersTest, TextsAndRounding) {
  EXPECT_EQ(toText(6.0f), "6");
  EXPECT_EQ(toText(0.1f), "0.1");
  EXPECT_EQ(toText(-1e20f), "-1e+20");
  EXPECT_EQ(parseFloat(toText(1.1754944e-38f)), 1.1754944e-38f);
  // Text that is not wholly an int in range gives the fallback, here -3; 2147483648 is one too
  // many.
  for (const char* text : {"", " ", "1 2", "12a", "0x10", "1.5", "2147483648", "+-1", "++1"})
    EXPECT_EQ(toInt(text, -3), -3) << text;
  EXPECT_EQ(toInt(" -12\n", 0), -12);
  EXPECT_EQ(toInt("+12", 0), 12);
  for (const char* text : {"1e99", "nan", "-inf", "1,5"}) EXPECT_EQ(toFloat(text, 9), 9) << text;

  EXPECT_EQ(truncated(-2.9), -2);
  EXPECT_EQ(truncated(1e10), 2147483647);
  EXPECT_EQ(truncated(std::nan("")), 0);
  // Halves go to the even neighbour.
  EXPECT_EQ(rounded(2.5), 2);
  EXPECT_EQ(rounded(3.5), 4);
  EXPECT_EQ(addSaturated(2147483647, 1), 2147483647);
}

}  // namespace
