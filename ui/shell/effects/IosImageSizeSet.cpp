// Gives a widget another scale and place on screens of the shape of a tablet.
#include "engine/render/Screen.h"
#include "engine/scene/Class.h"

namespace {

constexpr float kLeastAspect = 1.3f, kMostAspect = 1.7f;  // of tablets: 4:3 to 16:10

}  // namespace

class IosImageSizeSet final : public Component {
 public:
  static const Class description;

  bool Is_SetPos = true;
  Ref<Object> rectImage;  // the widget
  Vec3 m_IPadScale{1}, m_IPadPos{0};
  Vec3 m_NormalScale{1}, m_NormalPos{0};
  bool Is_OnEnable = false;  // whenever it is switched on; otherwise once
  bool Is_Horizontal = true;

  void SetSizeHorizontal() { apply(Screen::aspect()); }
  void SetSizeVertical() { apply(1 / Screen::aspect()); }

  void onEnabled() override {
    if (Is_OnEnable) set();
  }
  void onFirstFrame() override {
    if (!Is_OnEnable) set();
  }

 private:
  void set() { Is_Horizontal ? SetSizeHorizontal() : SetSizeVertical(); }

  void apply(float aspect) {
    bool isTablet = aspect >= kLeastAspect && aspect < kMostAspect;
    rectImage->setLocalScale(isTablet ? m_IPadScale : m_NormalScale);
    if (Is_SetPos) rectImage->setLocalPosition(isTablet ? m_IPadPos : m_NormalPos);
  }
};
const Class IosImageSizeSet::description =
    Class::of<IosImageSizeSet>("IosImageSizeSet")
        .field("Is_SetPos", &IosImageSizeSet::Is_SetPos)
        .field("rectImage", &IosImageSizeSet::rectImage)
        .field("m_IPadScale", &IosImageSizeSet::m_IPadScale)
        .field("m_IPadPos", &IosImageSizeSet::m_IPadPos)
        .field("m_NormalScale", &IosImageSizeSet::m_NormalScale)
        .field("m_NormalPos", &IosImageSizeSet::m_NormalPos)
        .field("Is_OnEnable", &IosImageSizeSet::Is_OnEnable)
        .field("Is_Horizontal", &IosImageSizeSet::Is_Horizontal)
        .operation("SetSizeHorizontal", &IosImageSizeSet::SetSizeHorizontal)
        .operation("SetSizeVertical", &IosImageSizeSet::SetSizeVertical);
