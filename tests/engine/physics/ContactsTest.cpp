/*
 * Moves boxes, spheres and surfaces in and out of each other and checks which contact events their
 * objects receive, in which order and in which frame. A Feeler writes its events into the Journal,
 * and nextEvents returns those of exactly one step. The onMeeting hook lets a test switch off or
 * destroy an object in the middle of the events. Two boxes of one unit touch while their centres
 * are less than 1 apart along an axis, hence distances such as 0.99 and 1.01.
 */
#include <numbers>

#include "engine/base/Clock.h"
#include "engine/physics/MeshCollider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Standstill.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

struct Feeler : Component {
  static const Class description;
  void note(const std::string& event, Collider& other) {
    Journal::note(object().name() + " " + event + " " + other.object().name());
  }
  void onContactEnter(Collider& other) override {
    note("meets", other);
    if (onMeeting) onMeeting(other);
  }
  void onContactStay(Collider& other) override { note("feels", other); }
  void onContactExit(Collider& other) override { note("leaves", other); }
  std::function<void(Collider&)> onMeeting;
};
const Class Feeler::description = Class::of<Feeler>("Feeler");

BoxCollider& addBox(Object& object, bool isTrigger, Vec3 size = Vec3(1)) {
  BoxCollider& box = object.add<BoxCollider>();
  box.setSize(size);
  box.setTrigger(isTrigger);
  return box;
}

struct ContactsTest : EngineTest {
  Object& thing(const char* name, Vec3 position, bool isTrigger) {
    Object& object = Object::create(name);
    object.setPosition(position);
    object.add<Feeler>();
    addBox(object, isTrigger);
    return object;
  }
  // The first take throws away what earlier steps or direct calls have noted, so the caller sees
  // the events of this one step.
  std::vector<std::string> nextEvents() {
    Journal::take();
    step();
    return Journal::take();
  }
};

TEST_F(ContactsTest, BothSidesHearOfItsStartItsCourseAndItsEnd) {
  thing("body", {0, 0, 0}, false);
  Object& parent = Object::create("parent");
  Object& blade = thing("blade", {0, 0, 5}, true);
  blade.setParent(&parent);
  EXPECT_THAT(nextEvents(), IsEmpty());
  // The blade goes along with its parent from z 5 to 0.5, later to 0.99 and to 1.01, and so leaves
  // the body where the centres are 1 apart.
  parent.translate({0, 0, -4.5f});
  EXPECT_THAT(nextEvents(), ElementsAre("body meets blade", "blade meets body"));
  Clock::setScale(0);
  EXPECT_THAT(nextEvents(), ElementsAre("body feels blade", "blade feels body")) << "whatever the time scale";
  parent.translate({0, 0, 0.49f});
  EXPECT_THAT(nextEvents(), ElementsAre("body feels blade", "blade feels body")) << "almost apart";
  parent.translate({0, 0, 0.02f});
  EXPECT_THAT(nextEvents(), ElementsAre("body leaves blade", "blade leaves body"));
}

TEST_F(ContactsTest, WhoStandsStillHearsOfItWhenHeGoesOn) {
  Object& fighter = thing("fighter", {0, 0, 0}, false);
  Object& trap = thing("trap", {0, 0, 0.8f}, true);
  step();
  Standstill::begin({fighter, trap});
  EXPECT_THAT(nextEvents(), IsEmpty()) << "whoever counts the time of a contact would count the pause";
  // The gift overlaps the fighter by 0.2 and is no part of the standstill, so it hears at once
  // while the fighter's own event waits. Afterwards he gets his late meeting in the same step in
  // which the gift already feels him.
  thing("gift", {0, 0, -0.8f}, true);
  EXPECT_THAT(nextEvents(), ElementsAre("gift meets fighter"));
  Standstill::end();
  EXPECT_THAT(
      nextEvents(),
      ElementsAre("fighter feels trap", "trap feels fighter", "fighter meets gift", "gift feels fighter"));
}

TEST_F(ContactsTest, NeedsATriggerAndLayersThatMeet) {
  Object& body = thing("body", {0, 0, 0}, false);
  Object& other = thing("other", {0, 0, 0.5f}, false);
  // This trigger reaches from z -5.5 to -4.5 and touches nobody. A pair counts by its own two
  // colliders, not by a trigger that one of the objects has elsewhere.
  addBox(body, true).setCentre({0, 0, -5});
  EXPECT_THAT(nextEvents(), IsEmpty()) << "both are solid";
  other.get<BoxCollider>()->setTrigger(true);
  EXPECT_THAT(nextEvents(), ElementsAre("body meets other", "other meets body"));
  // The body's first layer does not meet Enemy, but Player does, so a change of layer alone ends a
  // contact and starts one with nobody moved.
  other.setLayer(Project::layer("Enemy"));
  EXPECT_THAT(nextEvents(), ElementsAre("body leaves other", "other leaves body"));
  body.setLayer(Project::layer("Player"));
  EXPECT_THAT(nextEvents(), ElementsAre("body meets other", "other meets body"));
}

