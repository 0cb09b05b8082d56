// Plays the states of a figure and blends between them, as its controller in content/Animators says.
//
//   animator->setInt("attackId", 1);
//   animator->setTrigger("IsAttack");                       // the trigger stays set until a transition uses it
//   if (animator->current().name == "Attack1") ...          // during a blend this is still the old state
//
//   animator->play("Stand");                                // without a blend
//   animator->step(0);                                      // shows the pose and uses the triggers now, not next frame
#pragma once

#include "engine/animation/AnimatorController.h"
#include "engine/animation/PartMover.h"
#include "engine/animation/Rig.h"
#include "engine/animation/Stride.h"

class Animator : public PartMover {
 public:
  static const Class description;

  // A state that is playing. Its texts live as long as the controller.
  struct Playing {
    std::string_view name, tag;
    float length = 0;          // seconds of one pass, at the speed of the state
    float speed = 0;           // of the state alone, without that of the animator
    float normalizedTime = 0;  // 1 is the end of the first pass; it goes on from there

    explicit operator bool() const { return !name.empty(); }
    float seconds() const { return length * normalizedTime; }
  };
  Playing current() const;
  Playing next() const;  // none when no blend is under way
  bool isInTransition() const { return m_next.state; }
  bool hasState(std::string_view name) const;

  void play(std::string_view state, float normalizedTime = 0);
  void replay(float normalizedTime = 0);  // the current state
  void rebind();                      // goes back to the first state and the first values of all parameters
  void step(float seconds) override;  // `seconds` count before the speed of the animator

  float speed() const { return m_speed; }
  void setSpeed(float speed) {
    if (isFinite(speed)) m_speed = speed;  // some rules divide by a distance that may be 0
  }

  // A parameter that the controller does not declare, or declares as another kind, is ignored.
  void setTrigger(std::string_view name) { set(name, ParameterKind::Trigger, 1); }
  void resetTrigger(std::string_view name) { set(name, ParameterKind::Trigger, 0); }
  void setInt(std::string_view name, int value) { set(name, ParameterKind::Int, value); }
  void setFloat(std::string_view name, float value) { set(name, ParameterKind::Float, value); }
  void setBool(std::string_view name, bool value) { set(name, ParameterKind::Bool, value); }
  std::vector<std::string> triggers() const;  // in the order in which the controller declares them

  const Asset<AnimatorController>& controller() const { return m_controller; }
  void setController(Asset<AnimatorController> controller);  // begins with its first state

  void onEnabled() override;
  void onDestroyed() override { m_rig.leave(object()); }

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
  int m_activation = 0;     // the activation of its object that it has started for
  bool m_isChosen = false;  // a state was played while the object was off, and stays
  Rig m_rig;
  Stride m_stride;
};
