// The opening of the first level: with borrowed wings and the best weapon the hero meets his enemies, until a white flash
// brings him back to the road.
#pragma once

#include "engine/base/Routine.h"
#include "engine/scene/Component.h"
#include "game/hero/action/AttackData.h"

class ClipPlayer;

class GameOpenning final : public Component {
 public:
  static const Class description;

  std::vector<Ref<ClipPlayer>> enemyAni;
  Ref<ClipPlayer> camAni;  // the opening lasts as long as its clip
  std::vector<KeyframeAudioData> audioData;
  int totalFrame = 0;  // of that clip

  Routine OnStart();

 private:
  void playSounds(std::vector<KeyframeAudioData>& waiting) const;
  void OnMiddle();
  void OnEnd();

  int m_weapon = 1;  // the hero's own
  bool m_hadWing = false;
};
