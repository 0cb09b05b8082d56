#include "engine/ui/PressSeries.h"

#include <vector>

#include "engine/base/Clock.h"
#include "engine/base/Global.h"

namespace {

constexpr double kPause = 0.35;  // seconds without a press, which end a series
constexpr float kReach = 50;     // canvas units; a thumb does not always come to the same point

struct Series {
  Vec2 place;
  double began, last;  // real seconds
};
Global<std::vector<Series>> all;

void forgetEnded() {
  std::erase_if(*all, [](const Series& one) { return Clock::realTime() >= one.last + kPause; });
}

}  // namespace

double PressSeries::follow(Vec2 place) {
  forgetEnded();
  auto isHere = [&](const Series& one) { return glm::distance(one.place, place) < kReach; };
  auto series = std::ranges::find_if(*all, isHere);
  if (series == all->end()) series = all->insert(series, {place, Clock::realTime(), 0});
  series->last = Clock::realTime();
  return series->began;
}

double PressSeries::began() {
  forgetEnded();
  auto latest = std::ranges::max_element(*all, {}, &Series::last);
  return latest == all->end() ? Clock::realTime() : latest->began;
}
