/*
 * Keeps a figure's points between 0 and maximum, emits the share that is left, and lets play
 * scripts read the points.
 */
#include "app/arena/figures/Health.h"

#include "engine/play/PlayWords.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"

const Class Health::description =
    Class::of<Health>("Health").field("maximum", &Health::maximum).field("changed", &Health::changed);

namespace {

const PlayValue healthValue("health", [](PlayLine& line) {
  return [path = line.word()] {
    Ref<Object> figure = Scene::find(path);
    // A figure that is not found reads as 0, just like a beaten one.
    return figure ? figure->get<Health>()->left() : 0;
  };
});

}  // namespace

void Health::onEnabled() {
  change(maximum - m_left);
}

void Health::change(float points) {
  m_left = glm::clamp(m_left + points, 0.0f, maximum);
  changed.emit(m_left / maximum);
}
