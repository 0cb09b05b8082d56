// The nodes of a curve as objects that a designer can move. They stand below the obstacle or container that follows the curve.
#pragma once

#include "engine/scene/Object.h"

class SplineObstacleNodes final : public Component {
 public:
  static const Class description;

  std::vector<Ref<Object>> mTransforms;  // in the order of the curve

  // Takes the nodes of a record, or gives it those that are there now.
  template <class Info>
  static void show(Object& owner, const Info& info) {
    owner.getOrAdd<SplineObstacleNodes>().create(info.splineNodePos, info.splineNodeRot);
  }
  template <class Info>
  static void read(const Object& owner, Info& info) {
    if (Ref<SplineObstacleNodes> nodes = owner.get<SplineObstacleNodes>())
      nodes->read(info.splineNodePos, info.splineNodeRot);
  }

  void SetupSplineController(std::vector<Ref<Object>> tans) { mTransforms = std::move(tans); }
  void Clear();
  void AddNode();         // behind the last one
  void RenameChildren();  // pivot01, pivot02, ...
  void Sort();            // by their numbers
  void Inverse();
  static int numberOf(std::string_view name);  // that behind "ScenePoint__"; 0 for any other name

 private:
  void create(const std::vector<Vec3>& places, const std::vector<Quat>& rotations);
  void read(std::vector<Vec3>& places, std::vector<Quat>& rotations) const;
};
