/*
 * Turns a blow into whole points of health, varied by up to 5 % either way and never below 1, even
 * when defence exceeds the blow.
 */
#include "game/hero/action/Damage.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Numbers.h"
#include "engine/base/Random.h"

namespace {

int about(float damage) {
  return std::max(1, truncated(damage * Random::range(0.95f, 1.05f)));
}

}  // namespace

int Damage::toEnemy(float blow, float share) {
  return about(share * blow);
}

// Defence 25 against an `invulnerable` of 100 leaves 1 - sqrt(0.25) = 0.5.
float Damage::shareInDuel(int defence, float invulnerable) {
  return 1 - std::sqrt(std::clamp(float(defence) / invulnerable, 0.f, 1.f));
}

int Damage::toHero(float blow, int defence) {
  return about(blow - float(defence));
}
