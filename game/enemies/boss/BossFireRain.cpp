#include "game/enemies/boss/BossFireRain.h"

#include "core/toolkit/Lots.h"
#include "engine/scene/Class.h"
#include "game/enemies/boss/BossFireBall.h"

const Class BossFireRain::description =
    Class::of<BossFireRain>("BossFireRain")
        .FIELDS(BossFireRain, fireBall, fireBallDis, fireBallRange, fireBallHeight);

void BossFireRain::Init(Vec3 middle) {
  clear();
  m_places = {middle};
  if (fireBallDis <= 0) return;
  for (float side = fireBallDis; side <= fireBallRange; side += fireBallDis) {
    m_places.push_back(middle + kForward * side);
    m_places.push_back(middle - kForward * side);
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
  for (const Ref<Object>& ball : std::exchange(m_balls, {}))
    if (ball) ball->destroy();
}
