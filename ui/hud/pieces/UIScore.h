// A number made of pictures, which pop up, rise, fade and shrink away together.
#pragma once

#include "engine/base/Callback.h"
#include "engine/ui/Image.h"
#include "ui/hud/pieces/JumpingNumber.h"

class UIScore final : public JumpingNumber {
 public:
  static const Class description;

  // Beside that place in the world, `index` steps to the side. The callback runs when it has vanished.
  void init(const std::string& text, Vec3 position, int index, const Callback<>& callback);

  std::string m_pathImage = "{0}";      // the sprite of a character
  std::vector<Ref<Image>> m_listImage;  // the layout has the first one
  float m_width = 0;                    // from one to the next

  float m_appearColorTime = 0.2f, m_disappearColorTime = 0.3f;

 private:
  MotionSequence DoAni(Image& image, float x);
};
