// Teaches a new player to roll, to strike and to guard in his first duel. Meanwhile the clock stands, the opponent does only what a
// lesson needs, and only the buttons of the present one work. `PKGameRunTeachingUI` shows them.
#pragma once

#include <utility>

#include "core/saved/Saved.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

enum class PKTutorialType { None, 翻滚, 攻击, 防御 };

class PKGameRunTeachingUI;

class PKTutorial final : public Component {
 public:
  static const Class description;
  static inline Singleton<PKTutorial> instance;
  static inline Saved<int> IsPKTutorial{"IsPKTutorial", Store::Plain, 1};  // 0 for whoever has learned it

  // Set by the scene.
  float pkAttackKeyframe = 0.3f;  // the share of the opponent's blow after which he waits for the guard
  float pkDefendTime = 3;         // seconds for which the hero then keeps it up, or until the blows are over

  void InitPKModeTutorial();  // both may fight; it begins if it is due
  bool isOn() const { return m_teaching.isRunning(); }

  PKTutorialType pkType() const;  // what the player has to do now
  bool IsPKTutorialTypeEscept(PKTutorialType type) const { return isOn() && type != pkType(); }
  void HidePKTutorialUI();  // he does it

  void onCreated() override { instance = this; }
  void onFrame() override;

 private:
  using Type = PKTutorialType;
  static PKGameRunTeachingUI& overlay();
  Routine teach();
  void holdBlow(bool isHeld) const;

  PKTutorialType m_type = PKTutorialType::None;
  bool m_isHinted = false;
  bool m_hasHeardEnd = false;  // the last words are over
  RoutineSlot m_teaching;
};
