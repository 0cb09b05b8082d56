/*
 * Checks the jumps of the hero: the arc to a target, the cameras that move with it, and the walk
 * on the back of a boss, which has its own track and camera. A jump begins with BounceToPosition
 * and is stepped until the action leaves its bounce state; only then is his place compared with
 * the target. On the boss the left and right keys move him along the nodes of the track.
 */
#include "engine/render/Camera.h"
#include "game/hero/camera/BounceCameraEffect.h"
#include "game/hero/camera/CameraParameterRecorder.h"
#include "tests/game/hero/HeroTest.h"

namespace {

class JumpTest : public HeroTest {
 protected:
  JumpTest() { hero.SetPlayerLimited(-90, 90); }

  // The highest point of a jump that has begun, until it ends.
  float highest() {
    // Starts from his present height, so a jump that only drops reports this one. The top is
    // sampled once per frame and may lie slightly under the true one.
    float top = y();
    stepUntil([&] {
      top = std::max(top, y());
      return !action.IsBounceState();
    });
    return top;
  }
  EnemyTrackInfo track(const std::vector<Vec3>& places) {
    EnemyTrackInfo track;
    for (Vec3 place : places) {
      Object& node = Object::create("node");
      node.setPosition(place);
      track.curGroundNodes.push_back(node);
    }
    return track;
  }
  Vec3 place() const { return hero.object().position(); }
};

TEST_F(JumpTest, AnArcLeadsExactlyToItsTarget) {
  struct Case {
    const char* what;
    Vec3 target;
    float speed, gravity, delay, top;
  };
  // Distance over speed gives the time, and the time gives the upward speed. Forward: 8 / 8 = 1 s,
  // with gravity 20 he starts at 10 and rises to 100 / 40 = 2.5. Back: 1 s, he starts at 12 to
  // gain 2 and rises to 144 / 40 = 3.6. The slow one has 0.5 s and would need -1, so he never
  // rises. On the spot there is no distance and so no time, and the target itself is the top.
  for (const Case& jump :
       {Case{"forward", {0, 0, 8}, 8, 20, 0, 2.5f}, Case{"back, upward", {0, 2, -6}, 6, 20, 0.3f, 3.6f},
        Case{"slow, so it only drops", {0, -1, 2}, 4, 4, 0, 0},
        Case{"on the spot", {0, 1, 0}, 8, 20, 0, 1}}) {
    SCOPED_TRACE(jump.what);
    action.BounceToPosition(
        nullptr, false, nullptr, {0, 0, 0}, jump.target, jump.speed, jump.gravity, jump.delay);
    EXPECT_TRUE(action.IsBounceState());
    EXPECT_EQ(hero.IsDirectLeft(), jump.target.z < 0);
    EXPECT_NEAR(highest(), jump.top, 0.2f);
    EXPECT_EQ(place(), jump.target);
    EXPECT_EQ(action.curState, ActionState::Stand);
  }
}

TEST_F(JumpTest, TheCamerasComeNearerWhileHeRisesAndGoAwayWhileHeFalls) {
  BounceCameraEffectData data{
      .near = -1, .far = 2, .inSpeed = 20, .outSpeed = 20, .restoreSpeed = 20, .downDelay = 0.2f};
  Object& aside = *BounceCameraEffect::instance->target;
  float home = aside.localPosition().x;
  action.BounceToPosition(nullptr, true, &data, {0, 0, 0}, {0, 0, 8}, 8, 20, 0);
  // The jump takes 1 s with its top at 0.5 s, so 0.4 s is on the way up and 0.8 s on the way down.
  // At speed 20 the camera needs far less than that for its way.
  stepFor(0.4f);
  EXPECT_NEAR(aside.localPosition().x, home - 1, 1e-4f);
  stepFor(0.4f);
  EXPECT_NEAR(aside.localPosition().x, home + 2, 1e-4f);
  stepUntil([&] { return !action.IsBounceState(); });
  // The 0.1 s lies within downDelay, so the camera has not set off for home yet.
  stepFor(0.1f);
  EXPECT_NEAR(aside.localPosition().x, home + 2, 1e-4f) << "it waits for a moment";
  stepFor(0.4f);
  EXPECT_NEAR(aside.localPosition().x, home, 1e-4f);
}

TEST_F(JumpTest, OnTheBackOfABossHeWalksAlongATrackAndStopsAtItsEnds) {
  // The track has a corner: 2 along z, then 2 along x. Its first node is the right end and its
  // last one the left end.
  action.SetTrackInfo(track({{-3, 2, 6}, {-3, 2, 4}, {-5, 2, 4}}));
  action.BounceToPosition({0, 0, 6}, {-3, 2, 6}, 0.5f, 9, 20);
  stepUntil([&] { return !action.IsBounceState(); });
  EXPECT_FALSE(cameras.cam[0]->object().isActive()) << "another camera has taken over";
  EXPECT_TRUE(action.CantPlayerHurt());
  stepFor(1);
  // Taken after the camera has had a second to settle, as the offset is compared again at the
  // other end of the track.
  Vec3 seenFrom = cameras.bossCamera->position() - place();

  walk(HoldDirKey::Left, 0.1f);  // the track leads to the left of the screen
  EXPECT_LT(z(), 6);
  EXPECT_GT(z(), 4);
  walk(HoldDirKey::Left, 2);
  EXPECT_LT(distance(place(), {-5, 2, 4}), 1e-3f);
  EXPECT_LT(distance(cameras.bossCamera->position() - place(), seenFrom), 1e-3f) << "it goes along";
  walk(HoldDirKey::Right, 2);
  EXPECT_LT(distance(place(), {-3, 2, 6}), 1e-3f);

  // Failing ends the walk on the boss but not its camera, which has to be left by a call of its
  // own.
  action.SetState(ActionState::WeakFail);
  EXPECT_FALSE(action.isBounceToBoss);
  EXPECT_EQ(hero.object().localScale(), Vec3(1));
  cameras.ExitBossCamera();
  EXPECT_TRUE(cameras.cam[0]->object().isActive());
}

TEST_F(JumpTest, ABossCameraThatEndsEarlyGivesThePlayerHisButtonsBack) {
  // The boss camera takes the buttons from the player, so leaving it before it has run its course
  // must give them back.
  cameras.InitBosssCamera();
  EXPECT_FALSE(hero.EnableInput());
  cameras.ExitBossCamera();
  EXPECT_TRUE(hero.EnableInput());
}

}  // namespace
