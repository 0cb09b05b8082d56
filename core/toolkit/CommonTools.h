// Small tools for effects, animations, objects and lists.
#pragma once

#include "core/toolkit/Lots.h"
#include "engine/scene/Object.h"

class ParticleSystem;

namespace CommonTools {

// The particle systems of an effect: all active ones on the object and below it.
using Effects = Refs<ParticleSystem>;
Effects EffectsOf(const Object& object);

float PlayEffect(const Object& object);
float PlayEffect(const Effects& effects);     // from the start; answers the seconds until it is over
float GetEffectTime(const Effects& effects);  // those seconds; systems that loop do not count
void StopEffect(const Object& object);
void StopEffect(const Effects& effects);
bool IsEffectPlaying(const Effects& effects);  // at least one system plays
void replayEffect(Object& object);             // together with its motions

void PlayAnimation(const Object& object);  // starts all animators and clips on the object and below it

// These search breadth first, and the top itself too.
using Objects = Refs<Object>;
Ref<Object> FindChildByName(const Ref<Object>& top, std::string_view name);
Objects FindChildsByName(const Ref<Object>& top, std::string_view name);
Ref<Object> FindChildByTag(const Ref<Object>& top, std::string_view tag);
Objects FindChildByTags(const Ref<Object>& top, std::string_view tag);

void SetSafeActive(const Ref<Object>& object, bool active);

RecycledList<int> RandomRange(int minValue, int maxValue);  // all numbers between both, in any order

template <class List>
List& RandomArrayElements(List& array) {
  List before = array;
  RecycledList<int> order = Lots::shuffled(int(array.size()));
  for (std::size_t i = 0; i < array.size(); ++i) array[i] = before[order[i]];
  return array;
}

template <class T>
std::vector<T> CombineArrays(const std::vector<std::vector<T>>& arrays) {
  std::vector<T> all;
  for (const auto& array : arrays) all.insert(all.end(), array.begin(), array.end());
  return all;
}

}  // namespace CommonTools