TEST_F(ContactsTest, SwitchingOnIsAMeetingEveryTime) {
  thing("body", {0, 0, 0}, false);
  Object& blade = thing("blade", {0, 0, 0}, true);
  Ref<Collider> volume = blade.get<Collider>();
  volume->setEnabled(false);
  EXPECT_THAT(nextEvents(), IsEmpty());
  Clock::setScale(0.2f);
  volume->setEnabled(true);  // for a single frame, too short for a fixed step
  EXPECT_THAT(nextEvents(), ElementsAre("body meets blade", "blade meets body"));
  volume->setEnabled(false);
  EXPECT_THAT(nextEvents(), ElementsAre("body leaves blade", "blade leaves body"));

  blade.setActive(false);
  volume->setEnabled(true);
  blade.setActive(true);
  EXPECT_THAT(nextEvents(), ElementsAre("body meets blade", "blade meets body"));
  // At the next step the two overlap as before, so a look at positions would find nothing new. The
  // switch itself has to end the old contact, and that end is told before the new start.
  blade.setActive(false);
  blade.setActive(true);
  EXPECT_THAT(nextEvents(),
              ElementsAre("body leaves blade", "blade leaves body", "body meets blade", "blade meets body"))
      << "off and on between two frames";
}

TEST_F(ContactsTest, VolumeSwitchedOffInItsOwnEventHitsNobodyElse) {
  Object& blade = thing("blade", {0, 0, 0}, true);
  thing("first", {0, 0, 0}, false);
  thing("second", {0, 0, 0}, false);
  // The blade goes off in the first of two meetings that fall into one step. The first body still
  // hears its half of that meeting, while the pair with the second is dropped before either side
  // is told.
  blade.get<Feeler>()->onMeeting = [&](Collider&) { blade.setActive(false); };
  EXPECT_THAT(nextEvents(), ElementsAre("blade meets first", "first meets blade"));
  EXPECT_THAT(nextEvents(), ElementsAre("first leaves blade")) << "an object that is off hears nothing";
  EXPECT_THAT(nextEvents(), IsEmpty());
}

