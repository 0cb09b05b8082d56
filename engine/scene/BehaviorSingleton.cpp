/*
 * Enlists the class under its name, with Component as its base.
 */
#include "engine/scene/BehaviorSingleton.h"

const Class BehaviorSingleton::description = Class::of<BehaviorSingleton>("BehaviorSingleton");
