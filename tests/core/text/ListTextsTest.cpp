/*
 * Picks one entry of a separated text by its index, where an index outside the list takes the
 * nearest end and a number that cannot be read gives -1.
 */
#include "core/text/ListTexts.h"

#include <gtest/gtest.h>

namespace {

TEST(ListTextsTest, PicksOneOfALists) {
  using namespace GameHelper;
  EXPECT_EQ(getIntFromString("1,2,3#4,5", 7, 1, '#', ','), 5);
  EXPECT_EQ(getIntFromString("1,2,3#4,5", -2, 1, '#', ','), 4);
  EXPECT_EQ(getIntFromString("", 0, 0, '#', ','), -1);
  EXPECT_EQ(getIntFromString("1,x", 1, 0, ','), -1);
  EXPECT_EQ(SplitByIndex("a_b_c", 5, '_'), "c");
  EXPECT_EQ(SplitByIndex("abc", 0, '_'), "abc");
}

}  // namespace
