// A spring below a board from which the hero jumps.
#include "engine/animation/ClipPlayer.h"
#include "engine/scene/Class.h"

class Mechanism : public Component {
 public:
  static const Class description;

  Ref<Object> model;
  Ref<ClipPlayer> ani;
};

const Class Mechanism::description = Class::of<Mechanism>("Mechanism").FIELDS(Mechanism, model, ani);
