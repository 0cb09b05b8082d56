/*
 * Works out, from the hero's place and side, which enemies a pull reaches and where each of them
 * goes. The target is drawn ahead, so target() stays the same until takeNext().
 */
#include "game/enemies/figures/PullArea.h"

#include "core/toolkit/Lots.h"
#include "engine/base/Random.h"
#include "engine/scene/Object.h"
#include "game/hero/control/PlayerControl.h"

void PullArea::begin(const EnemyAbsorbData& data) {
  m_data = data;
  Vec3 hero = PlayerControl::instance->trans->position();
  const Rect& zone = data.absorbRect;
  bool isLeft = PlayerControl::instance->IsDirectLeft();
  // With the hero at z 10, x 1 and width 4, the zone spans 11 to 15, or 5 to 9 when he looks left.
  m_corner = {hero.x, hero.y + zone.y, isLeft ? hero.z - zone.x - zone.width : hero.z + zone.x};
  m_from = hero.z + (isLeft ? -data.maxAbsorbDis : data.minAbsorbDis);
  // To the left the distances swap places, so that m_from stays the lower end.
  m_to = hero.z + (isLeft ? -data.minAbsorbDis : data.maxAbsorbDis);
  m_quarters = Lots::shuffled(4);
  m_taken = 0;
  drawTarget();
}

void PullArea::takeNext() {
  if (++m_taken == int(m_quarters.size())) {
    m_quarters = Lots::shuffled(4);
    m_taken = 0;
  }
  drawTarget();
}

void PullArea::drawTarget() {
  int quarter = m_quarters[m_taken];
  float width = m_data.absorbRect.width / 2, height = m_data.absorbRect.height / 2;
  float z = m_corner.z + (quarter % 2 ? width : 0), y = m_corner.y + (quarter < 2 ? height : 0);
  m_target = {m_corner.x, Random::range(y, y + height), Random::range(z, z + width)};
}
