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
        .FIELDS(IosImageSizeSet, Is_SetPos, rectImage, m_IPadScale, m_IPadPos, m_NormalScale, m_NormalPos,
                Is_OnEnable, Is_Horizontal)
        .OPERATIONS(IosImageSizeSet, SetSizeHorizontal, SetSizeVertical);
