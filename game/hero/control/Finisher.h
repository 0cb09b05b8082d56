// The show of a finisher: the hero and a camera of its own play a clip, while the enemy directs what happens.
#pragma once

#include "engine/base/Record.h"
#include "engine/base/Ref.h"

class Enemy;
class PlayerControl;

enum class EndSkillSoundType { open6, open9 };
const Names& names(EndSkillSoundType);

struct EndSkillSoundKeyframe {
  float keyframe = 0;  // normalised time
  EndSkillSoundType soundType = EndSkillSoundType::open6;
  static const Record description;
};

struct EndSkillSoundData {
  std::string endKillName;  // the clip
  std::vector<EndSkillSoundKeyframe> keyframes;
  static const Record description;
};

class Finisher {
 public:
  explicit Finisher(PlayerControl& hero) : m_hero(hero) {}

  void begin(Enemy& enemy, const std::string& clip);
  void update();  // when everything has moved
  void end(Enemy& enemy);
  void setPaused(bool isPaused);

 private:
  void awaitEnemy();
  void endShow();
  void playCamera(const std::string& clip);
  void mirrorCamera();
  void playSounds();

  PlayerControl& m_hero;
  Ref<Enemy> m_enemy;
  float m_waited = 0;  // seconds, for an enemy that has not begun
  bool m_isPlaying = false, m_hasClip = false;
  const EndSkillSoundData* m_sounds = nullptr;  // none for a clip without sounds
  std::size_t m_sound = 0;
};
