/*
 * Checks how the cameras follow the hero, stay within their field, and give way to shots, flights,
 * zones and shakes. Following is read from the transform of the follower, a shake from the parent
 * of the main camera, and a flight from the camera object itself, so each motion can be measured
 * apart from the others. Since the follower glides, the tests let some time pass before they
 * compare where it has come to rest.
 */
#include "game/hero/camera/CameraFollow.h"

#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "game/hero/camera/CameraAdjustData.h"
#include "game/hero/camera/CameraFlight.h"
#include "game/hero/camera/CameraParameterRecorder.h"
#include "game/hero/camera/ShakeEffect.h"
#include "tests/game/hero/HeroTest.h"

namespace {

class CameraFollowTest : public HeroTest {
 protected:
  Vec3 place() const { return cameras.tr->position(); }
  Object& main() const { return cameras.cam[0]->object(); }
  // A shake displaces this parent and not the camera, so its local position is the bare offset of
  // the shake and is zero at rest.
  Object& shaken() const { return *main().parent(); }
};

TEST_F(CameraFollowTest, ItShowsMoreOfTheSideToWhichHeLooks) {
  stepFor(2);
  // He stands at z 0, so this is the lead of the camera towards the side he faces.
  float right = place().z;
  EXPECT_GT(right, 1);
  walk(HoldDirKey::Left, 0.02f);
  step();
  EXPECT_NEAR(place().z, right, 0.6f);  // it turns slowly
  stepFor(2);
  EXPECT_LT(place().z, -1);
  // Both sides of the screen are equally far from the camera, so their sum is twice its z.
  EXPECT_NEAR(cameras.leftScreenSide + cameras.rightScreenSide, 2 * place().z, 0.2f);
  EXPECT_GT(cameras.rightScreenSide, cameras.leftScreenSide + 5);
}

TEST_F(CameraFollowTest, ALevelMayLeaveOutHowWideAndHowFarTheySee) {
  const Camera& camera = *cameras.cam[0];
  float wide = camera.fieldOfView, far = camera.far;
  // Only shift is named. The fields left at their defaults must not overwrite what the camera has
  // already.
  CameraAdjustData{.shift = 20}.Deserialize(cameras);
  cameras.Init();
  EXPECT_EQ(cameras.param.shift, 20);
  EXPECT_EQ(camera.fieldOfView, wide);
  EXPECT_EQ(camera.far, far);
  CameraAdjustData{.fieldOfView = 40, .farClipPlane = 90}.Deserialize(cameras);
  EXPECT_EQ(camera.fieldOfView, 40);
  EXPECT_EQ(camera.far, 90);
}

TEST_F(CameraFollowTest, ItGlidesIntoANewFieldAndStaysThere) {
  cameras.SetCameraLimited(5, 9);
  step();
  // A jump to the limit would already show 5 after this single step.
  EXPECT_LT(place().z, 4);
  stepFor(2);
  EXPECT_NEAR(place().z, 5, 0.11f);
  // The limits hold for the camera and not for him: he stands far beyond the field, and the camera
  // rests exactly on its right limit.
  hero.object().setPosition({0, 0, 30});
  stepFor(2);
  EXPECT_FLOAT_EQ(place().z, 9);

  cameras.SetCameraLimited(5, 3);  // narrower than the screen
  stepFor(2);
  // With the limits crossed the left one wins, although the hero still stands at z 30.
  EXPECT_NEAR(place().z, 5, 0.11f);
}

TEST_F(CameraFollowTest, AShotHoldsTheHeroGoesThroughItsKeysAndComesBack) {
  stepFor(2);
  Vec3 before = place();
  cameras.ShowObstacleCamera({{0, 20, 0}}, {{3, 4, 5}}, {0.5f, 0.5f}, {0.2f, 0}, true);
  // The key is held all through the shot, so his z of 0 shows that the shot keeps him in place.
  // After 0.56 s the camera has reached its key and has not left it yet.
  walk(HoldDirKey::Right, 0.56f);
  EXPECT_LT(distance(place(), {3, 4, 5}), 1e-3f);
  EXPECT_NEAR(cameras.tr->localEuler().y, 20, 1e-3f);
  EXPECT_EQ(hero.object().position().z, 0);
  stepUntil([&] { return !cameras.m_isObstacleCamera; });
  EXPECT_LT(distance(place(), before), 1e-3f);
  EXPECT_FALSE(cameras.playerStop());
}

TEST_F(CameraFollowTest, AFlightEndsAtItsTargetAndLooksLikeIt) {
  Object& target = Object::create("Target");
  target.setPosition({4, 2, 6});
  target.setEuler({10, -45, 0});
  Vec3 start = main().position();
  CameraFlight flight;
  flight.begin({.points = {{0, 1, 0.5f}}, .duration = 2}, target);
  flight.advance(1);
  // A straight flight would be at the mean of both heights half way; the extra point lifts the
  // path by more than 0.5 above it.
  EXPECT_GT(main().position().y, (start.y + 2) / 2 + 0.5f);
  // More time than the flight has left must stop at the target and not run past it. Negative time
  // flies back and stops at the start in the same way.
  flight.advance(5);
  EXPECT_TRUE(flight.isOver());
  EXPECT_LT(distance(main().position(), target.position()), 1e-3f);
  EXPECT_TRUE(sameRotation(main().rotation(), target.rotation()));
  flight.advance(-5);
  EXPECT_TRUE(flight.isBack());
  EXPECT_LT(distance(main().position(), start), 1e-3f);

  // Without a duration there is no fraction of the way to work out, yet the first advance has to
  // finish the flight.
  flight.begin({.duration = 0}, target);
  flight.advance(0.02f);
  EXPECT_TRUE(flight.isOver());
}

TEST_F(CameraFollowTest, AZoneChangesTheViewAndAnotherOneBringsItBack) {
  auto& zone = Object::create("Zone").add<CameraParameterRecorder>();
  zone.data.height = 9;
  zone.data.fileOfView = zone.data.farClipPlane = 0;  // as in a road that does not name them
  zone.data.isOnce = true;
  float before = place().y, view = main().get<Camera>()->fieldOfView;
  auto walkIn = [&](CameraParameterRecorder& entered) {
    // The contact is reported by hand, so the test does not depend on physics bringing the two
    // together.
    entered.onContactEnter(*hero.object().get<Collider>());
  };
  walkIn(zone);
  stepFor(2);
  EXPECT_NEAR(place().y, 9, 0.01f);
  // The 0 in the zone means that the view stays as it is, not that it closes.
  EXPECT_NEAR(main().get<Camera>()->fieldOfView, view, 0.01f);

  auto& back = Object::create("Back").add<CameraParameterRecorder>();
  back.data.restorePreParam = true;
  walkIn(back);
  stepFor(2);
  EXPECT_NEAR(place().y, before, 0.01f);
  walkIn(zone);  // only once
  stepFor(1);
  EXPECT_NEAR(place().y, before, 0.01f);
}

TEST_F(CameraFollowTest, AZoneThatEndsAtOnceDoesNotHoldTheHero) {
  auto& zone = Object::create("Zone").add<CameraParameterRecorder>();
  zone.data.playerStop = zone.data.isAutoRestore = true;
  zone.TriggerResult();
  // With no time set the zone has to let go before TriggerResult returns, as no step follows here.
  EXPECT_FALSE(cameras.playerStop());
  zone.data.autoRestoreTime = 0.5f;
  zone.TriggerResult();
  EXPECT_TRUE(cameras.playerStop());
  stepFor(0.6f);
  EXPECT_FALSE(cameras.playerStop());

  Master::GameState(GameState::Pause);
  // A hold that is asked for in a pause must still come to its end when the run goes on, or he
  // could never walk again.
  zone.TriggerResult();
  Master::GameState(GameState::Running);
  stepFor(0.6f);
  EXPECT_FALSE(cameras.playerStop()) << "the pause began in the same moment";
}

TEST_F(CameraFollowTest, AShakeGoesAlongWithTheHero) {
  cameras.ShowSmoothCameraShake(2);
  float farthest = 0;
  for (int frame = 0; frame < 50; ++frame) {
    walk(HoldDirKey::Right, 0.02f);
    farthest = std::max(farthest, length(shaken().localPosition()));
  }
  // If the way he walks got into the offset, it would grow with each frame far beyond the size of
  // the shake.
  EXPECT_LT(farthest, 0.2f);
  EXPECT_EQ(shaken().localPosition(), Vec3(0));
}

TEST_F(CameraFollowTest, ShakesEndWhereTheyBegan) {
  cameras.ShowSmoothCameraShake(2);
  stepFor(0.04f);
  EXPECT_NE(shaken().localPosition(), Vec3(0));
  stepFor(2);
  EXPECT_EQ(shaken().localPosition(), Vec3(0));

  cameras.shakeEffect->ShowShakeEffect(0.5f, 50, 50, 0.3f, 0.1f, false);
  stepFor(0.1f);
  EXPECT_NE(shaken().localPosition(), Vec3(0));
  EXPECT_LE(length(shaken().localPosition()), 0.3f);
  // The shake lasts 0.5 s. It has used 0.1 s, and the 5 s of the pause must not count, so it is
  // still displaced afterwards and ends within the next 0.5 s.
  Master::GameState(GameState::Pause);
  stepFor(5);
  EXPECT_NE(shaken().localPosition(), Vec3(0));
  Master::GameState(GameState::Running);
  stepFor(0.5f);
  EXPECT_EQ(shaken().localPosition(), Vec3(0));

  // Empties the log, so that the list below holds nothing but the message about the unknown shake.
  logged();
  cameras.ShowSmoothCameraShake(99);
  EXPECT_THAT(logged(), testing::ElementsAre("震屏shakeId=99不存在"));
}

}  // namespace
