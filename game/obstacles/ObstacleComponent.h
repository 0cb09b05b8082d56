// An obstacle on the road: a crate to knock away, a board to jump from, a cart to ride. Its template says what it is and what a
// touch of the hero does. The record of its place says what activates it, how it moves and which clips it plays.
//
//   obstacle.Deserialize(record, true);   // at each new place, since it comes from a pool
//   obstacle.Init();
//
// `component/` has a class for each thing that it does.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Routine.h"
#include "game/obstacles/component/ObstacleAnimation.h"
#include "game/obstacles/component/ObstacleChain.h"
#include "game/obstacles/component/ObstacleEffects.h"
#include "game/obstacles/component/ObstacleSettings.h"
#include "game/obstacles/component/ObstacleSteps.h"
#include "game/obstacles/component/ObstacleTouch.h"
#include "game/obstacles/movers/BrokenLineAttribute.h"
#include "game/obstacles/movers/MoveObstacleAttribute.h"
#include "game/obstacles/movers/SplineObstacleAttribute.h"
#include "game/obstacles/movers/WaveObstacleAttribute.h"
#include "game/run/schemes/ObstacleComponentFieldInfo.h"

class EnemyBase;
class PlayerControl;
struct Sound;

class ObstacleComponent : public Component {
 public:
  static const Class description;

  int fieldID = 0;           // its enemy field in the scheme, counted from 1; 0 for none
  int enemyContainerID = 0;  // its wave of that field

  // Set by the template.
  ObstacleType type = ObstacleType::静态障碍;
  TriggerResult triggerResult = TriggerResult::无;
  TriggerResultData triggerData;
  Ref<Object> obstacleTrans;      // the part that moves and flies
  Ref<Object> resurrectionPoint;  // nobody reads it, as yet
  MoveObstacleAttribute moveObstacleAttribute;
  WaveObstacleAttribute waveObstacleAttribute;
  SplineObstacleAttribute splineObstacleAttribute;
  BrokenLineAttribute brokenLineAttribute;
  Ref<ClipPlayer> anim;
  bool animStop = true;  // it rests until the hero comes, instead of playing its first clip
  std::vector<ObstacleStep> moreDataList;
  std::vector<ObstacleChainLink> multiAnimList;
  ObstacleAudioType audioType = ObstacleAudioType::无;
  Asset<Sound> audioClip;
  ObstacleAnimClipData audioAnimClip;  // with which the sound comes
  float playAudioTime = 0.1f;          // at this share of that clip
  ParticleType particleType = ParticleType::无;
  Ref<Object> particle;

  ObstacleComponentFieldInfo data;  // of its present place

  // Its state, for the classes in `component/`.
  bool isTriggered = false;    // he has touched it
  bool isCanbeTap = false;     // the player can knock it away with a tap
  bool isPointActive = false;  // it waits for the hero, or carries him
  bool isOnTargetPos = false;  // it is at the end of its way

  void Deserialize(const ObstacleComponentFieldInfo& info, bool isPlaying);  // false: a designer changes it
  ObstacleComponentFieldInfo Serialized() const { return data.CreateObstacleComponentInfo(*this); }
  void Init();

  bool Enabled() const { return m_enabled; }  // it is activated, and so moves and acts
  void Enabled(bool enabled);
  bool IsHeroComing(float within) const;  // at his present speed he is here within so many seconds

  void GetObstacle(PlayerControl& hero) { m_touch.GetObstacle(hero); }  // the hero touches it
  void EndAutoMove() { m_touch.EndAutoMove(); }                         // he gets off
  bool IsKnockedAway() const { return m_touch.IsKnockedAway(); }
  void ActiveTriggerResult() { Enabled(true); }  // he enters the box that starts it

  // Clips call these by name.
  void PlaySound() { m_effects.PlaySound(); }
  void onGetTargetPos() { isOnTargetPos = true; }
  void showTotemsAniModel() { m_animation.showTotemsAniModel(); }
  void hideTotemsAniModel() { m_animation.hideTotemsAniModel(); }
  void RecycleObstacleAtTime(float time) { Recycle(time); }

  static void PlayEffect(Object& particle);
  void CopyChain(const ObstacleComponent& tuned) { m_chain.CopyFrom(tuned); }  // how its parts take turns

  // --- for whoever makes a template whose parts take turns; see ChainAuthoring.cpp
  std::vector<std::string> GetMultiAnimName(int i) const;  // the clips of a part, behind "空" for none
  void CheckMultAnim();         // parts that have no values of their own get the usual ones
  void AddMultiAnimListObj();   // finds the parts: children that are called by their number
  void AddMultiAnimListAnim();  // finds what plays their clips

  // What hears when it is switched off, such as the scheme onto whose road it was dropped.
  void SetClearFare(Callback<Ref<ObstacleComponent>> cleared) { m_clearFare = std::move(cleared); }

  // What can start it in its field: the time, the end of a wave, or an enemy.
  void UpdateFieldTime(int fieldId, int waveIndex, float time);
  void EnemyWaveFinished(int fieldId, int waveIndex);
  void UpdateEnemyTrigger();
  int GetActiveEnemyID() const;  // the enemy for which it waits, or -1
  void SetActiveEnemy(EnemyBase& enemy);
  // The same for one that moves along a broken line, after it has started.
  void BrokenLineFieldTime(int fieldId, int waveIndex, float time);
  void BrokenLineEnemyWaveFinished(int fieldId, int waveIndex);

  void onCreated() override;
  void onFrame() override;
  void onLateFrame() override;
  void onDisabled() override;
  void onBecameVisible() override;
  void onBecameInvisible() override { m_enabled = false; }

 private:
  ObstacleMover* mover();  // none for one that stays where it is
  const ObstacleMover* mover() const { return const_cast<ObstacleComponent*>(this)->mover(); }
  bool HasWay() const;  // and follows it once it is activated
  void ResetPart();
  void ApplyRender();
  void Wait();
  void WaitOnItsWay();
  void Act();
  void Move();
  Routine Recycle(float time);

  bool m_enabled = false;
  Ref<EnemyBase> m_activeEnemy;
  Vec3 m_localPos{0};  // of its moving part, in the template
  bool m_lastIsRender = true;
  Callback<Ref<ObstacleComponent>> m_clearFare;

  ObstacleTouch m_touch{*this};
  ObstacleAnimation m_animation{*this};
  ObstacleSteps m_steps{*this};
  ObstacleChain m_chain{*this};
  ObstacleEffects m_effects{*this};
};
