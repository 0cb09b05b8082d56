#include "game/run/control/ProtectedNpcControl.h"

#include "engine/scene/Class.h"

const Class ProtectedNpcControl::description = Class::of<ProtectedNpcControl>("ProtectedNpcControl");
