/*
 * Shows a text as a centred row of pictures, one for each char, and starts the same jump on each
 * of them.
 */
#include "ui/hud/pieces/UIScore.h"

#include "engine/base/Format.h"
#include "engine/scene/Class.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/Cells.h"

const Class UIScore::description = Class::of<UIScore, JumpingNumber>("UIScore").FIELDS(
    UIScore, m_pathImage, m_listImage, m_width, m_appearColorTime, m_disappearColorTime);

void UIScore::init(const std::string& text, Vec3 position, int index, const Callback<>& callback) {
  placeBeside(position, index);
  showCells(m_listImage, int(text.size()));
  // Three characters with a width of 10 stand at -10, 0 and 10.
  float first = -m_width * float(text.size() - 1) / 2;
  for (std::size_t i = 0; i < text.size(); ++i) {
    ImageUtil::SetSprite(*m_listImage[i], fillIn(m_pathImage, text.substr(i, 1)));
    MotionSequence motion = DoAni(*m_listImage[i], first + m_width * float(i));
    // Only the last picture carries the callback, so it runs once for the whole row, and not at
    // all for an empty text.
    if (i + 1 == text.size()) motion.call(*this, [callback] { callback(); });
  }
}

// It fades in while it pops up, and out again while it rises.
MotionSequence UIScore::DoAni(Image& image, float x) {
  Object& digit = image.object();
  // The pictures are used again, so motions left from an earlier number must end before the pose
  // is reset.
  Motion::stopAll(digit);
  Motion::stopAll(image);
  digit.setLocalPosition({x, 0, 0});
  digit.setLocalRotation(Quat::none());
  digit.setLocalScale(Vec3(1));
  image.setAlpha(0);
  image.fadeTo(1, m_appearColorTime);
  image.fadeTo(0, m_disappearColorTime).delay(m_scaleTime1);
  return jump(digit);
}
