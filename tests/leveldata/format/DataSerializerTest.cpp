/*
 * Sends small records through the binary form and the text form and checks what comes back, then
 * feeds the readers input that is ill-typed, out of order, cut short, damaged or marked as newer.
 * Each record lists its fields in a static description, and a family ties numbers and names to the
 * kinds of animal, so that a pointer to the base comes back as the right kind. Tests copy a filled
 * zoo, or build a DataObject tree by hand, turn it into bytes and read them into a record with
 * known defaults. A default that is still in place afterwards shows that the field was left alone.
 */
#include "leveldata/format/DataSerializer.h"

#include "engine/base/Console.h"
#include "engine/scene/Object.h"
#include "leveldata/format/DataObject.h"
#include "leveldata/format/DataSerializerHelpers.h"
#include "leveldata/format/DataSerializerPool.h"
#include "leveldata/format/RecordText.h"
#include "tests/support/EngineTest.h"
#include "tests/support/Hex.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

enum class Mood { Calm, Wild };
const Names& names(Mood) {
  static const Names table{{"Calm", Mood::Calm}, {"Wild", Mood::Wild}};
  return table;
}

struct Animal {
  virtual ~Animal() = default;
  std::string name;
  static const Record description;
  static const Family family;
};
struct Bird : Animal {
  float wings = 2;
  static const Record description;
};
const Record Animal::description = Record::of<Animal>("Animal").field("name", &Animal::name);
// Bird names Animal as its base, so the name of a bird is stored along with its wings.
const Record Bird::description = Record::of<Bird, Animal>("Bird").field("wings", &Bird::wings);
// The number marks the kind in a DataObject, the word marks it in text as the kind attribute. A
// number outside 3 and 7, such as the 5 used below, builds no animal.
const Family Animal::family = Family::of<Animal>().member<Animal>(3, "beast").member<Bird>(7, "bird");

struct Zoo {
  int count = 4;
  float price = 2.5f;
  Vec3 gate{1, 2, 3};
  Mood mood = Mood::Wild;
  Rgba8 colour;
  std::vector<Vec3> trees;
  std::vector<float> pose;
  std::vector<std::string> signs;
  std::shared_ptr<Animal> star;
  std::vector<std::shared_ptr<Animal>> animals;
  static const Record description;
};
const Record Zoo::description =
    Record::of<Zoo>("Zoo")
        .field("count", &Zoo::count)
        .field("price", &Zoo::price)
        .field("gate", &Zoo::gate)
        .field("mood", &Zoo::mood)
        .field("colour", &Zoo::colour)
        .field("trees", &Zoo::trees)
        .field("pose", &Zoo::pose)
        .field("signs", &Zoo::signs)
        .field("star", &Zoo::star)
        .field("animals", &Zoo::animals);
const auto& kZoos = DefaultDataSerializableFactory<Zoo>::Instance;

struct Tower {
  int width = 0, height = 0;
  bool isHigh = false;
  static const Record description;
};
// The height counts just when isHigh is true, although its value may stand before isHigh in the
// data.
const Record Tower::description =
    Record::of<Tower>("Tower")
        .field("width", &Tower::width)
        .field("isHigh", &Tower::isHigh)
        .fieldIf(&Tower::isHigh, "height", &Tower::height);

struct CountedBird {
  // Counts default constructions, which shows how many birds a reader makes before it gives up.
  CountedBird() { ++made; }
  static inline int made = 0;
  int weight = 0;
  static const Record description;
};
const Record CountedBird::description =
    Record::of<CountedBird>("CountedBird").field("weight", &CountedBird::weight);

struct Flock {
  std::vector<CountedBird> birds;
  static const Record description;
};
const Record Flock::description = Record::of<Flock>("Flock").field("birds", &Flock::birds);

