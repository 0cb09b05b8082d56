// Effects are set up by layouts alone, so these tests make them from templates.
#include "core/effects/Effect.h"
#include "core/effects/ZorvinUvAnimation.h"
#include "engine/base/Clock.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/ParticleSystem.h"
#include "engine/scene/Template.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

struct EffectsTest : EngineTest {
  ContentFolder content;

  // Each call overwrites the same Effect.xml, so the template has to be loaded afresh; a kept one
  // would give the layout of the call before.
  Object& make(const std::string& inside, const Ref<Object>& parent = {}) {
    content.write("Effect.xml", "<object name='Effect'>" + inside + "</object>");
    return Resources::loadFresh<Template>("Effect")->copy(parent);
  }
  static Material& materialOf(const Object& object) { return object.get<Renderer>()->material(); }
};

TEST_F(EffectsTest, TilesComeFromTheUpperLeft) {
  for (bool isLoop : {true, false}) {
    Object& sheet = make(fmt::format(
        "<MeshRenderer/><TextureAnimation rowCount='4' colCount='4' fps='2' isLoop='{}'/>", isLoop));
    std::vector<Vec2> tiles;
    // At 2 fps a tile stays for half a second, so many steps in a row see the same one and only
    // changes are noted.
    for (int i = 0; i < 900; ++i) {
      step();
      // A tile is a quarter of the texture, so an offset of 0.75 becomes column or row 3.
      Vec2 tile = materialOf(sheet).offset * 4.0f;
      if (tiles.empty() || tiles.back() != tile) tiles.push_back(tile);
    }
    // The first tile seen is (1, 1); the run from the upper left starts with the second entry,
    // hence i + 1 below.
    EXPECT_EQ(tiles.at(0), Vec2(1, 1));
    // Offsets count rows from the bottom: i = 0 is (0, 3), i = 4 is (0, 2) and i = 11 is (3, 1).
    for (int i = 0; i < 12; ++i) EXPECT_EQ(tiles.at(i + 1), Vec2(float(i % 4), float(3 - i / 4))) << i;
    // One entry and twelve tiles make 13. Without a loop the list must end there, with one it goes
    // on.
    EXPECT_EQ(tiles.size() > 13, isLoop);
    sheet.destroy();
  }
}

TEST_F(EffectsTest, TexturesMoveEvenlyOrByACurve) {
  Object& water =
      make("<MeshRenderer/><ZorvinUvAnimation fTilingX='3' fScrollSpeedX='0.5' fStartOffsetY='0.2'/>");
  stepFor(1);
  EXPECT_EQ(materialOf(water).tiling, Vec2(3, 1));
  // Half a texture per second for one second; the tolerance allows for the length of a frame.
  EXPECT_NEAR(materialOf(water).offset.x, 0.5f, 0.02f);
  EXPECT_EQ(materialOf(water).offset.y, 0.2f);
  auto& animation = *water.get<ZorvinUvAnimation>();
  animation.setIsEnable(false);
  step(2);
  EXPECT_FALSE(animation.isEnabled());
  animation.setIsEnable(true);
  // The duration turns negative only once the animation is on again, and the two steps after it
  // must leave two lines in the log.
  animation.fDurationTime = -1;
  step(2);
  EXPECT_EQ(logged().size(), 2u);
}

TEST_F(EffectsTest, ParticlesGrowWithTheFigure) {
  Object& figure = Object::create("figure");
  Object& effect =
      make("<ParticleSystem startSize='0.2' mode='Stretch'/><ParticleFixScale/><EffectAdjust/>", figure);
  ParticleSystem& particles = *effect.get<ParticleSystem>();
  float tail = particles.lengthScale;
  step();
  figure.setLocalScale({2, 2, -2});
  step(3);
  EXPECT_EQ(particles.startSize, Vec2(0.4f));
  EXPECT_EQ(particles.lengthScale, -tail) << "the figure looks the other way";
  figure.setLocalScale(Vec3(2));
  step(3);
  // Still 0.2 * 2 and not 0.8: the scale applies to the size from the layout, not to the last
  // result.
  EXPECT_EQ(particles.startSize, Vec2(0.4f));
  EXPECT_EQ(particles.lengthScale, tail);
}

