/*
 * Finds a member by number, name or class, with a walk through the list.
 */
#include "engine/base/Family.h"

const Family::Member* Family::find(int id) const {
  const Member* other = nullptr;
  for (const Member& member : m_members) {
    if (member.id == id) return &member;
    // Only noted here, since the wanted number may still follow. Without a member 0 the answer is
    // null.
    if (member.id == 0) other = &member;
  }
  return other;
}

const Family::Member* Family::find(std::string_view name) const {
  for (const Member& member : m_members)
    if (member.name == name) return &member;
  return nullptr;
}

const Family::Member* Family::find(std::type_index type) const {
  for (const Member& member : m_members)
    if (member.type == type) return &member;
  return nullptr;
}
