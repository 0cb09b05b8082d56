// Shows its object `warning` as long as nothing that the player gets can be saved.
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "engine/storage/Preferences.h"

class StorageWarning final : public Component {
 public:
  static const Class description;

  Ref<Object> warning;

  void onFrame() override {
    bool isNeeded = !Preferences::canStore();
    if (warning->isActiveSelf() != isNeeded) warning->setActive(isNeeded);
  }
};
const Class StorageWarning::description =
    Class::of<StorageWarning>("StorageWarning").field("warning", &StorageWarning::warning);
