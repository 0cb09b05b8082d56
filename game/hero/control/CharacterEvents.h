// What happens to the hero, for whoever wants to know.
#pragma once

#include "core/events/GameEvent.h"

class ObstacleComponent;
class PlayerControl;

enum class DeathType { 普通陆地死亡, 掉落死亡 };  // on the ground, by a fall

struct CharacterGetDeathEvent : GameEvent {
  static constexpr const char* Tag = "CHARACTER_GET_DEATH_EVT";
  explicit CharacterGetDeathEvent(DeathType deathType) : GameEvent(Tag), deathType(deathType) {}
  DeathType deathType;
};

struct CharacterGetObstacleEvent : GameEvent {
  static constexpr const char* Tag = "CHARACTER_GET_OBSTACLE_EVT";
  CharacterGetObstacleEvent(ObstacleComponent& obstacle, PlayerControl& player, int type)
      : GameEvent(Tag), obstacleComp(&obstacle), playerControl(&player), type(type) {}
  ObstacleComponent* obstacleComp;
  PlayerControl* playerControl;
  int type;
};
