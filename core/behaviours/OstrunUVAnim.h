// Moves the texture of a material at a constant speed, for water and clouds.
#pragma once

#include "engine/render/Material.h"
#include "engine/scene/Component.h"

class OstrunUVAnim : public Component {
 public:
  static const Class description;

  Vec2 offsetSpeed{1};  // in widths and heights of the texture, a second
  Vec2 offsetMin{-1}, offsetMax{1};

  const Asset<Material>& animMaterial() const { return m_material; }
  void SetMaterial(Asset<Material> material);
  bool CheckMaterial() const;  // true when it has no texture to move
  void Init();
  static float GetOffset(float offset, float min, float max);  // moves an offset outside the range back by 1

  void onFirstFrame() override;
  void onFrame() override;
  void onDestroyed() override;

 private:
  Asset<Material> m_material;  // if none, the material of the renderer on the same object
  Vec2 defOffset{0}, currOffset{0};
};
