// Starts, stops and watches several animations as one.
//
//   <WQAnimaGroup animations="Title; Buttons/*" startOnEnable="true" startBaseOnGroup="true"/>
#pragma once

#include "core/animations/WQAnimation.h"

class WQAnimaGroup final : public WQAnimation {
 public:
  static const Class description;
  WQAnimaGroup() : WQAnimation(AnimaType::POSITION) {}

  std::vector<Ref<WQAnimation>> animations;
  bool startBaseOnGroup = false;  // its members start with the group only

  // Whenever a member begins or has finished: whether the group shows itself, and how many members are in INTRO, OUTRO, SHOW
  // and HIDE. Only a group to which somebody listens here follows its members: it finishes, hides and disables itself.
  Signal<Ref<WQAnimaGroup>, bool, int, int, int, int> onGroupEvent;

  void startIntro() override;
  void startOutro() override;
  void stop() override;
  void reset() override;
  void Destroy();  // no longer watches its members

  void onCreated() override;

 private:
  void onUpdate(float) override {}
  void onAnima();
  Refs<WQAnimation> members() const;  // without those that have removed themselves

  bool intentToShow = false;
};
