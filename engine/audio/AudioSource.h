// Plays sounds: its own clip, once or in a loop, and any number of other sounds at the same time. It keeps time in real
// seconds, so isPlaying() is right also without a sound device. Switching the component off stops all its sounds.
#pragma once

#include "engine/audio/Sound.h"
#include "engine/audio/Speaker.h"
#include "engine/scene/Component.h"

class AudioSource : public Component {
 public:
  static const Class description;

  Asset<Sound> clip;
  bool loop = false;
  float volume = 1;  // at 0 sounds go on without being heard
  bool playsAtStart = false;

  void play();                           // the clip, from its start
  void playOneShot(Asset<Sound> sound);  // together with what is playing already
  void pause();
  void resume();
  void stop();
  bool isPlaying() const;  // sounds played by playOneShot() count; false while paused
  std::vector<Asset<Sound>> heard() const;

  void onEnabled() override;
  void onLateFrame() override;
  void onDisabled() override;

 private:
  struct Voice {
    Asset<Sound> sound;
    bool isOfClip = false;
    double start = 0;  // in real time; set later after a pause and with every round of a loop
    std::optional<double> pausedAt;
    bool isHeard = false;
    Speaker::Channel channel = Speaker::kNone;
  };
  void add(Asset<Sound> sound, bool isOfClip);
  bool isLooping(const Voice& voice) const { return voice.isOfClip && loop; }
  double position(const Voice& voice) const;  // seconds
  bool isOver(const Voice& voice) const;
  bool isAudible(const Voice& voice) const { return !voice.pausedAt && !isOver(voice); }
  void hear(Voice& voice);

  std::vector<Voice> m_voices;
};
