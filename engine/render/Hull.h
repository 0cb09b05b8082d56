// A body for the line around another one. Corners at the same place are merged, so that the line has no gaps at sharp
// edges. Moving each corner by its normal moves all surfaces there outward by about one unit.
#pragma once

#include "engine/render/Mesh.h"

class Hull {
 public:
  explicit Hull(const Mesh& body);
  Asset<Mesh> make() const;

 private:
  void merge();
  void lengthenNormals();
  std::vector<int> triangles() const;

  const Mesh& m_body;
  std::vector<int> m_placeOf;  // of each corner of the body
  std::vector<Vec3> m_places, m_normals;
};
