/*
 * Measures the processor time of frames and how many in a row take no memory, and gives play
 * scripts commands to start this and values to read it. `beginFrame` notes the allocation count
 * and the time, `beginDrawing` stores the time of the rules, and `endFrame` takes the time of the
 * whole frame and judges its memory. They have to run in this order and on one thread, because the
 * clock and the count both belong to the calling thread.
 */
#include "engine/debug/FrameCost.h"

#include <ctime>

#include "engine/base/Console.h"
#include "engine/base/Global.h"
#include "engine/debug/Allocations.h"
#include "engine/play/PlayWords.h"

namespace {

#ifdef __SANITIZE_ADDRESS__
constexpr bool kIsSlow = true;  // its times say nothing
#else
constexpr bool kIsSlow = false;
#endif
constexpr std::size_t kMostFrames = 20'000, kShownCallers = 20;

// It ends with the game, since watching makes all frames slow that take memory.
struct Measurement {
  bool isOn = false, watchesMemory = false;
  std::vector<double> times;  // of each frame's rules
  double begun = 0, longestTime = 0;
  long allocated = 0;               // until this frame
  int quiet = 0, longestQuiet = 0;  // frames in a row
};
Global<Measurement> measured;

// Of this thread alone, so other programs on the machine hardly change it.
double processorTime() {
  timespec now{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
  return double(now.tv_sec) * 1e3 + double(now.tv_nsec) * 1e-6;
}

double medianTime() {
  std::vector<double>& times = measured->times;
  if (times.empty() || kIsSlow) return 0;
  // The upper middle: of four times it is the third smallest. Finding it reorders the times, which
  // is harmless as nothing reads them in order.
  auto middle = times.begin() + std::ptrdiff_t(times.size() / 2);
  std::ranges::nth_element(times, middle);
  return *middle;
}

double longestFrame() {
  return kIsSlow ? 0 : measured->longestTime;
}

// Also logs who has taken memory, for whoever expected more of them.
double quietFrames() {
  std::vector<std::string> callers = Allocations::callers();
  callers.resize(std::min(callers.size(), kShownCallers));
  Console::information(
      "{} of {} frames in a row took no memory. Since then it was taken by:", measured->longestQuiet,
      measured->times.size());
  for (const std::string& caller : callers) Console::information("{}", caller);
  return measured->longestQuiet;
}

const PlayCommand measure("measure frames", [](PlayLine&) { FrameCost::measure(true); });
const PlayCommand measureTimes("time frames", [](PlayLine&) { FrameCost::measure(false); });
const PlayValue longestTimeValue("longest frame", [](PlayLine&) { return longestFrame; });
const PlayValue time("frame time", [](PlayLine&) { return medianTime; });
const PlayValue memory("quiet frames", [](PlayLine&) { return quietFrames; });

}  // namespace

void FrameCost::measure(bool watchesMemory) {
  *measured = {.isOn = true, .watchesMemory = watchesMemory};
  // Room for all times is taken now, so that `beginDrawing` takes no memory inside a frame and
  // breaks no quiet row. It stops storing at the same limit for that reason.
  measured->times.reserve(kMostFrames);
  Allocations::forgetCallers();
}

void FrameCost::beginFrame() {
  if (!measured->isOn) return;
  measured->allocated = Allocations::count();
  Allocations::watch(measured->watchesMemory);
  measured->begun = processorTime();
}

void FrameCost::beginDrawing() {
  if (measured->isOn && measured->times.size() < kMostFrames)
    measured->times.push_back(processorTime() - measured->begun);
}

void FrameCost::endFrame() {
  if (!measured->isOn) return;
  Allocations::watch(false);
  measured->longestTime = std::max(measured->longestTime, processorTime() - measured->begun);
  measured->quiet = Allocations::count() == measured->allocated ? measured->quiet + 1 : 0;
  if (measured->quiet <= measured->longestQuiet) return;
  measured->longestQuiet = measured->quiet;
  // Each new record drops the callers, so those that remain took memory after the longest row. If
  // a row of 5 is the record and the sixth frame takes memory, its callers stay until a row
  // reaches 6.
  Allocations::forgetCallers();
}
