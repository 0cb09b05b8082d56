#include "game/enemies/figures/EnemyRecoil.h"

namespace {

constexpr float kDuration = 0.3f;         // seconds, shorter than the pause between two blows
constexpr float kStay = 0.4f;             // the share of them before it comes back
constexpr float kWay = 0.5f, kLean = 24;  // metres and degrees

}  // namespace

void EnemyRecoil::find(const Ref<Object>& figure) {
  m_figure = figure;
  if (!figure) return;
  m_place = figure->localPosition();
  m_rotation = figure->localRotation();
}

void EnemyRecoil::stop() {
  if (m_time > 0) show(0);
  m_time = 0;
}

void EnemyRecoil::start(float direction) {
  m_direction = direction;
  m_time = kDuration;
}

void EnemyRecoil::step(float seconds) {
  if (m_time <= 0) return;
  m_time = std::max(0.0f, m_time - seconds);
  show(glm::smoothstep(0.0f, 1 - kStay, m_time / kDuration));
}

void EnemyRecoil::show(float strength) {
  if (!m_figure) return;
  m_figure->setLocalPosition(m_place + Vec3(0, 0, m_direction * kWay * strength));
  m_figure->setLocalRotation(m_rotation * Quat::fromEuler({m_direction * kLean * strength, 0, 0}));
}
