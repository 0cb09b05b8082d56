#include "game/hero/action/Damage.h"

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

int Damage::toHero(float blow, int defence) {
  return about(blow - float(defence));
}
