// Moves the water of a river. The component is added to the object with the river's surface when its mesh is complete.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/mesh/WaveCurve.h"

class Camera;
struct Mesh;

class GroundWave : public Component {
 public:
  static const Class description;

  void SetMainCamera(Ref<Camera> camera) { m_mainCamera = camera; }
  void UpdateCurve();

  void onCreated() override;
  void onBecameVisible() override { m_isSeen = true; }
  void onBecameInvisible() override { m_isSeen = false; }

 private:
  bool CheckPointInCamera(Vec3 point) const;

  std::shared_ptr<Mesh> m_mesh;
  std::vector<Vec3> m_baseHeight;  // vertices of the water without waves
  std::vector<Vec3> m_vertices;
  int m_rows = 0;  // one row of vertices for each waypoint; all rows are equally long
  bool m_isSeen = false;
  Ref<WaveCurve> m_waveCurve;
  Ref<Camera> m_mainCamera;
};
