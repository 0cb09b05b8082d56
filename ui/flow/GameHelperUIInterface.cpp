/*
 * Passes the wish for a panel's sound on to `MusicManager`.
 */
#include "ui/flow/GameHelperUIInterface.h"

#include "ui/audio/MusicManager.h"

void GameHelperUIInterface::playPanelMusic() {
  MusicManager::PlayPlanelSound();
}
