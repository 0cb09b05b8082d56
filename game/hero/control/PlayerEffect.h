// The effects around the hero: pickups, healing, and the props that make him stronger for a while. Each effect may be missing.
#pragma once

#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class PlayerEffect final : public Component {
 public:
  static const Class description;
  static inline Singleton<PlayerEffect> instance;

  // Set by the scene.
  Ref<Object> pickUpEffect, addBloodEffect, defendEffect, defendIconEffect, attackEffect, attackIconEffect,
      angryEffect, resurrectEffect, pushEffect;
  std::vector<Ref<Object>> endSkillEffect;
  float effectIconOffset = 0.4f;
  std::string iconBoneName = "iconEffect";  // the part of the model at which the icons float

  // Effects that show once. One that is called again starts over.
  void ShowPickUpEffect() { showOnce(m_pickUp, pickUpEffect); }
  void ShowAddBloodEffect() { showOnce(m_addBlood, addBloodEffect); }
  void ShowAngryEffect() { showOnce(m_angry, angryEffect); }
  void ShowResurrectEffect() { showOnce(m_resurrect, resurrectEffect); }
  void ShowEndSkillEffect(int id);  // of a finisher, from 1 on
  void ShowPushEffect();
  void StopPushEffect();

  // For so many seconds the hero is stronger. Then his bonus ends.
  void ShowAttackEffect(float duration, int percent) { strengthen(m_attack, duration, percent); }
  void ShowDefendEffect(float duration, int percent) { strengthen(m_defend, duration, percent); }
  void StopAttackEffect() { weaken(m_attack); }
  void StopDefendEffect() { weaken(m_defend); }
  void StopAllEffects();

  // These answer the seconds that the effect takes.
  float PlayAttack(bool showIcon) { return playBuff(m_attack, showIcon); }
  float PlayDefend(bool showIcon) { return playBuff(m_defend, showIcon); }
  float PlayAddBlood() { return play(addBloodEffect); }
  float PlayAngry() { return play(angryEffect); }

  // Icons hide while a close-up shows, and come back.
  void HideAttackDefendIconEffect();
  void ShowAttackDefendIconEffect();
  void IsDefendIconShow() { m_defend.hasBar = false; }  // its bar no longer shows
  void IsAttackIconEffectShow() { m_attack.hasBar = false; }
  void InitIconPoint(Object& model);

  void onCreated() override { instance = this; }
  void onLateFrame() override;

 private:
  struct OneShot {
    Ref<Object> effect;
    RoutineSlot showing;
  };
  struct Buff {
    Ref<Object> PlayerEffect::*effect;
    Ref<Object> PlayerEffect::*icon;
    bool isAttack;
    int percent = 0;
    bool hasIcon = false, hasBar = true;
    RoutineSlot running;
  };

  static float play(const Ref<Object>& effect);
  void showOnce(OneShot& shot, const Ref<Object>& effect);
  static void stop(OneShot& shot);
  Routine showFor(Ref<Object> effect);

  void strengthen(Buff& buff, float duration, int percent);
  void weaken(Buff& buff);
  void hide(Buff& buff);
  void endBonus(const Buff& buff);
  void showBar(const Buff& buff, float share);
  float playBuff(Buff& buff, bool showIcon);
  Routine runBuff(Buff* buff, float duration);

  OneShot m_pickUp, m_addBlood, m_angry, m_resurrect, m_endSkill;
  Buff m_attack{&PlayerEffect::attackEffect, &PlayerEffect::attackIconEffect, true};
  Buff m_defend{&PlayerEffect::defendEffect, &PlayerEffect::defendIconEffect, false};
  Ref<Object> m_iconPoint;
};
