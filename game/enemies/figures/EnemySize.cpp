/*
 * Scales a model evenly toward a target size, a little with each step.
 */
#include "game/enemies/figures/EnemySize.h"

void EnemySize::find(const Ref<Object>& model) {
  m_model = model;
  if (model) m_first = model->localScale().x;
}

void EnemySize::reset() {
  m_now = m_target = m_first;
  if (m_model) m_model->setLocalScale(Vec3(m_first));
}

void EnemySize::setTarget(float scale) {
  m_target = scale;
  m_growSpeed = 0;
}

void EnemySize::step(float seconds, float growTime, float shrinkSpeed) {
  if (m_now == m_target) return;
  // The pace is set once per growth: from 1 to 2 in 0.5 seconds gives 2 per second. A growTime of
  // 0 is done within this step.
  if (m_now < m_target && m_growSpeed == 0) m_growSpeed = (m_target - m_now) / std::max(growTime, seconds);
  m_now = moveTowards(m_now, m_target, seconds * (m_now < m_target ? m_growSpeed : shrinkSpeed));
  if (m_model) m_model->setLocalScale(Vec3(m_now));
}
