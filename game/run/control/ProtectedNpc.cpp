#include "game/run/control/ProtectedNpc.h"

#include "engine/scene/Class.h"

const Class ProtectedNpc::description = Class::of<ProtectedNpc>("ProtectedNpc");
