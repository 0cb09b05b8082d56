/*
 * In each frame copies the scale of a named clock into the playback speed of the particle system.
 * The clock is looked up by name until it is found, and then kept.
 */
#include "game/run/scenery/TimelineParticleSystemHelper.h"

#include "engine/base/Console.h"
#include "engine/render/ParticleSystem.h"
#include "engine/scene/Class.h"
#include "engine/scene/NamedClock.h"

const Class TimelineParticleSystemHelper::description =
    Class::of<TimelineParticleSystemHelper>("TimelineParticleSystemHelper")
        .FIELDS(TimelineParticleSystemHelper, GlobalClockKeyName, psystem);

void TimelineParticleSystemHelper::onFrame() {
  if (!m_clock) m_clock = NamedClock::find(GlobalClockKeyName);
  if (!m_clock) return Console::error("{}时钟不存在！", GlobalClockKeyName);
  if (psystem) psystem->playbackSpeed = m_clock->scale;
}
