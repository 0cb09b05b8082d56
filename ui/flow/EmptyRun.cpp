// Takes the place of a run as long as there is none: the back key leads back to the menu.
#include "engine/input/Input.h"
#include "engine/scene/Class.h"
#include "ui/flow/LoadGameSceneUI.h"
#include "ui/flow/WQUIInterface.h"

class EmptyRun final : public Component {
 public:
  static const Class description;

  void onFirstFrame() override { LoadGameSceneUI::LoadFinish(); }
  void onFrame() override {
    if (Input::wasPressed(kBack)) WQUIInterface::instance->GotoMenuScene(WQUIInterface::kMainMenu);
  }
};
const Class EmptyRun::description = Class::of<EmptyRun>("EmptyRun");