// The values differ from the defaults, so a field lost on the way shows up in a comparison. The
// signs hold a lone blank and a "<", which text must keep, and 0.1f has no exact binary value, so
// it must be printed with enough digits.
Zoo fullZoo() {
  Zoo zoo{.count = -7, .price = 0.1f, .gate = {4, 5, 6}, .mood = Mood::Calm, .colour = {1, 2, 3, 255}};
  zoo.trees = {{1, 2, 3}, {4, 5, 6}};
  zoo.pose = {1, 2, 3};
  zoo.signs = {"exit", " ", "a < b"};
  auto bird = std::make_shared<Bird>();
  bird->name = "鸟", bird->wings = 3;
  zoo.star = bird;
  zoo.animals = {std::make_shared<Animal>(), nullptr, bird};
  return zoo;
}

struct DataSerializerTest : EngineTest {
  // A zoo filled from a tree written by hand.
  static Zoo read(const DataObject& object) {
    // Starts from the defaults, so a field that the tree lacks or that does not fit keeps them.
    Zoo zoo;
    DataSerializer::Deserialize(zoo, DataObject::ToBytes(object));
    return zoo;
  }
};

template <class T>
concept CanBeReadInto = requires(T& record) {
  DataSerializer::Deserialize(record, "");
};
// A const record must be turned down at compile time, not at run time.
static_assert(CanBeReadInto<Zoo> && !CanBeReadInto<const Zoo>);

TEST_F(DataSerializerTest, RecordsOfAFamilyKeepTheirKind) {
  Zoo zoo = fullZoo();
  for (bool asText : {false, true}) {
    auto copy = asText ? RecordText::read(RecordText::write(zoo, kZoos), "zoo", kZoos).as<Zoo>()
                       : DataSerializer::Deserialize(DataSerializer::Serialize(zoo), kZoos).as<Zoo>();
    // Three entries went in: an animal, a null and a bird. The null is dropped in both forms,
    // which leaves two.
    EXPECT_EQ(copy->animals.size(), 2u) << "none is left out";
    EXPECT_EQ(std::dynamic_pointer_cast<Bird>(copy->star)->wings, 3);
    // Puts the null back at its old index 1, so that the whole copy can be compared with the
    // original.
    copy->animals.insert(copy->animals.begin() + 1, nullptr);
    EXPECT_TRUE(equalValues(typeOf<Zoo>(), &zoo, copy.get())) << RecordText::write(*copy, kZoos);
  }
  // Asking for a type other than the one that was read throws, instead of giving a null pointer.
  EXPECT_THROW(
      DataSerializer::Deserialize(DataSerializer::Serialize(zoo), kZoos).as<Bird>(), std::runtime_error);
}

TEST_F(DataSerializerTest, WhatDoesNotFitLeavesTheField) {
  DataObject object;
  const float four[] = {9, 9, 9, 9}, seven[] = {1, 2, 3, 4, 5, 6, 7};
  object.SetFloat("count", 9);
  object.SetInt("price", 9);
  object.SetFloatArray("gate", four);
  // Seven floats make two whole points; the seventh is left over and dropped. The four floats for
  // gate are refused altogether, since a single point needs exactly three.
  object.SetFloatArray("trees", seven);
  Zoo zoo = read(object);
  EXPECT_EQ(zoo.count, 4);
  EXPECT_EQ(zoo.price, 2.5f);
  EXPECT_EQ(zoo.gate, Vec3(1, 2, 3));
  EXPECT_EQ(zoo.mood, Mood::Wild) << "missing";
  EXPECT_EQ(zoo.trees.size(), 2u);
}

TEST_F(DataSerializerTest, UnknownKindsAndNames) {
  DataObject stranger, object;
  stranger.type = 5;
  object.SetDataObject("star", &stranger);
  object.SetInt("count", 2);
  Zoo zoo = read(object);
  EXPECT_FALSE(zoo.star);
  EXPECT_EQ(zoo.count, 2) << "reading goes on";
  EXPECT_THAT(logged(), ElementsAre("Unable to build IDataSerializableObject of type 5"));

  // An unknown kind is logged and skipped, but an unknown name of an enum value throws.
  object.SetString("mood", "Angry");
  EXPECT_THROW(read(object), std::runtime_error);
  EXPECT_EQ(read(DataObject()).count, 4) << "an error leaves nothing behind";
}

