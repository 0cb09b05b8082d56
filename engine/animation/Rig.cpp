/*
 * Binds the targets of a clip set to the parts of one figure and writes blended poses to them.
 * bind() records the rest values, pose() works out each part's values from them, and release()
 * restores them. The flag wasMoved links one pose to the next, so that a part is put back once no
 * clip moves it any more.
 */
#include "engine/animation/Rig.h"

#include <set>

#include "engine/base/Console.h"

namespace {

// Finds a part by its path or, because bodies are built in different ways, by its name anywhere below the figure.
Ref<Object> partOf(Object& figure, const std::string& path) {
  if (path.empty()) return figure;
  if (Ref<Object> part = figure.find(path)) return part;
  // "Arm/Hand" looks for "Arm" at any depth, then for "Hand" from there.
  std::size_t end = path.find('/');
  Ref<Object> first = figure.findBelow(path.substr(0, end));
  return !first || end == path.npos ? first : first->find(path.substr(end + 1));
}

}  // namespace

void Rig::bind(Object& figure, const Asset<ClipSet>& clips) {
  bool isNew = m_clips != clips;
  if (isNew) {
    // Must come before m_parts is replaced: it needs the old rest values, and a part shared by
    // both sets would otherwise be read in its old pose instead of at rest.
    release();
    m_clips = clips;
    // Without clips there are no parts, so the code below never reaches through m_clips.
    m_parts.assign(clips ? clips->targets.size() : 0, {});
    m_figure = figure;
    m_legs = figure.getBelow<Legs>();
    m_size = m_legs && m_legs->length() > 0 ? m_legs->length() : 1;
  }
  std::set<std::string> missing;
  for (std::size_t i = 0; i < m_parts.size(); ++i) {
    if (m_parts[i].property) continue;
    const ClipSet::Target& target = m_clips->targets[i];
    if (Ref<Object> part = partOf(figure, target.part))
      m_parts[i].property = BoundProperty(target.property, *part);
    // The rest is read only at the moment a part is found; later calls skip it, or they would take
    // a pose for the rest.
    if (m_parts[i].property)
      m_parts[i].rest = m_parts[i].property.read();
    else if (isNew)
      missing.insert("\"" + target.part + "\"");
  }
  if (!missing.empty())
    Console::warning(
        "{} has nothing at {} that {} can move", figure.path(), fmt::join(missing, ", "), m_clips->path);
}

void Rig::release() {
  for (Part& part : m_parts)
    if (std::exchange(part.wasMoved, false) && part.property) part.property.write(part.rest);
  if (m_legs) m_legs->follow();
}

// Converts the length by the two scales: 0.8 with legs at scale 3 in a figure at scale 2 gives
// 1.2. A figure scaled to 0 gets the plain length, as there is nothing to divide by.
float Rig::legLength() const {
  if (!m_legs || !m_figure) return 1;
  float above = m_figure->scale().y;
  return above == 0 ? m_size : std::abs(m_size * m_legs->object().scale().y / above);
}

// Switching a part on runs hooks, and they may give the figure other clips. The loop then ends early.
void Rig::pose(Moment from, Moment to, float share) {
  Asset<ClipSet> clips = m_clips;
  for (Part& part : m_parts) {
    // Both sides start at rest, so a part that only one clip moves blends to or from its rest.
    part.from = part.to = part.rest;
    part.isMoved = false;
  }
  auto take = [&](const Moment& moment, Vec4 Part::*value) {
    if (!moment.clip) return;
    for (const AnimationClip::Track& track : moment.clip->tracks) {
      Part& part = m_parts[track.target];
      part.*value = track.at(moment.time, part.rest, clips->targets[track.target].property, m_size);
      part.isMoved = true;
    }
  };
  take(from, &Part::from);
  take(to, &Part::to);

  for (std::size_t i = 0; m_clips == clips && i < m_parts.size(); ++i) {
    Part& part = m_parts[i];
    // A part that was moved last time but not now is written once more, with its rest on both
    // sides. After that it is left alone.
    bool isFree = !std::exchange(part.wasMoved, part.isMoved) && !part.isMoved;
    if (!isFree && part.property)
      part.property.write(clips->targets[i].property.blend(part.from, part.to, share));
  }
  if (m_clips == clips && m_legs) m_legs->follow();
}
