/*
 * Keeps the table in which handles look up their targets. A new entity takes a vacant place and
 * notes its generation; retiring empties the place and raises the generation, so older handles
 * find nobody when the place is used again.
 */
#include "engine/base/Ref.h"

#include <vector>

#include "engine/base/TypeName.h"

namespace {

std::vector<std::uint32_t>& vacantPlaces() {
  // Never deleted, since static variables may hold entities that end last.
  static auto& vacant = *new std::vector<std::uint32_t>;
  return vacant;
}

}  // namespace

// Before the first entity there is one place, which is always empty.
constinit Handle::Place Handle::s_nobody;
constinit Handle::Place* Handle::s_places = &Handle::s_nobody;

NoneRef::NoneRef(const std::type_info& wanted)
    : std::logic_error("used a reference to no " + typeName(wanted)), wanted(&wanted) {}

Handle::Handle(const Entity* target) {
  if (target) *this = target->m_handle;
}

Entity::Entity() {
  // Place 0 is never handed out, since default handles point there.
  static auto& places = *new std::vector<Handle::Place>(1);
  auto& vacant = vacantPlaces();
  if (vacant.empty()) {
    vacant.push_back(static_cast<std::uint32_t>(places.size()));
    places.emplace_back();
    // Growing may move the table, so the handles' pointer to it is renewed.
    Handle::s_places = places.data();
  }
  m_handle.m_index = vacant.back();
  vacant.pop_back();
  Handle::Place& place = places[m_handle.m_index];
  place.entity = this;
  m_handle.m_generation = place.generation;
}

Entity::~Entity() {
  retire();
}

void Entity::retire() {
  Handle::Place& place = Handle::s_places[m_handle.m_index];
  // The destructor retires too. Without this test an entity retired earlier would list its place
  // as vacant twice, and two entities would share it.
  if (place.generation != m_handle.m_generation) return;
  place.entity = nullptr;
  ++place.generation;
  vacantPlaces().push_back(m_handle.m_index);
}
