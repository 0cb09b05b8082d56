// Is on or off. `changed` tells of real changes only, from code too.
#pragma once

#include "engine/scene/Signal.h"
#include "engine/ui/Control.h"

class Toggle final : public Control {
 public:
  static const Class description;

  bool isOn() const { return m_isOn; }
  void setOn(bool on);
  void setOnSilently(bool on);
  void flip() { setOn(!m_isOn); }  // as a click does

  Signal<bool> changed;
  Ref<Graphic> mark;  // shown while it is on

  void onCreated() override;
  void onClick(const Pointer&) override { flip(); }

 private:
  bool m_isOn = false;
};
