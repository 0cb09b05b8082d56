#include "engine/animation/PartMover.h"

#include "engine/base/Clock.h"
#include "engine/base/Guard.h"
#include "engine/scene/Standstill.h"

namespace {

// In the order in which they were switched on, with gaps where one was switched off.
std::vector<PartMover*> movers;

}  // namespace

void PartMover::onEnabled() {
  movers.push_back(this);
}

void PartMover::onDisabled() {
  std::ranges::replace(movers, this, nullptr);
}

void PartMover::stepAll() {
  for (std::size_t i = 0, count = movers.size(); i < count; ++i)
    if (PartMover* mover = movers[i]; mover && !Standstill::holds(mover->object()))
      guarded("an animation", mover, [&] { mover->step(Clock::delta()); });
  std::erase(movers, nullptr);
}
