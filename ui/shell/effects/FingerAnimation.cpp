// Shows one sprite after another, once or without an end.
//
//   <image><FingerAnimation FPS="8" Loop="true" SpriteFrames="Hand1; Hand2; Hand3"/></image>
#include "engine/scene/Class.h"
#include "ui/shell/effects/ImageFrames.h"

class FingerAnimation final : public ImageFrames {
 public:
  static const Class description;

  float FPS = 5;
  bool Loop = false;

  void Play() { IsPlaying = true; }
  void onFirstFrame() override { Play(); }

 private:
  float interval() const override { return 1 / FPS; }
  void flip() override {
    if (++mCurFrame >= FrameCount()) {
      IsPlaying = Loop;
      if (!Loop) return;
      mCurFrame = 0;
    }
    SetSprite(mCurFrame);
  }
};
const Class FingerAnimation::description =
    Class::of<FingerAnimation, ImageFrames>("FingerAnimation")
        .FIELDS(FingerAnimation, FPS, Loop)
        .operation("Play", &FingerAnimation::Play);
