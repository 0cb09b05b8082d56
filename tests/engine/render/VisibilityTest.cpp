/*
 * Checks when a component is told that its object came into sight or left it. A watcher notes both
 * events in the journal, and the tests compare the notes after stepping, because visibility is
 * settled in a step and not at the moment something changes. Taking the journal empties it, so
 * each check sees just what is new.
 */
#include "engine/render/Visibility.h"

#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "tests/support/EngineTest.h"

namespace {

struct Watcher : Component {
  static const Class description;
  void onBecameVisible() override { Journal::note("seen " + object().name()); }
  void onBecameInvisible() override { Journal::note("gone " + object().name()); }
};
const Class Watcher::description = Class::of<Watcher>("TestWatcher");

struct VisibilityTest : EngineTest {
  Camera& camera = addCamera({0, 2, -10});

  static Camera& addCamera(Vec3 position) {
    Object& object = Object::create("Camera");
    object.setPosition(position);
    return object.add<Camera>();
  }
  // The corners run clockwise for a viewer looking along +z, so the triangle turns its front to
  // cameras at negative z.
  static Object& addBody(const char* name, Vec3 position) {
    constexpr Vec3 kCorners[] = {{0, 0, 0}, {0, 1, 0}, {1, 1, 0}};
    constexpr int kTriangle[] = {0, 1, 2};
    auto mesh = std::make_shared<Mesh>();
    mesh->fill({.positions = kCorners, .triangles = kTriangle});
    Object& object = Object::create(name);
    object.setPosition(position);
    object.add<MeshRenderer>().mesh = mesh;
    object.add<Watcher>();
    return object;
  }
};

TEST_F(VisibilityTest, FirstCameraThatSeesAndLastOneThatDoes) {
  addBody("Road", {0, 2, 0});
  addBody("Parked", {0, 1000, 0});
  step();
  EXPECT_THAT(Journal::take(), testing::ElementsAre("seen Road"));

  // Neither a second camera that sees the road nor the loss of the first is news. Only when the
  // last one stops seeing it does the road count as gone.
  Camera& other = addCamera({0, 2, -20});
  step();
  camera.setEnabled(false);
  step();
  EXPECT_THAT(Journal::take(), testing::IsEmpty()) << "the other one still sees it";
  other.mask = 0;
  step();
  EXPECT_THAT(Journal::take(), testing::ElementsAre("gone Road"));
}

TEST_F(VisibilityTest, SwitchedOffIsOutOfSight) {
  Object& body = addBody("Road", {0, 2, 0});
  step();
  // Off and on again between two steps goes unnoticed, so there is no "gone" and no second "seen".
  body.setActive(false);
  body.setActive(true);
  step();
  EXPECT_THAT(Journal::take(), testing::ElementsAre("seen Road"));
  body.get<MeshRenderer>()->setEnabled(false);
  step(2);
  EXPECT_THAT(Journal::take(), testing::ElementsAre("gone Road"));
}

TEST_F(VisibilityTest, ACameraWithoutASizeSeesNothing) {
  addBody("Road", {0, 2, 0});
  camera.isFlat = true;
  // A flat view of height 0 has no extent, so even the road straight ahead stays unseen.
  camera.height = 0;
  step();
  EXPECT_THAT(Journal::take(), testing::IsEmpty());
}

}  // namespace
