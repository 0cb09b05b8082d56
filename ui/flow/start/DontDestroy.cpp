// Keeps its object, with all that belongs to it, when the scene changes.
#include "engine/scene/Class.h"

class DontDestroy : public Component {
 public:
  static const Class description;
  void onCreated() override { object().keepAcrossScenes(); }
};
const Class DontDestroy::description = Class::of<DontDestroy>("DontDestroy");

// The same under another name.
class DontDestroyObject final : public DontDestroy {
 public:
  static const Class description;
};
const Class DontDestroyObject::description = Class::of<DontDestroyObject, DontDestroy>("DontDestroyObject");
