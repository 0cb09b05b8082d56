#include "engine/animation/Rig.h"

#include "engine/base/Console.h"

void Rig::bind(Object& figure, const Asset<ClipSet>& clips) {
  bool isNew = m_clips != clips;
  if (isNew) {
    release();
    m_clips = clips;
    m_parts.assign(clips ? clips->targets.size() : 0, {});
  }
  for (std::size_t i = 0; i < m_parts.size(); ++i) {
    if (m_parts[i].property) continue;
    const ClipSet::Target& target = m_clips->targets[i];
    if (Object* object = target.part.empty() ? &figure : figure.find(target.part).get())
      m_parts[i].property = BoundProperty(target.property, *object);
    if (m_parts[i].property)
      m_parts[i].rest = m_parts[i].property.read();
    else if (isNew)
      Console::warning(
          "{} has nothing at \"{}\" that {} can move", figure.path(), target.part, m_clips->path);
  }
}

void Rig::release() {
  for (Part& part : m_parts)
    if (std::exchange(part.wasMoved, false) && part.property) part.property.write(part.rest);
}

// Switching a part on runs code that may give the figure other clips: then the old ones are dropped half-way.

void Rig::pose(const AnimationClip& clip, float time) {
  Asset<ClipSet> clips = m_clips;
  for (const AnimationClip::Track& track : clip.tracks) {
    if (m_clips != clips) return;
    Part& part = m_parts[track.target];
    if (!part.property) continue;
    part.wasMoved = true;
    part.property.write(track.at(time, part.rest, clips->targets[track.target].property));
  }
}

void Rig::blend(Moment from, Moment to, float share) {
  Asset<ClipSet> clips = m_clips;
  for (Part& part : m_parts) {
    part.from = part.to = part.rest;
    part.isMoved = false;
  }
  auto take = [&](const Moment& moment, Vec4 Part::*value) {
    if (!moment.clip) return;
    for (const AnimationClip::Track& track : moment.clip->tracks) {
      Part& part = m_parts[track.target];
      part.*value = track.at(moment.time, part.rest, clips->targets[track.target].property);
      part.isMoved = true;
    }
  };
  take(from, &Part::from);
  take(to, &Part::to);

  for (std::size_t i = 0; m_clips == clips && i < m_parts.size(); ++i) {
    Part& part = m_parts[i];
    bool isFree = !std::exchange(part.wasMoved, part.isMoved) && !part.isMoved;
    if (!isFree && part.property)
      part.property.write(clips->targets[i].property.blend(part.from, part.to, share));
  }
}
