// A duel from its opening to its end. Its scene has one, with the hero and `PKAIControl`, who fight each other.
//
//   if (Duel::instance && Duel::instance->isOn()) enemy = &Duel::instance->hero().other();
#pragma once

#include <utility>

#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"
#include "game/pk/PKFinisher.h"

class Fighter;
class HeroFighter;
class PKAIControl;

class Duel final : public Component {
 public:
  static const Class description;
  static inline Singleton<Duel> instance;

  // Set by the scene.
  Ref<HeroFighter> player;
  Ref<PKAIControl> enemy;
  float leftEnd = -9, rightEnd = 9;  // of the stage, along the road
  Ref<Object> pkStartCameraObj;      // films the opening; may be none

  Fighter& hero() const;
  Fighter& opponent() const;
  Fighter& otherOf(const Fighter& one) const;

  void begin();       // when the hero's model exists
  bool isOn() const;  // both may act
  bool isDecided() const;
  bool isSlow() const;  // the last blow is seen in slow motion
  void decide(Fighter& winner);
  void onSlowMotionOver() const;
  void showResult() const;

  std::pair<float, float> sides() const { return {m_left, m_right}; }  // where both can be seen
  void cheer(const Fighter& thrown);                                   // the crowd, or not
  void setPaused(bool isPaused) const;

  PKFinisher finisher;

  void onCreated() override { instance = this; }
  void onFrame() override;
  void onLateFrame() override;

 private:
  Routine run();
  Routine playOpeningSounds();
  void watchSides();
  void StartPKGame() { m_isPKStartGame = true; }

  bool m_isPKStartGame = false;
  float m_left = 0, m_right = 0;
};
