/*
 * Keeps the running motions in one list and advances them once per call of `stepAll`. A `Motion`
 * is only a handle to its entry there, so settings and `stop` do nothing once that entry has
 * ended. The factories differ in how they read and write the value, and jumps and shakes also
 * replace `way`, the path between start and end. Ending only marks an entry; `stepAll` removes it
 * after its loop, so callbacks may stop or make motions meanwhile.
 */
#include "engine/animation/Motion.h"

#include <random>

#include "engine/animation/Anchored.h"
#include "engine/base/Clock.h"
#include "engine/scene/Object.h"
#include "engine/scene/Standstill.h"

struct Motion::Running : Entity {
  Handle target;
  double start = Clock::now();  // after the delay
  // Already contained in `start`; kept apart for `length`.
  float delay = 0, seconds = 0;
  int loops = 1;
  Repeat repeat = Repeat::FromStart;
  Ease ease = Ease::OutQuad;
  bool hasStarted = false;

  Function<Vec4()> get;  // reads the start value; none when `from` was given
  Function<void(Vec4)> set;
  Vec4 from{0}, to{0};
  Function<Vec4(Vec4 from, Vec4 to, float share)> way = straight;
  Callback<> onStart, onDone;

  std::string path() const override { return pathOf(target.target()); }
  // After `retire`, a handle to this entry finds nothing.
  bool hasEnded() const { return !Handle(this).target(); }
  void end() { retire(); }  // stepAll() frees it
  void step();

  static Vec4 straight(Vec4 from, Vec4 to, float share) {
    return share == 1 ? to : from + (to - from) * share;  // exactly `to`, without rounding
  }
};

// With 0.5 seconds, two loops and ThereAndBack, 0.6 seconds elapsed are 1.2 passes: pass 1, share
// 0.2, turned into 0.8 for the way back.
void Motion::Running::step() {
  double elapsed = Clock::now() - start;
  if (elapsed < 0) return;
  if (!std::exchange(hasStarted, true)) {
    // Read before `onStart` fires, so changes made by that callback do not alter the start value.
    if (get) from = get();
    onStart.fire();
    // `onStart` may have stopped the motion, and then the target must keep its value.
    if (hasEnded()) return;
  }
  double passes = seconds > 0 ? elapsed / seconds : loops;
  bool isDone = seconds <= 0 || (loops >= 0 && passes >= loops);
  // A late frame may lie beyond the last pass, so the end is computed from that pass. Two loops of
  // ThereAndBack end in pass 1 with share 0, at the start value.
  double pass = isDone ? std::max(loops, 1) - 1 : std::floor(passes);
  float share = isDone ? 1 : static_cast<float>(passes - pass);
  if (repeat == Repeat::ThereAndBack && std::fmod(pass, 2) == 1) share = 1 - share;
  set(way(from, to, share <= 0 ? 0 : share >= 1 ? 1 : eased(ease, share)));
  // `set` may have stopped the motion too; `onDone` must not fire then.
  if (!isDone || hasEnded()) return;
  // Ends first, so that `onDone` already finds the motion not running.
  end();
  onDone.fire();
}

// All motions, in the order in which they were made. A sequence relies on that order.
std::vector<std::unique_ptr<Motion::Running>>& Motion::all() {
  static std::vector<std::unique_ptr<Running>> running;
  return running;
}

void Motion::stepAll() {
  // Goes by index, since a callback may add motions and so move the vector's storage. The count is
  // taken before, so new motions wait for the next call.
  for (std::size_t i = 0, count = all().size(); i < count; ++i) {
    Running& motion = *all()[i];
    if (motion.hasEnded()) continue;
    Entity* target = motion.target.target();
    if (target && Standstill::holds(*target)) {
      // Moving the start along keeps the elapsed time, or the rest of the delay, as it was.
      motion.start += Clock::delta();
      continue;
    }
    // A motion whose target is gone, or whose step returns false from `guarded`, ends without
    // `onDone`.
    if (!target || !guarded("a motion", target, [&] { motion.step(); })) motion.end();
  }
  std::erase_if(all(), [](const auto& motion) { return motion->hasEnded(); });
}

