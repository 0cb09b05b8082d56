// Lets clips and buttons be heard: <event at="0.1" call="Sound(swing)"/> plays content/Audios/swing.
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
