/*
 * Switches the effect objects around the hero on and off. One-shot effects go through showOnce,
 * whose routine hides the object once its play time is over. The attack and defence buffs go
 * through strengthen, whose routine drives the bar in the HUD and at its end sets the bonus in
 * Healthy back to 0. The hasIcon flag of a buff tells the icon code which icons to move, hide and
 * bring back.
 */
#include "game/hero/control/PlayerEffect.h"

#include "core/toolkit/CommonTools.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/hero/control/Healthy.h"
#include "game/run/control/Master.h"
#include "ui/hud/run/FightHud.h"

const Class PlayerEffect::description =
    Class::of<PlayerEffect>("PlayerEffect")
        .FIELDS(PlayerEffect, pickUpEffect, addBloodEffect, defendEffect, defendIconEffect, attackEffect,
                attackIconEffect, angryEffect, resurrectEffect, pushEffect, endSkillEffect, effectIconOffset,
                iconBoneName);

// --- effects that show once

float PlayerEffect::play(const Ref<Object>& effect) {
  if (!effect) return 0;
  effect->setActive(true);
  return CommonTools::PlayEffect(*effect);
}

// Stopping first hides the object, so play switches it on anew and the old countdown cannot cut
// the new showing short.
void PlayerEffect::showOnce(OneShot& shot, const Ref<Object>& effect) {
  if (!effect) return;
  stop(shot);
  shot.effect = effect;
  shot.showing.start(*this, &PlayerEffect::showFor, effect);
}

void PlayerEffect::stop(OneShot& shot) {
  if (!shot.showing.isRunning()) return;
  shot.showing.stop();
  CommonTools::SetSafeActive(shot.effect, false);
}

Routine PlayerEffect::showFor(Ref<Object> effect) {
  co_await seconds(play(effect));
  effect->setActive(false);
}

void PlayerEffect::ShowEndSkillEffect(int id) {
  // Ids count from 1, so 1 takes element 0; with three effects, 0 and 4 show nothing.
  if (id > 0 && id <= int(endSkillEffect.size())) showOnce(m_endSkill, endSkillEffect[id - 1]);
}

void PlayerEffect::ShowPushEffect() {
  play(pushEffect);
}
void PlayerEffect::StopPushEffect() {
  if (pushEffect) pushEffect->setActive(false);
}

void PlayerEffect::StopAllEffects() {
  for (OneShot* shot : {&m_pickUp, &m_addBlood, &m_angry}) stop(*shot);
  StopDefendEffect();
  StopAttackEffect();
  StopPushEffect();
}

// --- props that make him stronger

void PlayerEffect::strengthen(Buff& buff, float duration, int percent) {
  // Bar and icon are reset but the bonus is left alone, because the buff goes on with a new
  // duration.
  if (buff.running.isRunning()) hide(buff);
  buff.percent = percent;
  buff.running.start(*this, &PlayerEffect::runBuff, &buff, duration);
}

void PlayerEffect::weaken(Buff& buff) {
  if (!buff.running.isRunning()) return;
  // A stopped routine never reaches its own last lines, so hiding and ending the bonus happen here
  // instead.
  buff.running.stop();
  hide(buff);
  endBonus(buff);
}

// His bonus does not grow old while the game is paused.
Routine PlayerEffect::runBuff(Buff* buff, float duration) {
  playBuff(*buff, true);
  for (float time = 0; time < duration;) {
    if (Master::IsGameRun()) time += Clock::delta();
    // With a duration of 10 the bar stands at 0.6 after 4 unpaused seconds. The limit at 0 catches
    // the last step, which can overshoot.
    showBar(*buff, std::max(0.f, 1 - time / duration));
    co_await nextFrame();
  }
  hide(*buff);
  endBonus(*buff);
}

void PlayerEffect::hide(Buff& buff) {
  for (const Ref<Object>& shown : {this->*buff.effect, this->*buff.icon})
    if (shown) shown->setActive(false);
  buff.hasIcon = false;
  showBar(buff, 0);
}

void PlayerEffect::endBonus(const Buff& buff) {
  buff.isAttack ? Healthy::instance->TempAttack(0) : Healthy::instance->TempDefend(0);
}

void PlayerEffect::showBar(const Buff& buff, float share) {
  if (!FightHud::current || !buff.hasBar) return;
  auto type = buff.isAttack ? FightHud::TypeBuff::Attack : FightHud::TypeBuff::Defense;
  FightHud::current->ShowBuff(type, share, float(buff.percent));
}

float PlayerEffect::playBuff(Buff& buff, bool showIcon) {
  float length = play(this->*buff.effect);
  if (const Ref<Object>& icon = this->*buff.icon) {
    if (showIcon) icon->setActive(true);
    // Becomes true only where an icon exists, which is why the icon code below can use the icon
    // without a null check.
    buff.hasIcon = showIcon;
  }
  return length;
}

// --- icons

void PlayerEffect::InitIconPoint(Object& model) {
  m_iconPoint = model.findBelow(iconBoneName);
}

// Leaves hasIcon untouched, so that ShowAttackDefendIconEffect knows which icons to bring back.
void PlayerEffect::HideAttackDefendIconEffect() {
  for (const Ref<Object>& icon : {attackIconEffect, defendIconEffect})
    if (icon) icon->setActive(false);
}

void PlayerEffect::ShowAttackDefendIconEffect() {
  for (Buff* buff : {&m_attack, &m_defend})
    if (buff->hasIcon) (this->*buff->icon)->setActive(true);
}

void PlayerEffect::onLateFrame() {
  if (!m_iconPoint || !(m_attack.hasIcon || m_defend.hasIcon)) return;
  // With both icons and an offset of 0.4, each stands 0.4 to its own side of the point; one alone
  // sits right on it.
  float apart = m_attack.hasIcon && m_defend.hasIcon ? effectIconOffset : 0;
  if (m_attack.hasIcon) attackIconEffect->setPosition(m_iconPoint->position() + kForward * apart);
  if (m_defend.hasIcon) defendIconEffect->setPosition(m_iconPoint->position() - kForward * apart);
}
