// Moves the content of a map that is taller than the screen. No page has it so far.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

class MapScroller final : public Component {
 public:
  static const Class description;
  static inline Singleton<MapScroller> instance;

  Ref<Object> trans;  // what moves; without one, its own object
  Vec3 targetPos{0};
  float minY = 0;  // the lowest place of the content; the highest is 0
  float panelHeight = 680;
  bool isDragLocked = false;
  float rate = 0.1f;  // of the rest of the way, in each frame

  void OnDrag(Vec2 delta);
  void OnPress(bool isPressed);
  void ScrollTo(Vec3 pos);
  void Reset(Vec3 pos);
  void LockDrag(bool locked) { isDragLocked = locked; }
  void generalCollider(float lowest, float highest);  // the content reaches from one to the other

  void onCreated() override { instance = this; }
  void onFrame() override;

 private:
  Object& content() { return trans ? *trans : object(); }
  void clamp();

  float maxHeight = 800;
  bool isRegisterHeight = false;  // it moves
  bool scroller = false;          // by itself
};
