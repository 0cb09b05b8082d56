/*
 * Checks when particles appear, move and vanish as the clock runs or as a moment is set directly.
 * Each test sets up the system while its object is inactive and then switches it on, so that
 * playing begins with the values of the test. Positions are read from what is drawn.
 */
#include "engine/render/ParticleSystem.h"

#include "engine/render/DrawList.h"
#include "tests/support/EngineTest.h"

namespace {

struct ParticleSystemTest : EngineTest {
  ParticleSystem& sparks = Object::createInactive("Sparks").add<ParticleSystem>();

  void switchOn() { sparks.object().setActive(true); }
  // An empty system is not drawn at all. The place of a body is the last column of its matrix,
  // which is stored in rows and so lies in their w.
  std::vector<Vec3> places() const {
    DrawList list;
    list.begin({}, 720);
    if (!sparks.isEmpty()) sparks.draw(list);
    list.sort();
    std::vector<Vec3> places;
    for (const DrawList::Body& body : list.bodies())
      places.emplace_back(body.rows[0].w, body.rows[1].w, body.rows[2].w);
    return places;
  }
};

TEST_F(ParticleSystemTest, PlaysUntilTheLastOneIsGone) {
  // Particles start between 0.2 and 0.6 seconds and live for up to 0.6, so the last may fly until
  // about 1.2. The checks at 1.1 and 1.3 lie on either side of that.
  sparks.startDelay = 0.2f;
  sparks.duration = 0.4f;
  sparks.startLifetime = {0.3f, 0.6f};
  switchOn();
  EXPECT_TRUE(sparks.isPlaying());
  stepFor(0.1f);
  EXPECT_THAT(places(), testing::IsEmpty());
  stepFor(0.3f);
  EXPECT_THAT(places(), testing::SizeIs(testing::Gt(2u)));
  stepFor(0.7f);
  EXPECT_TRUE(sparks.isPlaying()) << "some of the last ones still fly";
  stepFor(0.2f);
  EXPECT_FALSE(sparks.isPlaying());
  EXPECT_TRUE(sparks.isEmpty());
  sparks.play();
  EXPECT_EQ(sparks.time(), 0);
}

TEST_F(ParticleSystemTest, KeepsTimeWithTheClockAndItsOwnSpeed) {
  sparks.loop = true;
  sparks.playbackSpeed = 0.5f;
  switchOn();
  stepFor(4);
  // Four seconds at half speed are two of its own, give or take a small step.
  EXPECT_NEAR(sparks.time(), 2, 0.011f);
  sparks.playbackSpeed = 0;
  std::vector<Vec3> frozen = places();
  stepFor(1);
  EXPECT_THAT(frozen, testing::SizeIs(testing::Gt(5u)));
  EXPECT_EQ(places(), frozen);
}

TEST_F(ParticleSystemTest, StoppedItLetsThemFlyOnAndClearedItDoesNot) {
  sparks.loop = true;
  switchOn();
  stepFor(1);
  std::size_t flying = places().size();
  sparks.stop();
  EXPECT_FALSE(sparks.isPlaying());
  EXPECT_EQ(places().size(), flying);
  stepFor(0.3f);
  EXPECT_THAT(places(), testing::SizeIs(testing::AllOf(testing::Gt(0u), testing::Lt(flying))));
  sparks.clear();
  EXPECT_THAT(places(), testing::IsEmpty());
}

TEST_F(ParticleSystemTest, AnyMomentCanBeSet) {
  sparks.autoplay = false;
  sparks.rate = 0;
  sparks.burst = 9;
  sparks.startLifetime = {1, 1};
  switchOn();
  EXPECT_TRUE(sparks.isEmpty());
  // Setting a time works without playing. Going back to 0 and forth to 0.5 has to give the same
  // places again, so chance must repeat itself.
  sparks.setTime(0.5f);
  std::vector<Vec3> middle = places();
  EXPECT_EQ(middle.size(), 9u);
  EXPECT_FALSE(sparks.isPlaying());
  sparks.setTime(0);
  EXPECT_THAT(places(), testing::Each(Vec3(0)));
  sparks.setTime(0.5f);
  EXPECT_EQ(places(), middle);
}

TEST_F(ParticleSystemTest, FliesForwardAndWithAMirroredFigureBackward) {
  sparks.startSpeed = {5, 5};
  switchOn();
  sparks.setTime(0.5f);
  EXPECT_THAT(places(), testing::Each(testing::Field(&Vec3::z, testing::Ge(0))));
  // At speed 5 they get no further than 2.5 in half a second. The bound of -3 thus allows the turn
  // to the other side, but not a distance stretched threefold to -7.5.
  sparks.object().setLocalScale({1, 1, -3});
  EXPECT_THAT(
      places(), testing::Each(testing::Field(&Vec3::z, testing::AllOf(testing::Le(0), testing::Gt(-3)))));
}

}  // namespace
