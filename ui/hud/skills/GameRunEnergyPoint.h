// A spark that flies from a beaten enemy to the energy bar and adds what it carries there.
#pragma once

#include <vector>

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class Bezier;

class GameRunEnergyPoint final : public Component {
 public:
  static const Class description;

  Ref<Bezier> m_bezier;

  // The points in between count from 0 at its start to 1 at its end, on each axis.
  void init(const std::vector<Vec3>& points, Vec3 start, Vec3 final, int energy);
  void AddEnergy();
  static void clear(const GameRunEnergyPoint& original);  // those that still fly bring nothing

 private:
  int m_energy = 0;
  std::vector<Vec3> m_way;  // its next flight needs no new memory
};
