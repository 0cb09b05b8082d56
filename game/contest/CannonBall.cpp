/*
 * Carries a ball through the lake in short steps and asks the school at each step for a fish. fly
 * sets velocity and looks before the base class starts the flight; onFrame ends it outside the
 * lake or at a fish, which it hands to the contest.
 */
#include "game/contest/CannonBall.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/contest/FishContest.h"
#include "game/contest/FishSchool.h"
#include "game/contest/LakeFish.h"

const Class CannonBall::description =
    Class::of<CannonBall, Projectile>("CannonBall").FIELDS(CannonBall, m_listType, m_listEffect, m_radius);

namespace {

constexpr float kStep = 0.3f;  // metres; a longer one would leap over small fish

void showOne(const std::vector<Ref<Object>>& all, int chosen) {
  // A number beyond the list shows its last object, and an empty list never reaches the clamp.
  for (int i = 0; i < int(all.size()); ++i)
    all[i]->setActive(i == std::clamp(chosen, 0, int(all.size()) - 1));
}

}  // namespace

void CannonBall::fly(Vec3 velocity, int type, int effect) {
  m_velocity = velocity;
  showOne(m_listType, type);
  showOne(m_listEffect, effect);
  Projectile::fly();
}

void CannonBall::onFrame() {
  FishContest& contest = *FishContest::instance;
  if (hasHit() || !contest.isRunning()) return;
  Vec3 way = m_velocity * Clock::delta();
  // At 24 m/s a frame of 1/60 s covers 0.4 m, which makes two steps of 0.2 m. No way at all makes
  // no step, so nothing is divided by zero.
  int steps = int(std::ceil(length(way) / kStep));
  for (int i = 0; i < steps; ++i) {
    object().setPosition(object().position() + way / float(steps));
    if (!contest.isInLake(object().position())) return leave();
    if (auto fish = contest.school->at(object().position(), m_radius)) {
      hit();
      return contest.meet(*fish);
    }
  }
}
