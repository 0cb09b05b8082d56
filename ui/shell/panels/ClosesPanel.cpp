// On a button: closes the panel on which it stands, unless the layout has bound its click to something else.
//
//   <close/>                                            has it
//   <button text="取 消"><ClosesPanel/></button>
#include "engine/scene/Class.h"
#include "engine/ui/Button.h"

namespace {

constexpr const char* kClose = "OnClose";

bool canClose(const Object& object) {
  bool can = false;
  object.eachComponent([&](Component& one) { can = can || one.type().findOperation(kClose); });
  return can;
}

}  // namespace

class ClosesPanel final : public Component {
 public:
  static const Class description;

  void onClick(const Pointer&) override {
    if (!object().get<Button>()->clicked.isEmpty()) return;
    Object* panel = object().parent();
    while (panel && !canClose(*panel)) panel = panel->parent();
    if (panel) panel->send(kClose);
  }
};
const Class ClosesPanel::description = Class::of<ClosesPanel>("ClosesPanel");
