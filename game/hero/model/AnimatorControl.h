// Plays the animations of a fighter. A trigger is always set alone, and the animator stands still as long as a hit stops
// it or the game is paused.
#pragma once

#include "core/toolkit/Holds.h"
#include "engine/scene/Component.h"

class Animator;

class AnimatorControl : public Component {
 public:
  static const Class description;

  void Init(const Ref<Animator>& found = {});  // without one: the first on this object or below it

  void SetTrigger(std::string_view name);
  void ResetTrigger(std::string_view name);
  void ClearAllTrigger();
  void SetInteger(std::string_view name, int value);
  void SetFloat(std::string_view name, float value);
  void SetBool(std::string_view name, bool value);
  void Play(std::string_view state);  // at once, from its beginning

  // Of the state that plays, or of the one to which the animator blends.
  bool IsName(std::string_view state, bool next = false) const;
  bool IsTag(std::string_view tag, bool next = false) const;
  bool HasState(std::string_view state) const;
  bool IsInTransition() const;
  float GetCurrentStateNormalTime() const;  // 1 is the end of the first pass
  float GetNextStateNormalTime() const;
  float GetCurrentStateTotalTime() const;  // seconds
  float GetNextStateTotalTime() const;
  float GetCurrentStateTime() const;
  float GetCurrentStateSpeed() const;
  bool CheckAnimatorLastStateFinished() const;

  void SetSpeed(float speed);  // counts as soon as nothing holds the animator
  void FreezePauseAnimator() { m_holds.add(Hold::Hit); }
  void FreezeResumeAnimator() { m_holds.remove(Hold::Hit); }
  void GamePauseAnimator() { m_holds.add(Hold::GamePause); }
  void GameResumeAnimator() { m_holds.remove(Hold::GamePause); }

  Ref<Animator> animator;

 protected:
  void showNow();  // this frame already shows what was changed

 private:
  void applySpeed();

  enum class Hold { Hit, GamePause };
  Holds<Hold> m_holds{[this](bool) { applySpeed(); }};
  float m_speed = 1;
  std::vector<std::string> m_triggers;  // all that the animator knows
};
