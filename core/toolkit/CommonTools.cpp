/*
 * Plays, stops and times effects, restarts animations, and finds objects below a given one. An
 * effect is handled as the list of its particle systems; the overloads for an object collect that
 * list anew on each call, so a caller who keeps the list saves the search. All finders share
 * `search` and differ only in the test they hand it and in how many results they want.
 */
#include "core/toolkit/CommonTools.h"

#include "core/log/OstrunLog.h"
#include "engine/animation/Animator.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/render/ParticleSystem.h"

namespace CommonTools {
namespace {

// Seconds until the last particle is gone. With a delay of 0.5, a duration of 2 and a lifetime of
// 1 it is 2.5, or 1.5 when the rate is 0. Systems that loop or do not emit give 0 and so never
// decide the longest time.
float lengthOf(const ParticleSystem& effect) {
  if (!effect.isEmitting() || effect.loop) return 0;
  float lifetime = effect.startLifetime.y;
  return effect.startDelay + (effect.rate > 0 ? std::max(effect.duration, lifetime) : lifetime);
}

bool hasTag(const Object& object, std::string_view tag) {
  try {
    return object.hasTag(tag);
  } catch (const std::exception&) {
    // An exception here counts as "does not have the tag", so the search goes on to the other
    // objects.
    OstrunLog::Error(object.name() + ": tag不存在");
    return false;
  }
}

template <class Fits>
Objects search(const Ref<Object>& top, std::size_t most, Fits fits) {
  // The queue grows while it is read: children go to its end, so a whole level comes before the
  // next one. It is read by index because `push_back` may move the elements, which would break an
  // iterator. `top` must not be null.
  Objects found;
  Objects queue{top};
  for (std::size_t i = 0; i < queue.size() && found.size() < most; ++i) {
    Object& object = *queue[i];
    if (fits(object)) found.push_back(object);
    for (const Ref<Object>& child : object.children()) queue.push_back(child);
  }
  return found;
}

Ref<Object> firstOf(const Objects& found) {
  return found.empty() ? nullptr : found.front();
}

// Becomes the largest `std::size_t`, a limit that is never reached.
constexpr std::size_t kAll = -1;

auto named(std::string_view name) {
  // Holds a view and no copy of the name, so the caller's text must live until the search is over.
  return [name](const Object& object) { return object.name() == name; };
}
auto tagged(std::string_view tag) {
  return [tag](const Object& object) { return hasTag(object, tag); };
}

}  // namespace

Effects EffectsOf(const Object& object) {
  return object.getAllBelow<ParticleSystem>(Inactive::LeaveOut);
}

float PlayEffect(const Object& object) {
  return PlayEffect(EffectsOf(object));
}

float PlayEffect(const Effects& effects) {
  // Must come before `play`, since it also sets each system back to time 0.
  float seconds = GetEffectTime(effects);
  for (const auto& effect : effects) effect->play();
  return seconds;
}

void replayEffect(Object& object) {
  object.setActive(false);
  // Has to be active again before `PlayEffect`, which leaves out inactive systems.
  object.setActive(true);
  PlayEffect(object);
}

float GetEffectTime(const Effects& effects) {
  float longest = 0;
  for (const auto& effect : effects) {
    effect->setTime(0);
    longest = std::max(longest, lengthOf(*effect));
  }
  return longest;
}

void StopEffect(const Object& object) {
  StopEffect(EffectsOf(object));
}

void StopEffect(const Effects& effects) {
  for (const auto& effect : effects) {
    if (!effect->isPlaying()) continue;
    effect->stop();
    effect->clear();
  }
}

bool IsEffectPlaying(const Effects& effects) {
  return std::any_of(effects.begin(), effects.end(), [](auto& effect) { return effect->isPlaying(); });
}

void PlayAnimation(const Object& object) {
  for (auto& animator : object.getAllBelow<Animator>(Inactive::LeaveOut)) {
    animator->replay();
    animator->step(0);
  }
  for (auto& player : object.getAllBelow<ClipPlayer>(Inactive::LeaveOut)) {
    player->play();
    player->defaultState().setTime(0);
  }
}

Ref<Object> FindChildByName(const Ref<Object>& top, std::string_view name) {
  return firstOf(search(top, 1, named(name)));
}
Objects FindChildsByName(const Ref<Object>& top, std::string_view name) {
  return search(top, kAll, named(name));
}
Ref<Object> FindChildByTag(const Ref<Object>& top, std::string_view tag) {
  return firstOf(search(top, 1, tagged(tag)));
}
Objects FindChildByTags(const Ref<Object>& top, std::string_view tag) {
  return search(top, kAll, tagged(tag));
}

void SetSafeActive(const Ref<Object>& object, bool active) {
  // Compares the object's own flag, so `setActive` is called only for a change.
  if (object->isActiveSelf() != active) object->setActive(active);
}

RecycledList<int> RandomRange(int minValue, int maxValue) {
  // From 3 to 6 there are 4 numbers: 0 to 3 are shuffled, then each is raised by 3. Both ends are
  // included.
  RecycledList<int> values = Lots::shuffled(maxValue - minValue + 1);
  for (int& value : values) value += minValue;
  return values;
}

}  // namespace CommonTools
