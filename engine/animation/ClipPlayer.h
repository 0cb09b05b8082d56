// Plays the clips of a figure by name, one at a time.
//
//   <ClipPlayer clips="Clips/Cart" clip="Roll" autoplay="true"/>
//
//   ClipState strike = player->state("Strike");   // none when it has no such clip
//   strike.setSpeed(1.5f);
//   player->play("Strike");
//   co_await until([=] { return strike.normalizedTime() > 0.4f; });
#pragma once

#include "engine/animation/Clips.h"
#include "engine/animation/PartMover.h"
#include "engine/animation/Rig.h"
#include "engine/animation/Stride.h"

class ClipState;

class ClipPlayer : public PartMover {
 public:
  static const Class description;

  std::string clip;       // the one for play() without a name; without it, the first
  bool autoplay = false;  // plays it whenever the object is switched on

  const Asset<ClipSet>& clips() const { return m_clips; }
  void setClips(Asset<ClipSet> clips);

  void play();
  // Goes on with a clip that plays already. False, and no change, when there is no such clip.
  bool play(std::string_view name);
  bool playQueued(std::string_view name);  // when the present one has ended
  // Keeps the pose; the clip goes back to time 0. So does one that ends. What the next clip does not move goes back
  // to how it rests.
  void stop();
  void sample();                     // takes the pose of the playing clip now
  void pose(std::string_view name);  // stands still in that clip, at its present time

  bool isPlaying() const { return m_playing >= 0; }
  bool isPlaying(std::string_view name) const;
  ClipState state(std::string_view name);
  ClipState defaultState();         // of the clip for play()
  std::vector<ClipState> states();  // in their order in the file

  void step(float seconds) override;
  void onEnabled() override;
  void onDisabled() override;

 private:
  friend class ClipState;
  struct Track {
    const AnimationClip* clip;
    float speed = 1, time = 0;
    WrapMode wrapMode = WrapMode::Default;

    WrapMode wrap() const { return wrapMode == WrapMode::Default ? clip->wrapMode : wrapMode; }
    bool hasEnded() const;
  };

  int find(std::string_view name) const;  // -1: none
  void playNext();
  void advance(Track& track, float seconds);

  Asset<ClipSet> m_clips;
  std::vector<Track> m_tracks;
  std::vector<int> m_queue;
  int m_playing = -1;
  bool m_isBrokenOff = false;  // it was switched off in the midst of a clip
  Rig m_rig;
  Stride m_stride;
};

// One clip of a player, to read and to set, playing or not. None for an unknown name: it reads as 0.
class ClipState {
 public:
  ClipState() = default;
  explicit operator bool() const { return track(); }

  const std::string& name() const;
  float length() const;  // seconds, at speed 1
  bool isPlaying() const;

  // Grows past the length while the clip loops or holds. Set while the clip stands, it is where the clip will
  // start.
  float time() const;
  void setTime(float seconds) const;
  float normalizedTime() const;  // 1 is the length
  void setNormalizedTime(float time) const;

  // Negative plays backward. Of speed and time, what is not finite is left alone: rules divide by distances.
  float speed() const;
  void setSpeed(float speed) const;
  WrapMode wrapMode() const;
  void setWrapMode(WrapMode mode) const;

 private:
  friend class ClipPlayer;
  ClipState(ClipPlayer& player, int index) : m_player(player), m_index(index) {}
  ClipPlayer::Track* track() const;

  Ref<ClipPlayer> m_player;
  int m_index = -1;
};
