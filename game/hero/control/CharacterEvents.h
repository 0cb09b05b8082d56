// What happens to the hero, for whoever wants to know.
#pragma once

#include "core/events/GameEvent.h"

// Small messages about the hero, each with a Tag of its own that it hands to GameEvent. What a
// listener may need lies in public fields; an event without any says only that the thing happened.
// Events refer to game objects by plain pointers and do not own them, so a listener that keeps an
// event must not count on those objects living on.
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
  // Taking references means that both pointers are set from real objects and a listener need not
  // expect null.
  CharacterGetObstacleEvent(ObstacleComponent& obstacle, PlayerControl& player, int type)
      : GameEvent(Tag), obstacleComp(&obstacle), playerControl(&player), type(type) {}
  ObstacleComponent* obstacleComp;
  PlayerControl* playerControl;
  int type;
};

// Nobody raises these yet.

struct CharacterCleanObstacleEvent : GameEvent {
  // The text differs from the name of the type, so a search for one does not find the other.
  static constexpr const char* Tag = "CHARACTER_INVINCIBLE_EVT";
  CharacterCleanObstacleEvent() : GameEvent(Tag) {}
};

struct CharacterDieEvent : GameEvent {
  static constexpr const char* Tag = "CHARACTER_DIE_EVT";
  CharacterDieEvent() : GameEvent(Tag) {}
};

struct CharacterResurrectionEvent : GameEvent {
  static constexpr const char* Tag = "CHARACTER_RESURRECTION_EVT";
  CharacterResurrectionEvent() : GameEvent(Tag) {}
};

struct CharacterFlyByItemEvent : GameEvent {
  static constexpr const char* Tag = "CHARACTER_USE_FLY_EVT";
  CharacterFlyByItemEvent() : GameEvent(Tag) {}
};

struct CharacterFlyByPetEvent : GameEvent {
  static constexpr const char* Tag = "CHARACTER_FLY_BY_PET_EVT";
  // Being explicit, it keeps a bare number from turning into an event unnoticed.
  explicit CharacterFlyByPetEvent(float duration) : GameEvent(Tag), duration(duration) {}
  float duration;  // seconds, here and below
};

struct CharacterGetHurtEvent : GameEvent {
  static constexpr const char* Tag = "CHARACTER_GET_HURT_EVT";
  explicit CharacterGetHurtEvent(float damage) : GameEvent(Tag), damage(damage) {}
  float damage;
};

struct CharacterGetPropEvent : GameEvent {
  static constexpr const char* Tag = "CHARACTER_GET_PROP_EVT";
  // Numbers convert into each other silently here, so a call with propType, duration and itemID in
  // the wrong order still compiles.
  CharacterGetPropEvent(PlayerControl& player, int propType, float duration, int itemID)
      : GameEvent(Tag), playerCtrl(&player), propType(propType), duration(duration), itemID(itemID) {}
  PlayerControl* playerCtrl;
  int propType;
  float duration;
  int itemID;
};

struct CharacterGrowUpEvent : GameEvent {
  static constexpr const char* Tag = "CHARACTER_GROW_UP_EVT";
  explicit CharacterGrowUpEvent(float duration) : GameEvent(Tag), duration(duration) {}
  float duration;
};

struct CharacterUseMagnetEvent : GameEvent {
  // Use this constant and do not type the text again, since it is not spelled like the type.
  static constexpr const char* Tag = "CHARACTER_US_MANET_EVT";
  explicit CharacterUseMagnetEvent(float duration) : GameEvent(Tag), duration(duration) {}
  float duration;
};
