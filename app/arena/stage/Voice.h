// Plays sounds for clips and buttons of the arena: <event at="0.1" call="Sound(swing)"/> plays content/Audios/swing.sound.
#pragma once

#include <string>

#include "engine/scene/Component.h"

class AudioSource;

class Voice : public Component {
 public:
  static const Class description;

  void Sound(const std::string& name);

  void onCreated() override;

 private:
  Ref<AudioSource> m_source;
};
