/*
 * A canvas is filmed by a camera of its own. Positions are converted to the screen and back and
 * compared with what the canvas finds under a finger, and a second camera shows which bodies it
 * films as they enter and leave the canvas.
 */
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Screen.h"
#include "tests/support/CanvasTest.h"

namespace {

struct CanvasCameraTest : CanvasTest {
  Camera& camera = Object::create("UICamera").add<Camera>();
  CanvasCameraTest() {
    camera.object().setPosition({0, 0, -1000});
    canvas.get<Canvas>()->camera = camera;
  }
};

TEST_F(CanvasCameraTest, TheCameraFindsWidgetsWhereFingersDo) {
  Object& widget = place("widget", canvas, {300, -200}, {40, 40});
  // Three shapes of screen: 16:9, 19.5:9 and 4:3. The step below lets the canvas adapt before
  // anything is measured.
  for (Vec2 pixels : {Vec2(1280, 720), Vec2(2340, 1080), Vec2(1024, 768)}) {
    Screen::pixels = pixels;
    step();
    Vec2 seen = camera.toScreen(widget.position());
    EXPECT_EQ(Canvas::touched(seen).get(), &widget);
    EXPECT_LT(glm::distance(seen, canvas.get<Canvas>()->toScreen(widget.position())), 0.01f);
    Vec3 back = camera.fromScreen(Vec3(seen, 0));
    EXPECT_LT(glm::distance(Vec2(back), Vec2(widget.position())), 0.01f);
  }
}

TEST_F(CanvasCameraTest, ABodyOnTheCanvasIsFilmedByNoCameraUntilItLeaves) {
  Camera& other = Object::create("camera").add<Camera>();
  auto& body = Object::create("body", &canvas).add<MeshRenderer>();
  step();
  EXPECT_FALSE(other.films(body));
  body.object().setParent(nullptr);
  step();
  EXPECT_TRUE(other.films(body));

  body.object().setParent(&canvas);
  step();
  body.object().setParent(nullptr);
  // The body left in this same frame, so the change of its parent is noticed only after its old
  // canvas is gone.
  canvas.destroy();
  step();
  EXPECT_TRUE(other.films(body)) << "also when there is no canvas any more";
}

}  // namespace
