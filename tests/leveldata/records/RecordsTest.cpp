/*
 * Fills records by walking their descriptions, writes them as bytes and as text, and checks that
 * reading gives the same record back. fill and fillFields call each other to reach nested records,
 * pointers and lists, and share one running number. The remaining tests use single records for
 * what the round trip does not show: keys that depend on another field, enumerations under several
 * names, and a copy that spares a scene object.
 */
#include "engine/base/Type.h"
#include "leveldata/format/DataObject.h"
#include "leveldata/format/DataSerializer.h"
#include "leveldata/format/RecordText.h"
#include "leveldata/records/BuildGroupData.h"
#include "leveldata/records/ObstacleGroupData.h"
#include "leveldata/records/RecordFactories.h"
#include "tests/support/EngineTest.h"
#include "tests/support/Hex.h"

namespace {

using testing::HasSubstr;
using testing::Not;

using Kind = Type::Kind;

// Declared ahead because fill calls it for nested records, while it calls fill for each field.
void fillFields(const Record& record, void* value, int& number);

// Gives a field a value that differs from every default and from the values of the other fields.
void fill(const Type& type, void* value, int& number) {
  // Counted by reference through the whole record, so neighbours never get the same number. A
  // nested record or list uses up one number itself before its contents do.
  ++number;
  auto floats = static_cast<float*>(value);
  // Runs before the kind is looked at and does nothing for types without floats. With number 5, a
  // type of three floats becomes 5, 5.1, 5.2, so swapped components show up.
  for (int i = 0; i < floatCount(type); ++i) floats[i] = number + i * 0.1f;
  switch (type.kind) {
    // The number cannot be stored in a bool, so the value is flipped, which always differs from
    // what was there.
    case Kind::Bool:
      *static_cast<bool*>(value) = !*static_cast<bool*>(value);
      break;
    case Kind::Int:
      *static_cast<int*>(value) = number;
      break;
    // The angle brackets have to be escaped in the text form, and the first character takes
    // several bytes in UTF-8, so both forms are tried with awkward content.
    case Kind::Text:
      *static_cast<std::string*>(value) = fmt::format("名 <{}>", number);
      break;
    // Only listed values have a name to be written under, so the last entry is taken instead of
    // the number.
    case Kind::Enumeration:
      type.setNumber(value, type.names().entries().back().value);
      break;
    // Only the first channel carries the number, and it wraps at 256: 257 is stored as 1.
    case Kind::Rgba8:
      *static_cast<Rgba8*>(value) = {std::uint8_t(number), 2, 3, 4};
      break;
    case Kind::Record:
      fillFields(*type.record, value, number);
      break;
    // The pointer gets a new object of the family's last member type. That type's own description
    // is then used to fill it, so the fields of the concrete type are covered too.
    case Kind::Pointer: {
      const Family::Member& last = type.family().members().back();
      last.create(value);
      fillFields(*last.record, type.held(value).record, number);
      break;
    }
    // Two elements with different numbers reveal a list that comes back short or in another order.
    case Kind::List:
      type.resize(value, 2);
      for (int i = 0; i < 2; ++i) fill(*type.element, type.at(value, i), number);
      break;
    // Types made of floats were already filled by the loop above. A kind that has neither a case
    // here nor floats stops the test, so it cannot slip through unfilled.
    default:
      ASSERT_GT(floatCount(type), 0);
  }
}

void fillFields(const Record& record, void* value, int& number) {
  record.each([&](const Field& field) {
    field.edit(value, [&](void* inner) { fill(*field.type, inner, number); });
  });
}

struct RecordsTest : EngineTest {};

// Writes and reads every record of the factories' table as bytes and as text: a new one, and one in which each field has
// changed.
TEST_F(RecordsTest, AllReadBack) {
  // Every type of every factory runs twice, so a record added to the table is tested without a
  // change here.
  for (const auto& [name, factory] : RecordFactories::all())
    for (const auto& [type, label] : factory.GetTypes())
      for (bool isFull : {false, true}) {
        SCOPED_TRACE(fmt::format("{} {} {}", name, label, isFull ? "full" : "new"));
        IDataSerializable record = factory.GetInstance(type);
        // Starts at zero for each record, which keeps its values the same whatever else the table
        // holds.
        int number = 0;
        if (isFull) fillFields(record.description(), record.record(), number);

        std::string bytes = DataSerializer::Serialize(record, &factory);
        IDataSerializable fromBytes = DataSerializer::Deserialize(bytes, factory);
        // Compared as hex so that a failure prints readable text instead of raw bytes.
        EXPECT_EQ(hex(DataSerializer::Serialize(fromBytes, &factory)), hex(bytes));

        std::string text = RecordText::write(record, factory);
        IDataSerializable fromText = RecordText::read(text, name, factory);
        EXPECT_EQ(RecordText::write(fromText, factory), text);
        // Writing a copy again gives equal output even if a field is never written at all. Only
        // comparing the fields with those of the original finds such a loss.
        for (const IDataSerializable& copy : {fromBytes, fromText})
          EXPECT_TRUE(equalFields(record.description(), record.record(), copy.record())) << text;
      }
  // The table is searched for exactly this spelling, while the record made there calls itself
  // SwitchRoadModeData. An unknown name gives null, so callers have to check the result.
  EXPECT_EQ(RecordFactories::find("SwicthRoadModeFactory")->GetInstance(0).description().name(),
            "SwitchRoadModeData");
  EXPECT_EQ(RecordFactories::find("NoFactory"), nullptr);
}

TEST_F(RecordsTest, SomeKeysNeedTheirReason) {
  EnemyControlData enemy;
  enemy.hp = 50;
  // The value 50 is set but left out, because hp is only written once enemyType gives it a reason.
  // Key names stand in the bytes as plain text, so a substring search finds them.
  EXPECT_THAT(DataSerializer::Serialize(enemy), Not(HasSubstr("hp")));
  enemy.enemyType = EnemyType::Boss;
  EXPECT_THAT(DataSerializer::Serialize(enemy), HasSubstr("hp"));

  const auto& factory = DefaultDataSerializableFactory<EnemyControlData>::Instance;
  EXPECT_EQ(RecordText::write(enemy, factory), "<EnemyControlData enemyType=\"Boss\" hp=\"50\" />\n");
  // Reading is as strict as writing: hp without its enemyType is an error and is not silently
  // dropped.
  EXPECT_THROW(RecordText::read("<EnemyControlData hp=\"50\"/>", "enemy", factory), std::runtime_error);
}

// An enumeration that is stored as a number stays a number, also an unknown one. One that is stored by name stays a name,
// and each of several names of a value can be read.
TEST_F(RecordsTest, StoredEnumerations) {
  CameraParameterRecorderData zone;
  zone.type = CameraRecorderType(9);
  const auto& factory = DefaultDataSerializableFactory<CameraParameterRecorderData>::Instance;
  EXPECT_EQ(DataSerializer::Deserialize(DataSerializer::Serialize(zone), factory)
                .as<CameraParameterRecorderData>()
                ->type,
            CameraRecorderType(9));
  EXPECT_EQ(RecordText::read(RecordText::write(zone, factory), "zone", factory)
                .as<CameraParameterRecorderData>()
                ->type,
            CameraRecorderType(9));

  DataObject object;
  object.SetString("wrapMode", "Clamp");
  ObstacleMultiAnimData entry;
  // Starts with a third value, so that Once can only have come from reading the name Clamp.
  entry.wrapMode = WrapMode::Loop;
  DataSerializer::Deserialize(entry, DataObject::ToBytes(object));
  EXPECT_EQ(entry.wrapMode, WrapMode::Once);
}

TEST_F(RecordsTest, CopyingKeepsWhatWasFoundInTheScene) {
  ObstacleMoreData from, to;
  // from.target stays unset. Copying every field alike would therefore overwrite the door that to
  // already holds.
  from.str = "open", from.time = 2;
  to.target = &Object::create("door");
  to.SetData(from);
  EXPECT_EQ(to.str, "open");
  EXPECT_EQ(to.target->name(), "door");
}

}  // namespace
