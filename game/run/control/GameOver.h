// Somebody who waits at the end of a level.
#pragma once

#include "engine/scene/Component.h"

class ClipPlayer;

class GameOver final : public Component {
 public:
  static const Class description;

  Ref<ClipPlayer> npc;
  std::string idleName;  // the clip with which he waits

  void HideNpc();
  float GetTriggerPointOffset(const Object& tr) const;  // how far it lies ahead of the hero

  void onEnabled() override;
};
