#include "app/arena/figures/Hero.h"

#include "engine/animation/Animator.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"

const Class Hero::description = Class::of<Hero, Fighter>("Hero")
                                    .field("walkSpeed", &Hero::walkSpeed)
                                    .operation("OnStrike", &Hero::strike);

namespace {

// From here on in a strike the next one can be asked for. What is pressed earlier would pile up.
constexpr float kQueueOpens = 0.15f;

}  // namespace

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
  return figure.current().tag == "Free" && (!figure.isInTransition() || figure.next().tag == "Free");
}

void Hero::strike() {
  auto playing = animator().isInTransition() ? animator().next() : animator().current();
  bool isTooEarly = playing.tag == "Strike" && playing.normalizedTime < kQueueOpens;
  if (isTooEarly || health().isGone()) return;
  face(m_direction);
  animator().setTrigger("Strike");
}

Routine Hero::walkTo(float place) {
  float direction = place > object().position().z ? 1.0f : -1.0f;
  walk(direction);
  while ((place - object().position().z) * direction > 0) co_await nextFrame();
  walk(0);
}

void Hero::onBlow(const Blow&) {
  animator().resetTrigger("Strike");
  animator().setTrigger(health().isGone() ? "Fall" : "Hurt");
}
