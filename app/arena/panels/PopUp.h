// The base of dialogs that open over the fight. They grow when they open and shrink when they close.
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
