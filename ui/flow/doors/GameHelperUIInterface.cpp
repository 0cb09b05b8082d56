/*
 * Passes the panels' wish for music on to MusicManager.
 */
#include "ui/flow/doors/GameHelperUIInterface.h"

#include "ui/audio/MusicManager.h"

void GameHelperUIInterface::playPanelMusic() {
  MusicManager::PlayPlanelSound();
}
