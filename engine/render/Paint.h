// Shows a figure in the colours of another palette while the component is enabled. On a copy it makes another rank of
// enemies. On a part that is switched on and off it makes a golden armour.
//
//   <copy of="Figures/Imp"><Paint palette="Palettes/Frost"/></copy>
//   <object tag="GoldDress" active="false"><Paint palette="Palettes/Gold" figure=".."/></object>
#pragma once

#include "engine/render/MeshRenderer.h"
#include "engine/render/Palette.h"
#include "engine/scene/Object.h"

class Paint : public Component {
 public:
  static const Class description;

  const Asset<Palette>& palette() const { return m_palette; }
  void setPalette(Asset<Palette> palette);  // none gives the figure its own colours back
  Ref<Object> figure;                       // if none, the object of this component

  void onEnabled() override { apply(); }
  void onDisabled() override { takeOff(); }

 private:
  void apply();
  void takeOff();

  struct Part {
    Ref<MeshRenderer> renderer;
    Asset<Mesh> before, painted;
  };
  Asset<Palette> m_palette;
  std::vector<Part> m_parts;
};
