/*
 * Keeps a row of five pets in motion, one running forward and the rest backward. On enabling, the
 * animators are collected first, since the later steps work on them; pet 5 leads at the start.
 * From then on time1 changes the leader when a turn is over.
 */
#include "ui/gear/pets/petamiation.h"

#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class petamiation::description =
    Class::of<petamiation>("petamiation").FIELDS(petamiation, pet1, pet2, pet3, pet4, pet5);

namespace {

constexpr float kTurn = 3;  // seconds
constexpr int kRow = 5;

}  // namespace

void petamiation::onEnabled() {
  animation();
  plays();
  speeds();
  random();
}

void petamiation::animation() {
  const Ref<Object>* pets[] = {&pet1, &pet2, &pet3, &pet4, &pet5};
  for (int i = 0; i < kRow; ++i) m_pets[i] = *pets[i] ? (*pets[i])->getBelow<Animator>() : nullptr;
}

void petamiation::plays() {
  for (const Ref<Animator>& pet : m_pets)
    if (pet) pet->setTrigger("预览");
}

void petamiation::speeds() {
  forward(kRow);
}

void petamiation::forward(int pet) {
  for (int i = 0; i < kRow; ++i)
    if (m_pets[i]) m_pets[i]->setSpeed(i + 1 == pet ? 1.f : -1.f);
}

void petamiation::random() {
  // The draw must give 1 to 5. Any other number would match no pet in time1, and no further draw
  // would follow there.
  rans = Random::range(1, kRow + 1);
  times = Clock::now();
}

// Several turns can follow one another at once; the last one counts.
void petamiation::time1() {
  if (Clock::now() - times < kTurn) return;
  for (int pet = 1; pet <= kRow; ++pet) {
    // random() changes rans within the loop. If 2 is followed by 4, pet 4 takes over in the same
    // call; if by 1, that waits for the next turn.
    if (rans != pet) continue;
    forward(pet);
    plays();
    random();
  }
}
