// Plays the states of a figure and blends between them, as its controller in content/Animators says.
//
//   animator->setInt("attackId", 1);
//   animator->setTrigger("IsAttack");                       // pending until a transition uses it
//   if (animator->current().name == "Attack1") ...          // still the old one while it blends
//
//   animator->play("Stand");                                // without a blend
//   animator->step(0);                                      // takes the pose, and pending triggers, at once
#pragma once

#include "engine/animation/AnimatorController.h"
#include "engine/animation/PartMover.h"
#include "engine/animation/Rig.h"
#include "engine/animation/Stride.h"

class Animator : public PartMover {
 public:
  static const Class description;

  // A state as it plays now; the texts live as long as the controller.
  struct Playing {
    std::string_view name, tag;
    float length = 0;          // seconds that one pass takes at the state's speed
    float speed = 0;           // the state's own
    float normalizedTime = 0;  // above 1 when it loops or holds its end

    explicit operator bool() const { return !name.empty(); }
    float seconds() const { return length * normalizedTime; }
  };
  Playing current() const;
  Playing next() const;  // none unless it blends into one
  bool isInTransition() const { return m_next.state; }
  bool hasState(std::string_view name) const;

  void play(std::string_view state, float normalizedTime = 0);
  void replay(float normalizedTime = 0);  // the current state
  void rebind();                          // starts over, with all parameters as declared
  void step(float seconds) override;      // stretched by the speed

  float speed() const { return m_speed; }
  void setSpeed(float speed) {
    if (isFinite(speed)) m_speed = speed;  // rules divide by distances
  }

  // What the controller does not declare, or as another kind, is left alone.
  void setTrigger(std::string_view name) { set(name, ParameterKind::Trigger, 1); }
  void resetTrigger(std::string_view name) { set(name, ParameterKind::Trigger, 0); }
  void setInt(std::string_view name, int value) { set(name, ParameterKind::Int, value); }
  void setFloat(std::string_view name, float value) { set(name, ParameterKind::Float, value); }
  void setBool(std::string_view name, bool value) { set(name, ParameterKind::Bool, value); }
  std::vector<std::string> triggers() const;  // as declared

  const Asset<AnimatorController>& controller() const { return m_controller; }
  void setController(Asset<AnimatorController> controller);  // starts over

  void onEnabled() override;

 private:
  using State = AnimatorController::State;
  using Transition = AnimatorController::Transition;
  struct Track {
    const State* state = nullptr;
    float time = 0;  // normalised
  };

  static Playing describe(const Track& track);
  void set(std::string_view name, ParameterKind kind, double value);
  void clearTriggers();
  void startOver();
  void enter(const State& state, float normalizedTime);
  void advance(float seconds);
  void blendOn(float seconds);
  void takeTransition();
  bool take(const std::vector<Transition>& transitions);
  void useUp(const AnimatorController::Condition& condition);
  bool isOpen(const Transition& transition) const;
  void show();

  Asset<AnimatorController> m_controller;
  std::vector<double> m_values;  // of the parameters
  Track m_current, m_next;
  float m_blended = 0, m_blendTime = 0;  // seconds
  float m_speed = 1;
  int m_activation = 0;     // of its object: it starts over with each,
  bool m_isChosen = false;  // unless a state was played while it was off
  Rig m_rig;
  Stride m_stride;
};
