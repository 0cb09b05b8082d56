// Shows all sprites of some atlases side by side, to look at. In a play script, `sprites Gear Skills` does it and takes the
// picture Gear.png.
#pragma once

#include "engine/scene/Component.h"

class Image;

class SpriteShelf : public Component {
 public:
  static const Class description;

  Ref<Image> cell;  // copied for each, below this object

  void show(const std::string& atlas);
};
