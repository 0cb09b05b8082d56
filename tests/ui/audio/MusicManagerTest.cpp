/*
 * Plays sounds and music through the static calls of MusicManager and then asks the audio sources
 * what is playing and how loud. The fixture first writes a table of keys and some generated clips,
 * then creates the UI and the manager and steps once, so a test begins with a running manager and
 * silence. Tests that depend on time move it on with step and stepFor, since clips, fades and
 * repeats advance with the frames. The game source carries both the music and the single sounds,
 * so what a test hears there depends on what it started before.
 */
#include "ui/audio/MusicManager.h"

#include "core/data/GameDataManager.h"
#include "engine/scene/Project.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"
#include "ui/shell/panels/UIManager.h"

namespace {

// Lengths matter to the tests: the music must outlast one run of its clip, and a repeated sound
// must be shorter than the time it is asked to fill.
constexpr float kLong = 2, kShort = 0.5f;  // seconds

struct MusicManagerTest : EngineTest {
  ContentFolder content;

  MusicManagerTest() {
    for (const char* clip : {"road", "menu", "long"}) addClip(clip, kLong);
    for (const char* clip : {"one", "two"}) addClip(clip, kShort);
    // A row is a key, a colon and clip names parted by '|'. The mixed line ends, the blank row and
    // the key without clips are deliberate input: "road" is found later without the '\r' that ends
    // its row.
    content.write("Audios/MusicData.txt",
                  "GameBGM:road\r\nMenuBGM:menu\nstep:one|two\n\nempty:\ncoin:one\nhumanAudio:one\n"
                  "stoneMonster:one\nfireBall:one\npeopleMonsterFire:one|two\n");
    Object::create("UI").add<UIManager>();
    Object::create("Music").add<MusicManager>();
    step();
  }
  void addClip(const std::string& name, float length) {
    content.write(
        "Audios/" + name + ".sound", fmt::format("<sound><sine length='{}' pitch='600'/></sound>", length));
  }

