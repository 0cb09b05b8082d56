// An object that goes where a `JoystackCc` points. No screen has one so far.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Global.h"
#include "engine/base/Singleton.h"
#include "ui/hud/touch/JoystackCc.h"

class PlayerMoveControl final : public Component {
 public:
  static const Class description;
  static inline Singleton<PlayerMoveControl> Instance;
  static inline Global<Callback<>> moveStart, moveEnd;

  Ref<JoystackCc> _mJoystackCc;
  float moveSpeed = 50;

  void OnMoveStart() { _turnBase = true; }
  void OnMoveEnd() { _turnBase = false; }

  void onCreated() override;
  void onFrame() override;

 private:
  bool _turnBase = false;  // it moves
};
