// The moments at which the engine calls a component. A class that does not override a hook costs nothing at that
// moment.
#pragma once

#include <cstdint>

enum class Hook : std::uint8_t {
  Placed,
  Created,
  Enabled,
  FirstFrame,
  FixedStep,
  Frame,
  LateFrame,
  Disabled,
  Destroyed,
  ContactEnter,
  ContactStay,
  ContactExit,
  BecameVisible,
  BecameInvisible,
  RectResized,
  ImagePass,
  Overlay,
  Paused,
  Resumed,
  Quitting,
  Click,
  PointerEnter,
  PointerExit,
  PointerDown,
  PointerUp,
  Select,
  UpdateSelected,
  BeginDrag,
  Drag,
  EndDrag,
};

class HookSet {
 public:
  constexpr void add(Hook hook, bool present = true) { m_bits |= std::uint32_t(present) << int(hook); }
  constexpr bool has(Hook hook) const { return m_bits >> int(hook) & 1; }

 private:
  std::uint32_t m_bits = 0;
};
