// The panel of a paused game. It lists the strikes, which a figure demonstrates, and sets the volume of the music.
#pragma once

#include "app/arena/figures/Fighter.h"
#include "app/arena/panels/PopUp.h"
#include "app/arena/stage/Music.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"

class PausePanel : public PopUp {
 public:
  static const Class description;

  Ref<Fighter> hero;
  std::vector<Ref<Text>> damages;  // one text for each blow of the hero; "{0}" is replaced by its damage
  Ref<Animator> figure;
  Ref<Music> music;
  Ref<Slider> volume;

  void OnStrike(const std::string& state);
  void OnVolume(float volume);

  void onCreated() override;
  void onEnabled() override;
};
