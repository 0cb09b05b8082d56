// On a scroll view with a long text: the remote control's arrows scroll it as long as they are held.
#include "engine/base/Clock.h"
#include "engine/input/Input.h"
#include "engine/ui/ScrollView.h"
#include "ui/shell/remote/IptvManager.h"

namespace {

constexpr float kSpeed = 600;  // units a second

}  // namespace

class ScrollByKeys final : public Component {
 public:
  static const Class description;

  void onFrame() override {
    int way = Input::isHeld(kKeyDown) - Input::isHeld(kKeyUp);
    if (!way || !IptvManager::Instance ||
        IptvManager::Instance->CurrentPanel() != object().getAbove<IptvPanel>())
      return;
    Ref<ScrollView> view = object().get<ScrollView>();
    float hidden = view->content()->size().y - view->rectangle().size().y;
    if (hidden <= 0) return;
    view->setShare({0, clamp01(view->share().y + float(way) * kSpeed * Clock::realDelta() / hidden)});
  }
};
const Class ScrollByKeys::description = Class::of<ScrollByKeys>("ScrollByKeys");
