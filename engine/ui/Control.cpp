/*
 * Shows the state of a control in two ways. Whether it can be used decides the sprite or tint of
 * its target, set anew at each change. A press only sets a flag, which a routine follows frame by
 * frame with a damped spring; the canvas reads the resulting scale when it draws.
 */
#include "engine/ui/Control.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "engine/ui/CanvasOrder.h"
#include "engine/ui/Image.h"

const Class Control::description =
    Class::of<Control, Widget>("Control")
        .field("interactable", &Control::isInteractable, &Control::setInteractable)
        .field("target", &Control::chosenTarget, &Control::setTarget)
        .field("greySprite", &Control::greySprite);

namespace {

constexpr Rgba kUnusable{0.55f, 0.58f, 0.66f, 0.9f};

constexpr float kPressedScale = 0.92f;
constexpr float kStiffness = 900, kDamping = 22;  // the control swings two or three times
constexpr float kStep = 0.005f;                   // seconds; the movement is the same at every frame rate

}  // namespace

void Control::setInteractable(bool interactable) {
  m_isInteractable = interactable;
  showState();
}

void Control::setGrey(bool isGrey) {
  m_isGrey = isGrey;
  showState();
}

Ref<Graphic> Control::target() {
  if (!m_target) m_target = object().get<Graphic>();
  return m_target;
}

void Control::setTarget(Ref<Graphic> target) {
  // The old target gets its normal look back, as nothing would reset it later.
  if (m_target) show(*m_target, true);
  m_target = target;
  showState();
}

void Control::showState() {
  if (Ref<Graphic> shown = target()) show(*shown, m_isInteractable && !m_isGrey);
}

void Control::show(Graphic& shown, bool isUsable) const {
  auto image = dynamic_cast<Image*>(&shown);
  if (image) image->showInstead(isUsable ? nullptr : greySprite);
  bool isGrey = image && greySprite;
  // A grey sprite already shows the state, so the tint is only for targets without one.
  shown.setTint(isUsable || isGrey ? Rgba{} : kUnusable);
}

void Control::takePlace(CanvasOrder& order) {
  order.add(*this);
}

void Control::onDisabled() {
  // Otherwise the control could come back in the middle of a swing.
  m_isPressed = false;
  m_scale = 1;
  m_speed = 0;
}

void Control::setPressed(bool pressed) {
  m_isPressed = pressed && m_isInteractable;
  // A running spring reads the flag in each frame, so a release during the swing only moves its
  // point of rest.
  if (!m_springing.isRunning()) m_springing.start(*this, &Control::spring);
}

Routine Control::spring() {
  float rest = 0;
  do {
    co_await nextFrame();
    rest = m_isPressed ? kPressedScale : 1;
    // A frame of 0.0125 seconds is split into steps of 0.005, 0.005 and 0.0025.
    for (float time = Clock::realDelta(); time > 0; time -= kStep) {
      float step = std::min(time, kStep);
      // The speed changes first and moves the scale at once, which keeps the swing stable. The
      // first full step of a press gives 900 * -0.08 * 0.005 = -0.36, and the scale 0.9982.
      m_speed += (kStiffness * (rest - m_scale) - kDamping * m_speed) * step;
      m_scale += m_speed * step;
    }
  } while (std::abs(m_scale - rest) > 0.001f || std::abs(m_speed) > 0.01f);
  // Exactly 1 at rest, so that the canvas can leave out the extra scaling.
  m_scale = rest;
  m_speed = 0;
}
