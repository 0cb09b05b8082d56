/*
 * Holds the scene still at its beginning, then plays it with the boss and keeps the hero waiting
 * through `instance`. Reset() shows the frozen scene, init() sets it going, and release() empties
 * `instance` once 0.9 of it has played, though the animation runs on.
 */
#include "game/enemies/boss/BossCG.h"

#include "engine/animation/Animator.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class BossCG::description = Class::of<BossCG>("BossCG").FIELDS(BossCG, m_animator, m_objectBoss);

namespace {

constexpr const char* kScene = "CG";
constexpr float kSeenEnough = 0.9f;  // the share of the scene after which the hero may go on

}  // namespace

void BossCG::Reset() {
  m_animator->object().setActive(true);
  m_animator->play(kScene);
  m_animator->setSpeed(0);
  m_objectBoss->setActive(false);
}

void BossCG::init() {
  m_objectBoss->setActive(true);
  m_animator->setSpeed(1);
  m_animator->play(kScene);
  m_animator->step(0);
  instance = this;
  m_releasing.start(*this, &BossCG::release);
}

Routine BossCG::release() {
  co_await nextFrame();
  while (m_animator->current().normalizedTime < kSeenEnough) co_await nextFrame();
  instance = nullptr;
}

void BossCG::Finish() {
  m_objectBoss->setActive(false);
}
