#include "game/run/control/GameControl.h"

#include "engine/scene/Class.h"

const Class GameControl::description = Class::of<GameControl>("GameControl");

void GameControl::StartGame() {}
void GameControl::ShowGameUI() {}
void GameControl::Pause() {}
void GameControl::Resume() {}
void GameControl::StartSlow() {}
void GameControl::RestoreTimeScale() {}
void GameControl::ShowWhiteEffect() {}
