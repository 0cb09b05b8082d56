// Places for enemies in rows before and behind an object: in each row the middle first, then outward to both sides.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class EnemyPathCreater : public Component {
 public:
  static const Class description;
  static inline Singleton<EnemyPathCreater> instance;

  float startDistance = 0, rowDis = 0;  // of the first row, and between two rows
  float roadWidth = 0, columnDis = 0;
  int pathCount = 0;

  std::vector<Vec2> frontPath, backPath;  // across and along the road

  void onCreated() override;
};
