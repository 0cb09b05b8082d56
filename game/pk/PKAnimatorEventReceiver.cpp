/*
 * Builds the name of a finisher's sound from the role's number, so that `PlaySound`, registered
 * for calls by name, needs just an index; `Init` has to run first.
 */
#include "game/pk/PKAnimatorEventReceiver.h"

#include "engine/scene/Class.h"
#include "ui/audio/MusicManager.h"

const Class PKAnimatorEventReceiver::description =
    Class::of<PKAnimatorEventReceiver>("PKAnimatorEventReceiver")
        .operation("PlaySound", &PKAnimatorEventReceiver::PlaySound);

void PKAnimatorEventReceiver::Init(int id) {
  PlayerId = id;
  soundName = fmt::format("PK终结技_{}", id);
}

void PKAnimatorEventReceiver::PlaySound(int index) {
  if (MusicManager::instance) MusicManager::PlayOneShotGame(soundName, false, index);
}
