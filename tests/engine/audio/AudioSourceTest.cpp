/*
 * Checks how long an audio source counts as playing, using silent sounds of known length and
 * simulated frames in place of a device. The results are right to about one frame, hence the
 * tolerance of 0.021 s.
 */
#include "engine/audio/AudioSource.h"

#include "tests/support/EngineTest.h"

namespace {

Asset<Sound> silence(float seconds) {
  return std::make_shared<Sound>(SoundRecipe{.layers = {{.length = seconds}}});
}

struct AudioSourceTest : EngineTest {
  Object& object = Object::create("radio");
  AudioSource& source = object.add<AudioSource>();

  // The seconds for which the source plays on from now, measured in frames.
  float playingTime() {
    // The limit of 500 frames, 10 s, ends the count for a source that would play on forever.
    int frames = 0;
    for (; source.isPlaying() && frames < 500; ++frames) step();
    return static_cast<float>(frames) * 0.02f;
  }
};

TEST_F(AudioSourceTest, KeepsTimeWithoutADevice) {
  source.clip = silence(0.5f);
  source.play();
  EXPECT_NEAR(playingTime(), 0.5f, 0.021f);

  source.play();
  source.loop = true;  // also when it is switched on late
  // Rounds of 0.5 s end at 0.5, 1 and 1.5 s, so at 1.2 s the current one has 0.3 s left.
  stepFor(1.2f);
  EXPECT_TRUE(source.isPlaying());
  source.loop = false;
  EXPECT_NEAR(playingTime(), 0.3f, 0.021f) << "ends with its round";
}

TEST_F(AudioSourceTest, OneShotsCountAndArePausedAndStoppedWithTheRest) {
  source.clip = silence(0.2f);
  source.play();
  source.playOneShot(silence(0.4f));
  source.playOneShot(silence(1));
  source.volume = 0;
  // The sounds of 0.2 and 0.4 s are over by now; the one of 1 s has 0.5 s left, which the pause
  // has to preserve until resume().
  stepFor(0.5f);
  EXPECT_TRUE(source.isPlaying());

  source.pause();
  EXPECT_FALSE(source.isPlaying());
  stepFor(3);
  source.playOneShot(silence(0.1f));
  EXPECT_TRUE(source.isPlaying()) << "what comes after the pause is heard";
  EXPECT_NEAR(playingTime(), 0.1f, 0.021f);
  source.resume();
  EXPECT_NEAR(playingTime(), 0.5f, 0.021f);

  source.playOneShot(silence(1));
  source.stop();
  EXPECT_FALSE(source.isPlaying());
}

TEST_F(AudioSourceTest, PlaysAtStartOnlyWhenToldAndEndsWithItsObject) {
  source.clip = silence(1);
  object.setActive(false);
  // Playing while the object is off is ignored, not put off until it is switched on.
  source.play();
  object.setActive(true);
  EXPECT_FALSE(source.isPlaying());

  source.play();
  EXPECT_FALSE(object.copy().get<AudioSource>()->isPlaying()) << "a copy is silent";
  source.playsAtStart = true;
  object.setActive(false);
  EXPECT_FALSE(source.isPlaying());
  object.setActive(true);
  EXPECT_TRUE(source.isPlaying());
}

}  // namespace
