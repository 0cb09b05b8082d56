/*
 * Holds the hero's strength and decides what his hits are worth. InitAttribute takes the values
 * from the game's data, or keeps those of the scene outside the game, while health is read and
 * written through GameDataManager alone. Every change of health passes the setter, which cuts it
 * at maxHP, so maxHP has to be right before health is filled up.
 */
#include "game/hero/control/Healthy.h"

#include "core/data/GameDataManager.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "game/hero/camera/CameraFollow.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/hud/run/FightHud.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class Healthy::description = Class::of<Healthy>("Healthy").FIELDS(Healthy, HP, attack, defend);

namespace {

int raised(int value, int percent) {
  // The result is cut to a whole number: 15 raised by 10 percent is 16.5, and gives 16.
  return int((percent / 100.0 + 1) * value);
}

}  // namespace

void Healthy::Init() {
  m_tmpAttack = m_tmpDefend = 0;
  InitAttribute();
}

void Healthy::InitAttribute() {
  if (!GameHelper::isGame()) {
    // This comes first because the setter below cuts at maxHP.
    maxHP = HP;
    return HealthyValue(HP);
  }
  maxHP = GameDataManager::getVali(G_DataType::Health_Max);
  attack = GameDataManager::getVali(G_DataType::Role_Attack);
  defend = GameDataManager::getVali(G_DataType::Role_Defense);
  if (!FightHud::current) return;
  critRate = FightHud::current->getCrit();
  critMultiple = FightHud::current->getCritMultiple();
}

void Healthy::ResetBlood() {
  HealthyValue(maxHP);
  if (FightHud::current) FightHud::current->OnPlayerDropBlood(0);
}

int Healthy::HealthyValue() const {
  return GameDataManager::getVali(G_DataType::Health);
}

void Healthy::HealthyValue(int value) {
  GameDataManager::setVal(G_DataType::Health, std::min(value, maxHP));
  // Half is a whole number here, so with a maximum of 101 health counts as low from 50 down.
  bool isLow = value <= maxHP / 2;
  if (isLow && FightHud::current && GameHelper::HasAdType(PushType::Video))
    FightHud::current->SwitchPropButtons();
}

void Healthy::AddHealthyValueMul(int percent) {
  // Multiplying first keeps small shares: 15 percent of 90 is 1350 / 100, which gives 13, while 15
  // / 100 alone would be 0.
  heal(percent * maxHP / 100);
}

void Healthy::heal(int value) {
  if (HealthyValue() > 0) HealthyValue(HealthyValue() + value);
}

int Healthy::GetAttack() const {
  return raised(attack, m_tmpAttack);
}
int Healthy::GetDefend() const {
  return raised(defend, m_tmpDefend);
}

Healthy::Hit Healthy::GetAttackValue(float value, bool needShake) const {
  return hit(value, critRate, critMultiple, needShake);
}
Healthy::Hit Healthy::GetSkillAttackValue(const SkillConfig& skill, bool needShake) const {
  return hit(skill.hurtValue(), skill.crit(), skill.critMultiple(), needShake);
}

Healthy::Hit Healthy::hit(float value, float rate, float multiple, bool needShake) {
  // A rate of 0 never gives a critical hit; with 0.2, a draw of 0.35 is a plain one.
  if (Random::range(0.f, 1.f) >= rate) return {value, false};
  const auto& cameras = CameraFollow::instance;
  if (needShake && cameras && cameras->critSmoothShakeId > 0)
    cameras->ShowSmoothCameraShake(cameras->critSmoothShakeId);
  return {value * multiple, true};
}
