// Plays the animations of a fighter. A trigger is always set alone, and the animator stands still as long as a hit stops
// it or the game is paused.
#pragma once

#include "engine/scene/Component.h"

class Animator;

class AnimatorControl : public Component {
 public:
  static const Class description;

  void Init(const Ref<Animator>& /*animator*/ = {}) {}  // without one: the first on this object or below it

  void SetTrigger(std::string_view /*name*/) {}
  void ResetTrigger(std::string_view /*name*/) {}
  void ClearAllTrigger() {}
  void SetInteger(std::string_view /*name*/, int /*value*/) {}
  void SetFloat(std::string_view /*name*/, float /*value*/) {}
  void SetBool(std::string_view /*name*/, bool /*value*/) {}
  void Play(std::string_view /*state*/) {}  // at once, from its beginning

  // Of the state that plays, or of the one to which the animator blends.
  bool IsName(std::string_view /*state*/, bool /*next*/ = false) const { return false; }
  bool IsTag(std::string_view /*tag*/, bool /*next*/ = false) const { return false; }
  bool HasState(std::string_view /*state*/) const { return false; }
  bool IsInTransition() const { return false; }
  float GetCurrentStateNormalTime() const { return 0; }
  float GetNextStateNormalTime() const { return 0; }
  float GetCurrentStateTotalTime() const { return 0; }  // seconds
  float GetNextStateTotalTime() const { return 0; }
  float GetCurrentStateTime() const { return 0; }
  bool CheckAnimatorLastStateFinished() const { return true; }

  void FreezePauseAnimator() {}
  void FreezeResumeAnimator() {}
  void GamePauseAnimator() {}
  void GameResumeAnimator() {}
};
