// The hero with his cameras on an empty road, in a run without the menu. Enemies are sandbags that count what hits them.
#pragma once

#include "game/enemies/figures/EnemyBase.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/ShipsControl.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/run/control/Master.h"
#include "tests/support/EngineTest.h"
#include "tests/support/GameContent.h"

struct Sandbag : EnemyBase {
  static const Class description;

  int hits = 0, closingHits = 0;
  std::vector<int> hitFrames;

  bool OnHurt(const PlayerAttackData& key, bool isClosing, int box) override;
  std::span<const float> getMinZ() override;
  std::span<const float> getMaxZ() override;

 private:
  float m_min = 0, m_max = 0;
};

class HeroTest : public EngineTest {
 protected:
  HeroTest();

  static Sandbag& putSandbag(float z);
  void press();  // the attack button
  void walk(HoldDirKey direction, float seconds);
  bool shows(const std::string& state) const;  // or begins to
  void stepUntil(const std::function<bool()>& isOver);
  float z() const { return hero.object().position().z; }
  float y() const { return hero.object().position().y; }

 private:
  static Object& makeManagers();

  GameContent m_content;

 protected:
  Object& managers;
  PlayerControl& hero;
  PlayerAction& action;
  Healthy& health;
  CameraFollow& cameras;
  Ref<PlayerAnimatorControl> body;
};
