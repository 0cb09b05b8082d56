// A rest between two blows: the list of strikes, which a figure on the panel shows, and how loud the music is.
#pragma once

#include "app/arena/panels/PopUp.h"
#include "engine/animation/Animator.h"
#include "engine/audio/AudioSource.h"
#include "engine/ui/Slider.h"

class PausePanel : public PopUp {
 public:
  static const Class description;

  Ref<Animator> figure;
  Ref<AudioSource> music;
  Ref<Slider> volume;

  void OnStrike(const std::string& state);
  void OnVolume(float volume);

  void open() override;

  static float storedVolume();
};
