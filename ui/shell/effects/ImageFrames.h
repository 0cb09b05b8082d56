// The base of animations that show one sprite after another on the image of their object.
#pragma once

#include "engine/ui/Image.h"

class ImageFrames : public Component {
 public:
  static const Class description;

  std::vector<Asset<Sprite>> SpriteFrames;
  bool isSetNative = false;  // the image takes the size of each sprite

  int FrameCount() const { return int(SpriteFrames.size()); }
  void SetSprite(int idx);
  bool isPlaying() const { return IsPlaying; }

  void onFrame() override;

 protected:
  virtual float interval() const = 0;  // seconds from one sprite to the next
  virtual void flip() = 0;             // shows the next one

  int mCurFrame = 0;
  bool IsPlaying = false;
  bool m_keepsPace = false;  // a frame that comes late does not delay the next one

 private:
  float mDelta = 0;
};
