// A picture of a figure, as content/Portraits describes it.
#pragma once

#include "engine/base/Record.h"
#include "engine/render/Texture.h"

struct Portrait {
  std::string name, of;  // `of` is the template of the figure
  Vec2 size{192};        // pixels
  float turn = 30;       // degrees; at 0 the figure looks at the viewer
  float tilt = 0;        // degrees; above 0 the viewer looks down on the figure
  float roll = 0;        // degrees by which the whole picture is turned
  float ink = 1;         // width of the lines, as a share of the usual one
  Rect window;           // the part that is seen, in the figure's own units; without it:
  float zoom = 1;        // at 1 the whole figure fits
  // The point of the figure that is in the middle of the picture, in shares of its width and height.
  Vec2 centre{0.5f};
  std::string show, hide;  // tags of parts that come and go: "Weapon3 GoldDress"
  std::string palette;     // colours in place of its own: "Palettes/Rival"
  std::string clip;
  float moment = 0;  // of its clip, in seconds

  std::shared_ptr<Texture> paint() const;  // throws when the template or the clip is missing
  static const Record description;
};
