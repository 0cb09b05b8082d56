// Tells a panel that a finger was drawn across the screen to the left or to the right, as for turning a page. A panel that is
// covered by another one, or by a guide, hears nothing.
//
//   GameHelper::addTouchListener(*this, {*this, &PetUI::OnClickPrevious}, {*this, &PetUI::OnClickNext});
#pragma once

#include "engine/scene/Signal.h"

class TouchListener : public Component {
 public:
  static const Class description;

  static constexpr float kLength = 120;     // canvas units; a shorter way is no such movement
  static constexpr float kSteepest = 0.6f;  // the way up or down, compared with that to the side

  Signal<bool> mOnSliderListener;  // true: to the left

  void onFrame() override;

 private:
  bool isOnTop() const;

  Vec2 m_start{0};
  bool m_isDrawing = false;  // a finger is down and has not been counted yet
};

namespace GameHelper {

// The finger goes to the left to bring what lies on the right, so this calls `callbackRight`.
void addTouchListener(Component& mb, const Callback<>& callbackLeft, const Callback<>& callbackRight);

}  // namespace GameHelper
