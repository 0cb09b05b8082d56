// The events of the blackboard. An event without a field only tells that its cell has a new value.
#pragma once

#include "core/events/GameEvent.h"

// Tag serves both ends: GameEventDispatcher files listeners under Event::Tag and looks them up by
// the _TAG given to the base class, so the two must hold the same text.
struct G_GameStatusEvent : GameEvent {
  static constexpr const char* Tag = "G_GameStatusEvent";
  G_GameStatusEvent() : GameEvent(Tag) {}
};

struct G_ConsumeEvent : GameEvent {
  static constexpr const char* Tag = "G_ConsumeEvent";
  explicit G_ConsumeEvent(int consumeItemId) : GameEvent(Tag), itemId(consumeItemId) {}
  int itemId;
};

struct G_HealthEvent : GameEvent {
  static constexpr const char* Tag = "G_HealthEvent";
  G_HealthEvent() : GameEvent(Tag) {}
};

struct G_CollectionCoinEvent : GameEvent {
  static constexpr const char* Tag = "G_CollectionCoinEvent";
  G_CollectionCoinEvent() : GameEvent(Tag) {}
};

struct G_KillNpcEvent : GameEvent {
  static constexpr const char* Tag = "G_KillNpcEvent";
  G_KillNpcEvent() : GameEvent(Tag) {}
};

struct G_TaskProgressChangeEvent : GameEvent {
  static constexpr const char* Tag = "G_TaskProgressChangeEvent";
  G_TaskProgressChangeEvent() : GameEvent(Tag) {}
};

// The tag text has no G_ here, unlike the struct's name. Code that registers with a plain string
// must use this text to hear the event.
struct G_TimeRemainChangeEvent : GameEvent {
  static constexpr const char* Tag = "TimeRemainChangeEvent";
  G_TimeRemainChangeEvent() : GameEvent(Tag) {}
};

struct G_StartGameEvent : GameEvent {
  // EVT_TAG and Tag are one text; the dispatcher's templates read Tag.
  static constexpr const char* EVT_TAG = "G_StartGameEvent";
  static constexpr const char* Tag = EVT_TAG;
  explicit G_StartGameEvent(int levelId) : GameEvent(Tag), curLevelId(levelId) {}
  int curLevelId;
};
