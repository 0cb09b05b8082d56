// A switch. `changed` tells its new state, but not when it is set to the state that it has already.
#pragma once

#include "engine/scene/Signal.h"
#include "engine/ui/Control.h"

class Toggle final : public Control {
 public:
  static const Class description;

  bool isOn() const { return m_isOn; }
  void setOn(bool on);
  void setOnSilently(bool on);
  void flip() { setOn(!m_isOn); }  // a click does the same

  Signal<bool> changed;
  Ref<Graphic> mark;  // the picture that is shown while it is on

  void onCreated() override;
  void onClick(const Pointer&) override { flip(); }

 private:
  bool m_isOn = false;
};
