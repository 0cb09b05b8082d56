/*
 * Turns a wanted direction and requests to strike into movement and animator parameters. The
 * direction stays until it is replaced, and onFrame acts on it only while the animator is in
 * states tagged "Free".
 */
#include "app/arena/figures/Hero.h"

#include "engine/animation/Animator.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"

const Class Hero::description =
    Class::of<Hero, Fighter>("Hero")
        .field("walkSpeed", &Hero::walkSpeed)
        .operation("OnStrike", &Hero::strike)
        .operation("Turn", &Hero::Turn);

void Hero::onFrame() {
  Fighter::onFrame();
  bool walks = m_direction != 0 && isFree();
  if (walks) {
    face(m_direction);
    move(m_direction * walkSpeed * Clock::delta());
  }
  animator().setBool("isWalking", walks);
}

bool Hero::isFree() const {
  const Animator& figure = animator();
  // During a transition the next state counts too, so the hero stops walking as soon as a strike
  // begins to blend in.
  return figure.current().tag == "Free" && (!figure.isInTransition() || figure.next().tag == "Free");
}

void Hero::strike() {
  if (!health().isGone()) animator().setTrigger("Strike");
}

void Hero::Turn() {
  face(m_direction);
}

Routine Hero::walkTo(float place) {
  // Multiplied by direction, the remaining way is positive on either side and drops to 0 or below
  // once the place is reached or passed.
  float direction = place > object().position().z ? 1.0f : -1.0f;
  walk(direction);
  while ((place - object().position().z) * direction > 0) co_await nextFrame();
  walk(0);
}

void Hero::onBlow(const Blow&) {
  // A strike that was asked for but has not begun would otherwise follow the blow.
  animator().resetTrigger("Strike");
  animator().setTrigger(health().isGone() ? "Fall" : "Hurt");
}