// --- making one

Motion Motion::start(const Entity& target, Function<Vec4()> get, Vec4 to, float seconds,
                     Function<void(Vec4)> set) {
  Running& motion = *all().emplace_back(std::make_unique<Running>());
  motion.target = Handle(&target);
  motion.get = std::move(get);
  motion.set = std::move(set);
  motion.to = to;
  motion.seconds = seconds;
  return Motion(motion);
}

// The lambdas hold a plain reference to `object`. That works because it is also the target, which
// `stepAll` checks before each step.
Motion Motion::ofPose(Object& object, Vec3 (Transform::*get)() const, void (Transform::*set)(Vec3), Vec3 to,
                      float seconds) {
  return Motion::to(
      object, [&object, get] { return (object.*get)(); }, to, seconds,
      [&object, set](Vec3 value) { (object.*set)(value); });
}

// `shift` is how far the anchor has moved since the motion was made. It is taken off when reading
// and added when writing: if the origin goes from 100 to 120, a motion to 50 ends at 70.
Motion Motion::move(Object& object, Vec3 to, float seconds) {
  Ref<Anchored> anchored = object.get<Anchored>();
  if (!anchored) return ofPose(object, &Transform::localPosition, &Transform::setLocalPosition, to, seconds);
  auto shift = [anchored, before = anchored->origin()] { return Vec3(anchored->origin() - before, 0); };
  return Motion::to(
      object, [&object, shift] { return object.localPosition() - shift(); }, to, seconds,
      [&object, shift](Vec3 value) { object.setLocalPosition(value + shift()); });
}
Motion Motion::moveInWorld(Object& object, Vec3 to, float seconds) {
  return ofPose(object, &Transform::position, &Transform::setPosition, to, seconds);
}
// Blends the three angles as numbers and does not look for the shortest turn: from 350 to 10 goes
// back by 340.
Motion Motion::rotate(Object& object, Vec3 to, float seconds) {
  return ofPose(object, &Transform::localEuler, &Transform::setLocalEuler, to, seconds);
}
Motion Motion::scale(Object& object, Vec3 to, float seconds) {
  return ofPose(object, &Transform::localScale, &Transform::setLocalScale, to, seconds);
}

// Each arc is a parabola with `height` at its middle and 0 at its ends. With three jumps, share
// 0.5 is 1.5 jumps, the top of the second. Another ease set later would distort the timing of the
// arcs.
Motion Motion::jump(Object& object, Vec3 to, float height, int jumps, float seconds) {
  Motion motion = move(object, to, seconds).ease(Ease::Linear);
  motion.running()->way = [height, jumps](Vec4 from, Vec4 to, float share) {
    float inJump = share * jumps - std::floor(share * jumps);
    return Running::straight(from, to, share) + pack(kUp * (4 * height * inJump * (1 - inJump)));
  };
  return motion;
}

// The points where a shake changes direction. Axes without strength are left out, so that a shake along a single axis
// uses its full strength. There is a random source of their own: a shake must not change the next random number of a
// rule.
static RecycledList<Vec3> swings(Vec3 strength, int count, float randomness) {
  static std::minstd_rand chance;
  auto between = [](float min, float max) {
    return std::lerp(min, max, std::uniform_real_distribution<float>()(chance));
  };
  Vec3 axes(strength.x != 0, strength.y != 0, strength.z != 0);
  Vec3 line = normalized(Vec3(between(-1, 1), between(-1, 1), between(-1, 1)) * axes);
  RecycledList<Vec3> ends{Vec3(0)};
  for (int i = 0; i + 1 < count; ++i) {
    Vec3 around(between(-1, 1), between(-1, 1), between(-1, 1));
    Vec3 turned = normalized(rotateAround(line, Vec3(0), around, between(0, randomness)) * axes);
    // A direction that loses all its length when the unused axes are removed is dropped, and the
    // last one is kept.
    if (turned != Vec3(0)) line = turned;
    line = -line;
    float rest = 1 - static_cast<float>(i) / count;  // later swings are smaller
    ends.push_back(line * strength * rest);
  }
  ends.push_back(Vec3(0));
  return ends;
}

