/*
 * Checks text that is stored as UTF-8 but counted and cut in UTF-16 units, its hash, and the
 * conversion and rounding of numbers. Unreadable input gives replacement characters or a fallback
 * value instead of a failure.
 */
#include "engine/base/Utf8.h"

#include <gtest/gtest.h>

#include "engine/base/Numbers.h"

namespace {

TEST(TextTest, CountsAndCutsUtf16Units) {
  EXPECT_EQ(lengthOf("灯笼road"), 6u);
  // The emoji lies outside the basic plane and takes two units, which makes 1 + 2 = 3.
  EXPECT_EQ(lengthOf("a😀"), 3u);
  // The eleven characters before the 6 take one unit each, so it stands at index 11, whatever
  // their length in bytes.
  EXPECT_EQ(cut("点击即为二次确认,花费6元", 11, 1), "6");
  EXPECT_EQ(cut("灯笼", 1), "笼");
  // A start behind the end gives an empty text.
  EXPECT_EQ(cut("灯笼", 5, 3), "");
  EXPECT_EQ(cut("a😀b", 0, 2), "a\uFFFD") << "half a character";
  for (const char* text : {"", "é灯😀", "\x7f"}) EXPECT_EQ(toUtf8(toUtf16(text)), text);
}

TEST(TextTest, UnreadableBytesAreOneUnitEach) {
  for (const char* text : {"\xff", "\x80", "\xc0\xaf", "\xe7\x81", "\xed\xa0\x80", "\xf4\x90\x80\x80"})
    EXPECT_EQ(toUtf16(text), std::u16string(std::string_view(text).size(), u'\uFFFD')) << text;
}

TEST(TextTest, Hash) {
  EXPECT_EQ(hashOf("abc"), 1099313834);
  EXPECT_EQ(hashOf(""), 371857150);
  // The view has five bytes, but the hash ends at the zero byte and so equals that of "abc".
  EXPECT_EQ(hashOf(std::string_view("abc\0d", 5)), hashOf("abc"));
}

TEST(NumbersTest, TextsAndRounding) {
  EXPECT_EQ(toText(6.0f), "6");
  EXPECT_EQ(toText(0.1f), "0.1");
  EXPECT_EQ(toText(-1e20f), "-1e+20");
  EXPECT_EQ(parseFloat(toText(1.1754944e-38f)), 1.1754944e-38f);
  for (const char* text : {"", " ", "1 2", "12a", "0x10", "1.5", "2147483648", "+-1", "++1"})
    EXPECT_EQ(toInt(text, -3), -3) << text;
  EXPECT_EQ(toInt(" -12\n", 0), -12);
  EXPECT_EQ(toInt("+12", 0), 12);
  for (const char* text : {"1e99", "nan", "-inf", "1,5"}) EXPECT_EQ(toFloat(text, 9), 9) << text;

  EXPECT_EQ(truncated(-2.9), -2);
  EXPECT_EQ(truncated(1e10), 2147483647);
  EXPECT_EQ(truncated(std::nan("")), 0);
  EXPECT_EQ(rounded(2.5), 2);
  EXPECT_EQ(rounded(3.5), 4);
  EXPECT_EQ(addSaturated(2147483647, 1), 2147483647);
}

}  // namespace
