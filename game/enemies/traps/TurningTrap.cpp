/*
 * Turns the child about one chosen axis, counted from the rotation noted in onPlaced, so angles do
 * not add up from call to call.
 */
#include "game/enemies/traps/TurningTrap.h"

#include "engine/scene/Class.h"

const Class TurningTrap::description =
    Class::of<TurningTrap, TrapBase>("TurningTrap").FIELDS(TurningTrap, child, rotateType);

const Names& names(TurningTrap::RotateType) {
  using enum TurningTrap::RotateType;
  static const Names table{{"Right", Right}, {"Up", Up}, {"Forward", Forward}};
  return table;
}

void TurningTrap::onPlaced() {
  m_originalRot = child->localRotation();
}

void TurningTrap::turnTo(float degrees) {
  // RotateType is the index here, so both must keep the same order.
  static constexpr Vec3 kAxes[] = {kRight, kUp, kForward};
  child->setLocalRotation(m_originalRot * Quat::fromAxis(kAxes[std::size_t(rotateType)], degrees));
}
