#include "ui/hud/pieces/UIScore.h"

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/widgets/Cells.h"

const Class UIScore::description =
    Class::of<UIScore>("UIScore")
        .field("m_pathImage", &UIScore::m_pathImage)
        .field("m_listImage", &UIScore::m_listImage)
        .field("m_scale1", &UIScore::m_scale1)
        .field("m_scaleTime1", &UIScore::m_scaleTime1)
        .field("m_scale2", &UIScore::m_scale2)
        .field("m_scaleTime2", &UIScore::m_scaleTime2)
        .field("m_scale3", &UIScore::m_scale3)
        .field("m_scaleTime3", &UIScore::m_scaleTime3)
        .field("m_oneUpDis", &UIScore::m_oneUpDis)
        .field("m_onerUpTime", &UIScore::m_onerUpTime)
        .field("m_twoUpDis", &UIScore::m_twoUpDis)
        .field("m_twoUpTime", &UIScore::m_twoUpTime)
        .field("m_threeUpDis", &UIScore::m_threeUpDis)
        .field("m_threerUpTime", &UIScore::m_threerUpTime)
        .field("m_appearColorTime", &UIScore::m_appearColorTime)
        .field("m_disappearColorTime", &UIScore::m_disappearColorTime)
        .field("m_shiftX", &UIScore::m_shiftX)
        .field("m_shiftXleft", &UIScore::m_shiftXleft)
        .field("m_shiftXright", &UIScore::m_shiftXright);

namespace {

constexpr float kAbove = 1.5f;  // the place

}  // namespace

void UIScore::init(const std::string& text, Vec3 position, int index, const Callback<>& callback) {
  float x = m_shiftX * float(index) + Random::range(m_shiftXleft, m_shiftXright);
  object().setPosition({position.x + x, position.y + kAbove, 0});
  showCells(m_listImage, int(text.size()));
  for (std::size_t i = 0; i < text.size(); ++i) {
    Image& image = *m_listImage[i];
    Motion::stopAll(image.object());
    Motion::stopAll(image);
    image.object().setLocalPosition(Vec3(0));
    image.object().setLocalRotation(Quat::none());
    image.object().setLocalScale(Vec3(1));
    ImageUtil::SetSprite(image, fillIn(m_pathImage, text.substr(i, 1)));
    image.setAlpha(0);
    MotionSequence motions = DoAni(image);
    if (i + 1 == text.size()) motions.call(*this, [callback] { callback(); });
  }
}

MotionSequence UIScore::DoAni(Image& image) {
  Object& digit = image.object();
  auto rise = [&](float height, float seconds) { return Motion::move(digit, {0, height, 0}, seconds); };
  auto grow = [&](float size, float seconds) { return Motion::scale(digit, Vec3(size), seconds); };
  return MotionSequence()
      .then(grow(m_scale1, m_scaleTime1))
      .with(image.fadeTo(1, m_appearColorTime))
      .then(rise(m_oneUpDis, m_onerUpTime))
      .with(grow(m_scale2, m_scaleTime2))
      .with(image.fadeTo(0, m_disappearColorTime))
      .then(rise(m_oneUpDis + m_twoUpDis, m_twoUpTime))
      .then(rise(m_oneUpDis + m_twoUpDis + m_threeUpDis, m_threerUpTime))
      .then(grow(m_scale3, m_scaleTime3));
}
