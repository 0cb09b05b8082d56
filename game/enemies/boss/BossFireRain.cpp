/*
 * Lays out places in a line around a middle and drops balls on some of them, chosen by lot. Init()
 * must run before begin(), which needs the places. A ball stays in m_balls until it reports its
 * end or clear() destroys it, and isFalling() rests on that list.
 */
#include "game/enemies/boss/BossFireRain.h"

#include "core/toolkit/LimitedCount.h"
#include "core/toolkit/Lots.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "game/enemies/boss/BossFireBall.h"

const Class BossFireRain::description =
    Class::of<BossFireRain>("BossFireRain")
        .FIELDS(BossFireRain, fireBall, fireBallDis, fireBallRange, fireBallHeight);

namespace {

constexpr int kMostToOneSide = 50;

}  // namespace

void BossFireRain::Init(Vec3 middle) {
  clear();
  m_places = {middle};
  if (fireBallDis <= 0) return;
  // The last one stands at the end of the range.
  int toOneSide = truncated(fireBallRange / fireBallDis + 0.001f);
  toOneSide = limitedCount(toOneSide, kMostToOneSide, "fire balls", object().name());
  // With a range of 10 and a distance of 3 there are 3 to each side, so 7 places with the middle.
  for (int i = 1; i <= toOneSide; ++i) {
    Vec3 aside = kForward * (fireBallDis * float(i));
    m_places.push_back(middle + aside);
    m_places.push_back(middle - aside);
  }
}

void BossFireRain::begin(int count, int damage) {
  RecycledList<int> order = Lots::shuffled(int(m_places.size()));
  order.resize(std::clamp<std::size_t>(count, 0, order.size()));
  for (int place : order) {
    Object& ball = Projectile::shoot(fireBall, m_places[place]);
    m_balls.push_back(ball);
    ball.get<BossFireBall>()->Init(fireBallHeight, damage, {*this, &BossFireRain::RemoveFireBall});
  }
}

void BossFireRain::clear() {
  // The list is emptied first, so a ball that reports its end meanwhile does not change what the
  // loop walks over.
  for (const Ref<Object>& ball : std::exchange(m_balls, {}))
    if (ball) ball->destroy();
}
