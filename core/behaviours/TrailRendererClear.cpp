#include "core/behaviours/TrailRendererClear.h"

#include "engine/base/Clock.h"
#include "engine/render/TrailRenderer.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

namespace {
constexpr float kHidden = 0.01f;  // seconds; a trail of this length is too short to be seen
constexpr double kFor = 0.02;     // seconds for which the trail stays that short
}  // namespace

const Class TrailRendererClear::description = Class::of<TrailRendererClear>("TrailRendererClear");

void TrailRendererClear::onCreated() {
  rend = object().get<TrailRenderer>();
  if (!rend) return setEnabled(false);
  time = rend->time;
}

void TrailRendererClear::onEnabled() {
  if (!rend || Clock::now() - hideTime >= time) return;
  rend->time = kHidden;
  m_cutOffAt = Clock::now();
  isUpdate = true;
}

void TrailRendererClear::onFrame() {
  if (isUpdate && Clock::now() - m_cutOffAt > kFor) restore();
}

void TrailRendererClear::onDisabled() {
  hideTime = Clock::now();
  restore();
}

void TrailRendererClear::restore() {
  if (isUpdate && rend) rend->time = time;
  isUpdate = false;
}
