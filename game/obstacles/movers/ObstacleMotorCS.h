// Swings a part between this object and a second point, and turns it. Nobody sees it off the screen, so there it rests.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/records/PlacedData.h"

// One object with such a motor, as a `MoveObjectSpawn` makes it.
struct ObstacleMotorAttribute : PlacedData {
  ObstacleMotorAttribute() { localScale = Vec3(1); }

  Vec3 PointB{0, 0, -2};
  float Speed = 3, MinDis = 0.2f, RoationSmooth = 5;

  static const Record description;
};

class ObstacleMotorCS final : public Component {
 public:
  static const Class description;

  Ref<Object> child;
  Vec3 PointB{0, 0, -2};  // the second point, relative to this object
  float Speed = 3;        // units a second
  float MinDis = 0.2f;    // this near to a point, it turns back
  float RoationSmooth = 5;

  void onFirstFrame() override { Rest(); }
  void onLateFrame() override;
  void onBecameVisible() override { m_isSeen = true; }
  void onBecameInvisible() override { m_isSeen = false; }

 private:
  void Rest();

  bool m_isBack = false, m_isSeen = true;
};
