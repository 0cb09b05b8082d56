// Plays sounds: its own clip, looping or not, and any number of others once beside it. It keeps time in real
// seconds and knows what plays also without a sound device. Switching it off ends everything it plays.
#pragma once

#include "engine/audio/Sound.h"
#include "engine/audio/Speaker.h"
#include "engine/scene/Component.h"

class AudioSource : public Component {
 public:
  static const Class description;

  Asset<Sound> clip;
  bool loop = false;
  float volume = 1;  // 0 is silent, and plays on
  bool playsAtStart = false;

  void play();                           // the clip, from its start
  void playOneShot(Asset<Sound> sound);  // beside what is playing already
  void pause();
  void resume();
  void stop();
  bool isPlaying() const;  // one-shots count; false while paused

  void onEnabled() override;
  void onLateFrame() override;
  void onDisabled() override;

 private:
  struct Voice {
    Asset<Sound> sound;
    bool isOfClip = false;
    double start = 0;  // real time; moves on when a pause ends and with every round of a loop
    std::optional<double> pausedAt;
    bool isHeard = false;
    Speaker::Channel channel = Speaker::kNone;
  };
  void add(Asset<Sound> sound, bool isOfClip);
  bool isLooping(const Voice& voice) const { return voice.isOfClip && loop; }
  double position(const Voice& voice) const;  // seconds
  bool isOver(const Voice& voice) const;
  void hear(Voice& voice);

  std::vector<Voice> m_voices;
};
