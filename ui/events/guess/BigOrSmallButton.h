// One of the two answers: its picture and the light around it.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Image.h"

class BigOrSmallButton final : public Component {
 public:
  static const Class description;

  Ref<Image> MainSprite, EdgeSprite;

  void show(bool isLit, float alpha = 1);  // at 0 only the light is left
};