// Values may come in any order, also before the one that says whether they count.
TEST_F(DataSerializerTest, OrderDoesNotMatter) {
  DataObject object;
  // The height comes before the flag that makes it count, and width is set twice, first to 8 and
  // then to 9.
  object.SetInt("height", 7), object.SetInt("width", 8), object.SetInt("isHigh", 1),
      object.SetInt("width", 9);
  Tower tower;
  DataSerializer::Deserialize(tower, DataObject::ToBytes(object));
  EXPECT_EQ(tower.height, 7);
  EXPECT_EQ(tower.width, 8) << "the first of a key holds";
  EXPECT_THAT(logged(), ElementsAre("Duplicated key: width", "Duplicated key: width"));

  // Without isHigh the flag stays false, so the height of 7 is ignored. The tower is reset first
  // because reading leaves fields without data as they were.
  DataObject low;
  low.SetInt("height", 7);
  tower = {};
  DataSerializer::Deserialize(tower, DataObject::ToBytes(low));
  EXPECT_EQ(tower.height, 0);

  // The tower still has width 0 and isHigh false from the step before, so both expected values
  // must come from these bytes.
  DataSerializer::Deserialize(
      tower, bytes("00 10 00 00 00 00 00 00 65 00 00 00 05 77 69 64 74 68 "
                   "65 00 00 00 06 69 73 48 69 67 68 e7 03 00 00"));
  EXPECT_TRUE(tower.isHigh) << "the layout without a list of texts";
  EXPECT_EQ(tower.width, 1);
}

TEST_F(DataSerializerTest, DamageChangesNothing) {
  std::string bytes = DataSerializer::Serialize(fullZoo());
  // Tries each shorter length, starting with the empty string. The stored count is -7, so a 4
  // afterwards shows that nothing reached the record, even where the cut lies behind the count.
  for (std::size_t size = 0; size < bytes.size(); ++size) {
    Zoo zoo;
    EXPECT_THROW(DataSerializer::Deserialize(zoo, bytes.substr(0, size)), std::runtime_error);
    EXPECT_EQ(zoo.count, 4);
  }
}

// A damaged count of long records would otherwise fill the memory before the damage is met.
TEST_F(DataSerializerTest, DamageCostsNoMemory) {
  Flock flock{.birds = std::vector<CountedBird>(100)};
  std::string bytes = DataSerializer::Serialize(flock);
  // The number of birds, 100 or 0x64, as four bytes with the lowest first. The explicit length is
  // needed because the text contains zero bytes. If the pattern were not found, at() would throw
  // on the next line.
  std::size_t count = bytes.find(std::string("\x64\0\0\0", 4));
  bytes.at(count) = 110;
  // Forgets the 100 birds made for the flock above. The count now claims 110, and it must be
  // refused before a single bird is built.
  CountedBird::made = 0;
  EXPECT_THROW(DataSerializer::Deserialize(bytes, DefaultDataSerializableFactory<Flock>::Instance),
               std::runtime_error);
  EXPECT_EQ(CountedBird::made, 0);
}

TEST_F(DataSerializerTest, NothingFromANewerVersion) {
  std::string newer = DataSerializer::Serialize(fullZoo());
  // A first byte of 2 marks data that this reader leaves alone: it yields no object, changes no
  // record and logs nothing, whereas damaged data throws.
  newer[0] = 2;
  EXPECT_FALSE(DataSerializer::Deserialize(newer, kZoos));
  Zoo zoo;
  DataSerializer::Deserialize(zoo, newer);
  EXPECT_EQ(zoo.count, 4);
  EXPECT_THAT(logged(), ElementsAre());
}

