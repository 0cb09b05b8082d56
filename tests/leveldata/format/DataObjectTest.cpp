/*
 * Pins down the bytes of a DataObject and how old, new and damaged streams are read. Values are
 * set by key, ToBytes writes a table of texts followed by the values, and FromBytes builds a tree
 * that points into the bytes it was given. The bytes therefore have to outlive the tree. A getter
 * returns the fallback it is given when the key is absent or holds another kind of value.
 */
#include "leveldata/format/DataObject.h"

#include <list>

#include "leveldata/format/DataSerializerPool.h"
#include "tests/support/EngineTest.h"
#include "tests/support/Hex.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

struct DataObjectTest : EngineTest {
  // This body runs before m_streams is destroyed, so the objects go back to the pool while their
  // bytes still exist.
  ~DataObjectTest() override { DataSerializerPool::ReturnAllAllocatedObjects(); }

  // The tree points into the bytes, so they stay.
  const DataObject* read(const std::string& stream) {
    return DataObject::FromBytes(m_streams.emplace_back(bytes(stream)));
  }

  // The bytes are gone after the call, which does no harm because the tree is not kept.
  static std::string errorOf(const std::string& stream) {
    try {
      DataObject::FromBytes(bytes(stream));
    } catch (const std::runtime_error& error) {
      return error.what();
    }
    return "none";
  }

 private:
  // A list never moves its strings when it grows. A vector might, and short texts would then leave
  // the earlier trees pointing at old memory.
  std::list<std::string> m_streams;
};

TEST_F(DataObjectTest, BytesFollowTheFormat) {
  DataObject object;
  object.type = 1;
  EXPECT_EQ(hex(DataObject::ToBytes(object)), "01 10 00 00 00 00 00 00 01 00 e7 03");

  object.type = 0;
  object.SetInt("a", 5);
  // The value "a" is also the first key, so the table holds two texts and not three: equal texts
  // are stored once and named by their place.
  object.SetString("b", "a");
  std::string stream =
      "01 10 00 00 02 00 00 00 01 61 01 62 00 00 "
      "00 00 00 00 05 00 00 00 02 00 01 00 00 00 e7 03";
  EXPECT_EQ(hex(DataObject::ToBytes(object)), stream);
  const DataObject* back = read(stream);
  ASSERT_EQ(back->data().size(), 2u);
  EXPECT_EQ(back->data()[0].key, "a");
  EXPECT_EQ(back->GetInt("a", 0), 5);
  EXPECT_EQ(back->GetString("b", ""), "a");
}

TEST_F(DataObjectTest, EveryKindReadsBack) {
  DataObject inner, object;
  inner.SetInt("minus", -1);
  const int ints[] = {7, 8, 9};
  const float floats[] = {0.5f, 2};
  object.SetInt("none", 0), object.SetInt("one", 1), object.SetInt("two", 2);
  object.SetFloat("zero", 0);
  object.SetString("text", "直线");
  object.SetDataObject("object", &inner);
  object.SetIntArray("ints", ints), object.SetFloatArray("floats", floats);
  const std::string_view texts[] = {"直线", ""};
  const DataObject* const objects[] = {&inner, nullptr, &inner};
  object.SetStringArray("texts", texts), object.SetDataObjectArray("objects", objects);
  object.SetDataObject("nothing", nullptr);
  std::string stream = DataObject::ToBytes(object);
  // The length counts bytes and not characters: these two characters take three bytes each in
  // UTF-8, so it is 6.
  EXPECT_THAT(hex(stream), HasSubstr("06 e7 9b b4 e7 ba bf"));

  const DataObject& read = *DataObject::FromBytes(stream);
  // The fallback 5 is none of the numbers stored, so a key that was lost could not pass unnoticed.
  EXPECT_EQ(read.GetInt("none", 5), 0);
  EXPECT_EQ(read.GetInt("one", 5), 1);
  EXPECT_EQ(read.GetInt("two", 5), 2);
  EXPECT_EQ(read.GetFloat("zero", 5), 0);
  EXPECT_EQ(read.GetString("text", ""), "直线");
  EXPECT_EQ(read.GetDataObject("object", nullptr)->GetInt("minus", 0), -1);
  EXPECT_THAT(read.GetIntArray("ints", {}), ElementsAre(7, 8, 9));
  EXPECT_THAT(read.GetFloatArray("floats", {}), ElementsAre(0.5f, 2));
  EXPECT_THAT(read.GetStringArray("texts", {}), ElementsAre("直线", ""));
  // The empty place in the middle is dropped, so three objects become two and the last one moves
  // from index 2 to 1.
  EXPECT_EQ(read.GetDataObjectArray("objects", {}).size(), 2u) << "none is left out";
  EXPECT_FALSE(read.FindValue("nothing"));
  EXPECT_EQ(read.GetFloat("one", 5), 5) << "no conversion between kinds";
}

