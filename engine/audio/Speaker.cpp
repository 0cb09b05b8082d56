#include "engine/audio/Speaker.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include "engine/audio/Sound.h"
#include "engine/base/Console.h"

namespace {

constexpr int kChannels = 48;
constexpr int kBuffer = 1024;  // samples: how late a sound is heard at most
constexpr int kFadeOut = 15;   // ms, against a click when a sound is cut off

struct Playing {
  Asset<Sound> sound;  // the device reads its samples until the channel ends
  Mix_Chunk chunk;
  bool isTaken = false, isLooping = false, isPaused = false;
};
std::array<Playing, kChannels> channels;
bool isOpen = false;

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
      Mix_OpenAudioDevice(Sound::kRate, AUDIO_S16SYS, kMono, kBuffer, nullptr, kNoChanges) != 0)
    return Console::information("no sound device: {}", SDL_GetError());
  Mix_AllocateChannels(kChannels);
  isOpen = true;
}

void Speaker::close() {
  if (!std::exchange(isOpen, false)) return;
  Mix_CloseAudio();
  SDL_QuitSubSystem(SDL_INIT_AUDIO);
  channels = {};
}

Speaker::Channel Speaker::play(Asset<Sound> sound, bool loop, float volume) {
  Channel channel = isOpen ? freeChannel() : kNone;
  if (channel == kNone) return kNone;
  Playing& playing = channels[channel];
  const std::vector<std::int16_t>& samples = sound->samples();
  playing.sound = std::move(sound);
  playing.isTaken = true;
  playing.isLooping = loop;
  playing.isPaused = false;
  playing.chunk.allocated = 0;  // the samples are not the mixer's to free
  playing.chunk.abuf = reinterpret_cast<Uint8*>(const_cast<std::int16_t*>(samples.data()));
  playing.chunk.alen = static_cast<Uint32>(samples.size() * sizeof(std::int16_t));
  playing.chunk.volume = MIX_MAX_VOLUME;
  Mix_Volume(channel, mixerVolume(volume));
  Mix_PlayChannel(channel, &playing.chunk, loop ? -1 : 0);
  return channel;
}

void Speaker::stop(Channel channel) {
  if (!isOpen || channel == kNone) return;
  channels[channel].isTaken = false;
  Mix_Resume(channel);  // a paused one would never fade
  Mix_FadeOutChannel(channel, kFadeOut);
}

void Speaker::letGo(Channel channel) {
  if (!isOpen || channel == kNone) return;
  if (channels[channel].isLooping) return stop(channel);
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
