// A fish that swims across the lake of the contest. It moves along z, as the hero does on a road.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class LakeFish final : public Component {
 public:
  static const Class description;

  int kind = 0;  // its `fishID`
  bool isInShoal = false;

  void swim(Vec3 from, float speed, float size);  // a negative speed leads to the left
  void advance(float seconds);
  void startle();  // it darts away
  void leave();    // it was caught, and vanishes

  bool isCaught() const { return m_isCaught; }
  bool isAt(Vec3 place, float margin) const;  // so far around it counts, too
  Vec3 velocity() const;
  float reach() const { return m_reach.x; }  // from its middle to its mouth

 private:
  Vec3 m_place{0};  // without its swaying
  float m_speed = 0;
  float m_time = 0, m_fright = 0;  // seconds that it has swum, and that it will hurry
  Vec2 m_reach{0};
  bool m_isCaught = false;
};
