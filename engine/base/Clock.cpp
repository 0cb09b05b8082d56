/*
 * Keeps the time of the game in one shared state that beginFrame() moves on once per frame. Scaled
 * time drives now() and delta(), while real time ignores the scale. Between beginFixedStep() and
 * endFixedStep(), delta() is the fixed step instead of the frame's. Wall time follows the device
 * until it is set, and from then on advances with real time.
 */
#include "engine/base/Clock.h"

#include <chrono>
#include <ctime>
#include <optional>

namespace Clock {
namespace {

constexpr std::int64_t kUnixEpochInTicks = 621'355'968'000'000'000;

struct State {
  double now = 0, real = 0;
  float frameDelta = 0, delta = 0, realDelta = 0, scale = 1;
  int frame = 0, fixedStep = 0;
  std::optional<std::int64_t> utcOffset;  // UTC minus real time, when the clock was set
  std::optional<std::int64_t> zone;       // local time minus UTC, when that was set
};
State state;

std::int64_t deviceTicks() {
  using namespace std::chrono;
  auto since = system_clock::now().time_since_epoch();
  return kUnixEpochInTicks + duration_cast<nanoseconds>(since).count() / 100;
}

std::int64_t zoneAt(std::int64_t utcTicks) {
  if (state.zone) return *state.zone;
  // The zone is looked up for that moment, so summer time is respected.
  std::time_t seconds = (utcTicks - kUnixEpochInTicks) / kTicksPerSecond;
  std::tm local{};
  localtime_r(&seconds, &local);
  return local.tm_gmtoff * kTicksPerSecond;
}

std::int64_t realTicks() {
  return static_cast<std::int64_t>(state.real * kTicksPerSecond);
}

}  // namespace

float delta() {
  return state.delta;
}
double now() {
  return state.now;
}
int frame() {
  return state.frame;
}
int fixedStep() {
  return state.fixedStep;
}
float scale() {
  return state.scale;
}
void setScale(float scale) {
  // A negative scale stops time instead of turning it back.
  state.scale = scale > 0 ? scale : 0;
}
double realTime() {
  return state.real;
}
float realDelta() {
  return state.realDelta;
}

std::int64_t wallTicks() {
  std::int64_t utc = utcTicks();
  return utc + zoneAt(utc);
}
std::int64_t utcTicks() {
  return state.utcOffset ? *state.utcOffset + realTicks() : deviceTicks();
}
void setWallTicks(std::int64_t ticks) {
  // Fixes the zone first, since the next line reads it. wallTicks() then adds the same zone again
  // and returns exactly `ticks`.
  setZone(zoneAt(utcTicks()));
  state.utcOffset = ticks - *state.zone - realTicks();
}
void setZone(std::int64_t ticks) {
  state.zone = ticks;
}
void followWallClock() {
  state.utcOffset.reset();
  state.zone.reset();
}

void beginFrame(float realSeconds) {
  state.real += realSeconds;
  state.realDelta = realSeconds;
  state.delta = state.frameDelta = realSeconds * state.scale;
  state.now += state.delta;
  ++state.frame;
}

void beginFixedStep() {
  ++state.fixedStep;
  state.delta = kFixedStep;
}
void endFixedStep() {
  // Later code in the frame sees the frame's own delta again; now() was not moved by the fixed
  // steps.
  state.delta = state.frameDelta;
}
void restart() {
  state = {};
}

}  // namespace Clock
