/*
 * Plays the glow and, in each frame while isFlash is set, restarts whichever sparkle has ended at
 * a new random spot.
 */
#include "ui/events/wheel/UIBigWheelRewardEffect.h"

#include "engine/base/Random.h"
#include "engine/scene/Class.h"

const Class UIBigWheelRewardEffect::description =
    Class::of<UIBigWheelRewardEffect>("UIBigWheelRewardEffect")
        .FIELDS(UIBigWheelRewardEffect, bg_guang, flashlight1, flashlight2, minx, maxx, miny, maxy);

void UIBigWheelRewardEffect::Play() {
  bg_guang->play();
  isFlash = true;
}

// A sparkle that only stopped would hang in the air.
void UIBigWheelRewardEffect::Stop() {
  bg_guang->stop();
  for (const Ref<ClipPlayer>& sparkle : {flashlight1, flashlight2}) {
    sparkle->stop();
    sparkle->pose(sparkle->clip);
  }
  isFlash = false;
}

void UIBigWheelRewardEffect::onFrame() {
  if (!isFlash) return;
  shine(*flashlight1, 1);
  shine(*flashlight2, -1);
}

void UIBigWheelRewardEffect::shine(ClipPlayer& light, float side) const {
  if (light.isPlaying()) return;
  // A side of -1 mirrors the range: -120 to -40 becomes 40 to 120. The spot changes only between
  // two runs, so no sparkle jumps while it shines.
  light.object().setLocalPosition({side * Random::range(minx, maxx), Random::range(miny, maxy), 1});
  light.play();
}
