// Shows all sprites whose names begin alike, one after another.
//
//   <image><ImageSpriteAnimation imagePrefix="Hand" m_fps="8"/></image>
#include "engine/scene/Class.h"
#include "ui/shell/effects/ImageFrames.h"
#include "ui/shell/sprites/ImageUtil.h"

class ImageSpriteAnimation final : public ImageFrames {
 public:
  static const Class description;

  std::string imagePrefix = "finger";
  int m_fps = 5;
  bool m_loop = true;

  void onCreated() override {
    SpriteFrames = ImageUtil::GetSpriteWithPrefix(imagePrefix);
    // With a rate of 0 or less it does not start, so onFrame returns before interval() divides by
    // it.
    IsPlaying = m_fps > 0;
    m_keepsPace = true;
  }

 private:
  float interval() const override { return 1 / float(m_fps); }
  void flip() override {
    // onFrame returns early on an empty list, so the divisor is not 0 here.
    mCurFrame = (mCurFrame + 1) % FrameCount();
    // Without the loop it stops on its return to the first sprite, which then stays: three sprites
    // flip to 1, 2, 0.
    if (mCurFrame == 0) IsPlaying = m_loop;
    SetSprite(mCurFrame);
  }
};
const Class ImageSpriteAnimation::description =
    Class::of<ImageSpriteAnimation, ImageFrames>("ImageSpriteAnimation")
        .FIELDS(ImageSpriteAnimation, imagePrefix, m_fps, m_loop);
