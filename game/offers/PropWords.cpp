// A word of play scripts that throws a prop in front of the hero, by its number in the pool: drop prop 3
#include "engine/play/PlayWords.h"
#include "game/hero/control/PlayerControl.h"
#include "game/offers/PropSpawn.h"

namespace {

const PlayCommand drop("drop prop", [](PlayLine& line) {
  constexpr float kAbove = 1.5f, kAhead = 2.5f;
  const PlayerControl& hero = *PlayerControl::instance;
  Vec3 place = hero.trans->position(), target = place + hero.GetForwardDirect() * kAhead;
  int number = line.integer();
  if (!PropSpawn::Drop(number, place + kUp * kAbove, target))
    throw std::runtime_error(fmt::format("there is no prop {}", number));
});

}  // namespace
