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

  std::string clip;       // what play() plays when it gets no name; if empty, the first clip
  bool autoplay = false;  // that clip starts whenever the object is switched on

  const Asset<ClipSet>& clips() const { return m_clips; }
  void setClips(Asset<ClipSet> clips);

  void play();
  // A clip that is playing already goes on. Answers false and changes nothing when there is no such clip.
  bool play(std::string_view name);
  bool playQueued(std::string_view name);  // starts when the present clip has ended
  // The figure keeps its pose, as it does when a clip ends, until another clip starts. Parts that the new clip does
  // not move then go back to how they rest.
  void stop();
  void sample();                     // shows the pose of the playing clip now
  void pose(std::string_view name);  // shows one moment of the clip, at its present time, and stops

  bool isPlaying() const { return m_playing >= 0; }
  bool isPlaying(std::string_view name) const;
  ClipState state(std::string_view name);
  ClipState defaultState();          // of the clip that play() plays
  RecycledList<ClipState> states();  // in their order in the file

  void step(float seconds) override;
  void onEnabled() override;
  void onDisabled() override;
  void onDestroyed() override { m_rig.leave(object()); }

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
  bool m_isBrokenOff = false;  // its object was switched off while a clip played
  Rig m_rig;
  Stride m_stride;
};

// One clip of a player, whether it plays or not. For an unknown name it is none, and all its values read as 0.
class ClipState {
 public:
  ClipState() = default;
  explicit operator bool() const { return track(); }

  const std::string& name() const;
  float length() const;  // seconds, at speed 1
  bool isPlaying() const;

  // While a clip loops or holds its end, its time goes on past its length. A time that is set before the clip plays is
  // where it will start.
  float time() const;
  void setTime(float seconds) const;
  float normalizedTime() const;  // 1 is the length
  void setNormalizedTime(float time) const;

  // A negative speed plays backward. Speeds and times that are not finite are ignored: some rules divide by a distance
  // that may be 0.
  float speed() const;
  void setSpeed(float speed) const;
  void setWrapMode(WrapMode mode) const;

 private:
  friend class ClipPlayer;
  ClipState(ClipPlayer& player, int index) : m_player(player), m_index(index) {}
  ClipPlayer::Track* track() const;

  Ref<ClipPlayer> m_player;
  int m_index = -1;
};
