// What the arena and the boss challenge have besides a level: they are measured by seconds, metres and points, the enemies of the
// arena grow with every road, and each boss leaves something.
#pragma once

class LevelModelManager;

class ChallengeRun {
 public:
  explicit ChallengeRun(LevelModelManager& level) : m_level(level) {}

  static constexpr int kPoints = 100;  // for each enemy

  static bool isOn();  // the present run is one of them

  void update();         // in each frame
  void countDefeated();  // an enemy
  void rewardBoss();

 private:
  void introduce();
  void measureWay(bool isNewRoad);
  void growEnemies();

  LevelModelManager& m_level;
  bool m_isIntroduced = false;
  float m_farthest = 0;             // along the road
  int m_road = 1;                   // counted from 1
  float m_blood = 0, m_attack = 0;  // the level's own factors for its enemies
};
