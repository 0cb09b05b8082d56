/*
 * Sounds share the one audio source of this object, so a new one cuts off the last.
 */
#include "ui/events/guess/GuessTheSizeAudioManager.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/Class.h"
#include "ui/audio/MusicManager.h"
#include "ui/events/guess/UIGuessManager.h"

const Class GuessTheSizeAudioManager::description =
    Class::of<GuessTheSizeAudioManager>("GuessTheSizeAudioManager")
        .FIELDS(GuessTheSizeAudioManager, mGuessButtonOgg, mGuessWinOgg, mGuessLoseOgg, mGuessTouchDownOgg,
                mGuessGameOverOgg);

void GuessTheSizeAudioManager::onCreated() {
  instance = this;
  // The instance must outlive the scene in which it was made.
  object().keepAcrossScenes();
}

void GuessTheSizeAudioManager::playAudio(const Asset<Sound>& clip) {
  // The game's own switch and the general one must both be on.
  if (!UIGuessManager::instance->isMusicOn || !MusicManager::IsMusicOn()) return;
  AudioSource& voice = *object().get<AudioSource>();
  voice.stop();
  voice.clip = clip;
  voice.play();
}
