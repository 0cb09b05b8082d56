// The skills of the hero and his pet; there is one at a time, also in a duel, where both fighters cast their own. Beside it stand
// the records of how enemies react.
//
//   if (SkillManage::instance->UseSkill(record->skillType, false, record)) startCooldown();
#pragma once

#include <map>
#include <memory>

#include "engine/base/Singleton.h"
#include "game/skills/RunCaster.h"
#include "game/skills/TypeSkill.h"

class SkillEnemyData;
struct SkillConfig;

class SkillManage final : public RunCaster {
 public:
  static const Class description;
  static inline Singleton<SkillManage> instance;

  static bool isSkill() { return !isType(TypeSkill::None); }
  // The hero cannot walk. Some skills throw him about, so boxes on the road that wait for him take no notice.
  static bool isSkillLockMove() { return isSkill() && !isType(TypeSkill::龙卷风移动); }
  static bool isType(int type);
  static bool isPausingEnemies();  // no enemy moves or comes meanwhile

  // False when another skill runs, or when there is no such skill.
  bool UseSkill(int type, bool isPet, const std::shared_ptr<SkillConfig>& skill);
  bool UseSkill(int type, bool isPet, const std::shared_ptr<SkillConfig>& skill, SkillCaster& caster);
  void SetState(int type, bool isPet, const std::shared_ptr<SkillConfig>& skill);
  void ClearSkill();

  const Ref<SkillBase>& getSkillBaseCurrent() const { return m_skillbase; }
  void SetSkillBaseCurrent(const Ref<SkillBase>& skill) { m_skillbase = skill; }

  // How enemies react to this kind; none for those that only cost them health.
  Ref<SkillEnemyData> getEnemyData(int type) const;

  void onCreated() override { instance = this; }

  // ---- As the caster of these skills
  Object& body() const override;
  void turn(bool toLeft) override;
  void gatherStrength() override;
  void perform(const SkillBase& skill) override;
  void performPart(int index) override;
  int flashLayers(bool showsCaster) const override;
  void onFlash(bool showsCaster) override;
  void onBegin(SkillBase& skill) override;
  void onEnd(SkillBase& skill) override;
  Ref<Component> opponentAt(const Object& touched) const override;
  void hurt(Component& opponent, const Ref<SkillBase>& skill, Object& piece, bool isLastAttack) override;
  void hurtAround(const Ref<SkillBase>& skill, Object& piece, Vec3 point, float distance,
                  bool isLastAttack) override;

 private:
  bool initSkill(bool isPet, const std::shared_ptr<SkillConfig>& skill, SkillCaster& caster);

  int m_typeSkill = TypeSkill::None;
  Ref<SkillBase> m_skillbase;
  mutable std::map<int, Ref<SkillEnemyData>> m_enemyData;  // those that were asked for
};