TEST_F(ContactsTest, DestroyedSideIsLeftWhileItCanStillBeNamed) {
  thing("body", {0, 0, 0}, false);
  Ref<Object> blade = thing("blade", {0, 0, 0}, true);
  step();
  Journal::take();
  blade->destroyNow();
  EXPECT_THAT(Journal::take(), ElementsAre("body leaves blade"));
  EXPECT_THAT(nextEvents(), IsEmpty());

  Object& shot = thing("shot", {0, 0, 0}, true);
  // The body dies inside the shot's own event. Both sides know of the start by then, but the shot
  // alone is left to hear the end.
  shot.get<Feeler>()->onMeeting = [&](Collider& other) { other.object().destroyNow(); };
  EXPECT_THAT(nextEvents(), ElementsAre("body meets shot", "shot meets body", "shot leaves body"));
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(ContactsTest, WhoNeverHeardOfAContactHearsNoEndOfIt) {
  Object& body = thing("body", {0, 0, 0}, false);
  thing("wall", {0, 0, 0}, true);
  body.get<Feeler>()->onMeeting = [&](Collider&) { body.destroyNow(); };
  EXPECT_THAT(nextEvents(), ElementsAre("body meets wall"));
  EXPECT_THAT(nextEvents(), IsEmpty());
}

TEST_F(ContactsTest, SoDoesEachComponentOfOneObject) {
  Object& body = thing("body", {0, 0, 0}, false);
  body.add<Feeler>();
  Object& coin = thing("coin", {0, 0, 0}, true);
  // The first of the body's two Feelers destroys the coin before the second is told, so the end
  // goes to the first and the second stays silent.
  body.get<Feeler>()->onMeeting = [&](Collider&) { coin.destroyNow(); };
  EXPECT_THAT(nextEvents(), ElementsAre("body meets coin", "body leaves coin")) << "only the first one";
  EXPECT_THAT(nextEvents(), IsEmpty());
}

TEST_F(ContactsTest, EachPairOfCollidersIsAContactOfItsOwn) {
  Object& body = thing("body", {0, 0, 0}, false);
  Object& blade = thing("blade", {0, 0, 0}, true);
  // Boxes at 0 and at 3 are 2 apart at their faces, so there are two pairs, 0 with 0 and 3 with 3,
  // with two events each.
  addBox(blade, true).setCentre({0, 0, 3});
  addBox(body, false).setCentre({0, 0, 3});
  EXPECT_THAT(
      nextEvents(),
      UnorderedElementsAre("body meets blade", "blade meets body", "body meets blade", "blade meets body"));
}

// Every pair of forms, at their closest and just apart, under the scales that fighters and effects have.
TEST_F(ContactsTest, FormsFollowTheirScale) {
  using Add = void (*)(Object&);
  Add box = [](Object& object) { addBox(object, true); };
  Add sphere = [](Object& object) { object.add<SphereCollider>().setTrigger(true); };
  Add aside = [](Object& object) { addBox(object, true).setCentre({0, 0, 2}); };
  Add wall = [](Object& object) {  // one unit wide and high, across z
    Vec3 corners[] = {{-.5f, -.5f, 0}, {-.5f, .5f, 0}, {.5f, .5f, 0}, {.5f, -.5f, 0}};
    // The last triangle names corner 1 twice and has no area, so a triangle without a direction
    // must do no harm.
    int triangles[] = {0, 1, 2, 0, 2, 3, 1, 1, 2};
    object.add<MeshCollider>().setTriangles(corners, triangles);
  };
  struct Case {
    const char* what;
    Add one, other;
    Vec3 scale;   // of the second
    float turn;   // about y
    float reach;  // along z, up to which they touch
  };
  // The first form reaches 0.5 towards the second. The box set aside has its centre at 2: mirrored
  // it lies at 3 - 2 = 1, and mirrored, then turned by 180, at -1 + 2 = 1. A sphere goes by its
  // largest scale, so 4 gives a radius of 2 and a reach of 2.5. The wall three wide, turned by 90,
  // reaches 1.5 along z, and 1.5 + 0.5 = 2.
  const Case cases[] = {
      {"boxes", box, box, {1, 1, 1}, 0, 1},
      {"mirrored box", box, aside, {1, 1, -1}, 0, 3},
      {"turned and mirrored box", box, aside, {1, 1, -1}, 180, -1},
      {"flattened box", box, box, {1, 1, 0}, 0, 0.5f},
      {"turned box", box, box, {1, 1, 1}, 45, 0.5f + std::sqrt(0.5f)},
      {"spheres", sphere, sphere, {1, 1, 1}, 0, 1},
      {"stretched sphere", box, sphere, {4, -1, 1}, 0, 2.5f},
      {"box and wall", box, wall, {1, 1, 1}, 0, 0.5f},
      {"sphere and mirrored wall", sphere, wall, {-2, 1, 1}, 0, 0.5f},
      {"sphere and wall seen from the side", sphere, wall, {3, 1, 1}, 90, 2},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(c.what);
    Object &one = Object::create("one"), &other = Object::create("other");
    one.add<Feeler>();
    c.one(one);
    c.other(other);
    other.setLocalScale(c.scale);
    other.setLocalEuler({0, c.turn, 0});
    other.setPosition({0, 0, c.reach + 0.01f});
    EXPECT_THAT(nextEvents(), IsEmpty());
    other.setPosition({0, 0, c.reach - 0.01f});
    EXPECT_THAT(nextEvents(), ElementsAre("one meets other"));
    one.destroyNow();
    other.destroyNow();
  }
}

// The bounds of the two overlap here, although the bodies do not touch.
TEST_F(ContactsTest, CornersTouchOnlyWhereTheyAre) {
  thing("box", {0, 0, 0}, true);
  Object& turned = thing("turned", {0, 0, 0}, true);
  turned.setEuler({0, 45, 0});
  Object& ball = Object::create("ball");
  ball.add<SphereCollider>();
  ball.add<Feeler>();
  // About 0.854. The box has its corner at 0.5, and 0.354 more on both axes is 0.5 along the
  // diagonal: the radius of the ball and also the way from the turned box's centre to its face.
  constexpr float kReach = 0.5f + 0.5f / std::numbers::sqrt2_v<float>;  // from either axis, of both
  for (Object* other : {&turned, &ball}) {
    turned.setPosition({50, 0, 0});
    ball.setPosition({-50, 0, 0});
    // Lets the contact of the round before come to its end, so that its events do not mix with
    // those looked at below.
    step();
    other->setPosition({kReach + 0.01f, 0, kReach + 0.01f});
    EXPECT_THAT(nextEvents(), IsEmpty());
    other->setPosition({kReach - 0.01f, 0, kReach - 0.01f});
    EXPECT_THAT(nextEvents(), ElementsAre("box meets " + other->name(), other->name() + " meets box"));
  }
}

TEST_F(ContactsTest, VolumesWithinEachOtherTouch) {
  Object& small = thing("small", {0, 0, 0}, false);
  Object& large = Object::create("large");
  large.add<SphereCollider>().setRadius(20);
  large.get<SphereCollider>()->setTrigger(true);
  // No surface crosses the other in these places. In the first the centres even coincide, so there
  // is no direction from one to the other to measure along.
  for (Vec3 place : {Vec3(0), Vec3(0, 0, 0.01f), Vec3(3, 2, 5)}) {
    small.setPosition({0, 0, 100});
    step();
    small.setPosition(place);
    EXPECT_THAT(nextEvents(), ElementsAre("small meets large"));
  }
}

}  // namespace
