// A floor, walls to put on it, and positions that differ a little.
#pragma once

#include "engine/physics/MeshCollider.h"
#include "engine/scene/Project.h"
#include "tests/support/EngineTest.h"

class PhysicsTest : public EngineTest {
 protected:
  static constexpr Vec3 kFloor[] = {{-50, 0, -50}, {-50, 0, 50}, {50, 0, 50}, {50, 0, -50}};
  // Two triangles that share the diagonal from corner 0 to corner 2. Both wind so that the cross
  // product of their edges points up.
  static constexpr int kSeenFromAbove[] = {0, 1, 2, 0, 2, 3};

  static Object& boxAt(Vec3 position, Vec3 size, const char* layer = "Default") {
    Object& object = Object::create("box");
    object.setLayer(Project::layer(layer));
    object.setPosition(position);
    object.add<BoxCollider>().setSize(size);
    return object;
  }

  static void expectNear(Vec3 a, Vec3 b, float tolerance = 1e-3f) {
    // The tolerance limits the whole distance, not each axis: 0.0008 off on two axes is about
    // 0.0011 and fails.
    EXPECT_LT(distance(a, b), tolerance) << a.x << " " << a.y << " " << a.z;
  }
};
