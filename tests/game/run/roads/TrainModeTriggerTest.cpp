/*
 * Checks that a hero carried along by a skill sets off neither the train trigger nor a camera
 * shot, and that the trigger works once he walks into it.
 */
#include "game/run/roads/TrainModeTrigger.h"

#include "game/run/roads/GroundManager.h"
#include "game/run/roads/RoadIndependentCamera.h"
#include "game/run/roads/TrainContainer.h"
#include "game/skills/SkillManage.h"
#include "tests/game/hero/HeroTest.h"
#include "ui/gear/skills/SkillConfig.h"

namespace {

using TrainModeTriggerTest = HeroTest;

TEST_F(TrainModeTriggerTest, WaitsForAHeroWhoComesByHimself) {
  managers.add<TrainContainer>();
  // The box reaches from 3.5 to 4.5, and the camera below is due at 14 - 10 = 4, so a skill that
  // gets past 4.5 has crossed both.
  TrainModeTriggerData box{.colliderSize = {8, 4, 1}, .endPos = {0, 0, 20}};
  box.localPosition.z = 4;
  box.localScale = Vec3(1);
  Object::create("火车触发器").add<TrainModeTrigger>().Deserialize(box);
  auto& shot = Object::create("独立剧情相机").add<RoadIndependentCamera>();
  shot.Deserialize({.localPosition = {0, 0, 14}, .triggerDis = 10});

  SkillManage::instance->UseSkill(TypeSkill::电光一闪, false, std::make_shared<SkillConfig>());
  float farthest = 0;
  stepUntil([&] {
    // The greatest distance is kept, because the place where the skill ends does not tell how far
    // it went.
    farthest = std::max(farthest, z());
    return !SkillManage::isSkill();
  });
  EXPECT_GT(farthest, 4.5f);
  EXPECT_FALSE(shot.isTriggered);
  EXPECT_FALSE(GroundManager::instance->openTrainMode);

  // Its shot would hold the hero before he reaches the trigger.
  shot.object().destroy();
  walk(HoldDirKey::Right, 1);
  EXPECT_TRUE(GroundManager::instance->openTrainMode);
}

}  // namespace
