/*
 * Checks the copying of fields between a plain record and a component, matched by the names in
 * their two descriptions. ZoneData and Zone share some names, differ in the type behind one of
 * them and each have a name that the other lacks, so a copy in both directions shows what is
 * carried over and what is left alone.
 */
#include "engine/base/Record.h"

#include "engine/scene/Class.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

struct ZoneData {
  float height = 0, speed = 0;
  std::vector<int> steps;
  Vec3 target{0};
  std::string name;
  static const Record description;
};
const Record ZoneData::description =
    Record::of<ZoneData>("ZoneData")
        .field("height", &ZoneData::height)
        .field("speed", &ZoneData::speed)
        .field("steps", &ZoneData::steps)
        .field("target", &ZoneData::target)
        .field("name", &ZoneData::name);

struct Zone : Component {
  static const Class description;
  float height = 2;
  std::vector<int> steps;
  Ref<Object> target;
  bool isOnce = true;
  float speed() const { return m_speed; }
  // The limit shows whether a copy goes through the setter: 9 arrives as 5, which a direct write
  // to m_speed would not give.
  void setSpeed(float speed) { m_speed = std::min(speed, 5.0f); }

 private:
  float m_speed = 1;
};
const Class Zone::description =
    Class::of<Zone>("Zone")
        .field("height", &Zone::height)
        .field("steps", &Zone::steps)
        .field("target", &Zone::target)
        .field("isOnce", &Zone::isOnce)
        .field("speed", &Zone::speed, &Zone::setSpeed);

using RecordTest = EngineTest;

TEST_F(RecordTest, ComponentsAndRecordsFillEachOther) {
  Zone& zone = Object::create("zone").add<Zone>();
  copyShared(zone, ZoneData{3, 9, {1, 2}, {4, 5, 6}, "cave"});
  EXPECT_EQ(zone.height, 3);
  EXPECT_EQ(zone.speed(), 5) << "through its setter";
  EXPECT_THAT(zone.steps, ElementsAre(1, 2));
  // ZoneData has no isOnce, so the component keeps its default.
  EXPECT_TRUE(zone.isOnce);

  // Both sides have a target, but one is a Vec3 and the other a Ref<Object>, so the copy has to
  // pass it over.
  ZoneData data{.target{7, 8, 9}, .name = "hill"};
  copyShared(data, zone);
  EXPECT_EQ(data.speed, 5);
  EXPECT_EQ(data.target, Vec3(7, 8, 9)) << "an object on the other side";
  EXPECT_EQ(data.name, "hill");
}

}  // namespace
