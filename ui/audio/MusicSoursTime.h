// Plays one clip again and again until a time is over. The music manager has a few of these players.
#pragma once

#include "engine/audio/AudioSource.h"
#include "engine/base/Routine.h"

class MusicSoursTime : public Component {
 public:
  static const Class description;

  void PlayOneShot(const Asset<Sound>& clip, float time);
  void StopMusic();
  bool isStop() const { return !m_source->isPlaying(); }

  void onCreated() override;

 private:
  Routine repeat(Asset<Sound> clip, float time);

  Ref<AudioSource> m_source;
  RoutineSlot m_repeating;
};
