#include "engine/debug/FrameCost.h"

#include <ctime>

#include "engine/base/Console.h"
#include "engine/debug/Allocations.h"
#include "engine/play/PlayWords.h"

namespace {

#ifdef __SANITIZE_ADDRESS__
constexpr bool kIsSlow = true;  // its times say nothing
#else
constexpr bool kIsSlow = false;
#endif
constexpr std::size_t kMostFrames = 20'000, kShownCallers = 20;

bool isMeasuring = false, isWatchingMemory = false;
std::vector<double> times;  // of each frame's rules
double begun = 0, longestTime = 0;
long allocated = 0;          // until this frame
int quiet = 0, longest = 0;  // frames in a row

// Of this thread alone, so other programs on the machine hardly change it.
double processorTime() {
  timespec now{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
  return double(now.tv_sec) * 1e3 + double(now.tv_nsec) * 1e-6;
}

double medianTime() {
  if (times.empty() || kIsSlow) return 0;
  auto middle = times.begin() + std::ptrdiff_t(times.size() / 2);
  std::ranges::nth_element(times, middle);
  return *middle;
}

double longestFrame() {
  return kIsSlow ? 0 : longestTime;
}

// If there are fewer than somebody expects, he wants to know why.
double quietFrames() {
  std::vector<std::string> callers = Allocations::callers();
  callers.resize(std::min(callers.size(), kShownCallers));
  Console::information(
      "{} of {} frames in a row took no memory. Since then it was taken by:", longest, times.size());
  for (const std::string& caller : callers) Console::information("{}", caller);
  return longest;
}

const PlayCommand measure("measure frames", [](PlayLine&) { FrameCost::measure(true); });
const PlayCommand measureTimes("time frames", [](PlayLine&) { FrameCost::measure(false); });
const PlayValue longestTimeValue("longest frame", [](PlayLine&) { return longestFrame; });
const PlayValue time("frame time", [](PlayLine&) { return medianTime; });
const PlayValue memory("quiet frames", [](PlayLine&) { return quietFrames; });

}  // namespace

void FrameCost::measure(bool watchesMemory) {
  isMeasuring = true;
  isWatchingMemory = watchesMemory;
  longestTime = 0;
  times.clear();
  times.reserve(kMostFrames);
  quiet = longest = 0;
  Allocations::forgetCallers();
}

void FrameCost::beginFrame() {
  if (!isMeasuring) return;
  allocated = Allocations::count();
  Allocations::watch(isWatchingMemory);
  begun = processorTime();
}

void FrameCost::beginDrawing() {
  if (isMeasuring && times.size() < kMostFrames) times.push_back(processorTime() - begun);
}

void FrameCost::endFrame() {
  if (!isMeasuring) return;
  Allocations::watch(false);
  longestTime = std::max(longestTime, processorTime() - begun);
  quiet = Allocations::count() == allocated ? quiet + 1 : 0;
  if (quiet <= longest) return;
  longest = quiet;
  Allocations::forgetCallers();
}
