// A role shows off his two weapons: the first dissolves into the second, he swings it, and his pet has the last word. It lies
// on the figure, whose materials read "_DissolvePercent".
#pragma once

#include "core/toolkit/CommonTools.h"
#include "engine/animation/Animator.h"
#include "engine/base/Routine.h"

class Renderer;

class DissolveMode final : public Component {
 public:
  static const Class description;

  // Set by the layout. All but the times may be missing.
  float m_delayTs = 2;      // seconds until all has dissolved; he swings the weapon half-way
  float m_weaponDelay = 1;  // seconds until the second weapon takes the place of the first
  Ref<Animator> m_roleAnimator, m_petAnimator;
  std::vector<Ref<Object>> selectEffect;
  Ref<Object> m_weapon1, m_weapon2;

  bool IsName(std::string_view name, bool next) const;  // the state of the role

  void onCreated() override;
  void onEnabled() override;
  void onDisabled() override { SetDissolve(0); }

 private:
  void ShowWeapon(bool isSecond) const;
  void SetDissolve(float ts) const;
  Routine WaitTsTurnToWeapon();
  Routine UpdateDissolve();
  Routine showOff();
  void PlaySlectRoleAnimation() const;

  Refs<Renderer> m_renderers;
  float m_ts = 0;  // since the dissolving began
  RoutineSlot m_weapons, m_dissolving, m_show;
};
