/*
 * Checks how lists and nested records are found from their descriptions and the marks on their
 * fields. The search goes from a tree into its branches, joins the names on the way and skips a
 * pointer that is null. Single values are looked up by name and type, with a fallback.
 */
#include "leveldata/format/ReflectionUtils.h"

#include <gmock/gmock.h>

#include "leveldata/format/DataSerializable.h"

namespace {

struct Leaf {
  int size = 3;
  static const Record description;
};
const Record Leaf::description = Record::of<Leaf>("Leaf").field("size", &Leaf::size);
const auto& kLeaves = DefaultDataSerializableFactory<Leaf>::Instance;

struct Branch {
  std::vector<Leaf> greenLeaves{2}, hidden;
  static const Record description;
};
// A mark belongs to the field named just before it, so hidden stays unmarked and is not found.
const Record Branch::description =
    Record::of<Branch>("Branch")
        .field("greenLeaves", &Branch::greenLeaves)
        .mark(DataSerializable{.factory = &kLeaves, .editable = false})
        .field("hidden", &Branch::hidden);

struct Tree {
  std::vector<Leaf> fallen;
  std::shared_ptr<Branch> topBranch, noBranch;
  Branch lowBranch;
  static const Record description;
};
const Record Tree::description =
    Record::of<Tree>("Tree")
        .field("topBranch", &Tree::topBranch)
        .field("fallen", &Tree::fallen)
        .mark(DataSerializable{.factory = &kLeaves})
        .field("noBranch", &Tree::noBranch)
        .field("lowBranch", &Tree::lowBranch)
        .mark(DataSerializable{.inlineEditing = false});

TEST(ReflectionUtilsTest, ListsOfARecordAndOfThoseInsideIt) {
  Tree tree;
  tree.topBranch = std::make_shared<Branch>();
  std::vector<std::string> names;
  // The order is that of the fields, so the list inside topBranch comes before fallen.
  for (const auto& info : ReflectionUtils::GetArrayFields(tree)) {
    names.push_back(info.niceFieldName);
    EXPECT_EQ(info.factory, &kLeaves);
    // The tree's own list may be edited; those inside a branch may not, as their mark says.
    EXPECT_EQ(info.editable, info.data.description().name() == "Tree");
  }
  EXPECT_THAT(names, testing::ElementsAre("Top Branch.Green Leaves", "Fallen", "Low Branch.Green Leaves"));

  // The mark against inline editing puts lowBranch here, yet its list is still found above.
  auto single = ReflectionUtils::GetNonInlineFields(tree);
  ASSERT_EQ(single.size(), 1u);
  EXPECT_EQ(single[0].niceFieldName, "Low Branch");
}

TEST(ReflectionUtilsTest, ValuesByNameAndExactType) {
  Leaf leaf{7};
  EXPECT_EQ(ReflectionUtils::GetFieldValue(leaf, "size", 0), 7);
  // The field is an int, so asking with a float gives the fallback and not a converted 7.
  EXPECT_EQ(ReflectionUtils::GetFieldValue(leaf, "size", 0.5f), 0.5f);
  EXPECT_EQ(ReflectionUtils::GetFieldValue(leaf, "weight", 1), 1);
  EXPECT_EQ(ReflectionUtils::GetFieldValue(IDataSerializable(), "size", 1), 1);
  EXPECT_THAT(kLeaves.GetTypes(), testing::ElementsAre(testing::Pair(0, "默认")));
  // An unlisted number still gives a leaf with default values.
  EXPECT_EQ(kLeaves.GetInstance(7).as<Leaf>()->size, 3);
}

}  // namespace
