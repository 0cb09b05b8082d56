// The sounds of guess-the-size, one at a time.
#pragma once

#include "engine/audio/Sound.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class GuessTheSizeAudioManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<GuessTheSizeAudioManager> instance;

  // The panel waits for the length of `mGuessTouchDownOgg` before the sound of the result; if it
  // is not set, there is no wait.
  Asset<Sound> mGuessButtonOgg, mGuessWinOgg, mGuessLoseOgg, mGuessTouchDownOgg, mGuessGameOverOgg;

  void playAudio(const Asset<Sound>& clip);

  void onCreated() override;
};
