/*
 * Plays sounds by name on the audio source of its object.
 */
#include "app/arena/stage/Voice.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class Voice::description = Class::of<Voice>("Voice").operation("Sound", &Voice::Sound);

void Voice::onCreated() {
  m_source = object().getOrAdd<AudioSource>();
}

void Voice::Sound(const std::string& name) {
  // Inside the class, Sound alone would mean this method, hence the leading colons.
  m_source->playOneShot(Resources::load<::Sound>("Audios/" + name));
}
