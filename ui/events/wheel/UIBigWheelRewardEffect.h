// The glow behind the prize of a wheel, with two sparkles that jump to and fro on its sides.
#pragma once

#include "engine/animation/ClipPlayer.h"
#include "engine/scene/Component.h"

class UIBigWheelRewardEffect final : public Component {
 public:
  static const Class description;

  Ref<ClipPlayer> bg_guang, flashlight1, flashlight2;
  // Where the first one shines; the second one does so on the other side.
  float minx = -120, maxx = -40, miny = -100, maxy = 100;

  void Play();
  void Stop();

  void onFrame() override;

 private:
  void shine(ClipPlayer& light, float side) const;

  bool isFlash = false;
};
