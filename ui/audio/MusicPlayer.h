// Plays the sounds of the game by their keys in content/Audios/MusicData.txt. Calls may come at any time: where there is no
// music manager, as in many tests, nothing is heard.
//
// There are two sources. The UI source plays sounds of panels and voices. The game source plays the background music and
// sounds of the fight, so whoever stops it stops the music, too.
#pragma once

#include "engine/audio/AudioSource.h"
#include "engine/base/Routine.h"
#include "ui/audio/MusicSoursTime.h"
#include "ui/audio/SoundTable.h"

class MusicPlayer : public Component {
 public:
  static const Class description;

  static Asset<Sound> getAudioClip(std::string_view key, int index);

  // Sounds. They play together with what the source plays already, unless `isClear` stops that first.
  static void PlayOneShot(const Ref<AudioSource>& source, std::string_view key, bool isClear, int index);
  static void PlayOneShotUI(std::string_view key, bool isClear, int index);
  static void PlayOneShotGame(std::string_view key, bool isClear, int index);
  static void PlayOneShotSpecialAudio(std::string_view key, bool isClear, int index);  // of the big wheel
  // Repeats it for `time` seconds.
  static void PlayOneShotByTime(std::string_view key, int index, float time);
  static void Play(const Asset<Sound>& clip);  // alone on the UI source
  static void PlayBigWheelAudio(const Asset<Sound>& clip);

  // Background music. Without `isForse` it begins only when the source is silent.
  static void PlayBackgroundMusic(const Ref<AudioSource>& source, std::string_view key, bool isLoop,
                                  bool isForse);
  static void PlayBackgroundMusicUI(std::string_view key, bool isLoop, bool isForse);
  static void PlayBackgroundMusicGame(std::string_view key, bool isLoop, bool isForse);
  static void PauseBGM();
  static void ResumeBGM();
  // For a video. It leaves the silence of a pause as it was.
  static void PauseForVideo();
  static void ResumeAfterVideo();
  static void StopBGM() { StopGame(); }
  static bool isMenuBGM() { return isMusicOf("MenuBGM"); }
  static bool isLoginBGM() { return isMusicOf("LoginBGM"); }
  static bool isGameBGM() { return isMusicOf("GameBGM"); }

  // The music gets quieter within `outTime` seconds, and is at its full volume again `inTime` seconds later.
  static void FadeOffAndIn(float outTime, float inTime, float volume);

  static Ref<AudioSource> audioUI();
  static Ref<AudioSource> audioGame();
  static bool isPlayingUI();
  static void PauseUI();
  static void PauseGame();
  static void StopUI();
  static void StopUIAudio() { StopUI(); }
  static void StopGame();

  // Sound on and off, for all. `Toogle` does all that belongs to it; the others are single steps of it.
  static bool IsMusicOn();
  static void Toogle(bool value);
  static void TurnOn();
  static void TurnOff();
  static void TurnVolumeOn();
  static void TurnVolumeOff();

  Ref<AudioSource> uiBigWheelAudio;  // the big wheel sets it

  void Initialize();  // asks the device whether the player wants sound

  void onCreated() override;
  void onFirstFrame() override { Initialize(); }

 protected:
  virtual void silence();  // ends everything that would go on by itself

 private:
  static bool isMusicOf(std::string_view key);
  MusicSoursTime& idlePlayer();
  Routine FadeOffAndInVolume(float outTime, float inTime, float volume);

  bool isMusic = true, m_waitsForVideo = false;
  SoundTable m_sounds;
  Ref<AudioSource> m_audio;  // the game source
  std::vector<Ref<MusicSoursTime>> m_listMusicTime;
  RoutineSlot m_fading;
};
