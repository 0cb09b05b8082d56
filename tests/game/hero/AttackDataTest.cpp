// Checks the attacks of all roles against their clips, their models and the shakes of the cameras.
#include "engine/animation/Animator.h"
#include "engine/scene/Project.h"
#include "engine/scene/Template.h"
#include "game/hero/action/ModelControl.h"
#include "game/hero/camera/SmoothShakeEffect.h"
#include "game/hero/model/PlayerModelController.h"
#include "tests/support/EngineTest.h"

namespace {

constexpr float kShortestKey = 0.1f;  // seconds; a shorter one could fall between two frames

class AttackDataTest : public EngineTest {
 protected:
  // The checks need the real content, and the number of shakes is read from the camera template so
  // that it follows the data.
  AttackDataTest() {
    Resources::addFolder(Resources::ownFolder());
    Project::load();
    shakes =
        Resources::load<Template>("Players/CameraBox")->original->get<SmoothShakeEffect>()->shakeList.size();
  }
  // The folders outlive the fixture, so they are taken away again for the tests that follow.
  ~AttackDataTest() override { Resources::forgetFolders(); }

  void check(const PlayerAttackData& key, float length) const {
    // Keyframes are fractions of the clip: from 0.4 to 0.6 of a clip of half a second is 0.1
    // seconds, just enough.
    EXPECT_GE((key.maxKeyframe - key.keyframe) * length, kShortestKey - 0.001f);
    EXPECT_LT(key.maxKeyframe, 1);
    EXPECT_GT(key.enemyFlyGravity, 0);
    EXPECT_TRUE(key.enemyAccelerate > 0 || key.enemyDistance == 0);
    // A negative id turns into a huge number by the cast and fails as well.
    EXPECT_LE(std::size_t(key.smoothShakeId), shakes);
  }

  void check(const PlayerAttackDataArray& blow, const AnimatorController& animator, int place,
             Object& model) const {
    // Places count from 0 and states from 1, so the first blow of a group needs the state Attack1.
    const auto* state = animator.find(fmt::format("Attack{}", place + 1));
    ASSERT_TRUE(state && state->clip);
    for (const PlayerAttackData& key : blow.attackData) check(key, state->clip->length);
    EXPECT_EQ(blow.effectName.size(), blow.effectDelayTimes.size());
    for (const std::string& effect : blow.effectName) EXPECT_TRUE(model.findBelow(effect)) << effect;
  }

  std::size_t shakes = 0;
};

TEST_F(AttackDataTest, EveryBlowHasAClipAndTimeToHit) {
  int roles = 0;
  // Roles are numbered without gaps; the first missing text ends the loop.
  for (int role = 1; Resources::text(fmt::format("data/PlayerModelData_{}", role)); ++role, ++roles) {
    SCOPED_TRACE(fmt::format("role {}", role));
    Object& holder = Resources::load<Template>("Players/Prefab/PlayerPrefab")->copy();
    Resources::load<Template>(fmt::format("Players/Model/Player_{}", role))->copy(holder);
    auto& model = *holder.get<PlayerModelController>();
    model.init();
    // The effects have to be loaded before the checks, which look for them by name below the
    // holder.
    model.LoadAndShowEffect(role - 1);
    auto animator = Resources::load<AnimatorController>(
        fmt::format("Players/AnimatorController/player{}contorller", role));

    auto& attacks = holder.add<ModelControl>();
    attacks.load(role);
    EXPECT_EQ(attacks.data.playerID, role);
    for (const PlayerAllAttacksData& set : attacks.data.allAttacksData)
      for (const PlayerAttackDataConfig& group : set.attackDataCfg)
        for (std::size_t i = 0; i < group.attackDataArray.size(); ++i)
          check(group.attackDataArray[i], *animator, int(i), holder);
  }
  // Without this the test would pass when no role was found at all.
  EXPECT_GE(roles, 1);
}

}  // namespace
