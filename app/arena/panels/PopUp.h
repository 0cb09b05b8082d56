// A dialogue that springs up over the fight and shrinks away again.
#pragma once

#include "engine/animation/Motion.h"
#include "engine/scene/Component.h"

class PopUp : public Component {
 public:
  static const Class description;

  Ref<Object> plate;

  void open();
  Motion close();
  bool isOpen() const;
};
