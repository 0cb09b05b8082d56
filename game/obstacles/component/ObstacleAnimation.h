// Which clips an obstacle plays, and when: one that repeats, and one that starts when the hero comes near, at a touch, or at
// the end of its way. The table in the .cpp file says what each `ObstacleAnimType` does.
#pragma once

#include "engine/animation/ClipPlayer.h"
#include "engine/base/Routine.h"

class ObstacleComponent;
struct ObstacleAnimClipData;

class ObstacleAnimation {
 public:
  explicit ObstacleAnimation(ObstacleComponent& obstacle) : m_obstacle(obstacle) {}

  void Find();        // its clip player
  void Init();        // at a new place
  void Update();      // in each late frame
  bool UpdateIdle();  // of one that stands still now and then; answers whether it moves

  // Of one built from blocks.
  void showTotemsAniModel();
  void hideTotemsAniModel();

 private:
  struct Mode;
  static const Mode kModes[];
  const Mode& mode() const;
  bool IsPlayer() const;

  void ForgetLastPlace();
  void SetUpIdle();
  void SetUpBoth();
  void SetUpOnce();
  void SetUpActiveThenIdle();
  void SetUpRandom();
  void SetUpWay();
  void SetUpLoop();
  void SetUpSingle();
  void PoseActive();
  bool LoopsByItself();

  bool IsNear() const;
  bool IsNearAndUntouched() const;
  bool IsTouched() const;
  bool IsAtTarget() const;
  bool IsActivated() const;

  void PlayActive();
  void PlayIdle();
  void PlayOnce();
  void PlayBlocks();
  void PlayActiveThenIdle();
  void PlayWithPauses();
  Routine PlayActive2Idle(Ref<ObstacleComponent> obstacle);

  void Recycle();
  void RestAtTarget();

  void DrawIdle();
  void DrawPause();
  const ObstacleAnimClipData& idleClip() const;
  const ObstacleAnimClipData& activeClip() const;
  void Play(const ClipState& clip);
  void ShowCollider() const;

  ObstacleComponent& m_obstacle;
  ClipState m_idle, m_active;
  bool m_isPlayActiveAnim = false;
  float m_curRandomTime = 0;  // seconds until it stands still
};
