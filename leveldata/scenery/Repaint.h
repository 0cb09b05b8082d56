// Gives a material another picture and colour as long as it is there, and so all that shows it: the roads of one level.
//
//   <Repaint material="Materials/Roads/Snow" picture="Textures/Snow/Dawn"/>
#pragma once

#include "engine/render/Material.h"
#include "engine/render/Texture.h"
#include "engine/scene/Component.h"

class Repaint final : public Component {
 public:
  static const Class description;

  Asset<Material> material;
  Asset<Texture> picture;  // none: it keeps its own
  Rgba colour;

  void onEnabled() override;
  void onDisabled() override;

 private:
  void exchange();  // what the material shows and what this holds
};
