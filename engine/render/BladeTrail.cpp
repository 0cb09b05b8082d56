/*
 * Remembers where the blade in the hand has been and draws that way as a fading ribbon.
 * `onLateFrame` puts the newest step at the front of `m_way` and drops old ones from the back;
 * `draw` fills in the turns between steps, and `addRow` fades each row by its age. All ages are
 * measured on `m_now`, which moves only in `onLateFrame`.
 */
#include "engine/render/BladeTrail.h"

#include "engine/base/Clock.h"
#include "engine/render/DrawList.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class Blade::description = Class::of<Blade>("Blade").FIELDS(Blade, from, to, colour);

const Class BladeTrail::description =
    Class::of<BladeTrail, Renderer>("BladeTrail")
        .field("time", &BladeTrail::time)
        .field("cuts", &BladeTrail::cuts, &BladeTrail::setCuts);

namespace {

constexpr float kSmoothTurn = 8;  // degrees between two rows that still look like a curve
constexpr int kMostParts = 16;
constexpr Rgba kHot{1, 0.97f, 0.88f, 1};  // the outermost line of a fresh streak

}  // namespace

void BladeTrail::onEnabled() {
  Renderer::onEnabled();
  // Otherwise the streak would reach across from where the blade was before the pause.
  m_way.clear();
  m_last.reset();
}

Ref<Blade> BladeTrail::bladeInHand() const {
  const Object* hand = object().parent();
  return hand ? hand->getBelow<Blade>(Inactive::LeaveOut) : nullptr;
}

void BladeTrail::setCuts(bool cuts) {
  // Goes on only when cutting begins. When it ends, the steps stay and fade out by age.
  if (std::exchange(m_cuts, cuts) == cuts || !cuts) return;
  m_way.clear();
  if (m_last) m_way.insert(m_way.begin(), *m_last);
}

void BladeTrail::onLateFrame() {
  m_now += Clock::delta();
  std::uint32_t version = object().treeVersion();
  // The search for the blade is made only after the tree has changed. Steps of another blade must
  // not join the new one's streak.
  if (std::exchange(m_treeVersion, version) != version && bladeInHand() != m_blade) {
    m_blade = bladeInHand();
    m_way.clear();
  }
  if (!m_blade) return;
  Step now = stepOf(*m_blade);
  // With `time` 0.13 and frames of 0.05 s, the steps aged 0, 0.05 and 0.1 stay and the one aged
  // 0.15 goes.
  if (m_cuts) m_way.insert(m_way.begin(), now);
  while (!m_way.empty() && now.when - m_way.back().when > time) m_way.pop_back();
  m_last = now;
}

BladeTrail::Step BladeTrail::stepOf(const Blade& blade) const {
  const Object& weapon = blade.object();
  Vec3 grip = weapon.position();
  // `from` and `to` are kept relative to the grip, so that `between` can turn them around it.
  return {grip, weapon.toWorld(blade.from) - grip, weapon.toWorld(blade.to) - grip, m_now};
}

Box BladeTrail::bounds() const {
  Box box{object().position(), object().position()};
  for (const Step& step : m_way) {
    box.include(step.grip + step.from);
    box.include(step.grip + step.to);
  }
  return box;
}

// A blow lasts only a few frames, so the blade has turned far from one to the next.
BladeTrail::Step BladeTrail::between(const Step& a, const Step& b, float share) {
  // Turning keeps the length of the blade. A straight blend halfway through 90 degrees would
  // shorten it to 0.71.
  return {blend(a.grip, b.grip, share), slerp(a.from, b.from, share), slerp(a.to, b.to, share),
          a.when + (b.when - a.when) * share};
}

void BladeTrail::draw(DrawList& list) {
  m_ribbon.clear();
  for (std::size_t i = 0; i + 1 < m_way.size(); ++i) {
    const Step &a = m_way[i], &b = m_way[i + 1];
    // A turn of 60 degrees gives 60 / 8 = 7.5, so 7 + 1 = 8 parts.
    int parts = std::clamp(static_cast<int>(angleBetween(a.to, b.to) / kSmoothTurn) + 1, 1, kMostParts);
    // The share stays below 1, since `b` is the first row of the next pair; the very last step is
    // added after the loop.
    for (int part = 0; part < parts; ++part) addRow(between(a, b, static_cast<float>(part) / parts));
  }
  addRow(m_way.back());
  // The rows are in world space already, hence the identity matrix.
  list.add(*this, m_ribbon.mesh(), Mat4(1));
}

// Bright along the tip, and narrower with time, so that it does not hide who is hit.
void BladeTrail::addRow(const Step& step) {
  // A `time` of 0 counts as fully faded, which also avoids the division.
  float age = time > 0 ? clamp01(static_cast<float>(m_now - step.when) / time) : 1;
  Vec3 outer = step.grip + step.to, inner = step.grip + blend(step.from, step.to, age);
  Rgba body = m_blade ? m_blade->colour : Rgba{};
  m_ribbon.addRow({{inner, body.withAlpha(0), {age, 0}},
                   {blend(inner, outer, 0.7f), body.withAlpha(0.55f * (1 - age)), {age, 0.7f}},
                   {outer, kHot.withAlpha(1 - age), {age, 1}}});
}

const Asset<Material>& BladeTrail::plainMaterial() const {
  static const Asset<Material> glowing = Material::make("Glow");
  return glowing;
}
