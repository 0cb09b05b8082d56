/*
 * Checks when a story box takes the lead from the hero for its dialogue: it waits for a running
 * skill and for the end of the opening, and does nothing if its dialogue has no lines.
 */
#include "game/run/roads/StoryControl.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Template.h"
#include "game/skills/SkillManage.h"
#include "tests/game/hero/HeroTest.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/levelmode/speak/SpeakSystem.h"

namespace {

struct StoryControlTest : HeroTest {
  StoryControlTest() {
    Resources::load<Template>("UI/UIRoot")->copy();
    SpeakSystem::instance->Initialize();
  }

  // The box is 40 long around the origin, so the hero stands in it from the start. Two frames are
  // run to let the contact be noticed.
  static void putBox() {
    StoryControlData box{.size = {8, 4, 40}, .storyID = 901};
    box.localScale = Vec3(1);
    Object::create("剧情").add<StoryControl>().Deserialize(box);
    step(2);
  }
  static bool isTold() { return PlayerControl::instance->lead.isTakenBy(Leader::Dialogue); }
};

TEST_F(StoryControlTest, ASkillOnlyDelaysItWhoeverElseStandsThere) {
  Object& pet = Object::create("Pet");
  pet.setLayer(Project::layer("Pet"));
  // A second body in the box, on a layer of its own. Its contact must not start the story while
  // the hero's skill still holds it back.
  pet.add<BoxCollider>();
  SkillManage::instance->UseSkill(TypeSkill::电光一闪, false, std::make_shared<SkillConfig>());
  step();
  putBox();
  EXPECT_FALSE(isTold());
  stepUntil([] { return !SkillManage::isSkill(); });
  // Nobody enters anew here. The story has to start for a hero who was already inside when the
  // skill ended.
  step(2);
  EXPECT_TRUE(isTold());
}

TEST_F(StoryControlTest, NobodyStandsBeforeADialogueThatHasLostItsLines) {
  SpeakSystem::instance->getSpeakModelLevel(901)->speaksList = {99999};
  putBox();
  EXPECT_FALSE(isTold());
}

// It would be cut off there by the story of the level.
TEST_F(StoryControlTest, WaitsForTheEndOfTheOpening) {
  Master::GameState(GameState::Start);
  putBox();
  EXPECT_FALSE(isTold());
  Master::GameState(GameState::Running);
  step(2);
  EXPECT_TRUE(isTold());
}

}  // namespace
