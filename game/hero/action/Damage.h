// How much health a blow takes. It varies a little, and no blow is for nothing. `Healthy` knows how hard the hero strikes, and
// when he strikes harder than usual.
#pragma once

namespace Damage {

int toEnemy(float blow, float share = 1);  // what the enemy's endurance leaves of it
int toHero(float blow, int defence);
// What defence leaves of a blow: nothing from `invulnerable` on.
float shareInDuel(int defence, float invulnerable);

}  // namespace Damage
