/*
 * Writes values into a byte string and reads them back in the same order, since nothing in the
 * bytes names their types. Damaged input and malformed Base64 must throw std::runtime_error.
 */
#include "engine/storage/Bytes.h"

#include <gtest/gtest.h>

namespace {

TEST(BytesTest, ReadsWhatWasWritten) {
  ByteWriter writer;
  writer.number(std::int32_t(5));
  writer.number(0.1f);
  writer.text("灯笼");
  writer.text(std::string(300, 'x'));
  writer.count(2);
  writer.number(std::int16_t(-1));
  writer.number(std::int16_t(7));
  // The lowest byte comes first. The explicit length 4 is needed because the string would
  // otherwise end at the first zero.
  EXPECT_EQ(writer.bytes.substr(0, 4), std::string("\5\0\0\0", 4));

  ByteReader reader(writer.bytes);
  EXPECT_EQ(reader.number<std::int32_t>(), 5);
  EXPECT_EQ(reader.number<float>(), 0.1f);
  EXPECT_EQ(reader.text(), "灯笼");
  EXPECT_EQ(reader.text().size(), 300u);
  // The argument is the least size of one item, not the expected count: two items of 2 bytes just
  // fit the 4 bytes left.
  EXPECT_EQ(reader.count(2), 2);
  EXPECT_EQ(reader.number<std::int16_t>(), -1);
  EXPECT_EQ(reader.number<std::int16_t>(), 7);
  EXPECT_EQ(reader.rest(), 0u);
  EXPECT_THROW(reader.number<std::uint8_t>(), std::runtime_error);
}

TEST(BytesTest, DamagedDataThrows) {
  auto bytes = [](auto... values) { return std::string{char(values)...}; };
  EXPECT_THROW(ByteReader(bytes(5, 'a', 'b')).text(), std::runtime_error) << "cut off";
  EXPECT_THROW(ByteReader(bytes(0xff, 0xff, 0xff, 0xff, 0xff, 1)).text(), std::runtime_error)
      << "endless length";
  EXPECT_THROW(ByteReader(bytes(0xff, 0xff, 0xff, 0x7f)).text(), std::runtime_error) << "huge length";
  EXPECT_THROW(ByteReader(bytes(0xff, 0xff, 0xff, 0xff, 0)).count(1), std::runtime_error) << "below 0";
  // Two items of 2 bytes need 4, but only 3 follow the count.
  EXPECT_THROW(ByteReader(bytes(2, 0, 0, 0, 1, 2, 3)).count(2), std::runtime_error) << "more than is there";
}

TEST(BytesTest, Base64) {
  const std::pair<std::string, const char*> cases[] = {
      {"", ""},        {"f", "Zg=="},        {"fo", "Zm8="},
      {"foo", "Zm9v"}, {"foob", "Zm9vYg=="}, {std::string("\0\xff\xfe", 3), "AP/+"}};
  for (const auto& [bytes, text] : cases) {
    EXPECT_EQ(toBase64(bytes), text);
    EXPECT_EQ(fromBase64(text), bytes);
  }
  for (const char* text : {"Zg", "Zg=", "Z===", "====", "Zm 9", "Z=9v"})
    EXPECT_THROW(fromBase64(text), std::runtime_error) << text;
}

}  // namespace
