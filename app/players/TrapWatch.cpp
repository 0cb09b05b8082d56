/*
 * Rebuilds the list of closed stretches on each call, while what is known of each turning trap is
 * kept between calls. The returned reference therefore shows new contents after the next look.
 */
#include "app/players/TrapWatch.h"

#include "engine/base/Clock.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Scene.h"
#include "game/enemies/bullets/FallingProjectile.h"
#include "game/enemies/traps/TrapControl.h"
#include "game/enemies/traps/TurningTrap.h"
#include "game/hero/control/PlayerControl.h"

namespace {

constexpr float kChance = 0.4f;  // seconds after which it is too late to set out
constexpr float kShell = 1;      // the radius of its mark

}  // namespace

const std::vector<TrapWatch::Stretch>& TrapWatch::look() {
  m_closed.clear();
  if (Scene::getAll<TrapControl>().empty()) return m_closed;
  for (const Ref<TurningTrap>& trap : Scene::getAll<TurningTrap>()) watch(*trap);
  for (const Ref<FallingProjectile>& shell : Scene::getAll<FallingProjectile>()) {
    float mark = (shell->warnEffect ? *shell->warnEffect : shell->object()).position().z;
    m_closed.push_back({mark - kShell, mark + kShell, true});
  }
  return m_closed;
}

void TrapWatch::watch(TurningTrap& trap) {
  auto known = std::ranges::find(m_known, Ref(trap), &Known::trap);
  if (known == m_known.end()) known = m_known.insert(known, {trap});
  float place = trap.object().position().z;
  Box hero = PlayerControl::instance->object().get<Collider>()->bounds();
  known->away += Clock::delta();
  for (const Ref<Collider>& blade : trap.object().getAllBelow<Collider>()) {
    Box box = blade->bounds();
    // The box tested borrows the blade's own extent in z, so only height and width decide: a blade
    // counts although the hero is still far along the road.
    if (!box.overlaps({{hero.min.x, hero.min.y, box.min.z}, {hero.max.x, hero.max.y, box.max.z}})) continue;
    known->away = 0;
    known->from = std::min(known->from, box.min.z - place);
    known->to = std::max(known->to, box.max.z - place);
  }
  bool isStruck = known->away == 0;
  // For a trap at 10 whose blade was seen from 8.5 to 11, the stretch is closed while the blade is
  // in the way, open until 0.4 s after it has left, and closed again from then on.
  if (isStruck || known->away > kChance)
    m_closed.push_back({place + known->from, place + known->to, isStruck});
}
