/*
 * Shakes m_obj by the settings in its fields, as an operation registered by name.
 */
#include "ui/hud/run/UIShakeManger.h"

#include "engine/animation/Motion.h"
#include "engine/scene/Class.h"

const Class UIShakeManger::description =
    Class::of<UIShakeManger>("UIShakeManger")
        .FIELDS(UIShakeManger, m_obj, m_duration, m_strength, m_vibrato, m_randomness)
        .operation("ShakePanel", &UIShakeManger::ShakePanel);

void UIShakeManger::ShakePanel() {
  Motion::shakePosition(*m_obj, m_duration, m_strength, m_vibrato, m_randomness).onDone(*this, [this] {
    // Ends the shake at local zero, so m_obj has to have its resting place there.
    m_obj->setLocalPosition(Vec3(0));
  });
}
