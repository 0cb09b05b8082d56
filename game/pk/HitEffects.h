// What a fighter's blows show on the body of the other. The effects stand in his own model until then.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Ref.h"

class Object;
struct PlayerAttackData;

class HitEffects {
 public:
  // Those that his hits show, and the places on him for those of the other.
  void load(Object& model, const std::vector<std::string>& effects, const std::vector<std::string>& places);
  void show(const PlayerAttackData& key, const HitEffects& victim) const;

  static Ref<Object> hidden(Ref<Object> effect);  // until it shows; may be none

 private:
  std::vector<Ref<Object>> m_effects, m_places;
};
