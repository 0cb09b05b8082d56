/*
 * Checks UTF-8 text that is counted and cut in UTF-16 units, and its hash.
 */
#include "engine/base/Utf8.h"

#include <gtest/gtest.h>

namespace {

TEST(Utf8Test, CountsAndCutsUtf16Units) {
  EXPECT_EQ(lengthOf("灯笼road"), 6u);
  EXPECT_EQ(lengthOf("a😀"), 3u);
  EXPECT_EQ(cut("点击即为二次确认,花费6元", 11, 1), "6");
  EXPECT_EQ(cut("灯笼", 1), "笼");
  EXPECT_EQ(cut("灯笼", 5, 3), "");
  // Two units take in a and the first half of the emoji, which becomes U+FFFD.
  EXPECT_EQ(cut("a😀b", 0, 2), "a\uFFFD") << "half a character";
  for (const char* text : {"", "é灯😀", "\x7f"}) EXPECT_EQ(toUtf8(toUtf16(text)), text);
}

TEST(Utf8Test, UnreadableBytesAreOneUnitEach) {
  // Three broken bytes give three replacement units, not one for the sequence.
  for (const char* text : {"\xff", "\x80", "\xc0\xaf", "\xe7\x81", "\xed\xa0\x80", "\xf4\x90\x80\x80"})
    EXPECT_EQ(toUtf16(text), std::u16string(std::string_view(text).size(), u'\uFFFD')) << text;
}

TEST(Utf8Test, Hash) {
  // The exact number is expected, so any change to the hash shows here.
  EXPECT_EQ(hashOf("abc"), 1099313834);
  EXPECT_EQ(hashOf(""), 371857150);
  EXPECT_EQ(hashOf(std::string_view("abc\0d", 5)), hashOf("abc"));
}

}  // namespace
