// The light, the sky and the fog at one place of the road. Between two places they change gradually as the main camera
// moves along. A set of scenery has one at each of its ends.
//
// The one of a level, `isEverywhere`, is seen at all places that have no roof.
//
// Fog shows only while the game has switched it on.
#pragma once

#include "engine/render/Atmosphere.h"
#include "engine/scene/Component.h"

class Weather : public Component {
 public:
  static const Class description;

  Rgba lamp = Light().lamp, sky = Light().sky, ground = Light().ground;  // the light, as that of `Lamp`
  Rgba high = SkyColours().high, low = SkyColours().low;                 // the sky itself
  Rgba fog = SkyColours().low;
  float fogStart = 20, fogEnd = 60;  // metres from the camera
  bool isEverywhere = false, hasRoof = false;
  Ref<Object> falling;  // rain or snow, which stays outside

  void onEnabled() override;
  void onDisabled() override;
  void onLateFrame() override;

 private:
  const Weather& seen() const;
  static void show(const Weather& a, const Weather& b, float share);
};
