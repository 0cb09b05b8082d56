/*
 * Describes the component to the class system, with its curves as the one field.
 */
#include "game/hero/action/AnimationSpeedCurveManager.h"

#include "engine/scene/Class.h"

const Class AnimationSpeedCurveManager::description =
    Class::of<AnimationSpeedCurveManager>("AnimationSpeedCurveManager")
        .field("curves", &AnimationSpeedCurveManager::curves);
