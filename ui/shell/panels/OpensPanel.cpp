// On a button: opens a panel, unless the layout has bound its click to something else. Without such a panel the button is gone.
//
//   <button text="翅 膀"><OpensPanel panel="WarWingUI"/></button>
#include "engine/scene/Class.h"
#include "engine/ui/Button.h"
#include "ui/shell/panels/UIManager.h"

class OpensPanel final : public Component {
 public:
  static const Class description;

  std::string panel;

  void onCreated() override { object().setActive(UIManager::instance->hasPanel(panel)); }
  void onClick(const Pointer&) override {
    if (object().get<Button>()->clicked.isEmpty()) UIManager::instance->ShowPanel(panel);
  }
};
const Class OpensPanel::description = Class::of<OpensPanel>("OpensPanel").field("panel", &OpensPanel::panel);
