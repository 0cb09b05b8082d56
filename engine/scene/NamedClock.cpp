/*
 * Finds a clock by its key among those that the scene returns; the first with an equal key wins.
 */
#include "engine/scene/NamedClock.h"

#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"

const Class NamedClock::description = Class::of<NamedClock>("NamedClock").FIELDS(NamedClock, key, scale);

Ref<NamedClock> NamedClock::find(std::string_view key) {
  for (const Ref<NamedClock>& clock : Scene::getAll<NamedClock>())
    if (clock->key == key) return clock;
  return {};
}
