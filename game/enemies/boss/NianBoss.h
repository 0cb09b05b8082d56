// The beast that ends a level. It rises behind the road, strikes with both hands, breathes fire and makes fire fall. When it
// has lost enough health it is weak for a while: the hero can jump onto its arm, or it lies on the ground.
//
// The table in the .cpp file says what each of its states does. It has no behaviour graph.
#pragma once

#include "engine/animation/ClipPlayer.h"
#include "game/enemies/boss/BossWeakness.h"
#include "game/enemies/figures/EnemyBase.h"
#include "game/enemies/figures/EnemyLook.h"
#include "game/enemies/figures/RandomValues.h"

class BossCameras;
class BossCues;
class BossFireRain;
enum class ActionState;
struct SkillConfig;

class NianBoss final : public EnemyBase {
 public:
  static const Class description;

  using ActionState = NianBossState;
  using AttackType = NianBossAttackType;

  // ---- Set by its template
  Ref<ClipPlayer> bossAni;
  Ref<Object> bossRenderer;               // flashes when it is hit
  float maxAlpha = 0, alphaDuration = 0;  // the strength of a flash, and its seconds

  FloatRandom standTime;  // seconds between two attacks
  std::vector<NianBossAttackKeyframeData> attacksKeyframe;
  std::vector<Ref<Object>> attackWarningEffect;   // one for each attack
  float attackWarningTime = 0;                    // so many seconds before the attack it is shown
  Ref<Object> leftAttackPoint, rightAttackPoint;  // where its hands strike
  float leftAttackRange = 0, rightAttackRange = 0;
  Ref<Object> fireEffect;

  // Where it can be hit, and how wide each of these is along the road.
  Ref<Object> leftHandPoint, rightHandPoint, armWeakPoint, headWeakPoint;
  float handWidth = 0;

  float weakTime = 0, headWeakTime = 0;  // seconds for the hero to strike: on its arm, on the ground
  float weakPlayerDis = 0;               // so near to the first way point he jumps onto its arm
  float playerJumpHeight = 0, playerJumpGravity = 1;
  std::vector<Ref<Object>> wayPoints;  // along its arm; at the first one he lands

  ActionState actionState = ActionState::出场;
  int curHp = 1, maxHp = 1;

  void Init(const Ref<EnemyControl>& enemyControl, const Ref<ObstacleMoveComponent>& moveComponent,
            const Callback<>& keyEnemyActive, bool isTutorial) override;
  void SetBossData(const std::vector<BossAttackData>& data, const std::vector<BossWeakData>& weakLastBlood);

  bool BossPauseField() const;  // no other enemies may enter now
  void OnFireAttackHurt();      // the hero touches its fire

  // ---- Hits
  bool IgnoreEnemyHurt() override;
  bool CheckEnemyHurt(const PlayerAttackData& attackData, int& hurtId) override;
  bool OnHurt(const PlayerAttackData& attackData, bool attackEnd, int hurtId) override;
  void OnHurtBullet(const Ref<Object>& target, int damage) override;
  bool OnHurtSkill(int type, const Ref<SkillBase>& skill, const Ref<Object>& tf, bool isLastAttack) override;
  void ShowLostBloodUI() override;

  // ---- State
  float LastBloodRate() override { return float(curHp) / maxHp; }
  bool CheckDead() override { return curHp < 1; }
  bool IsDeadState() override { return true; }  // the waves around it go on while it lives
  std::span<const float> getMinZ() override;
  std::span<const float> getMaxZ() override;
  Ref<Object> GetShootTarget() override;

  void onLateFrame() override;

 protected:
  void Pause() override;
  void Resume() override;

 private:
  struct Rules;
  static const Rules kRules[];
  void SetActionState(ActionState state);
  bool isClipOver() const;

  // When a state begins, and in each frame of it.
  void beginEntrance();
  void beginStand();
  void beginAttack();
  void beginArmWeak();
  void beginHeadWeak();
  void beginClosing();
  void beginDeath();
  void updateEntrance();
  void updateStand();
  void updateAttack();
  void updateArmWeak();
  void updateRecovery();
  void updateHeadWeak();
  void updateClosing();
  void updateDeath();

  const BossAttackData& attackRow();
  void chooseAttack();
  void showWarning(bool show);
  void strike();
  void slap(const Object& point, float range);

  void takeHero(::ActionState part);
  bool giveHeroBack();
  void placeHero(Vec3 place, float turn);
  void letHeroJump();
  void pointAtArm() const;
  ActionState closingScene() const;
  void endWeakness(float duration, ActionState next);

  bool canBeHurt() { return !IgnoreEnemyHurt() && !CheckDead(); }
  void takeSkill(const SkillConfig& skill);
  void lose(int damage);
  void react();
  void die();
  Refs<Object> hitPoints() const;
  std::span<const float> edges(std::vector<float>& list, float offset) const;

  Ref<BossCameras> m_cameras;
  Ref<BossCues> m_cues;
  Ref<BossFireRain> m_fireRain;
  EnemyLook m_look;

  std::vector<BossAttackData> m_attacks;  // by the share of health that is left, from the highest
  BossWeakness m_weakness;

  AttackType m_attack{};
  int m_damage = 0;
  bool m_isAttackReady = false, m_isAttacked = false;  // it is chosen; it has struck
  bool m_isPlayerJump = false;                         // the hero has jumped onto its arm
  float m_curTime = 0, m_totalTime = 0;
  ClipState m_clip;                   // of the present state
  Vec3 m_originalPos{0};              // of the hero when it appeared
  std::vector<float> m_minZ, m_maxZ;  // the ends of its boxes
};
