// A button of another name, for layouts that have it.
#include "engine/scene/Class.h"
#include "engine/ui/Button.h"

class WQFuncButton final : public Button {
 public:
  static const Class description;
};
const Class WQFuncButton::description = Class::of<WQFuncButton, Button>("WQFuncButton");
