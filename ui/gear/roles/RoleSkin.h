// Other looks of a role. He has none so far, so these records have no table and nobody sends the events.
#pragma once

#include <string>

#include "core/events/GameEvent.h"

struct RoleModel {
  int ID = 0, payConfigId = 0;
  std::string name, skill, description;
  std::string attr1, attr2, attr3, attr4, attr5;
};

struct RoleSkin {
  int id = 0, itemId = 0;
};

struct OnRoleSkinChangeEvent : GameEvent {
  static constexpr const char* Tag = "OnRoleSkinChangeEvent";
  explicit OnRoleSkinChangeEvent(int roleId = -1, int preSkinId = -1, int curSkinId = -1)
      : GameEvent(Tag), roleId(roleId), preSkinId(preSkinId), curSkinId(curSkinId) {}
  int roleId, preSkinId, curSkinId;
};

struct OnRoleModelDownloadedEvent : GameEvent {
  static constexpr const char* Tag = "OnRoleModelDownloadedEvent";
  explicit OnRoleModelDownloadedEvent(int roleId) : GameEvent(Tag), roleId(roleId) {}
  int roleId;
};
