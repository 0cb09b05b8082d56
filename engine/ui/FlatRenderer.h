// Base of flat things in the 3D world: texts and sprites. They can be seen from both sides.
#pragma once

#include "engine/paint/FlatMesh.h"
#include "engine/render/Mesh.h"
#include "engine/render/Renderer.h"

class FlatRenderer : public Renderer {
 public:
  static const Class description;

  Box bounds() const override;
  bool isEmpty() const override { return mesh().triangles().empty(); }
  void draw(DrawList& list) override;

 protected:
  const Asset<Material>& plainMaterial() const override;
  virtual void paint(FlatMesh& mesh) const = 0;  // adds its triangles, in the object's own space
  void changed() { m_isStale = true; }

 private:
  const Mesh& mesh() const;

  mutable Mesh m_mesh;
  mutable Asset<Texture> m_texture;
  mutable bool m_isStale = true;
};
