/*
 * Places cameras and compares where points fall on the screen, in the viewport and back in the
 * world, and which boxes and cameras count. A screen point carries the depth in front of the
 * camera as its z, which is negative behind it and is what fromScreen needs to find the way back.
 * The camera stands at y 2 and z -10, so a point at z 0 has a depth of 10.
 */
#include "engine/render/Camera.h"

#include "engine/render/Screen.h"
#include "engine/render/Texture.h"
#include "engine/scene/Project.h"
#include "tests/support/EngineTest.h"

namespace {

struct CameraTest : EngineTest {
  Camera& camera = addCamera({0, 2, -10});

  static Camera& addCamera(Vec3 position) {
    Object& object = Object::create("Camera");
    object.setPosition(position);
    Camera& camera = object.add<Camera>();
    camera.far = 100;
    return camera;
  }
};

void expectNear(Vec3 a, Vec3 b) {
  EXPECT_LT(distance(a, b), 1e-3f) << a.x << " " << a.y << " " << a.z;
}

TEST_F(CameraTest, PointsGoToTheScreenAndBack) {
  Vec2 centre = Screen::pixels * 0.5f;
  expectNear(camera.toScreen({0, 2, 0}), {centre, 10});
  expectNear(camera.toScreen({0, 2, -15}), {centre, -5});  // behind it
  EXPECT_GT(camera.toScreen({1, 2, 0}).x, centre.x);
  EXPECT_GT(camera.toScreen({0, 3, 0}).y, centre.y);

  for (bool isFlat : {false, true}) {
    camera.isFlat = isFlat;
    camera.object().setEuler({20, -70, 5});
    for (Vec3 point : {Vec3(-3, 1, 2), Vec3(-8, 4, -7), Vec3(0.5f, 0, 9)})
      expectNear(camera.fromScreen(camera.toScreen(point)), point);
  }
}

TEST_F(CameraTest, EdgesOfTheScreenLieWhereTheFieldOfViewEnds) {
  camera.fieldOfView = 90;
  float aspect = Screen::aspect();
  // With 90 degrees half the height of the view equals the depth, here 10, so the lower edge is at
  // y 2 - 10 = -8 and the upper one at 12. The width follows from the aspect, which is 2 for the
  // target of 200 by 100.
  expectNear(camera.fromScreen({0, 0, 10}), {-10 * aspect, -8, 0});
  expectNear(camera.toViewport({10 * aspect, 12, 0}), {1, 1, 10});
  camera.setTarget(RenderTexture::make(200, 100));
  expectNear(camera.toScreen({20, 12, 0}), {200, 100, 10});
}

TEST_F(CameraTest, SeesWhatReachesIntoItsView) {
  camera.fieldOfView = 90;
  struct Case {
    Vec3 centre;
    float size;
    bool isSeen;
  };
  // At z 0 the view ends at y 12, so a small box at 14 stays out and a larger one reaches in. The
  // far plane lies at z -10 + 100 = 90, before the box at 95.
  for (Case one : {Case{{0, 2, 0}, 1, true}, Case{{0, 2, -12}, 1, false}, Case{{0, 2, -12}, 9, true},
                   Case{{0, 14, 0}, 1, false}, Case{{0, 14, 0}, 5, true}, Case{{0, 2, 95}, 1, false},
                   Case{{0, 1000, 0}, 9, false}})
    EXPECT_EQ(camera.sees(Box::around(one.centre, Vec3(one.size))), one.isSeen)
        << one.centre.y << " " << one.centre.z << " " << one.size;
}

TEST_F(CameraTest, TheLowestDrawsFirst) {
  Camera& over = addCamera({0, 0, 0});
  over.depth = -1;
  EXPECT_THAT(Camera::running(), testing::ElementsAre(&over, &camera));
  over.setEnabled(false);
  EXPECT_THAT(Camera::running(), testing::ElementsAre(&camera));
  EXPECT_FALSE(Camera::main());
  Project::use({.tags = {{"MainCamera"}}});
  camera.object().setTag("MainCamera");
  EXPECT_EQ(Camera::main(), Ref<Camera>(camera));
}

}  // namespace
