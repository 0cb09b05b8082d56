/*
 * Copies its colours and direction into the shared light when enabled; turning the object later
 * does not change that copy.
 */
#include "engine/render/Lamp.h"

#include "engine/scene/Class.h"

const Class Lamp::description = Class::of<Lamp>("Lamp").FIELDS(Lamp, colour, sky, ground);

void Lamp::onEnabled() {
  Light& light = Atmosphere::light;
  light.direction = object().forward();
  light.lamp = colour;
  light.sky = sky;
  light.ground = ground;
}

void Lamp::onDisabled() {
  Atmosphere::light = {};
}
