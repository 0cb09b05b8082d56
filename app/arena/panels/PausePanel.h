// A rest between two blows: the list of strikes, which a figure on the panel shows, and how loud the music is.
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
  std::vector<Ref<Text>> damages;  // of his blows; "{0}" stands for the number
  Ref<Animator> figure;
  Ref<Music> music;
  Ref<Slider> volume;

  void OnStrike(const std::string& state);
  void OnVolume(float volume);

  void onCreated() override;
  void onEnabled() override;
};