TEST_F(EffectsTest, PartsAppearLater) {
  Object& once = make("<ZorvinDelay delayTime='0.5'/><object name='Part'/>");
  Object& often = make("<Delay delayTime='0.5' loopDelay='1'/><object name='Part'/>");
  // Looked at after 0, 0.7, 1.7 and 2.3 seconds: the looping part is off, on, off and on, while
  // the other stays on once it has appeared.
  auto seen = [&] { return std::pair(once.child(0).isActive(), often.child(0).isActive()); };
  EXPECT_EQ(seen(), std::pair(false, false));
  stepFor(0.7f);
  EXPECT_EQ(seen(), std::pair(true, true));
  stepFor(1);
  EXPECT_EQ(seen(), std::pair(true, false));
  stepFor(0.6f);
  EXPECT_EQ(seen(), std::pair(true, true));
}

TEST_F(EffectsTest, TurnFollowAndEnd) {
  Object& effect = make(
      "<SimpleRotation rotationVector='0 90 0' velocity='1'/>"
      "<object name='Hand' position='1 2 3' scale='9'/>"
      "<object name='Glow'><ParticleEffectPosFix followTransParent='Hand'/><EffectScript/></object>");
  stepFor(1);
  EXPECT_NEAR(effect.localEuler().y, 90, 3);
  EXPECT_LT(distance(effect.find("Glow")->position(), effect.find("Hand")->position()), 1e-4f);
  // The hand has a scale of 9, but only its position is followed.
  EXPECT_EQ(effect.find("Glow")->scale(), Vec3(1));
  // After 1.7 seconds in all the glow has removed itself; the checks above found it alive after
  // one.
  stepFor(0.7f);
  EXPECT_FALSE(effect.find("Glow"));
}

TEST_F(EffectsTest, ThingsTurnEvenlyOnADeviceThatIsOnForWeeks) {
  Object& coin = make("<SimpleRotation rotationVector='0 1 0' velocity='200'/>");
  Component& rotation = *coin.get("SimpleRotation");
  // Fifty days are 4,320,000 seconds, where neighbouring floats lie 0.5 apart. An angle taken from
  // such a clock would stand still or jump in frames of 0.02 seconds.
  Clock::beginFrame(50 * 24 * 3600);
  rotation.onFrame();
  for (int i = 0; i < 5; ++i) {
    Quat before = coin.rotation();
    Clock::beginFrame(0.02f);
    rotation.onFrame();
    // Undoing the rotation before the frame leaves the turn of this frame alone: 200 degrees *
    // 0.02 = 4.
    EXPECT_NEAR((before.inverse() * coin.rotation()).euler().y, 4, 0.01f);
  }
}

TEST_F(EffectsTest, RecipesTakeAColourAndASize) {
  Object& burst = make(
      "<Effect colour='#00ff00' size='2'/>"
      "<object name='Sparks'><ParticleSystem colour='#808080' startSpeed='3 4' pull='0 -10 0'/></object>");
  auto sparks = burst.getBelow<ParticleSystem>();
  auto expectLook = [&](float size, Rgba8 colour) {
    EXPECT_EQ(burst.localScale(), Vec3(size));
    EXPECT_EQ(sparks->startSpeed, Vec2(3, 4) * size);
    EXPECT_EQ(sparks->pull, Vec3(0, -10, 0) * size);
    EXPECT_EQ(sparks->colour.to8(), colour);
  };
  // The grey of the layout, 128 of 255, times full green gives 0, 128, 0.
  expectLook(2, {0, 128, 0, 255});
  burst.get<Effect>()->setColour({1, 0, 0, 1});
  burst.get<Effect>()->setSize(0.5f);
  // Both setters start from the layout again: the speed is 3 * 0.5 = 1.5, not half of the doubled
  // one, and red laid over the earlier green would be black.
  expectLook(0.5f, {128, 0, 0, 255});
}

}  // namespace
