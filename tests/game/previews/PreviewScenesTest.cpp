/*
 * Checks the stage on which menus show a role, a pet or a skill. The tests act through the facade,
 * as a menu would: an init call sets up what is shown, a play call starts it, and Show(false) or
 * Destroy ends it. A helper then watches the figure for some seconds and lists its animation
 * states. Some tests also demand that nothing was logged on the way.
 */
#include "game/previews/PreviewScenes.h"

#include "core/models/GameModelHelper.h"
#include "engine/animation/Animator.h"
#include "game/run/control/SarvelUIGameInterface.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/skills/SkillManager.h"

namespace {

using testing::ElementsAre;

struct PreviewScenesTest : FlowTest {
  PreviewScenesTest() {
    // The facade needs this interface for its PreviewScenes calls, so it is set before a test
    // makes the first one.
    facade().SetUIInterface(std::make_shared<SarvelUIGameInterface>());
    *GameModelHelper::m_Progress = 1;
    Resources::load<Template>("Managers/Models")->copy();
    step(5);
  }

  static PreviewScenes& stage() { return *PreviewScenes::instance; }
  static Ref<Animator> figure() { return stage().m_transformContainerRole->getBelow<Animator>(); }

  int pieces = 0;  // that a skill showed at once, while `watch` looked on

  // The states that the figure goes through.
  std::vector<std::string> watch(float seconds) {
    std::vector<std::string> seen;
    pieces = 0;
    for (float time = 0; time < seconds; time += 0.02f, step()) {
      std::string now(figure()->current().name);
      // A state is noted when its name changes, so Stand, Stand, Attack1 gives two entries. A
      // state that follows itself does not show up.
      if (seen.empty() || seen.back() != now) seen.push_back(now);
      pieces = std::max(pieces, stage().m_transformSkillParent->childCount());
    }
    return seen;
  }
};

TEST_F(PreviewScenesTest, ThereIsOneStageUntilItIsDestroyed) {
  facade().PreviewScenes_Show(false);
  Ref<PreviewScenes> first = *PreviewScenes::instance;
  EXPECT_FALSE(first->isRunning());
  facade().PreviewScenes_playWeapon();
  EXPECT_FALSE(first->isRunning()) << "nobody looks on";
  facade().PreviewScenes_initWeapon(0, 1, false, false);
  EXPECT_TRUE(first->isRunning());
  facade().PreviewScenes_Destroy();
  // The reference turns empty when its object is destroyed, so it shows that the old stage is gone
  // and not merely hidden.
  EXPECT_FALSE(first);
  facade().PreviewScenes_initPet(0, -1);
  EXPECT_TRUE(PreviewScenes::instance);
  EXPECT_THAT(logged(), testing::IsEmpty());
}

TEST_F(PreviewScenesTest, ARoleStrikesAllHisBlowsAgainAndAgain) {
  facade().PreviewScenes_initWeapon(1, 2, true, false);
  EXPECT_THAT(watch(1), ElementsAre("Stand")) << "until he is told to";
  EXPECT_TRUE(figure()->object().findTagged("Weapon2")->isActive());
  // Short pauses let a whole chain fit into the six seconds that are watched.
  stage().m_FdelayStartBatter = stage().m_FdelaBatter = 0.3f;
  facade().PreviewScenes_playWeapon();
  facade().PreviewScenes_SetLoop(false);
  EXPECT_THAT(watch(6), ElementsAre("Stand", "Attack1", "Attack2", "Attack3", "Stand"));
  facade().PreviewScenes_SetLoop(true);
  facade().PreviewScenes_playWeapon();
  // One round gives five entries, from Stand to Stand, so more than six means that a second round
  // is under way.
  EXPECT_GT(watch(6).size(), 6u);
}

TEST_F(PreviewScenesTest, ThePetOfTheMenuBehindDoesNotInterruptASkill) {
  facade().PreviewScenes_initRoleSkill(0, 1, false, 0, false);
  stage().m_FdelayStart = 0;
  watch(0.5f);
  facade().PreviewScenes_playPetSkill();
  for (int i = 0; i < 10; ++i) {
    float before = figure()->current().normalizedTime;
    step();
    // The time must grow in every frame; a clip begun anew would fall back towards 0.
    EXPECT_GT(figure()->current().normalizedTime, before);
  }
}

// There is no run here that a skill could touch.
TEST_F(PreviewScenesTest, EverySkillOfRolesAndPetsCanBeShown) {
  for (int id = 0; auto skill = SkillManager::instance->getSkillAttrsBySkillID(id); ++id) {
    if (skill->skillType <= 0) continue;
    // Ids from 20 on belong to pets, counted from 0 again: 23 is pet 3. Below that a role has four
    // ids in a row, so 7 belongs to role 1.
    bool isOfPet = id >= 20;
    if (isOfPet)
      facade().PreviewScenes_initPetSkill(id - 20, id);
    else
      facade().PreviewScenes_initRoleSkill(id / 4, 1, false, id, false);
    stage().m_FdelayStart = 0;
    auto states = watch(2);
    EXPECT_TRUE(std::ranges::any_of(states, [](const std::string& state) {
      return state.starts_with("Skill");
    })) << skill->skillName;
    EXPECT_GT(pieces, 0) << skill->skillName;
    // For a pet's skill the role's figure is shrunk to 0, which hides it without removing it.
    EXPECT_EQ(stage().m_transformContainerRole->child(0).localScale().x, isOfPet ? 0 : 1);
  }
  facade().PreviewScenes_Show(false);
  // The pieces are counted one frame after hiding, which gives the stage time to hand them back.
  step();
  EXPECT_EQ(stage().m_transformSkillParent->childCount(), 0) << "all of it went back";
  EXPECT_THAT(logged(), testing::IsEmpty());
}

}  // namespace
