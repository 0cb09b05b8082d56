// The rules of the level that is played: whom to defeat, how much time there is, whom to protect, and how it ends.
#pragma once

#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class GameLevelReward;
class Object;
class ProtectedNpc;
struct PlayerAttackData;

enum class LevelType { Enemy = 1, Boss, Time, Defend };

class LevelModelManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<LevelModelManager> instance;

  LevelType type = LevelType::Enemy;
  int levelID = 0;
  float enemyBloodMultiple = 1, enemyAttackMultiple = 1;

  bool isLevelFinish = false;       // its last field is cleared
  bool isEnterSceneFinish = false;  // what the hero is offered on entering is settled
  bool isTrainCG = false;           // the opening on the train plays, and nobody can pause

  // A pet is offered at that point of the road.
  bool isStartPetPush = false;
  Vec3 petPos{0};

  Ref<Object> protectTrans;  // whom the hero must protect; none on most levels
  bool hasProtectedNpc = false;

  void Initialize();
  void AdjustCamera(int cameraId);  // a row of "data/CameraAdjust"
  void StartCountdown();
  void SetEnemyProgress(int enemyID);  // an enemy was defeated
  void Resurrection();                 // the hero lives again
  void ShowLevelStory();
  void LevelComplete();

  bool IsDefendLevel() const { return type == LevelType::Defend; }
  bool IsProtectedNpcExist() const;
  void OnCreateProtectedNpc(Object& target, int hp, int defend);
  void OnProtectedNpcHurt(int damage);

  // The boxes at the end of the level.
  void OnRewardBoxHurt(const PlayerAttackData& data);
  void UpdateRewardBox();    // opens the one that is touched
  void InitRewardBoxHurt();  // a new blow may hit them again

  void onCreated() override { instance = this; }
};
