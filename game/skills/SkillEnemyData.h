// How enemies react to each kind of skill. These stand beside `SkillManage`, one for each kind, and serve all enemies.
// Speeds are units or degrees a second, and `…Add` is what they gain each second.
#pragma once

#include <string>

#include "engine/scene/Component.h"

class SkillEnemyData : public Component {
 public:
  static const Class description;
  float m_duration = 0;  // seconds from the hit until a carried enemy falls
};

// Throws it by its behaviour graph.
class SkillEnemyDataFSM : public SkillEnemyData {
 public:
  static const Class description;
  float m_maxHeight = 1, m_distance = 1, m_accelerate = 1, m_gravity = 1;
};

// Draws it near, lifts it in circles and flings it away.
class SkillEnemyDataHLJ : public SkillEnemyData {
 public:
  static const Class description;
  float m_range = 0, m_moveSpeed = 0;
  std::string m_animationName;
  float m_animationSpeed = 1;
  float m_rotateSpeed = 0, m_rotateSpeedAdd = 0;
  float m_rotateUpSpeed = 0, m_rotateUpSpeedAdd = 0, m_rotateHeight = 0;
  float m_rotateOffsetZ = 0;  // tilts the circles
  float m_dropSpeedY = 0, m_dropSpeedYAdd = 0;
  float m_dropSpeedZ = 0, m_dropSpeedZAdd = 0;
};
class SkillEnemyDataLJFQ final : public SkillEnemyDataHLJ {
 public:
  static const Class description;
};

// Rolls it along the road to the end of the screen.
class SkillEnemyDataJF final : public SkillEnemyData {
 public:
  static const Class description;
  float m_centerHeight = 0, m_radiusY = 0;
  float m_rotateSpeed = 0, m_rotateSpeedAdd = 0;
  float m_moveZ = 0, m_moveZAdd = 0;
  float m_dropSpeed = 0, m_dropSpeedAdd = 0;
};

// Carries it along, in circles that narrow.
class SkillEnemyDataLJF final : public SkillEnemyData {
 public:
  static const Class description;
  float m_Frotate = 0, m_FrotateAdd = 0;
  float m_FspeedMove = 1, m_FspeedMoveAdd = 1;
};

// Jolts it about.
class SkillEnemyDataLTWJ final : public SkillEnemyData {
 public:
  static const Class description;
  float m_shakeY = 0, m_shakeZ = 0;  // how far up and aside
  float m_shakeEnemyDela = 0;        // seconds between two jolts
  float m_shakeDropSpeed = 0, m_shakeDropSpeedAdd = 0;
  std::string m_animationName = "受伤";
  float m_animationSpeed = 1;
  float m_maxHeight = 0;
};
