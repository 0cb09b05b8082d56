// The level that is played: how it begins, and whom the hero protects. What it asks of him stands in `LevelRules`, how it is won
// in `LevelVictory`.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"
#include "game/run/control/ChallengeRun.h"
#include "game/run/control/LevelRules.h"
#include "game/run/control/LevelVictory.h"
#include "ui/levelmode/levels/ModelLevelMessage.h"

class ProtectedNpc;
struct PlayerAttackData;

class LevelModelManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<LevelModelManager> instance;
  static constexpr int wingPushLevelID = 3;  // on entering it the player is offered wings

  // Set by the scene.
  Ref<Object> successTarget;  // from where the camera looks at the hero who has won
  CameraSplineData successSplineData;
  // Seconds at the end of the level: until the pickups are collected, between two of them, and after them.
  float waitTime = 3, autoPickupInterval = 0.02f, autoPickupWaitTime = 1;

  LevelType type = LevelType::Enemy;
  int levelID = 0;
  float enemyBloodMultiple = 1, enemyAttackMultiple = 1;

  bool isLevelFinish = false;        // its last field is cleared
  bool isEnterSceneFinish = false;   // what the hero is offered on entering is settled
  bool isTrainCG = false;            // the opening on the train plays, and nobody can pause
  Ref<Object> openning, enterScene;  // the opening of the level: one of them

  // A pet is offered at that point of the road.
  bool isStartPetPush = false;
  Vec3 petPos{0};

  Ref<Object> protectTrans;  // whom the hero must protect; none on most levels
  bool hasProtectedNpc = false;

  void Initialize();
  void AdjustCamera(int cameraId);  // a row of "data/CameraAdjust"
  void ShowLevelStory();
  void StartCountdown() { m_rules.startCountdown(); }
  void SetEnemyProgress(int enemyID);
  void OnBossDefeated() { m_challenge.rewardBoss(); }
  void Resurrection();  // the hero lives again
  void LevelComplete();

  bool IsDefendLevel() const { return type == LevelType::Defend; }
  bool IsProtectedNpcExist() const;
  void OnCreateProtectedNpc(const Object& target, int hp, int defend);
  void OnProtectedNpcHurt(int damage);

  // The boxes at the end of the level.
  void OnRewardBoxHurt(const PlayerAttackData& data);
  void UpdateRewardBox();  // opens the one that is touched
  void InitRewardBoxHurt() { m_victory.boxes.beginBlow(); }

  void onCreated() override { instance = this; }
  void onFrame() override;

 private:
  void makeOpening();

  LevelRules m_rules{*this};
  ChallengeRun m_challenge{*this};
  LevelVictory m_victory;
  Ref<ProtectedNpc> protectedNpc;
};
