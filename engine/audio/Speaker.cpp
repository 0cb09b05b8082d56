#include "engine/audio/Speaker.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <random>

#include "engine/audio/Limiter.h"
#include "engine/audio/Sound.h"
#include "engine/base/Clock.h"
#include "engine/base/Console.h"

namespace {

constexpr int kChannels = 48;
constexpr int kBuffer = 1024;  // in samples; a sound is heard up to this much late
constexpr int kFadeOut = 15;   // ms; a sound that stops at once would click

constexpr double kAsOne = 0.03;    // seconds; the same sound does not start again within this time
constexpr float kLongest = 1;      // seconds; a longer sound is a tune, and is never changed
constexpr float kPitch = 0.04f;    // a sound is up to this share higher or lower, by chance
constexpr float kLoudness = 0.2f;  // a sound is up to this share softer, by chance

struct Playing {
  Asset<Sound> sound;
  double start = 0;            // real time
  std::vector<float> samples;  // the sound device reads them until the sound has ended
  Mix_Chunk chunk;
  bool isTaken = false, isLooping = false, isPaused = false;
};
std::array<Playing, kChannels> channels;
bool isOpen = false;

// It has a random source of its own: a sound must not change the next random number of a rule.
float chance(float from, float to) {
  static std::minstd_rand random;
  return std::uniform_real_distribution<float>(from, to)(random);
}

// A higher pitch makes the sound shorter, as on a record that turns faster.
void copySamples(const std::vector<std::int16_t>& from, float pitch, float loudness, std::vector<float>& to) {
  to.resize(static_cast<std::size_t>(static_cast<float>(from.size() - 1) / pitch));
  for (std::size_t i = 0; i < to.size(); ++i) {
    float place = static_cast<float>(i) * pitch;
    std::size_t before = static_cast<std::size_t>(place);
    float share = place - static_cast<float>(before);
    to[i] = (from[before] + (from[before + 1] - from[before]) * share) * loudness / 32767;
  }
}

bool hasJustBegun(const Asset<Sound>& sound) {
  return std::ranges::any_of(channels, [&](const Playing& playing) {
    return playing.sound == sound && Clock::realTime() - playing.start < kAsOne;
  });
}

void limitMix(void*, Uint8* stream, int bytes) {
  static Limiter limiter;
  limiter.limit({reinterpret_cast<float*>(stream), bytes / sizeof(float)});
}

Speaker::Channel freeChannel() {
  for (int channel = 0; channel < kChannels; ++channel)
    if (!channels[channel].isTaken && !Mix_Playing(channel)) return channel;
  return Speaker::kNone;
}

int mixerVolume(float volume) {
  return static_cast<int>(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME);
}

}  // namespace

void Speaker::open() {
  constexpr int kMono = 1, kNoChanges = 0;
  if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0 ||
      Mix_OpenAudioDevice(Sound::kRate, AUDIO_F32SYS, kMono, kBuffer, nullptr, kNoChanges) != 0)
    return Console::information("no sound device: {}", SDL_GetError());
  Mix_AllocateChannels(kChannels);
  Mix_SetPostMix(limitMix, nullptr);
  isOpen = true;
}

void Speaker::close() {
  if (!std::exchange(isOpen, false)) return;
  Mix_CloseAudio();
  SDL_QuitSubSystem(SDL_INIT_AUDIO);
  channels = {};
}

Speaker::Channel Speaker::play(Asset<Sound> sound, bool loop, float volume) {
  Channel channel = isOpen && (loop || !hasJustBegun(sound)) ? freeChannel() : kNone;
  if (channel == kNone) return kNone;
  Playing& playing = channels[channel];
  bool isTune = loop || sound->length() > kLongest;
  copySamples(sound->samples(), isTune ? 1 : chance(1 - kPitch, 1 + kPitch),
              isTune ? 1 : chance(1 - kLoudness, 1), playing.samples);
  playing.sound = std::move(sound);
  playing.start = Clock::realTime();
  playing.isTaken = true;
  playing.isLooping = loop;
  playing.isPaused = false;
  playing.chunk.allocated = 0;  // tells the mixer not to free the samples
  playing.chunk.abuf = reinterpret_cast<Uint8*>(playing.samples.data());
  playing.chunk.alen = static_cast<Uint32>(playing.samples.size() * sizeof(float));
  playing.chunk.volume = MIX_MAX_VOLUME;
  Mix_Volume(channel, mixerVolume(volume));
  Mix_PlayChannel(channel, &playing.chunk, loop ? -1 : 0);
  return channel;
}

void Speaker::stop(Channel channel) {
  if (!isOpen || channel == kNone) return;
  channels[channel].isTaken = false;
  Mix_Resume(channel);  // a paused sound would never fade out
  bool isFading = Mix_FadeOutChannel(channel, kFadeOut) > 0;
  if (!isFading) Mix_HaltChannel(channel);  // one at volume 0 does not fade, and would loop for ever
}

void Speaker::letGo(Channel channel) {
  if (!isOpen || channel == kNone) return;
  // Neither would ever come to its end, and its channel would be lost.
  if (channels[channel].isLooping || channels[channel].isPaused) return stop(channel);
  channels[channel].isTaken = false;
}

void Speaker::setVolume(Channel channel, float volume) {
  if (isOpen && channel != kNone) Mix_Volume(channel, mixerVolume(volume));
}

void Speaker::setPaused(Channel channel, bool paused) {
  if (!isOpen || channel == kNone || channels[channel].isPaused == paused) return;
  channels[channel].isPaused = paused;
  paused ? Mix_Pause(channel) : Mix_Resume(channel);
}

bool Speaker::isSounding(Channel channel) {
  return isOpen && channel != kNone && Mix_Playing(channel);
}

void Speaker::setAllPaused(bool paused) {
  if (!isOpen) return;
  for (int channel = 0; channel < kChannels; ++channel)
    if (!channels[channel].isPaused) paused ? Mix_Pause(channel) : Mix_Resume(channel);
}
