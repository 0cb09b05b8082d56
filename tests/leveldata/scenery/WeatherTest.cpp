/*
 * Sets weather places along z, moves the main camera past them and reads the light that results in
 * the shared Atmosphere. A place's brightness goes into the red channel alone, so one number tells
 * how two places were mixed. The last test covers Repaint, which colours a material while its
 * object is active.
 */
#include "leveldata/scenery/Weather.h"

#include "engine/render/Camera.h"
#include "engine/scene/Project.h"
#include "leveldata/scenery/Repaint.h"
#include "tests/support/EngineTest.h"

namespace {

struct WeatherTest : EngineTest {
  Object& camera = Object::create("Camera");
  WeatherTest() {
    Project::use({.tags = {{"MainCamera"}}});
    camera.setTag("MainCamera");
    camera.add<Camera>();
  }
  // Atmosphere is static and outlives the scene, so its values would leak into the next test.
  ~WeatherTest() override { Atmosphere::reset(); }

  static Weather& add(float z, float brightness) {
    Object& place = Object::create("Air");
    place.setPosition({0, 0, z});
    Weather& weather = place.add<Weather>();
    weather.lamp = weather.high = weather.fog = {brightness, 0, 0, 1};
    return weather;
  }
  float lampAt(float z) {
    camera.setPosition({13, 3, z});
    // The light follows the camera only when a frame runs, so it is read after the step.
    step();
    return Atmosphere::light.lamp.r;
  }
};

TEST_F(WeatherTest, ChangesGraduallyFromOnePlaceToTheNext) {
  // Added out of order on purpose: neighbours are found by z, not by creation.
  add(100, 0.2f);
  add(10, 0.2f);
  Weather& cave = add(120, 0.6f);
  EXPECT_FLOAT_EQ(lampAt(-50), 0.2f);
  EXPECT_FLOAT_EQ(lampAt(60), 0.2f);
  // 110 is halfway between the places at 100 and 120, so 0.2 and 0.6 mix to 0.4. Before the first
  // place and behind the last one the nearest value holds unmixed.
  EXPECT_FLOAT_EQ(lampAt(110), 0.4f);
  EXPECT_FLOAT_EQ(Atmosphere::sky.high.r, 0.4f);
  EXPECT_FLOAT_EQ(lampAt(500), 0.6f);
  EXPECT_FALSE(Atmosphere::fog.isOn) << "only the game switches fog on";
  Atmosphere::fog.isOn = true;
  EXPECT_FLOAT_EQ(lampAt(110), 0.4f);
  EXPECT_FLOAT_EQ(Atmosphere::fog.colour.r, 0.4f);
  // Destroyed at once, so that the next step already runs without it and 100 is the last place.
  cave.object().destroyNow();
  EXPECT_FLOAT_EQ(lampAt(110), 0.2f) << "the road behind was removed";
}

TEST_F(WeatherTest, ThatOfALevelHoldsUnderTheOpenSkyOnly) {
  add(0, 0.2f);
  add(100, 0.2f);
  add(120, 0.6f).hasRoof = true;
  Weather& level = add(50, 0.9f);
  level.isEverywhere = true;
  level.falling = Object::create("Snow");
  EXPECT_FLOAT_EQ(lampAt(50), 0.9f);
  EXPECT_TRUE(level.falling->isActive());
  // The level's 0.9 replaces the 0.2 of the open place at 100 but not the 0.6 under the roof at
  // 120. Halfway between them that makes 0.75.
  EXPECT_FLOAT_EQ(lampAt(110), 0.75f);
  EXPECT_FLOAT_EQ(lampAt(130), 0.6f);
  EXPECT_FALSE(level.falling->isActive()) << "it snows in the mine";
}

TEST_F(WeatherTest, AMaterialIsPaintedAnewUntilTheLevelEnds) {
  Asset<Material> snow = Material::make();
  snow->setColour("_Color", {0, 0, 1, 1});
  // Created inactive so that material and colour are set before activation, which does the
  // painting. Deactivation brings the old colour back.
  Object& air = Object::createInactive("Air");
  auto& paint = air.add<Repaint>();
  paint.material = snow;
  paint.colour = {1, 0, 0, 1};
  air.setActive(true);
  EXPECT_EQ(snow->getColour(), (Rgba{1, 0, 0, 1}));
  air.setActive(false);
  EXPECT_EQ(snow->getColour(), (Rgba{0, 0, 1, 1}));
}

}  // namespace
