// A widget that a finger or the remote control can use. It is a little smaller while it is pressed, and grey while
// it cannot be used.
#pragma once

#include "engine/base/Routine.h"
#include "engine/paint/Sprite.h"
#include "engine/ui/Graphic.h"

class Control : public Widget {
 public:
  static const Class description;

  bool isInteractable() const { return m_isInteractable; }
  void setInteractable(bool interactable);
  void setGrey(bool isGrey);  // looks as if it could not be used, but a press is heard, and may tell why
  bool isGrey() const { return m_isGrey; }

  // The picture that turns grey. It is the control's own picture if the layout names no other.
  Ref<Graphic> target();
  void setTarget(Ref<Graphic> target);

  // The target shows this sprite while the control cannot be used. Without one it only gets darker.
  Asset<Sprite> greySprite;

  float pressScale() const { return m_scale; }  // the control is drawn at this scale, with everything on it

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

  bool m_isInteractable = true, m_isGrey = false, m_isPressed = false;
  Ref<Graphic> m_target;
  float m_scale = 1, m_speed = 0;
  RoutineSlot m_springing;
};
