/*
 * Records are written as XML and read back through their descriptions, which tie the name of an
 * element to a member. Reading builds new values and hands them over only if the whole text is
 * good: unknown elements are skipped and missing ones get defaults, but a wrong root or an
 * unreadable value throws and leaves the target as it was. The last tests cover rotations as text
 * and the limit on logged remarks.
 */
#include "engine/storage/XmlRecords.h"

#include "tests/support/EngineTest.h"

namespace {

using testing::HasSubstr;

enum class Sort { Weapon, Hat };
// The parameter only selects the overload for this enum.
const Names& names(Sort) {
  static const Names table{{"武器", Sort::Weapon}, {"帽子", Sort::Hat}};
  return table;
}

struct Ware {
  int id = 0;
  std::string name = "nameless";
  float price = 1.5f;
  bool isNew = false;
  Sort sort = Sort::Weapon;
  std::vector<int> levels;
  static const Record description;
};
// The names of elements come from here, not from the members: `name` is written as <Name>.
const Record Ware::description =
    Record::of<Ware>("Ware")
        .field("id", &Ware::id)
        .field("Name", &Ware::name)
        .field("price", &Ware::price)
        .field("isNew", &Ware::isNew)
        .field("sort", &Ware::sort)
        .field("levels", &Ware::levels);

// Returns the message of the failure, or "none" if the text was read. The ware with id 7 must
// survive a failure untouched.
std::string problemOf(const std::string& text) {
  std::vector<Ware> wares{{.id = 7}};
  try {
    readXml(text, wares, "wares.xml");
  } catch (const std::exception& problem) {
    EXPECT_EQ(wares.size(), 1u);
    EXPECT_EQ(wares[0].id, 7);
    return problem.what();
  }
  return "none";
}

TEST(XmlRecordsTest, TablesReadBack) {
  // The first name needs escaping and has a space and a line break at its ends. The second is
  // empty and must not come back as "nameless".
  std::vector<Ware> wares{
      {.id = 1, .name = " <灯笼> & \"more\"\n", .price = 0.1f, .isNew = true, .sort = Sort::Hat},
      {.id = -2, .name = "", .levels = {1, 2, 3}}};
  std::string text = writeXml(wares);
  EXPECT_THAT(text, HasSubstr("<ArrayOfWare>"));
  EXPECT_THAT(text, HasSubstr("<int>2</int>"));
  std::vector<Ware> read;
  readXml(text, read);
  EXPECT_TRUE(equalValues(typeOf<std::vector<Ware>>(), &wares, &read)) << text << writeXml(read);

  std::vector<std::string> words{"a", ""}, readWords;
  EXPECT_THAT(writeXml(words), HasSubstr("<ArrayOfString>"));
  readXml(writeXml(words), readWords);
  EXPECT_EQ(readWords, words);
}

TEST(XmlRecordsTest, IgnoresTheUnknownAndKeepsDefaults) {
  std::vector<Ware> wares;
  // The spaces around 5 are ignored, an unknown element is skipped with what it contains, and an
  // empty <Ware/> is a record of defaults.
  readXml(R"(<?xml version="1.0" encoding="utf-8"?>
      <ArrayOfWare xmlns:xsi="http://www.w3.org/2001/XMLSchema-instance">
        <!-- a comment --><Note>ignored</Note>
        <Ware><id> 5 </id><unknown><deep>x</deep></unknown></Ware>
        <Ware/>from an older version
      </ArrayOfWare>)",
          wares);
  ASSERT_EQ(wares.size(), 2u);
  EXPECT_EQ(wares[0].id, 5);
  EXPECT_EQ(wares[0].name, "nameless");

  Ware one{.id = 3, .price = 9};
  readXml("<Ware><id>4</id></Ware>", one);
  EXPECT_EQ(one.id, 4);
  EXPECT_EQ(one.price, 1.5f) << "a new record, not the old one changed";
}

TEST(XmlRecordsTest, RefusesTheWholeText) {
  EXPECT_EQ(problemOf("<ArrayOfItem/>"), "wares.xml has <ArrayOfItem> for its root, not <ArrayOfWare>");
  EXPECT_EQ(problemOf("<ArrayOfWare><Ware><id>1</id></Ware>\n<Ware><id>many</id></Ware></ArrayOfWare>"),
            "wares.xml:2: \"many\" does not read as int");
  EXPECT_THAT(problemOf("<ArrayOfWare><Ware><sort>Shoe</sort></Ware></ArrayOfWare>"), HasSubstr("Shoe"));
  EXPECT_EQ(
      problemOf("<!DOCTYPE a [<!ENTITY b \"c\">]><ArrayOfWare/>"), "wares.xml declares a document type");
  for (const char* broken : {"", "no XML", "<ArrayOfWare><Ware>", "<html><body>Log in</body></html>"})
    EXPECT_NE(problemOf(broken), "none") << broken;
}

TEST(XmlRecordsTest, RotationsAreAnglesOrAsTheyAreStored) {
  Quat angles, stored;
  ASSERT_TRUE(parseValue(typeOf<Quat>(), "0 90 0", &angles));
  // Prints the parsed rotation and reads it again. This must be exact, while the turn from angles
  // is only compared within a tolerance.
  ASSERT_TRUE(parseValue(typeOf<Quat>(), printValue(typeOf<Quat>(), &angles), &stored));
  EXPECT_LT(distance(angles * kForward, kRight), 1e-5f);
  EXPECT_EQ(stored, angles);
  // A single number is no rotation.
  EXPECT_FALSE(parseValue(typeOf<Quat>(), "90", &angles));
}

struct XmlRemarksTest : EngineTest {};

// Each line of the log names a place, which takes long to find in a long text.
TEST_F(XmlRemarksTest, ADamagedTextFillsNoLog) {
  std::string text = "<Ware>";
  // Each unknown element has its own name and line, so none is a mere repetition of another. Still
  // only 20 lines are logged, and the id at the end is read.
  for (int i = 0; i < 20'000; ++i) text += fmt::format("<unknown{}/>\n", i);
  Ware one;
  readXml(text + "<id>4</id></Ware>", one);
  EXPECT_EQ(one.id, 4);
  EXPECT_EQ(logged().size(), 20u);
}

}  // namespace
