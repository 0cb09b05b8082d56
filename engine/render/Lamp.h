// The lamp of the scene, and the light of the sky. The lamp shines along the forward axis of its object.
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
  void onDisabled() override;  // back to the light of an evening, until another lamp is enabled
};
