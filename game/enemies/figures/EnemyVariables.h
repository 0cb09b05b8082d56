// The variables that the behaviour graph of every enemy shares with the game. content/Graphs/Enemy.xml declares them, and
// says what each of them means to the graph.
#pragma once

#include "engine/graph/GraphValue.h"

class BehaviourGraph;

struct EnemyVariables {
  GraphVariable<int> health, attack, stamina, maxStamina, actionID, endSkillID;
  GraphVariable<float> height, leftSide, rightSide, upSide;
  GraphVariable<bool> mayDie, isEntering, isInField, isFieldActive, isRolling, isAbsorbed, isTutorial;
  GraphVariable<bool> isHurt;       // for one frame after each hit
  GraphVariable<bool> isHurtState;  // as long as the enemy reacts to it
  GraphVariable<bool> isPlayerHurt, isActiveObstacle;
  GraphVariable<Ref<Object>> movePath;
  GraphVariable<Vec3> pathStart;

  // How the last hit throws the enemy.
  GraphVariable<float> maxHeight, gravity, distance, accelerate, freezeTime;

  // Logs each variable that the graph lacks or declares with another type. It then reads as 0, and setting it does nothing.
  void find(const BehaviourGraph& graph);
};
