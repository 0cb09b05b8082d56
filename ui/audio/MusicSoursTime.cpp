/*
 * Repeats one clip on its own source, with a routine that checks in each frame whether the source
 * has fallen silent and counts the time down.
 */
#include "ui/audio/MusicSoursTime.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"

const Class MusicSoursTime::description = Class::of<MusicSoursTime>("MusicSoursTime");

void MusicSoursTime::onCreated() {
  m_source = object().getOrAdd<AudioSource>();
}

void MusicSoursTime::PlayOneShot(const Asset<Sound>& clip, float time) {
  m_repeating.start(*this, &MusicSoursTime::repeat, clip, time);
}

// The last round may end after the time.
Routine MusicSoursTime::repeat(Asset<Sound> clip, float time) {
  for (; time > 0; time -= Clock::delta()) {
    if (isStop()) m_source->playOneShot(clip);
    co_await nextFrame();
  }
}

void MusicSoursTime::StopMusic() {
  // Ended first, since a running routine would find the source silent and start the clip again.
  m_repeating.stop();
  m_source->stop();
}
