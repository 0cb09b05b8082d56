/*
 * Plays short sounds through the real mixer and checks when channels are given out and become
 * free. The speaker is shared by the whole program, so the fixture opens it for each test and
 * closes it afterwards.
 */
#include "engine/audio/Speaker.h"

#include <cstdlib>

#include "engine/audio/AudioSource.h"
#include "engine/audio/Sound.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

Asset<Sound> tone(float seconds) {
  return std::make_shared<Sound>(SoundRecipe{.layers = {{.length = seconds}}});
}

struct SpeakerTest : EngineTest {
  SpeakerTest() {
    // Has to come before open(), because SDL reads the variable when it starts its audio; the
    // dummy driver needs no device.
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    Speaker::open();
  }
  ~SpeakerTest() override { Speaker::close(); }
};

TEST_F(SpeakerTest, APauseAtTheEndOfASoundDoesNotKeepItsChannel) {
  Speaker::Channel coin = Speaker::play(tone(0.2f), false, 1);
  Speaker::setPaused(coin, true);
  // After letGo() nobody is left to resume the channel, so it must become free in spite of the
  // pause.
  Speaker::letGo(coin);
  EXPECT_TRUE(stepUntil([&] { return !Speaker::isSounding(coin); }));
}

TEST_F(SpeakerTest, ManyAtOnceAreHeardAsOne) {
  Asset<Sound> hit = tone(0.2f), coin = tone(0.2f);
  Speaker::Channel first = Speaker::play(hit, false, 1);
  EXPECT_TRUE(Speaker::isSounding(first));
  // The same sound again in the same frame gets no channel, while another sound of equal content
  // does. Two frames later the first may be played again.
  EXPECT_EQ(Speaker::play(hit, false, 1), Speaker::kNone);
  EXPECT_NE(Speaker::play(coin, false, 1), Speaker::kNone);
  step(2);
  EXPECT_NE(Speaker::play(hit, false, 1), Speaker::kNone);
}

TEST_F(SpeakerTest, MusicThatNobodyHearsStopsToo) {
  for (float volume : {0.f, 1.f}) {
    Speaker::Channel music = Speaker::play(tone(0.2f), true, volume);
    EXPECT_TRUE(Speaker::isSounding(music));
    Speaker::stop(music);
    EXPECT_TRUE(stepUntil([&] { return !Speaker::isSounding(music); })) << volume;
  }
}

TEST_F(SpeakerTest, ABrokenFileSilencesNobodyElse) {
  ContentFolder folder;
  folder.write("broken.wav", "RIFF");
  AudioSource& source = Object::create("radio").add<AudioSource>();
  source.playOneShot(Resources::load<Sound>("broken"));
  source.playOneShot(tone(1));
  step(3);
  EXPECT_EQ(logged().size(), 1u);
  constexpr Speaker::Channel kFirst = 0;
  // The tone sounds on the first channel, so the broken sound, started before it, does not occupy
  // that one.
  EXPECT_TRUE(Speaker::isSounding(kFirst));
}

}  // namespace
