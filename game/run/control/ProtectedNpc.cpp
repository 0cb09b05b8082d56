/*
 * Keeps the health of a protected person and shows it on a bar and a figure. `Init` stores the
 * limits and fills the health through `Resurrection`; `OnHurt` then lowers it, and at zero reports
 * the death to `PlayerControl`.
 */
#include "game/run/control/ProtectedNpc.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "game/enemies/figures/HPBarCtrl.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/Master.h"

const Class ProtectedNpc::description =
    Class::of<ProtectedNpc>("ProtectedNpc").FIELDS(ProtectedNpc, hpBar, figure);

void ProtectedNpc::Init(int hp, int defend) {
  m_maxHp = hp;
  m_defend = defend;
  Resurrection();
}

void ProtectedNpc::Resurrection() {
  m_hp = m_maxHp;
  if (hpBar) hpBar->SetInitValue(m_hp, m_maxHp);
  show("Stand");
}

void ProtectedNpc::OnHurt(int damage) {
  if (m_hp <= 0 || PlayerControl::instance->hasWin || !Master::IsGameRun()) return;
  // At least 1 is lost, however strong the defence. Damage 20 against a defence of 8 gives 11.4 to
  // 12.6, cut to 11 or 12.
  int loss = std::max(1, truncated(Random::range(0.95f, 1.05f) * float(damage - m_defend)));
  m_hp = std::max(0, m_hp - loss);
  if (m_hp == 0) PlayerControl::instance->OnDead();
  if (hpBar) hpBar->SetValue(m_hp, m_maxHp);
  show(m_hp > 0 ? "Hurt1" : "Dead");
}

// Once he has fallen, he lies there until the hero goes on.
void ProtectedNpc::show(const char* clip) const {
  if (!figure) return;
  figure->stop();
  figure->play(clip);
  if (m_hp > 0) figure->playQueued("Stand");
}
