// Many fingers touch widgets at random places. Each touched widget destroys, hides or moves one of the widgets. Nothing of
// this may crash.
#include "engine/animation/Motion.h"
#include "engine/base/Random.h"
#include "engine/render/Screen.h"
#include "engine/ui/Button.h"
#include "engine/ui/Grid.h"
#include "engine/ui/Mask.h"
#include "engine/ui/Pointers.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/SortingOrder.h"
#include "engine/ui/Text.h"
#include "tests/support/CanvasTest.h"

namespace {

// Measured from the middle of the canvas. For a touch, the caller adds half the screen.
Vec2 somewhere() {
  return {Random::range(-300.0f, 300.0f), Random::range(-200.0f, 200.0f)};
}

// Walks down from `top` to random children. At each level it stops with a chance of one in four,
// or where there are no children. Returns null if it never left `top`, so the canvas itself is not
// chosen.
Ref<Object> anyBelow(Object& top) {
  Object* object = &top;
  while (object->childCount() && Random::range(0, 4))
    object = &object->child(Random::range(0, object->childCount()));
  return object == &top ? nullptr : object;
}

// Reacts to each of these events with a random deed. Deeds can cause such events in turn, so a
// widget may be hidden or destroyed in the middle of its own handler.
struct Mischief : Component {
  static const Class description;
  // Has to be set before the first deed, which looks for its victim below it.
  static inline Object* top = nullptr;

  void onPointerEnter(const Pointer&) override { doSomething(); }
  void onPointerExit(const Pointer&) override { doSomething(); }
  void onPointerDown(const Pointer&) override { doSomething(); }
  void onPointerUp(const Pointer&) override { doSomething(); }
  void onClick(const Pointer&) override { doSomething(); }
  void onDisabled() override { doSomething(); }
  void onRectResized() override { doSomething(); }

  static void doSomething();
  static void addWidget(Object& parent);
};
const Class Mischief::description = Class::of<Mischief>("WidgetMischief");

void Mischief::addWidget(Object& parent) {
  // Created inactive, so that its components are complete before it takes part. The Image is added
  // to each widget, and the deeds below rely on it without asking.
  Object& object = Object::createInactive("widget", &parent);
  object.setLocalPosition(Vec3(somewhere(), 0));
  object.add<Image>().rectangle().setOwnSize({150, 100});
  // Seven kinds, of which 6 adds nothing and leaves a plain image.
  int kind = Random::range(0, 7);
  if (kind == 0) object.add<Button>();
  if (kind == 1) object.add<ScrollView>();
  if (kind == 2) object.add<Mask>();
  if (kind == 3) object.add<Grid>();
  if (kind == 4) object.add<SortingOrder>().setOrder(Random::range(-2, 3));
  if (kind == 5) object.add<Text>().setText("乱");
  object.add<Mischief>();
  object.setActive(true);
}

void Mischief::doSomething() {
  // Counts deeds within deeds. At most four run inside each other, or one could set off the next
  // without end.
  static int depth = 0;
  Ref<Object> victim = anyBelow(*top);
  if (!victim || depth > 3) return;
  ++depth;
  switch (Random::range(0, 12)) {
    case 0:
      victim->destroy();
      break;
    case 1:
      victim->destroyNow();
      break;
    case 2:
    case 3:
      victim->setActive(!victim->isActiveSelf());
      break;
    case 4:
      // A widget may not move below itself or its own descendants, which would close the tree to a
      // ring.
      if (Ref<Object> other = anyBelow(*top); other && !other->isBelow(*victim))
        victim->setParent(other.get());
      break;
    case 5:
      // Sizes may be negative here too.
      victim->get<Image>()->rectangle().setSize(somewhere());
      break;
    case 6:
      victim->makeLastSibling();
      break;
    case 7:
      Pointers::select(victim.get());
      break;
    case 8:
      victim->get<Image>()->fadeTo(0, 0.1f);
      break;
    case 9:
      victim->get<Mischief>()->setEnabled(!victim->get<Mischief>()->isEnabled());
      break;
    // Takes the numbers 10 and 11, so new widgets come twice as often as most single deeds.
    default:
      addWidget(*victim);
  }
  --depth;
}

TEST_F(CanvasTest, WidgetsMayDoAnythingToEachOtherWhileTheyAreTouched) {
  Mischief::top = &canvas;
  for (int frame = 0; frame < 4000; ++frame) {
    // Refills the canvas by one widget a frame, as the deeds also destroy.
    if (canvas.childCount() < 30) Mischief::addWidget(canvas);
    Mischief::doSomething();
    // Removes the first child every 50 frames, with what hangs below it, so the tree does not only
    // grow.
    if (frame % 50 == 49 && canvas.childCount()) canvas.child(0).destroy();
    // Phases come without order, so a finger may move or end without having begun.
    auto phase = static_cast<Touch::Phase>(Random::range(0, 5));
    Input::feedTouch(Random::range(0, 3), phase, somewhere() + Screen::pixels * 0.5f);
    // The key goes down at frames 0, 14, 28 and up at 7, 21, 35, so it is held for seven frames at
    // a time.
    if (frame % 7 == 0) Input::feedKey(kConfirm, frame % 14 == 0);
    step();
  }
  EXPECT_THAT(logged(), testing::IsEmpty());
}

}  // namespace
