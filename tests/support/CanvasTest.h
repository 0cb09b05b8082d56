// The base of tests for widgets: a canvas of 1280 × 720 on a screen of that size, and fingers that touch it. Places are
// given in canvas units from the middle.
#pragma once

#include "engine/input/Input.h"
#include "engine/render/Screen.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "tests/support/EngineTest.h"

class CanvasTest : public EngineTest {
 protected:
  CanvasTest() { canvas.add<Canvas>(); }
  ~CanvasTest() override { Screen::pixels = Screen::kReference; }

  // A plain picture that a finger can touch.
  Object& place(const std::string& name, Object& parent, Vec2 position, Vec2 size) {
    Object& object = Object::create(name, &parent);
    object.add<Image>().rectangle().setOwnSize(size);
    object.setLocalPosition(Vec3(position, 0));
    return object;
  }

  static void touch(Touch::Phase phase, Vec2 units, int finger = 0) {
    Input::feedTouch(finger, phase, units + Screen::pixels * 0.5f);
    step();
  }
  static void press(Vec2 units) { touch(Touch::Phase::Began, units); }
  static void drag(Vec2 units) { touch(Touch::Phase::Moved, units); }
  static void release(Vec2 units) { touch(Touch::Phase::Ended, units); }
  static void tap(Vec2 units) {
    press(units);
    release(units);
  }

  Object& canvas = Object::create("Canvas");
};
