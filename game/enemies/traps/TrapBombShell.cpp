/*
 * Starts a shell in the middle of its fall, as if dropped deltaTime seconds ago.
 */
#include "game/enemies/traps/TrapBombShell.h"

#include "engine/scene/Class.h"

const Class TrapBombShell::description = Class::of<TrapBombShell, FallingProjectile>("TrapBombShell");

void TrapBombShell::Init(float attack, float height, float deltaTime, HurtType hurtType) {
  arm(hurtType, attack);
  float fallen = std::min(gravity / 2 * deltaTime * deltaTime, std::max(0.0f, height));
  object().translate(-kUp * fallen);
  // From height 5 with gravity 10 the fall takes 1 second; after 0.5 seconds it has speed -5 and
  // 0.5 seconds left.
  launch({0, -gravity * deltaTime, 0}, std::sqrt(2 * height / gravity) - deltaTime);
}
