/*
 * Looks up a fighter's hit effects and the spots on his body by name when his model is loaded,
 * then shows them by index. `show` takes the effect from the striker's list and the place from the
 * victim's, so both fighters must be loaded before a blow lands.
 */
#include "game/pk/HitEffects.h"

#include "core/toolkit/CommonTools.h"
#include "engine/animation/Animator.h"
#include "engine/base/Console.h"
#include "game/hero/action/AttackData.h"

namespace {

Ref<Object> at(const std::vector<Ref<Object>>& list, int index) {
  return index >= 0 && index < std::ssize(list) ? list[index] : nullptr;
}

}  // namespace

void HitEffects::load(Object& model, const std::vector<std::string>& effects,
                      const std::vector<std::string>& places) {
  m_effects.clear();
  m_places.clear();
  for (const std::string& name : effects) {
    Ref<Object> effect = name.empty() ? nullptr : model.findBelow(name);
    if (!effect && !name.empty()) Console::error("Hurt effect error: {}", name);
    // A name that is empty or not found still gets an entry, as the ids in the attack data are
    // positions in these lists.
    m_effects.push_back(hidden(effect));
  }
  for (const std::string& name : places) m_places.push_back(name.empty() ? nullptr : model.findBelow(name));
}

// Brings the effect to life now, so that its first hit takes no time and no memory.
Ref<Object> HitEffects::hidden(Ref<Object> effect) {
  if (effect) {
    effect->setActive(true);
    effect->setActive(false);
  }
  return effect;
}

void HitEffects::show(const PlayerAttackData& key, const HitEffects& victim) const {
  // An id outside its list, such as -1, gives none, and the blow then shows nothing.
  Ref<Object> effect = at(m_effects, key.hurtEffectId), place = at(victim.m_places, key.hurtEffectPosId);
  if (!effect || !place) return;
  effect->setParent(place);
  effect->setLocalPosition(Vec3(0));
  effect->setLocalEuler(Vec3(1));
  effect->setLocalScale(Vec3(1));
  CommonTools::replayEffect(*effect);
}
