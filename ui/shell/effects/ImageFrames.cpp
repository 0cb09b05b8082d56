/*
 * Gathers frame time until the interval of the subclass is over, then lets the subclass flip to
 * its next sprite, at most once a frame.
 */
#include "ui/shell/effects/ImageFrames.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"

const Class ImageFrames::description =
    Class::of<ImageFrames>("ImageFrames").FIELDS(ImageFrames, SpriteFrames, isSetNative);

void ImageFrames::SetSprite(int idx) {
  Image& image = *object().get<Image>();
  image.setSprite(SpriteFrames.at(idx));
  if (isSetNative) image.rectangle().setSize(image.naturalSize(0));
}

void ImageFrames::onFrame() {
  if (!IsPlaying || SpriteFrames.empty()) return;
  mDelta += Clock::delta();
  if (mDelta <= interval()) return;
  // Keeping pace carries the surplus over: with an interval of 0.2 and 0.25 gathered, 0.05 already
  // counts for the next sprite.
  mDelta = m_keepsPace ? mDelta - interval() : 0;
  flip();
}
