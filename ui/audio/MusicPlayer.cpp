/*
 * Finds clips by key and plays them on one of several sources; the static calls reach the live
 * object through `player()` and do nothing or return nothing without it. One-shot sounds are
 * dropped while `isMusic` is false, but background music starts at volume 0 and runs on. The flag
 * and the volume of the sources are separate state, and `Toogle` changes both together.
 * `onCreated` loads the table and fetches the game source, and `Initialize` sets flag and volume
 * on the first frame.
 */
#include "ui/audio/MusicPlayer.h"

#include "core/log/OstrunLog.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "services/payment/PaymentSDK.h"
#include "ui/audio/MusicManager.h"
#include "ui/shell/panels/UIManager.h"

const Class MusicPlayer::description = Class::of<MusicPlayer>("MusicPlayer");

namespace {

constexpr const char* kFightMusic = "GameBGM";
constexpr float kBehindTheFight = 0.7f;  // the volume of that music

Ref<MusicManager> player() {
  return MusicManager::instance;
}

// Checks the clip before it stops the source, so a missing clip leaves the current sound alone.
void playAlone(const Ref<AudioSource>& source, const Asset<Sound>& clip) {
  if (!source || !clip || !MusicPlayer::IsMusicOn()) return;
  source->stop();
  source->playOneShot(clip);
}

// Reaches only the two shared sources. The big wheel's source and the repeating players keep their
// volume, which is why `silence` has to stop them.
void setVolume(float volume) {
  for (const Ref<AudioSource>& source : {MusicPlayer::audioGame(), MusicPlayer::audioUI()})
    if (source) source->volume = volume;
}

}  // namespace

void MusicPlayer::onCreated() {
  object().keepAcrossScenes();
  m_audio = object().getOrAdd<AudioSource>();
  m_sounds.load();
}

void MusicPlayer::Initialize() {
  OstrunLog::Log("MusicManager Initialize");
  isMusic = PaymentSDK::isMusic();
  OstrunLog::Log("isMusic :", isMusic);
  // The flag must be set by now, because `TurnVolumeOn` does nothing while `IsMusicOn()` is false.
  isMusic ? TurnVolumeOn() : TurnVolumeOff();
}

// --- sounds

Asset<Sound> MusicPlayer::getAudioClip(std::string_view key, int index) {
  return player() ? player()->m_sounds.clip(key, index) : nullptr;
}

void MusicPlayer::PlayOneShot(const Ref<AudioSource>& source, std::string_view key, bool isClear, int index) {
  if (!source || !IsMusicOn()) return;
  // This comes before the lookup, so the source falls silent even when the key has no clip.
  if (isClear) source->stop();
  source->playOneShot(getAudioClip(key, index));
}

void MusicPlayer::PlayOneShotUI(std::string_view key, bool isClear, int index) {
  PlayOneShot(audioUI(), key, isClear, index);
}

void MusicPlayer::PlayOneShotGame(std::string_view key, bool isClear, int index) {
  PlayOneShot(audioGame(), key, isClear, index);
}

void MusicPlayer::PlayOneShotSpecialAudio(std::string_view key, bool isClear, int index) {
  if (player()) PlayOneShot(player()->uiBigWheelAudio, key, isClear, index);
}

void MusicPlayer::Play(const Asset<Sound>& clip) {
  playAlone(audioUI(), clip);
}

void MusicPlayer::PlayBigWheelAudio(const Asset<Sound>& clip) {
  if (player()) playAlone(player()->uiBigWheelAudio, clip);
}

void MusicPlayer::PlayOneShotByTime(std::string_view key, int index, float time) {
  Asset<Sound> clip = getAudioClip(key, index);
  // A clip that was found proves that `player()` exists, so it needs no check of its own here.
  if (clip && IsMusicOn() && time > 0) player()->idlePlayer().PlayOneShot(clip, time);
}

// Takes the first player whose source is silent and adds one only when all are sounding. The list
// therefore grows no further than the number of sounds that had to overlap.
MusicSoursTime& MusicPlayer::idlePlayer() {
  for (const Ref<MusicSoursTime>& one : m_listMusicTime)
    if (one->isStop()) return *one;
  return *m_listMusicTime.emplace_back(Object::create("MusicSoursTime", object()).add<MusicSoursTime>());
}

// --- background music

// Without sound the music begins, too, but nobody hears it. So the right one is heard as soon as the sound is on again.
void MusicPlayer::PlayBackgroundMusic(
    const Ref<AudioSource>& source, std::string_view key, bool isLoop, bool isForse) {
  Asset<Sound> clip = getAudioClip(key, 0);
  // Without `isForse` a playing source keeps its music, even if the key asks for another piece.
  if (!source || !clip || (!isForse && source->isPlaying())) return;
  source->stop();
  source->clip = clip;
  source->loop = isLoop;
  // With sound on, "GameBGM" gets 0.7 and any other key 1; with sound off both get 0.
  source->volume = !IsMusicOn() ? 0 : key == kFightMusic ? kBehindTheFight : 1;
  source->play();
}

