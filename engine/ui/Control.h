// A widget that answers to a finger or the remote control. It gives way under the finger and springs back, and
// turns grey while it cannot be used.
#pragma once

#include "engine/base/Routine.h"
#include "engine/paint/Sprite.h"
#include "engine/ui/Graphic.h"

class Control : public Widget {
 public:
  static const Class description;

  bool isInteractable() const { return m_isInteractable; }
  void setInteractable(bool interactable);

  // The picture that shows its state; its own unless the layout names another.
  Ref<Graphic> target();
  void setTarget(Ref<Graphic> target);

  // What the target shows while the control cannot be used; without one it is only darkened.
  Asset<Sprite> greySprite;

  float pressScale() const { return m_scale; }  // of everything on it

  void takePlace(CanvasOrder& order) override;
  void onCreated() override { showState(); }
  void onPointerDown(const Pointer&) override { setPressed(true); }
  void onPointerUp(const Pointer&) override { setPressed(false); }
  void onDisabled() override;

 private:
  Ref<Graphic> chosenTarget() const { return m_target; }
  void showState();
  void show(Graphic& shown, bool isUsable) const;
  void setPressed(bool pressed);
  Routine spring();

  bool m_isInteractable = true, m_isPressed = false;
  Ref<Graphic> m_target;
  float m_scale = 1, m_speed = 0;
  RoutineSlot m_springing;
};
