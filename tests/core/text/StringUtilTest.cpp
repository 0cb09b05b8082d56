/*
 * Covers the text helpers: grouping of numbers, dates to and from text, comparison, enum names,
 * Base64, and records read from XML. Fruit and Adjust are small samples that give the enum and
 * record templates something to work on. The last test takes one reader through both modes, first
 * on resources and then on a file that it writes, reads and deletes.
 */
#include "core/text/StringUtil.h"

#include "core/text/XMLReader.h"
#include "core/time/DateUtil.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

enum class Fruit { Apple = 3, Pear = 5 };
// The argument selects the overload by its type and its value is not used. The table is static, so
// the returned reference stays valid.
const Names& names(Fruit) {
  static const Names table{{"Apple", Fruit::Apple}, {"Pear", Fruit::Pear}};
  return table;
}

struct Adjust {
  int level = 0;
  static const Record description;
};
// Ties the element name "level" in the XML to the member.
const Record Adjust::description = Record::of<Adjust>("Adjust").field("level", &Adjust::level);

struct StringUtilTest : EngineTest {};

TEST_F(StringUtilTest, GroupsNumbers) {
  // Grouping stops after two separators, so the leading group keeps the rest: 1234034005 gives
  // 1234,034,005. Lower groups are padded with zeros, as in 1,005.
  const std::pair<int, const char*> whole[] = {
      {999, "999"}, {1000, "1,000"}, {1005, "1,005"}, {1000000, "1,000,000"}, {1234034005, "1234,034,005"}};
  for (auto [number, text] : whole) EXPECT_EQ(StringUtil::FormatNumbers(number), text);
  // Decimals are cut, not rounded: 0.999 gives 0.99. Yet 1.3f, stored slightly below 1.3, must not
  // fall to 1.29. Real numbers get no separators.
  const std::pair<float, const char*> real[] = {
      {3.14159f, "3.14"}, {2.5f, "2.50"}, {7.05f, "7.05"},    {1.3f, "1.30"},           {-0.5f, "-0.50"},
      {0.999f, "0.99"},   {8, "8.00"},    {0.00001f, "0.00"}, {16777216, "16777216.00"}};
  for (auto [number, text] : real) EXPECT_EQ(StringUtil::FormatNumbers(number), text);
}

TEST_F(StringUtilTest, ReadsDates) {
  EXPECT_EQ(StringUtil::FromStringToDate("5/3/2024"), Date(2024, 3, 5));
  // Text that is no date gives the default Date, whereas a well-formed date that does not exist,
  // such as 31 February, throws.
  EXPECT_EQ(StringUtil::FromStringToDate("today"), Date());
  EXPECT_THROW(StringUtil::FromStringToDate("31/2/2024"), std::out_of_range);
  EXPECT_EQ(StringUtil::FromDateToString(Date(2024, 3, 5)), "5/3/2024");

  Date moment(2024, 3, 7, 9, 5, 3);
  EXPECT_EQ(DateUtil::ConvertToStringWithSeconds(moment), "07/03/2024 09:05:03");
  EXPECT_EQ(DateUtil::ConvertToDateTime("07/03/2024 09:05:03"), moment);
  EXPECT_EQ(DateUtil::ConvertToDateTime("07/03/24"), Date());
  EXPECT_EQ(DateUtil::ConvertToInt32("02/01/1970"), 86400);
  // The seconds up to 2100 do not fit into 32 bits, so the result stops at the largest int.
  EXPECT_EQ(DateUtil::ConvertToInt32(Date(2100, 1, 1)), 2147483647);
  // Days count from Sunday as 0. The search begins on the following day, so asking for Thursday on
  // a Thursday gives a date one week later; the time of day is kept.
  EXPECT_EQ(DateUtil::GetNextDateOfDayOfWeek(moment, 4), Date(2024, 3, 14, 9, 5, 3)) << "a Thursday";
  EXPECT_EQ(DateUtil::GetNextDateOfDayOfWeek(moment, 0), Date(2024, 3, 10, 9, 5, 3));
}

TEST_F(StringUtilTest, ComparesAndFilters) {
  EXPECT_EQ(StringUtil::Compare("Ab", "aB"), 0);
  // By character code "A" (65) would come before "a" (97); here lower case sorts first, hence 1.
  EXPECT_EQ(StringUtil::Compare("Ab", "aB", false), 1);
  EXPECT_TRUE(StringUtil::EnumContainsString<Fruit>("pear", true));
  EXPECT_EQ(StringUtil::GetEnumValueFromString<Fruit>("pear", -1, true), 5);
  EXPECT_EQ(StringUtil::GetEnumValueFromString<Fruit>("pear", -1, false), -1);
  // The second list says what may stay; order and duplicates come from the first.
  EXPECT_THAT(StringUtil::FilterStringArray({"b", "a", "c", "b"}, {"a", "b"}), ElementsAre("b", "a", "b"));
  std::vector<std::string> words = {"b", "C", "a"};
  StringUtil::SortStringArray(words);
  EXPECT_THAT(words, ElementsAre("a", "b", "C"));
  // One question mark stands for each UTF-16 unit: the Chinese character is one unit, the emoji a
  // pair.
  EXPECT_EQ(StringUtil::ASCIIGetBytes("a灯b😀"), "a?b??");
  EXPECT_EQ(StringUtil::DecodeFrom64(StringUtil::EncodeTextTo64("a灯b")), "a?b");
  EXPECT_EQ(StringUtil::DecodeFrom64(StringUtil::EncodeTo64("a\xff")), "a?");
}

TEST_F(StringUtilTest, ReadsRecordsAmongTheResources) {
  using Reader = XMLReader<std::vector<Adjust>>;
  ContentFolder content;
  content.write("data/Adjust.xml", "<ArrayOfAdjust><Adjust><level>3</level></Adjust></ArrayOfAdjust>");
  content.write("data/Broken.xml", "<ArrayOfAdjust><Adjust><level>x</level></Adjust></ArrayOfAdjust>");
  EXPECT_EQ(Reader::ImportXMLDataInPlayingMode("data/Adjust.xml")->at(0).level, 3);
  EXPECT_FALSE(Reader::ImportXMLDataInPlayingMode("data/Missing"));
  // The extension may be left out. A missing file gives an empty result, a file with an unreadable
  // number throws.
  EXPECT_ANY_THROW(Reader::ImportXMLDataInPlayingMode("data/Broken"));

  Reader file(content.path().string(), "own.xml");
  EXPECT_FALSE(file.ImportXMLDataInEditorMode());
  file.ExportXMLDataInEditorMode({{.level = 4}, {.level = 5}});
  EXPECT_EQ(file.ImportXMLDataInEditorMode()->at(1).level, 5);
  file.DeleteXMLData();
  EXPECT_FALSE(file.ImportXMLDataInEditorMode());
}

}  // namespace
