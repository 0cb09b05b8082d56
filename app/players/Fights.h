// The way from the start of the game to a fight, for programs that measure or try out fights:
//
//   Fights::startGame(Display::None);
//   Fights::offerLevel(4);
//   Fights::enter();
//   VirtualPlayer::begin(VirtualPlayer::Kind::Fighter);
//   ...
//   Fights::leave();
//   Engine::stop();
#pragma once

#include <functional>

#include "engine/base/Clock.h"
#include "engine/render/Display.h"

namespace Fights {

inline float frame = Clock::kFixedStep;  // seconds; for the games that start from now on

void startGame(Display display, unsigned seed = 1);  // as a new player, up to the main menu
void offerLevel(int level);                          // as the next one
void enter();                                        // it, until the fight runs
void enter(int level);                               // any other, also a challenge
void leave();                                        // back to the main menu, without its coins
void awaitMenu();

bool isShown(const char* panel);
void passUntil(const char* what, float seconds,
               const std::function<bool()>& isOver);  // throws if it takes longer

}  // namespace Fights
