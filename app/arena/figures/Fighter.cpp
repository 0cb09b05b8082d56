/*
 * Holds what the figures share: turning, moving, sliding and being hurt. Slides and lunges end in
 * move, and m_facing, 1 or -1, gives lunges and pushes their direction. A weapon's hit arrives in
 * take, which leaves the reaction to the subclass through onBlow. A subclass that overrides
 * onCreated, onFrame or onDisabled must call the one here too.
 */
#include "app/arena/figures/Fighter.h"

#include "app/arena/stage/Impact.h"
#include "engine/animation/Animator.h"
#include "engine/animation/Motion.h"
#include "engine/base/Clock.h"
#include "engine/physics/CharacterMover.h"
#include "engine/scene/Scene.h"

const Class Fighter::description =
    Class::of<Fighter>("Fighter")
        .field("blows", &Fighter::blows)
        .field("weapon", &Fighter::weapon)
        .field("mark", &Fighter::mark)
        .operation("Swing", &Fighter::Swing)
        .operation("Lower", &Fighter::Lower)
        .operation("Lunge", &Fighter::Lunge);

namespace {

constexpr float kTurn = 0.12f;      // seconds that it takes to turn round
constexpr float kFriction = 14.0f;  // a sliding figure loses so many metres a second in each second

}  // namespace

void Fighter::onCreated() {
  m_health = object().get<Health>();
  m_animator = object().get<Animator>();
  m_mover = object().get<CharacterMover>();
  m_impact = Scene::get<Impact>();
}

Animator& Fighter::animator() const {
  return *m_animator;
}

void Fighter::onFrame() {
  if (m_slide == 0) return;
  move(m_slide * Clock::delta());
  // A slide that starts at 2 metres a second ends after about 2 / 14 = 0.14 seconds.
  m_slide = moveTowards(m_slide, 0, kFriction * Clock::delta());
}

void Fighter::onDisabled() {
  Lower();
}

void Fighter::face(float direction) {
  // The product is negative only when the figure looks the other way. Walking calls this in each
  // frame, and without the test the turn would start again each time.
  if (direction * m_facing >= 0) return;
  m_facing = -m_facing;
  Motion::scale(object(), {1, 1, m_facing}, kTurn);
}

void Fighter::move(float distance) {
  m_mover->move({0, 0, distance});
}

void Fighter::slide(float speed) {
  m_slide = speed;
}

void Fighter::take(const Blow& blow, const Fighter& striker) {
  // The blow may cut off a strike whose clip then never reaches its own Lower.
  Lower();
  // Turning comes before onBlow, because an imp derives the direction of its push from its new
  // facing.
  face(striker.object().position().z - object().position().z);
  slide(striker.facing() * blow.push);
  m_health->change(-blow.damage);
  m_impact->show(blow, object().position(), mark);
  onBlow(blow);
}

void Fighter::setPaused(bool isPaused) {
  setEnabled(!isPaused);
  m_animator->setEnabled(!isPaused);
}

void Fighter::Swing(int blow) {
  // Throws std::out_of_range when a clip names a blow that is not in the list.
  weapon->swing(blows.at(blow));
}

void Fighter::Lower() {
  weapon->lower();
}

void Fighter::Lunge(float speed) {
  slide(m_facing * speed);
}
