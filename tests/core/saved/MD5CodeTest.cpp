#include "core/saved/MD5Code.h"

#include <gtest/gtest.h>

namespace {

TEST(MD5CodeTest, ComesBackWhateverTheLength) {
  std::string text = "灯笼路 and some more, so that every byte value and remainder occurs: \xff\x80";
  text += '\0';
  for (std::size_t length = 0; length <= text.size(); ++length) {
    std::string part = text.substr(0, length), code = MD5Code::Encode(part);
    EXPECT_EQ(code.size(), (length * 4 + 2) / 3);
    EXPECT_EQ(MD5Code::Decode(code), part);
    EXPECT_TRUE(std::all_of(code.begin(), code.end(), isgraph)) << code;
  }
}

// Players already have saved texts of this form, so it must not change.
TEST(MD5CodeTest, KeepsItsAlphabet) {
  EXPECT_EQ(MD5Code::Encode("42"), "LBG");
  EXPECT_EQ(MD5Code::Encode(std::string(3, '\xff')), "~~~~");
}

TEST(MD5CodeTest, TakesAnyTextForCode) {
  for (const char* text : {"?", "a b", "\x01\xff\x7f", "!!!!!"}) EXPECT_LE(MD5Code::Decode(text).size(), 3u);
}

}  // namespace
