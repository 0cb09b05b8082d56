// What the level asks of the hero: whom to defeat, and in which time.
#pragma once

#include <vector>

class LevelModelManager;
struct ModelLevelMessage;

class LevelRules {
 public:
  explicit LevelRules(const LevelModelManager& level) : m_level(level) {}

  void take(const ModelLevelMessage& row);
  void countDefeated(int enemyID);
  void startCountdown();
  void stopCountdown() { m_isRunning = false; }
  void update();        // in each frame. The hero dies when his time is up
  void giveMoreTime();  // he lives again

 private:
  void setTime(float seconds);

  const LevelModelManager& m_level;
  std::vector<int> m_targets;  // whom to defeat; 0 stands for every enemy
  int m_defeated = 0;
  float m_limit = 0, m_time = 0;  // seconds, and what is left of them
  int m_shown = 0;                // by the HUD
  bool m_isRunning = false;
};
