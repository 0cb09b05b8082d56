/*
 * Turns the time since the start of a cast into waves that are due and launches them. Each piece
 * gets a place from landingPoint, and the subclass's launch decides what appears there; it may use
 * drop to let a piece fly down and show an impact. initData sets the counts and clears the last
 * cast's state, so an override has to call it.
 */
#include "game/skills/kinds/VolleySkill.h"

#include "core/toolkit/LimitedCount.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "game/skills/SkillCollider.h"
#include "game/skills/SkillHelper.h"

const Class VolleySkill::description =
    Class::of<VolleySkill, SkillBase>("VolleySkill")
        .FIELDS(VolleySkill, m_delaTime, m_delaCount, m_offsetX, m_offsetZ, m_height, m_speed, m_speedAdd);

namespace {

constexpr int kMostWaves = 100, kMostInAWave = 20;

}  // namespace

void VolleySkill::initData() {
  const std::string& name = object().name();
  m_lastWave = limitedCount(truncated(m_FdurationTime / m_delaTime), kMostWaves, "waves", name);
  m_pieces = limitedCount(truncated(std::ceil(m_delaCount)), kMostInAWave, "pieces in a wave", name);
  // One below the first value of tmp, so that the very first update already has a wave to launch.
  count = -1;
  tmp = 0;
  randomI.clear();
  randomJ = 0;
}

// The first wave comes at once. A long frame makes up for the waves that it has missed.
void VolleySkill::UpdateSkill() {
  tmp = std::min(truncated(m_FdurtionTimeSelf / m_delaTime), m_lastWave + 1);
  for (; count < tmp; ++count) launchWave(count);
}

void VolleySkill::launchWave(int wave) {
  bool isLast = m_isHitFly && wave == m_lastWave;
  for (int i = 0; i < m_pieces; ++i) launch(landingPoint(), isLast);
}

Vec3 VolleySkill::landingPoint() {
  // The order carries over from wave to wave: with 6 slots and 4 pieces, the second wave takes the
  // last two slots and then draws a new order.
  if (randomJ >= randomI.size()) {
    randomI = SkillHelper::RandomRange(0, m_slots);
    randomJ = 0;
  }
  float slot = float(randomI[randomJ++]), width = slotWidth();
  Vec3 along = camera()->object().right(), place = body().position();
  // Measured from the caster along the camera's right. If the left edge is at -5 and a slot is 2
  // wide, slot 3 gives a place between 1 and 3.
  float way =
      glm::dot(along, m_vec3ScreenPointLeft - place) + Random::range(width * slot, width * (slot + 1));
  return place + body().right() * Random::range(-m_offsetX, m_offsetX) + along * way;
}

void VolleySkill::drop(const Fall& fall, Vec3 from, Vec3 landing, bool isLastAttack) {
  Ref<Object> piece = show(fall.piece, from, isLastAttack);
  auto land = [this, fall, piece, wave = tmp] {
    Ref<Object> impact = show(fall.impact, piece->position(), m_isHitFly && tmp == wave + 1);
    SkillHelper::DestroyObjectDelay(impact, fall.impactStays);
    SkillHelper::DestroyObjectDelay(piece, fall.pieceStays);
  };
  piece->get<SkillCollider>()->initSkill(m_speed, m_speedAdd, landing, {*this, land});
}

void UprightVolley::initData() {
  VolleySkill::initData();
  // Has to be read before the turn below, as UpdateSkillEnd gives it back to him.
  initPlayerRotate = body().rotation();
  Vec3 ahead = body().forward();
  // Without its height the direction is level but keeps its heading: {0, 0.6, 0.8} becomes {0, 0,
  // 0.8}.
  body().setRotation(Quat::looking({ahead.x, 0, ahead.z}));
}

void UprightVolley::UpdateSkillEnd() {
  body().setRotation(initPlayerRotate);
}
