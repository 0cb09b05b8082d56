// Small tools for effects, animations, look-ups in a tree of objects, and lists.
#pragma once

#include "core/toolkit/Lots.h"
#include "engine/scene/Object.h"

class ParticleSystem;

namespace CommonTools {

// The systems of an effect: all those on an object and below it that are switched on.
using Effects = std::vector<Ref<ParticleSystem>>;
Effects EffectsOf(const Object& object);

float PlayEffect(const Object& object);
float PlayEffect(const Effects& effects);     // from the start; answers how long it can be seen
float GetEffectTime(const Effects& effects);  // the same, without playing it; systems that loop do not count
void StopEffect(const Object& object);
void StopEffect(const Effects& effects);
bool IsEffectPlaying(const Effects& effects);  // any of it

void PlayAnimation(const Object& object);  // all animators and clips on it and below, from the start

// Breadth first, the top itself included.
using Objects = std::vector<Ref<Object>>;
Ref<Object> FindChildByName(const Ref<Object>& top, std::string_view name);
Objects FindChildsByName(const Ref<Object>& top, std::string_view name);
Ref<Object> FindChildByTag(const Ref<Object>& top, std::string_view tag);
Objects FindChildByTags(const Ref<Object>& top, std::string_view tag);

void SetSafeActive(const Ref<Object>& object, bool active);

std::vector<int> RandomRange(int minValue, int maxValue);  // each of them once, both ends included

template <class T>
std::vector<T>& RandomArrayElements(std::vector<T>& array) {
  std::vector<T> before = array;
  std::vector<int> order = Lots::shuffled(int(array.size()));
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
