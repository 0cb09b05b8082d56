// A trap of which a part turns about one of its own axes.
#pragma once

#include "engine/base/Names.h"
#include "engine/math/Math.h"
#include "game/enemies/traps/TrapBase.h"

class TurningTrap : public TrapBase {
 public:
  static const Class description;

  enum class RotateType { Right, Up, Forward };

  Ref<Object> child;  // the part that turns
  RotateType rotateType = RotateType::Right;

  void onPlaced() override;

 protected:
  void Init() override { turnTo(0); }
  void turnTo(float degrees);  // from how it hangs in its template

 private:
  Quat m_originalRot;
};
const Names& names(TurningTrap::RotateType);
