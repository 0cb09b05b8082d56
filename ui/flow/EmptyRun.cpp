// Takes the place of a run as long as there is none: the back key leads back to the menu.
#include "engine/device/DeviceQuestion.h"
#include "engine/input/Input.h"
#include "engine/scene/Class.h"
#include "ui/flow/LoadGameSceneUI.h"
#include "ui/flow/WQUIInterface.h"
#include "ui/shell/panels/UIManager.h"

class EmptyRun final : public Component {
 public:
  static const Class description;

  void onFirstFrame() override { LoadGameSceneUI::LoadFinish(); }
  void onFrame() override {
    bool wasCovered = std::exchange(m_isCovered, DeviceQuestion::top() || UIManager::instance->GetTopPanel());
    if (Input::wasPressed(kBack) && !wasCovered)
      WQUIInterface::instance->GotoMenuScene(WQUIInterface::kMainMenu);
  }

 private:
  bool m_isCovered = true;  // the key closes a panel first
};
const Class EmptyRun::description = Class::of<EmptyRun>("EmptyRun");
