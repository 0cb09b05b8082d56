/*
 * Keeps the volume in the audio source and saves a copy at each change; without a saved one, the
 * source's own volume stays.
 */
#include "app/arena/stage/Music.h"

#include "core/saved/Saved.h"
#include "engine/scene/Class.h"

const Class Music::description = Class::of<Music>("Music");

namespace {

Saved<float> savedVolume{"ArenaMusicVolume", Store::Plain};

}  // namespace

void Music::onCreated() {
  m_source = object().get<AudioSource>();
  if (savedVolume.exists()) m_source->volume = savedVolume;
}

void Music::setVolume(float volume) {
  m_source->volume = volume;
  savedVolume = volume;
}
