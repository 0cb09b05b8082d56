/*
 * Keeps a list of voices timed by the real clock and brings the speaker into line with it. Playing
 * a sound only adds a voice; the next onLateFrame() starts it on a channel, then passes on volume
 * and pause and drops voices that are over. Whether something is playing is worked out from the
 * times, not asked of the speaker.
 */
#include "engine/audio/AudioSource.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class AudioSource::description =
    Class::of<AudioSource>("AudioSource").FIELDS(AudioSource, clip, loop, volume, playsAtStart);

void AudioSource::play() {
  // The clip has one voice at most, so playing it again replaces it. One-shots go on.
  std::erase_if(m_voices, [](Voice& voice) {
    if (voice.isOfClip) Speaker::stop(voice.channel);
    return voice.isOfClip;
  });
  add(clip, true);
}

void AudioSource::playOneShot(Asset<Sound> sound) {
  add(std::move(sound), false);
}

// While the component or its object is off, a request is dropped, not kept for later.
void AudioSource::add(Asset<Sound> sound, bool isOfClip) {
  if (!sound || !isEnabled() || !object().isActive()) return;
  m_voices.push_back({.sound = std::move(sound), .isOfClip = isOfClip, .start = Clock::realTime()});
}

void AudioSource::pause() {
  for (Voice& voice : m_voices)
    if (!voice.pausedAt) voice.pausedAt = Clock::realTime();
}

void AudioSource::resume() {
  // Moves the start by the length of the pause: started at 10, paused at 12 and resumed at 15, it
  // now counts from 13 and is again 2 seconds in.
  for (Voice& voice : m_voices)
    if (auto pausedAt = std::exchange(voice.pausedAt, std::nullopt))
      voice.start += Clock::realTime() - *pausedAt;
}

void AudioSource::stop() {
  for (Voice& voice : m_voices) Speaker::stop(voice.channel);
  m_voices.clear();
}

bool AudioSource::isPlaying() const {
  return std::ranges::any_of(m_voices, [this](const Voice& voice) { return isAudible(voice); });
}

std::vector<Asset<Sound>> AudioSource::heard() const {
  std::vector<Asset<Sound>> heard;
  for (const Voice& voice : m_voices)
    if (isAudible(voice)) heard.push_back(voice.sound);
  return heard;
}

// Stands still during a pause, as it then counts to the moment of pausing.
double AudioSource::position(const Voice& voice) const {
  return voice.pausedAt.value_or(Clock::realTime()) - voice.start;
}

bool AudioSource::isOver(const Voice& voice) const {
  return !isLooping(voice) && position(voice) >= voice.sound->length();
}

void AudioSource::onEnabled() {
  if (playsAtStart) play();
}

void AudioSource::onLateFrame() {
  // Comes before the clearing, so that even a sound shorter than a frame reaches the speaker once.
  for (Voice& voice : m_voices) hear(voice);
  std::erase_if(m_voices, [this](const Voice& voice) {
    if (isOver(voice)) Speaker::letGo(voice.channel);
    return isOver(voice);
  });
}

// Makes the speaker play what this voice should sound like now.
void AudioSource::hear(Voice& voice) {
  bool isNewRound = isLooping(voice) && position(voice) >= voice.sound->length();
  // Takes off whole rounds and keeps the remainder, so the loop does not drift. With a length of
  // 2, a start at 10 and the time at 15, the start becomes 14 and the position 1.
  if (isNewRound) voice.start += position(voice) - std::fmod(position(voice), voice.sound->length());
  // The speaker does not repeat a sound whose `loop` was set after its start, so each round is played anew.
  if (!voice.isHeard || (isNewRound && !Speaker::isSounding(voice.channel))) {
    Speaker::letGo(std::exchange(voice.channel, Speaker::kNone));
    voice.isHeard = true;  // also when its file is broken, or the other voices would wait for ever
    voice.channel = Speaker::play(voice.sound, isLooping(voice), volume);
  }
  Speaker::setVolume(voice.channel, volume);
  Speaker::setPaused(voice.channel, voice.pausedAt.has_value());
}

void AudioSource::onDisabled() {
  stop();
}