  // Reads the same source as musicName(), so it cannot tell a sound from music. Tests that use it
  // start no music.
  static bool isFightHeard() { return MusicManager::audioGame()->isPlaying(); }
  // A paused source counts as not playing, so the empty name stands for paused music as well as
  // for none.
  static std::string musicName() {
    auto source = MusicManager::audioGame();
    return source->isPlaying() && source->clip ? source->clip->name() : "";
  }
  static float volume() { return MusicManager::audioGame()->volume; }
};

// An index past the end gives the last clip, so 9 of two clips is "two". A negative index, a key
// without clips and an unknown key give no clip.
TEST_F(MusicManagerTest, FindsClipsByKeyAndIndex) {
  const struct {
    const char* key;
    int index;
    const char* clip;
  } kCases[] = {{"step", 0, "one"}, {"step", 1, "two"}, {"step", 9, "two"},
                {"step", -1, ""},   {"empty", 0, ""},   {"missing", 0, ""}};
  for (const auto& one : kCases) {
    Asset<Sound> clip = MusicManager::getAudioClip(one.key, one.index);
    EXPECT_EQ(clip ? clip->name() : "", one.clip) << one.key << " " << one.index;
  }
}

TEST_F(MusicManagerTest, ASoundMayPlayAlone) {
  MusicManager::PlayOneShotGame("step", false, 0);
  EXPECT_TRUE(isFightHeard());
  // The second argument silences what is still playing, and it does so even though this key has no
  // clip to put in its place.
  MusicManager::PlayOneShotGame("missing", true, 0);
  EXPECT_FALSE(isFightHeard()) << "the others stop, although there is nothing to hear";
  MusicManager::PlayButtonClick();
  EXPECT_FALSE(MusicManager::isPlayingUI());
  MusicManager::PlayOneShotUI("step", false, 0);
  EXPECT_TRUE(MusicManager::isPlayingUI());
}

TEST_F(MusicManagerTest, MusicWaitsForItsTurnUnlessItIsForced) {
  MusicManager::PlayGameBGM();
  EXPECT_EQ(musicName(), "road");
  // PlayGameBGM starts below full volume; a fade or switching the sound on again brings it to 1,
  // as later tests show.
  EXPECT_FLOAT_EQ(volume(), 0.7f);
  EXPECT_TRUE(MusicManager::isGameBGM());
  // With these arguments the call gives way to music that is already playing, while PlayMenuBGM
  // below replaces it.
  MusicManager::PlayBackgroundMusicGame("MenuBGM", true, false);
  EXPECT_EQ(musicName(), "road");
  MusicManager::PlayMenuBGM();
  EXPECT_EQ(musicName(), "menu");
  // Four seconds for a clip of two: music that did not loop would have ended.
  stepFor(kLong * 2);
  EXPECT_EQ(musicName(), "menu") << "again and again";
  MusicManager::PauseBGM();
  EXPECT_EQ(musicName(), "");
  MusicManager::ResumeBGM();
  EXPECT_EQ(musicName(), "menu");
}

TEST_F(MusicManagerTest, AVideoBringsBackNoMoreMusicThanThereWas) {
  MusicManager::PlayGameBGM();
  MusicManager::PauseForVideo();
  EXPECT_EQ(musicName(), "");
  MusicManager::ResumeAfterVideo();
  EXPECT_EQ(musicName(), "road");
  MusicManager::PauseBGM();  // the player rests
  MusicManager::PauseForVideo();
  // The music was already paused when the video came, so its end must not start "road" again.
  MusicManager::ResumeAfterVideo();
  EXPECT_EQ(musicName(), "");
}

TEST_F(MusicManagerTest, WithoutSoundOnlyTheMusicGoesOnUnheard) {
  MusicManager::PlayMenuBGM();
  MusicManager::PlayHuman(MusicManager::Human::Hurt, 0, true);
  MusicManager::PlayOneShotByTime("step", 0, 10);
  // Collected while everything sounds, so that the loop covers the music, the human and the timed
  // sound alike.
  Refs<AudioSource> all = Scene::getAll<AudioSource>();
  MusicManager::Toogle(false);
  for (const auto& source : all) EXPECT_TRUE(!source->isPlaying() || source->volume == 0) << source->path();

  MusicManager::PlayOneShotGame("step", true, 0);
  // Music asked for while the sound is off runs on at volume 0. That is how Toogle(true) can bring
  // back "road" and not the menu music from before.
  MusicManager::PlayGameBGM();
  EXPECT_EQ(musicName(), "road");
  EXPECT_EQ(volume(), 0);
  MusicManager::Toogle(true);
  EXPECT_EQ(musicName(), "road") << "the music that was asked for last";
  EXPECT_EQ(volume(), 1);
}

TEST_F(MusicManagerTest, AThingSoundsWhenItAppearsUnlessSoundIsOff) {
  content.write("Jar.xml", "<object><ThingSound key='step'/></object>");
  for (bool isOn : {true, false}) {
    MusicManager::Toogle(isOn);
    Resources::load<Template>("Jar")->copy();
    EXPECT_EQ(isFightHeard(), isOn);
    // Keeps the sound of the first pass out of the second, which expects silence.
    MusicManager::StopGame();
  }
}

TEST_F(MusicManagerTest, TheMusicStepsBackForASound) {
  MusicManager::PlayGameBGM();
  // Down within 0.2 s to a volume of 0.1, then up within 0.4 s. Starting at 0.7, half the way down
  // is 0.4 after 0.1 s.
  MusicManager::FadeOffAndIn(0.2f, 0.4f, 0.1f);
  stepFor(0.1f);
  EXPECT_NEAR(volume(), 0.4f, 0.05f);
  // Now 0.24 s have passed and the way up has just begun, hence the wider tolerance. It ends at
  // 0.6 s, well before the last check.
  stepFor(0.14f);
  EXPECT_NEAR(volume(), 0.1f, 0.1f);
  stepFor(0.5f);
  EXPECT_EQ(volume(), 1);
}

TEST_F(MusicManagerTest, ASoundRepeatsUntilItsTimeIsOver) {
  MusicManager::PlayOneShotByTime("step", 0, 1.2f);
  MusicManager::PlayOneShotByTime("step", 0, 0.2f);
  auto players = Scene::getAll<MusicSoursTime>();
  ASSERT_EQ(players.size(), 2u) << "one for each";
  stepFor(1);
  EXPECT_FALSE(players[0]->isStop());
  EXPECT_TRUE(players[1]->isStop());
  // The second player has stopped by now and is used again, so there are still two.
  MusicManager::PlayOneShotByTime("step", 0, 0.2f);
  EXPECT_EQ(Scene::getAll<MusicSoursTime>().size(), 2u);
  stepFor(1);
  EXPECT_TRUE(players[0]->isStop());
}

TEST_F(MusicManagerTest, SoundsThatComeTooOftenAreLeftOut) {
  // Stops the last sound first, so that what is heard can come from this call alone. Stopping does
  // not reset the limits on how often a sound may play.
  auto isHeard = [](auto play) {
    MusicManager::StopGame();
    play();
    return isFightHeard();
  };
  auto coin = [] { MusicManager::PlayCoin(); };
  EXPECT_TRUE(isHeard(coin) && isHeard(coin) && isHeard(coin));
  EXPECT_FALSE(isHeard(coin)) << "three at once";
  auto burn = [] { MusicManager::PlayFireBall(MusicManager::FireBall::Hurt, 1); };
  auto speak = [] { MusicManager::PlayPeopleMonsterFire(MusicManager::HumanMonster::Speak, 0); };
  EXPECT_TRUE(isHeard(burn) && isHeard(speak));
  // Both are tried, because the second operand is evaluated when the first is false.
  EXPECT_FALSE(isHeard(burn) || isHeard(speak));
  MusicManager::Toogle(false);
  MusicManager::Toogle(true);
  stepFor(1.2f);
  EXPECT_TRUE(isHeard(coin) && isHeard(burn)) << "also when the sound was off meanwhile";
  // The 1.2 seconds are enough for the coin and the fire ball, but the monster's speech has a
  // longer pause, which is over 4 seconds later.
  EXPECT_FALSE(isHeard(speak));
  stepFor(4);
  EXPECT_TRUE(isHeard(speak));
}

TEST_F(MusicManagerTest, StepsOfAMonsterEndWithTheScene) {
  content.write("Scenes/Menu.xml", "<scene/>");
  Project::use({.scenes = {{"Menu"}}});
  // Steps frame by frame and returns at the first sound. StopUI comes first so that a step still
  // ringing is not taken for a new one.
  auto isHeardIn = [](float seconds) {
    MusicManager::StopUI();
    for (int i = 0; i < int(seconds / 0.02f); ++i)
      if (step(); MusicManager::isPlayingUI()) return true;
    return false;
  };
  MusicManager::PlayThing(MusicManager::StoneType::Walk, 1, true);
  MusicManager::PlayThing(MusicManager::StoneType::Walk, 1, true);
  EXPECT_TRUE(isHeardIn(2.1f));
  EXPECT_FALSE(isHeardIn(1.8f)) << "the second call has taken the place of the first";
  Ref<Object> kept = UIManager::instance->object();
  kept->keepAcrossScenes();
  Scene::load("Menu");
  step(3);
  ASSERT_TRUE(kept);
  // Steps came at most 2.1 seconds apart before, so four silent seconds mean that the loop has
  // ended.
  EXPECT_FALSE(isHeardIn(4));
}

TEST_F(MusicManagerTest, WithoutAManagerNothingIsHeard) {
  // Destroyed at once, so the static calls below find no instance. They must do nothing and log
  // nothing.
  MusicManager::instance->object().destroyNow();
  MusicManager::PlayHurt();
  MusicManager::PlayMenuBGM();
  MusicManager::PauseBGM();
  MusicManager::PlayHuman(MusicManager::Human::walk, 0, true);
  MusicManager::StopHumanLoopAudio();
  MusicManager::PlayThing(MusicManager::StoneType::Walk, 1, true);
  MusicManager::Toogle(false);
  EXPECT_FALSE(MusicManager::isMenuBGM());
  EXPECT_THAT(logged(), testing::IsEmpty());
}

}  // namespace
