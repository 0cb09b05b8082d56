#include "app/arena/stage/Music.h"

#include "engine/scene/Class.h"
#include "engine/storage/Preferences.h"

const Class Music::description = Class::of<Music>("Music");

namespace {

constexpr const char* kVolumeKey = "ArenaMusicVolume";

}  // namespace

void Music::onCreated() {
  m_source = object().get<AudioSource>();
  m_source->volume = Preferences::getFloat(kVolumeKey, m_source->volume);
}

void Music::setVolume(float volume) {
  m_source->volume = volume;
  Preferences::setFloat(kVolumeKey, volume);
}
