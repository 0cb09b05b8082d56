// The opponent in a duel, who decides by himself what he does. After a while in which he has only stood, walked or guarded, and after
// each of his attacks, `ActionJudgement` draws what comes next.
#pragma once

#include <memory>

#include "engine/base/Singleton.h"
#include "game/pk/Fighter.h"

struct PKAIConfig;
struct SkillConfig;

class PKAIControl final : public Fighter {
 public:
  static const Class description;
  static inline Singleton<PKAIControl> instance;
  PKAIControl() : Fighter("AIAttackEffect") {}

  // ---- Set by the scene. In the game, the roster of opponents decides the first row.
  int HP = 1000, attack = 60, defend = 40;
  float critRate = 0.05f, critMultiple = 1.5f;
  float nearDistance = 2.5f;  // from here his blows reach
  float AISkillStartCD = 10;  // seconds of the duel before his first skill
  // How he winds up for a chain, so that the player sees it coming; see `AnimationSpeedCurveManager`. Whoever strikes meanwhile
  // hurries him.
  int firstBlowCurve = 0;
  Ref<Object> PlayerContainer, PetContainer;

  // ---- How often he does what, see `PKAIConfig`
  float defendRate = 0, moveRate = 0.5f, attackRate = 0.5f, skillRate = 0.2f, PKFinishAttackRate = 0.1f;
  float reactionDelay = 0.3f;

  bool stopAttack = false;  // a lesson runs: he only walks and stands

  void init();
  void SetConfig(const PKAIConfig& row);
  bool UseSkill(const std::shared_ptr<SkillConfig>& skill, int level);
  void ActionJudgement();

  int health() const override { return m_health; }
  int defence() const override { return defend; }
  float blow() const override;

  void onCreated() override { instance = this; }
  void onFrame() override;

 private:
  void readStrength();
  void makeModel();
  void createPet();

  void onStateBegins() override;
  void steer() override;
  void steerBlow() override;
  void steerHurt() override;
  bool growsAngry() const override;
  void afterBlows() override { ActionJudgement(); }
  void afterFall() override;
  void onTurned() override;
  void onOtherSpent() override;
  void setHealth(int value) override;
  void onLoss(int loss) override;
  PlayerAllAttacksData attacks(const PlayerAllAttacksData& ofWeapon) const override;
  void setModelSpeed(float speed) override;

  void steerGuard();
  void waitThere();
  bool tryFinisher();
  bool trySkill();
  bool tryCounter();
  bool guardOrRoll();
  void strikeNow();

  int m_health = 0;
  float m_timer = 0, m_reactionTime = 0;  // seconds until he decides again
  float m_guardTime = 0, m_rollTimer = 0;
  int m_blowsLeft = 0;  // of the present chain

  std::shared_ptr<SkillConfig> m_skill;  // may be none
  int m_skillLevel = 1;
  float m_untilSkill = 0;  // seconds of the fight
};