void MusicPlayer::PlayBackgroundMusicUI(std::string_view key, bool isLoop, bool isForse) {
  PlayBackgroundMusic(audioUI(), key, isLoop, isForse);
}

void MusicPlayer::PlayBackgroundMusicGame(std::string_view key, bool isLoop, bool isForse) {
  PlayBackgroundMusic(audioGame(), key, isLoop, isForse);
}

void MusicPlayer::PauseBGM() {
  OstrunLog::Log("PauseBGM");
  PauseGame();
}

void MusicPlayer::ResumeBGM() {
  if (audioGame()) audioGame()->resume();
}

void MusicPlayer::PauseForVideo() {
  if (!audioGame() || !audioGame()->isPlaying()) return;
  // Set only when the music was really playing, so that a video does not later resume music that
  // had been paused before it.
  player()->m_waitsForVideo = true;
  PauseBGM();
}

void MusicPlayer::ResumeAfterVideo() {
  // `std::exchange` reads the flag and clears it in one step, so a second call without a new pause
  // resumes nothing.
  if (player() && std::exchange(player()->m_waitsForVideo, false)) ResumeBGM();
}

// Compares the clip that the source holds with the first clip of the key. It does not tell whether
// the source is playing.
bool MusicPlayer::isMusicOf(std::string_view key) {
  return player() && audioGame()->clip == getAudioClip(key, 0);
}

void MusicPlayer::FadeOffAndIn(float outTime, float inTime, float volume) {
  Ref<MusicPlayer> one = player();
  if (one) one->m_fading.start(*one, &MusicPlayer::FadeOffAndInVolume, outTime, inTime, volume);
}

Routine MusicPlayer::FadeOffAndInVolume(float outTime, float inTime, float volume) {
  OstrunLog::Log("FadeOffAndInVolume");
  // Two passes: from the present volume to `volume`, then from there to 1. A time of 0 skips the
  // inner loop, which also avoids the division by zero, and the volume jumps.
  for (auto [time, to] : {std::pair(outTime, volume), std::pair(inTime, 1.0f)}) {
    float from = m_audio->volume;
    for (float passed = 0; passed < time; passed += Clock::delta()) {
      m_audio->volume = blend(from, to, passed / time);
      co_await nextFrame();
    }
    // The loop ends before the share `passed / time` reaches 1, so the exact end value is set
    // here.
    m_audio->volume = to;
  }
}

// --- sources

Ref<AudioSource> MusicPlayer::audioUI() {
  // The source sits on the object of the UI manager and is looked up at each call, being added if
  // it is not there yet.
  return player() && UIManager::instance
             ? UIManager::instance->object().getOrAdd<AudioSource>()
             : Ref<AudioSource>();
}

Ref<AudioSource> MusicPlayer::audioGame() {
  return player() ? player()->m_audio : nullptr;
}

bool MusicPlayer::isPlayingUI() {
  return audioUI() && audioUI()->isPlaying();
}

void MusicPlayer::PauseUI() {
  if (audioUI()) audioUI()->pause();
}

void MusicPlayer::PauseGame() {
  if (audioGame()) audioGame()->pause();
}

void MusicPlayer::StopUI() {
  if (audioUI()) audioUI()->stop();
}

void MusicPlayer::StopGame() {
  if (audioGame()) audioGame()->stop();
}

// --- sound on and off

bool MusicPlayer::IsMusicOn() {
  return player() && player()->isMusic;
}

// The flag changes first, because `TurnVolumeOn` asks for it. When switching off, `silence` runs
// before the volume drops, so that no fade can raise it again.
void MusicPlayer::Toogle(bool value) {
  Ref<MusicPlayer> one = player();
  if (!one) return;
  one->isMusic = value;
  if (!value) one->silence();
  value ? TurnVolumeOn() : TurnVolumeOff();
  if (value && isMenuBGM()) MusicManager::PlayMenuBGM();
}

// Needed besides volume 0: a running fade would bring the game source back to 1, and the other
// sources are not reached by `setVolume`.
void MusicPlayer::silence() {
  stopRoutines();
  for (const Ref<MusicSoursTime>& one : m_listMusicTime) one->StopMusic();
  if (uiBigWheelAudio) uiBigWheelAudio->stop();
}

// Changes the flag alone. Music that is already running keeps its volume until `TurnVolumeOn` or
// `TurnVolumeOff` is called.
void MusicPlayer::TurnOn() {
  if (player()) player()->isMusic = true;
}

void MusicPlayer::TurnOff() {
  if (player()) player()->isMusic = false;
}

void MusicPlayer::TurnVolumeOn() {
  if (IsMusicOn()) setVolume(1);
}

void MusicPlayer::TurnVolumeOff() {
  setVolume(0);
}
