// Teaches a new player. There are no lessons yet, so every button is allowed.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

enum class TypeTeaching { None, Left, Right, Attack, Attacks, Skill };
enum class PKTutorialType { None, Roll, Attack, Defend };

class TutorialManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<TutorialManager> instance;

  bool isSkip = true;
  bool isTutorial = false;                   // a lesson runs
  bool IsTutorial() const { return false; }  // lessons are due

  void InitLevelModeTutorial() {}
  void ShowTutorial() {}
  bool IsTeaching(TypeTeaching /*type*/) const { return false; }
  bool IsTeachingSkill() const { return false; }
  bool CanPressedButton(TypeTeaching /*type*/) const { return true; }
  void SetButtonPressed() {}
  void AttacksEnd(bool /*closingAttackMade*/) {}

  void InitPKModeTutorial() {}
  void ShowPKModeTutorial() {}
  void HidePKTutorialUI() {}
  bool IsPKTutorialTypeEscept(PKTutorialType /*step*/) const { return false; }
  bool UpdateDefendTime() { return false; }

  void onCreated() override { instance = this; }
};
