// Lets the texture of a material flow, as water and clouds do.
#pragma once

#include "engine/render/Material.h"
#include "engine/scene/Component.h"

class OstrunUVAnim : public Component {
 public:
  static const Class description;

  Vec2 offsetSpeed{1};  // textures a second
  Vec2 offsetMin{-1}, offsetMax{1};

  const Asset<Material>& animMaterial() const { return m_material; }
  void SetMaterial(Asset<Material> material);
  bool CheckMaterial() const;  // true when it has no texture to move
  void Init();
  static float GetOffset(float offset, float min, float max);  // one step back into its range

  void onFirstFrame() override;
  void onFrame() override;
  void onDestroyed() override;

 private:
  Asset<Material> m_material;  // without one, that of the renderer on this object
  Vec2 defOffset{0}, currOffset{0};
};