TEST_F(DataSerializerTest, PosesFitIntoTenFloats) {
  Object &one = Object::create("one"), &other = Object::create("other");
  one.setLocalPosition({1, 2, 3}), one.setLocalScale({4, 5, 6}), one.setLocalRotation({0, 1, 0, 0});
  Zoo zoo;
  // Position and scale take three floats each and the rotation takes four, which makes ten.
  zoo.pose = DataSerializerHelpers::Serialize(one);
  auto copy = DataSerializer::Deserialize(DataSerializer::Serialize(zoo), kZoos).as<Zoo>();
  DataSerializerHelpers::DeserializeTransform(copy->pose, other);
  // Nine floats are one too few, so they are ignored. Had they been applied, zeros would have
  // replaced the values checked below.
  DataSerializerHelpers::DeserializeTransform(std::vector<float>(9), other);
  EXPECT_EQ(other.localPosition(), Vec3(1, 2, 3));
  EXPECT_EQ(other.localScale(), Vec3(4, 5, 6));
  EXPECT_EQ(other.localRotation(), (Quat{0, 1, 0, 0}));
}

TEST_F(DataSerializerTest, PoolsGrowByWhatIsMissing) {
  // The pools are shared, so what earlier tests left in them would change the counts.
  DataSerializerPool::EmptyAllPools();
  Zoo zoo;
  zoo.animals.assign(5, std::make_shared<Animal>());
  // Each pass needs six DataObjects, one for the zoo and five for its animals. The second pass
  // finds them in the pool; otherwise the statistics would show twelve.
  for (int i = 0; i < 2; ++i) DataSerializer::Deserialize(DataSerializer::Serialize(zoo), kZoos);
  std::vector<std::string> lines;
  // The callback holds a reference to lines, so it is unsubscribed before that list goes away.
  int subscription =
      Console::subscribe([&](const Console::Message& message) { lines.push_back(message.text); });
  DataSerializerPool::LogStats();
  Console::unsubscribe(subscription);
  EXPECT_THAT(lines, ElementsAre("Allocated DataObject: 6", "Allocated float[2]: 0", "Allocated float[3]: 0",
                                 "Allocated float[4]: 0", "Allocated int[4]: 1"));
}

TEST_F(DataSerializerTest, TextErrorsNameTheirLine) {
  const std::pair<const char*, const char*> cases[] = {
      {"<Zoo>\n<star kind=\"fish\"/></Zoo>", "zoo.xml:2: kind \"fish\" is none of beast, bird"},
      {"<Zoo\n count=\"many\"/>", "zoo.xml:1: \"many\" does not read as int"},
      {"<Zoo>\n\n<animals><Animal kind=\"bird\" weight=\"2\"/></animals></Zoo>",
       "zoo.xml:3: Bird has no field \"weight\""},
      {"<Zoo>\n<animals>\n  a lion\n</animals></Zoo>",
       "zoo.xml:3: text has no meaning in <animals>: it is a list of <Animal>"},
      {"<Zoo>\n<animals><Animal kind=\"bird\">a hen</Animal></animals></Zoo>",
       "zoo.xml:2: text has no meaning in <Animal>"},
      {"<Zoo>\n<animals><Star/></animals></Zoo>", "zoo.xml:2: <Star> stands in a list of <Animal>"},
      {"<Zoo count=\"1\">\n<count>2</count></Zoo>", "zoo.xml:1: \"count\" stands here twice"},
      {"<Bird/>", "zoo.xml:1: <Bird> cannot stand here"},
      {"<Zoo>\n</Cage>", "zoo.xml:2: "},
  };
  for (const auto& [text, problem] : cases) {
    try {
      RecordText::read(text, "zoo.xml", kZoos);
      // Reached when reading did not throw; without it, a text that is wrongly accepted would pass
      // unnoticed.
      ADD_FAILURE() << text;
    } catch (const std::runtime_error& error) {
      EXPECT_THAT(error.what(), HasSubstr(problem));
    }
  }
}

}  // namespace
