// A star falls into its place on one of the panels: the panel shakes. The star's motion calls it.
#include "engine/scene/Class.h"
#include "ui/events/wheel/UIBigWheelMainPanel.h"

namespace {

class UIGuessGetStar final : public Component {
 public:
  static const Class description;

  void CallShakeScreen() {
    if (UIBigWheelMainPanel::instance) UIBigWheelMainPanel::instance->ShakeScreen();
  }
};
const Class UIGuessGetStar::description =
    Class::of<UIGuessGetStar>("UIGuessGetStar")
        .operation("CallShakeScreen", &UIGuessGetStar::CallShakeScreen);

}  // namespace
