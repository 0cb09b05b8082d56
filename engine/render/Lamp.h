// The scene's lamp, shining along its object's forward axis, and the light of the sky around it.
//
//   <object name="Lamp" rotation="45 -90 0"><Lamp colour="#ffd199"/></object>
#pragma once

#include "engine/render/Atmosphere.h"
#include "engine/scene/Component.h"

class Lamp : public Component {
 public:
  static const Class description;

  Rgba colour = Light().lamp, sky = Light().sky, ground = Light().ground;

  void onEnabled() override;
  void onDisabled() override;  // dusk, until another one is lit
};
