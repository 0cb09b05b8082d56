// On a dialog of the device: the remote control works its choices. The back key takes the last one, which is the way out.
#include "engine/ui/Pointers.h"
#include "ui/shell/remote/IptvPanel.h"

class DeviceQuestionPanel final : public IptvPanel {
 public:
  static const Class description;

  void onFirstFrame() override { FindAllButtons(); }  // by then it has a button for each choice
  void OnClose() override {
    if (!buttonList.empty()) Pointers::click(buttonList.back()->object());
  }
};
const Class DeviceQuestionPanel::description =
    Class::of<DeviceQuestionPanel, IptvPanel>("DeviceQuestionPanel");