TEST_F(DataObjectTest, OlderAndNewerStreams) {
  const DataObject* old = read("00 10 00 00 00 00 00 00 65 00 00 00 01 61 e7 03 00 00");
  EXPECT_EQ(old->GetInt("a", 0), 1);
  // A stream from a newer format gives null and does not throw, so whoever reads one has to check
  // for it.
  EXPECT_EQ(read("02 10 00 00"), nullptr);
  const DataObject* skipping = read("01 10 00 00 00 00 00 00 00 00 32 00 e6 03 e7 03");
  EXPECT_TRUE(skipping->data().empty()) << "unknown tags are skipped";
}

TEST_F(DataObjectTest, FirstOfARepeatedKeyAnswers) {
  DataObject object;
  for (int i = 1; i <= 3; ++i) object.SetInt("a", i);
  object.SetInt("b", 4);
  EXPECT_THAT(logged(), ElementsAre("Duplicated key: a", "Duplicated key: a"));
  // Repeated keys are reported but kept: three times "a" and once "b" make four entries.
  EXPECT_EQ(object.data().size(), 4u);
  EXPECT_EQ(object.GetInt("a", 0), 1);
  // Asked twice in a row, because a search that went on from its last hit would answer 2 here.
  EXPECT_EQ(object.GetInt("a", 0), 1);
  EXPECT_EQ(object.GetInt("b", 0), 4);
}

TEST_F(DataObjectTest, HoldsTenThousandTexts) {
  std::vector<std::string> numbers;
  for (int i = 0; i < 10000; ++i) numbers.push_back(std::to_string(i));
  std::vector<std::string_view> texts(numbers.begin(), numbers.end());
  DataObject most, tooMany;
  // The key takes a place in the table too: 9999 texts and "key" make 10000, which still fits,
  // while all the texts make 10001. All of them differ, so none are shared.
  most.SetStringArray("key", std::span(texts).first(9999));
  tooMany.SetStringArray("key", texts);
  std::string stream = DataObject::ToBytes(most);
  EXPECT_EQ(DataObject::FromBytes(stream)->GetStringArray("key", {}).back(), "9998");
  // Too many texts give an empty stream and a message in the log, not an exception.
  EXPECT_EQ(DataObject::ToBytes(tooMany), "");
  EXPECT_THAT(logged(), ElementsAre("TOO MANY KEYS!!!! 10001"));
}

TEST_F(DataObjectTest, DamageIsAnErrorWithItsPlace) {
  // The head is 12 bytes long. A tag and a key of two bytes each follow it in the cases below, so
  // what comes after them is at byte 16, and a count behind four more bytes is at byte 20.
  const std::string head = "01 10 00 00 01 00 00 00 01 61 00 00 ";  // one text, "a"; type 0
  const std::pair<std::string, std::string> cases[] = {
      {"", "level data ends too early at byte 0"},
      {"01 10 00 00 ff ff ff 7f", "level data has an impossible count of 2147483647 at byte 8"},
      {"01 10 00 00 ff ff ff ff", "level data has an impossible count of -1 at byte 8"},
      {"01 10 00 00 01 00 00 00 05 61", "level data ends too early at byte 9"},
      {"01 10 00 00 01 00 00 00 ff ff ff ff ff 61", "level data has a text of impossible length at byte 13"},
      {head + "65 00 01 00 e7 03", "level data has no text 1 at byte 16"},
      {head + "65 00 ff ff e7 03", "level data has no text -1 at byte 16"},
      {head + "04 00 00 00 00 00 00 40 e7 03", "level data has an impossible count of 1073741824 at byte 20"},
      {head + "07 00 00 00 02 00 00 00 00 00 e7 03", "level data has an impossible count of 2 at byte 20"},
      {head + "65 00 00 00", "level data ends too early at byte 16"},
  };
  for (const auto& [stream, problem] : cases) EXPECT_EQ(errorOf(stream), problem) << stream;

  std::string deep = head;
  // Each round opens another object inside the last. The reader has to stop with an error before a
  // hundred levels, so that a damaged stream cannot use up the stack.
  for (int i = 0; i < 100; ++i) deep += "03 00 00 00 00 00 ";
  EXPECT_THAT(errorOf(deep), HasSubstr("nests too deep"));
}

}  // namespace