// The path ignores the end value, which is why the callers pass zero. The points are drawn once,
// so further loops repeat the same swings.
Motion& Motion::shake(Vec3 strength, int vibrato, float randomness) {
  running()->way = [ends = swings(strength, std::max(vibrato, 2), randomness)](Vec4 from, Vec4, float share) {
    float place = share * (ends.size() - 1);
    // Share 1 would start at the last point, which has no successor; the limit makes it the end of
    // the last pair.
    std::size_t swing = std::min(static_cast<std::size_t>(place), ends.size() - 2);
    return from + pack(blend(ends[swing], ends[swing + 1], eased(Ease::InOutSine, place - swing)));
  };
  return ease(Ease::Linear);
}

Motion Motion::shakePosition(Object& object, float seconds, Vec3 strength, int vibrato, float randomness) {
  return move(object, Vec3(0), seconds).shake(strength, vibrato, randomness);
}
Motion Motion::shakeRotation(Object& object, float seconds, Vec3 strength, int vibrato, float randomness) {
  return rotate(object, Vec3(0), seconds).shake(strength, vibrato, randomness);
}
Motion Motion::shakeScale(Object& object, float seconds, Vec3 strength, int vibrato, float randomness) {
  return scale(object, Vec3(0), seconds).shake(strength, vibrato, randomness);
}

// With no length it ends in its first step after the delay, and `onDone` makes the call. `set` has
// to exist because `step` calls it regardless.
Motion Motion::call(const Entity& owner, Function<void()> run) {
  return start(owner, {}, Vec4(0), 0, [](Vec4) {}).onDone(owner, std::move(run));
}

// --- settings

Motion::Running* Motion::running() const {
  return static_cast<Running*>(m_handle.target());
}

Motion& Motion::ease(Ease ease) {
  if (Running* motion = running()) motion->ease = ease;
  return *this;
}

// Adding lets a sequence shift a motion that has a delay of its own.
Motion& Motion::delay(float seconds) {
  if (Running* motion = running()) {
    motion->delay += seconds;
    motion->start += seconds;
  }
  return *this;
}

Motion& Motion::loops(int count, Repeat repeat) {
  if (Running* motion = running()) {
    motion->loops = count;
    motion->repeat = repeat;
  }
  return *this;
}

// Without `get`, the first step keeps this value. It is set right away, so it shows during the
// delay.
Motion& Motion::startAt(Vec4 value) {
  if (Running* motion = running()) {
    motion->get = nullptr;
    motion->from = value;
    motion->set(value);
  }
  return *this;
}

Motion& Motion::onStart(const Entity& owner, Function<void()> run) {
  if (Running* motion = running()) motion->onStart = {owner, std::move(run)};
  return *this;
}

Motion& Motion::onDone(const Entity& owner, Function<void()> run) {
  if (Running* motion = running()) motion->onDone = {owner, std::move(run)};
  return *this;
}

// --- afterwards

float Motion::length() const {
  const Running* motion = running();
  return motion ? motion->delay + motion->seconds * std::max(motion->loops, 1) : 0;
}

void Motion::stop() const {
  if (Running* motion = running()) motion->end();
}

void Motion::stopAll(const Entity& target) {
  for (auto& motion : all())
    if (motion->target == Handle(&target)) motion->end();
}

// Waits on a copy of the handle, as this `Motion` is often a temporary.
Motion::operator Wait() const {
  return until([*this] { return !isRunning(); });
}
