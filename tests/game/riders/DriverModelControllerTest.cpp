/*
 * Sends a rider's object the messages of its skill and watches the scale of the parent and the two
 * trails under the model. A second test loads a table of riders from a file and checks that one
 * manager keeps it.
 */
#include "game/riders/DriverModelController.h"

#include "game/riders/DriverManager.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using DriverModelControllerTest = EngineTest;

TEST_F(DriverModelControllerTest, ItGrowsOnceForEachSkill) {
  Object& parent = Object::create("Parent");
  parent.setLocalScale(Vec3(2));
  Object& holder = Object::create("Driver", parent);
  Object& model = Object::create("Model", holder);
  Object& normal = Object::create("lizi_pettrail", Object::create("Body", model));
  Object& skill = Object::create("trail_pet2", model);
  auto& rider = holder.add<DriverModelController>();
  holder.send("Init", 1);
  // The skill starts twice with only an Init in between and no end. The parent has to stand at 3
  // both times, so growth may not build on a scale that has already grown.
  for (int i = 0; i < 2; ++i) {
    holder.send("onSkillStartAniStart");
    EXPECT_EQ(parent.localScale(), Vec3(3));
    EXPECT_TRUE(skill.isActive());
    EXPECT_FALSE(normal.isActive());
    holder.send("Init", 1);
  }
  holder.send("onSkillStartAniOver");
  EXPECT_TRUE(normal.isActive());
  EXPECT_FALSE(skill.isActive());
  EXPECT_EQ(rider.driverOriginalVec, Vec3(2));
  holder.send("stopAllParticle");
  EXPECT_FALSE(normal.isActive());

  // Nothing was initialised here, and there is neither a parent nor a trail. The call only has to
  // return.
  Object::create("Plain").add<DriverModelController>().stopAllParticle();
}

TEST_F(DriverModelControllerTest, ASecondTableOfRidersGoesAway) {
  ContentFolder content;
  content.write("data/DriverConfig.xml", R"(<ArrayOfDriverConfigInfo>
    <DriverConfigInfo driverId="2" driverSkillType="4" isCanUseSkill="false"/></ArrayOfDriverConfigInfo>)");
  auto& first = Object::create("Riders").add<DriverManager>();
  Ref<Object> second = Object::create("Others");
  second->add<DriverManager>();
  step();
  // A Ref turns false once its object is destroyed, so this sees the whole second object go, not
  // just its manager.
  EXPECT_FALSE(second);
  EXPECT_EQ(DriverManager::instance, &first);
  ASSERT_EQ(first.driverConfigList.size(), 1u);
  EXPECT_EQ(first.driverConfigList[0].driverSkillType, int(DriverSkillType::MAGNET));
  // The row above gives no duration, so 10 is what an entry holds without one.
  EXPECT_EQ(first.driverConfigList[0].skillDuration, 10);
}

}  // namespace
