/*
 * Builds sounds from XML descriptions and measures their samples: length, pitch, peak, loudness
 * and the step at the seam. The fixture writes each description to a file and loads it, so parsing
 * and error messages are covered too. The last test applies the same measures to the sounds of the
 * game itself.
 */
#include "engine/audio/Sound.h"

#include "engine/audio/WaveFile.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"
#include "tests/support/GameContent.h"

namespace {

using testing::ElementsAre;
using testing::EndsWith;

// The pitch of a wave: how often it rises through zero in a second.
float pitch(const Sound& sound, float from, float to) {
  // Each rise from below zero to zero or above counts as one wave. A count is whole, so a window
  // of 0.1 s can tell pitches apart by 10 Hz at best, and callers need a tolerance to match.
  int crossings = 0;
  auto place = [](float seconds) { return static_cast<std::size_t>(seconds * Sound::kRate); };
  for (std::size_t i = place(from) + 1; i < place(to); ++i)
    crossings += sound.samples()[i - 1] < 0 && sound.samples()[i] >= 0;
  return static_cast<float>(crossings) / (to - from);
}

int peak(const Sound& sound) {
  int loudest = 0;
  // Samples are widened to int first, since the absolute value of -32768 does not fit into 16
  // bits.
  for (int sample : sound.samples()) loudest = std::max(loudest, std::abs(sample));
  return loudest;
}

int steepestSeam(const Sound& sound) {
  // When a sound repeats, its last sample is followed by its first; a large step between them is
  // heard as a click.
  return std::abs(sound.samples().front() - sound.samples().back());
}

struct SoundTest : EngineTest {
  ContentFolder folder;
  Asset<Sound> make(const std::string& text) {
    folder.write("test.sound", text);
    // Each call reuses the same file name, so a cached sound would hide the new text.
    return Resources::loadFresh<Sound>("test");
  }
};

TEST_F(SoundTest, FollowsItsDescription) {
  auto sweep = make("<sound volume='0.5'><sine length='1' pitch='200 800' hold='1'/></sound>");
  EXPECT_FLOAT_EQ(sweep->length(), 1);
  EXPECT_NEAR(peak(*sweep), 32767 / 2, 50);
  // Halfway between 200 and 800 by equal ratios is 400, the root of their product; an even glide
  // would be at 500.
  EXPECT_NEAR(pitch(*sweep, 0.45f, 0.55f), 400, 15) << "glides by equal ratios";

  auto tune = make("<sound beat='0.5'><triangle notes='A4 - A5:2 E3+E4'/></sound>");
  // The notes take 1, 1, 2 and 1 beats, five of 0.5 s each. The rest fills 0.5 to 1 s and A5 fills
  // 1 to 2 s, which places the windows below.
  EXPECT_FLOAT_EQ(tune->length(), 2.5f);
  EXPECT_NEAR(pitch(*tune, 0.01f, 0.4f), 440, 5);
  EXPECT_NEAR(pitch(*tune, 1.01f, 1.9f), 880, 5);
  EXPECT_EQ(tune->samples()[Sound::kRate * 3 / 4], 0) << "a rest is silent";
}

TEST_F(SoundTest, TheFileOfTheBuildIsAQuarterOfItsSizeAndSoundsTheSame) {
  auto sound = make(
      "<sound volume='0.8' drive='2'><noise length='0.1' lowpass='5200 700'/><sine length='1.3' pitch='240 "
      "900'/></sound>");
  const std::vector<std::int16_t>& samples = sound->samples();
  folder.write("built.wav", WaveFile::encode(samples, Sound::kRate));
  auto built = Resources::load<Sound>("built");
  // A plain sample takes 2 bytes, so a quarter is 0.5 bytes; the other 0.05 leaves room for the
  // header.
  EXPECT_LT(std::filesystem::file_size(folder.path() / "built.wav"), samples.size() * 0.55);
  EXPECT_FLOAT_EQ(built->length(), sound->length()) << "known without reading all of it";
  ASSERT_EQ(built->samples().size(), samples.size());
  double loud = 0, wrong = 0;
  for (std::size_t i = 0; i < samples.size(); ++i) {
    loud += std::pow(samples[i], 2);
    wrong += std::pow(samples[i] - built->samples()[i], 2);
  }
  // 30 decibels mean that the sound has 1000 times the energy of the error.
  EXPECT_GT(10 * std::log10(loud / wrong), 30) << "decibels between the sound and its noise";

  folder.write("broken.wav", "RIFF");
  EXPECT_ANY_THROW(Resources::load<Sound>("broken")->samples());
}

TEST_F(SoundTest, LoopIsAsLongAsItsTuneAndRingsOnAcrossTheSeam) {
  auto loop = make("<sound beat='0.5' loop='true'><sine length='1' notes='A4 A4'/></sound>");
  EXPECT_FLOAT_EQ(loop->length(), 1);
  // The tail of the last note has to sound on at the beginning. Two places are added up so that a
  // zero crossing at one of them does not pass for silence.
  EXPECT_GT(std::abs(loop->samples()[20]) + std::abs(loop->samples()[40]), 1000)
      << "the last note was cut off";
}

TEST_F(SoundTest, MistakeIsReportedWithItsLine) {
  struct Case {
    const char* text;
    const char* problem;
  } cases[] = {
      {"<sound>\n<bell length='1'/></sound>", "test.sound:2: there is no wave <bell>"},
      {"<sound>\n\n<sine lenght='1'/></sound>", "test.sound:3: layer has no field \"lenght\""},
      {"<sound><sine notes='H4'/></sound>", "\"H4\" is no note"},
      {"<sound><sine/></sound>", "the sound has no length"},
      {"<sound><sine length='1' pitch=''/></sound>", "a wave has no pitch"},
  };
  for (const Case& one : cases) {
    // A mistake gives no sound and exactly one message. Only its end is compared, as the text
    // before it may vary.
    EXPECT_FALSE(make(one.text));
    EXPECT_THAT(logged(), ElementsAre(EndsWith(one.problem)));
  }
}

// The loudest twentieth of a second in decibels, 0 for full scale, from a speaker that gives nothing below `lowest` Hz.
float loudness(const Sound& sound, float lowest) {
  constexpr int kMoment = Sound::kRate / 20;
  float share = std::exp(-2 * 3.14159f * lowest / Sound::kRate), low[2] = {}, sum = 0, loudest = 0;
  int count = 0;
  for (int sample : sound.samples()) {
    float value = float(sample) / 32767;
    // Each round updates a running average, which follows the low tones, and subtracts it from the
    // value. Doing so twice makes the cut below the given pitch steeper.
    for (float& one : low) value -= one = one * share + value * (1 - share);
    sum += value * value;
    if (++count % kMoment) continue;
    loudest = std::max(loudest, std::exchange(sum, 0));
  }
  // The unfinished last moment counts as well, or a sound shorter than a twentieth of a second
  // would have no loudness at all.
  return 10 * std::log10(std::max(loudest, sum) / kMoment);
}

TEST_F(SoundTest, AllOfContentIsCleanAndNeitherClicksNorClips) {
  GameContent content;
  auto sounds = Resources::loadAll<Sound>("Audios");
  EXPECT_THAT(logged(), ElementsAre());
  EXPECT_GE(sounds.size(), 12u);
  for (const auto& sound : sounds) {
    SCOPED_TRACE(sound->name());
    EXPECT_FLOAT_EQ(sound->length(), static_cast<float>(sound->samples().size()) / Sound::kRate);
    EXPECT_GT(sound->length(), 0.05f);
    EXPECT_LT(sound->length(), 30);
    EXPECT_GT(peak(*sound), 32767 / 4);
    // A peak at the very limit of 16 bits would suggest that the wave was cut off there.
    EXPECT_LT(peak(*sound), 32767);
    EXPECT_LT(steepestSeam(*sound), 1000);
    EXPECT_LT(loudness(*sound, 20), -8) << "others need room beside it";
    EXPECT_GT(loudness(*sound, 500), -24) << "a phone lets nothing of it through";
  }
}

}  // namespace
