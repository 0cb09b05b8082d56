#include "engine/base/Ref.h"

#include <vector>

namespace {

struct Place {
  Entity* tenant = nullptr;
  std::uint32_t generation = 1;  // 0 is what a default reference asks for, so it never finds anyone
};

// Never taken down: references in statics are read until the very end of the process.
struct Table {
  std::vector<Place> places = std::vector<Place>(1);
  std::vector<std::uint32_t> vacant;
};

Table& table() {
  static Table& living = *new Table;
  return living;
}

}  // namespace

Handle::Handle(const Entity* target) {
  if (target) *this = target->m_handle;
}

Entity* Handle::target() const {
  const Place& place = table().places[m_index];
  return place.generation == m_generation ? place.tenant : nullptr;
}

Entity::Entity() {
  auto& [places, vacant] = table();
  if (vacant.empty()) {
    vacant.push_back(static_cast<std::uint32_t>(places.size()));
    places.emplace_back();
  }
  m_handle.m_index = vacant.back();
  vacant.pop_back();
  Place& place = places[m_handle.m_index];
  place.tenant = this;
  m_handle.m_generation = place.generation;
}

Entity::~Entity() {
  retire();
}

void Entity::retire() {
  auto& [places, vacant] = table();
  Place& place = places[m_handle.m_index];
  if (place.generation != m_handle.m_generation) return;
  place.tenant = nullptr;
  ++place.generation;
  vacant.push_back(m_handle.m_index);
}
