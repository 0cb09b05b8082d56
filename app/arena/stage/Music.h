// Plays the background music of the arena, and keeps the volume that the player has chosen.
#pragma once

#include "engine/audio/AudioSource.h"

class Music : public Component {
 public:
  static const Class description;

  float volume() const { return m_source->volume; }
  void setVolume(float volume);

  void onCreated() override;

 private:
  Ref<AudioSource> m_source;
};
