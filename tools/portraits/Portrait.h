// A picture of a figure, as content/Portraits describes it.
#pragma once

#include "engine/base/Record.h"
#include "engine/render/Texture.h"

struct Portrait {
  std::string name, of;    // the figure's template
  Vec2 size{192};          // pixels
  float turn = 30;         // degrees away from who looks at it
  float tilt = 0;          // and from above
  float roll = 0;          // of the whole picture
  float zoom = 1;          // at 1 the whole figure fits
  Vec2 centre{0.5f};       // of the picture, in the figure's own height and width
  std::string show, hide;  // tags of parts that come and go: "Weapon3 GoldDress"
  std::string clip;
  float moment = 0;  // seconds

  std::shared_ptr<Texture> paint() const;  // throws what is missing
  static const Record description;
};
