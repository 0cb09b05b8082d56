#include "game/obstacles/ObstacleCG.h"

#include "engine/scene/Class.h"

const Class ObstacleCG::description = Class::of<ObstacleCG>("ObstacleCG");
