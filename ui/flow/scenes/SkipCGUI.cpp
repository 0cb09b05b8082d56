// Lets the player skip the opening of the first level.
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/shell/remote/IptvPanel.h"

class SkipCGUI final : public IptvPanel {
 public:
  static const Class description;
  void SkipCG() { WQUIInterface::instance->mInf->overCg(); }
};
const Class SkipCGUI::description =
    Class::of<SkipCGUI, IptvPanel>("SkipCGUI").operation("SkipCG", &SkipCGUI::SkipCG);
