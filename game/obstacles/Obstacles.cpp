/*
 * Registers the component with the engine and answers its object's own name.
 */
#include "game/obstacles/Obstacles.h"

#include "engine/scene/Class.h"

const Class Obstacles::description = Class::of<Obstacles>("Obstacles");

std::string Obstacles::GetObstacleName() const {
  return object().name();
}
