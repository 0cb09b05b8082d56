// Shows a figure in the colours of another palette, for as long as it is switched on: a rank of enemies, a rival, or
// on an object that comes and goes, a golden armour.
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
  void setPalette(Asset<Palette> palette);  // none: its own colours
  Ref<Object> figure;                       // without one, its own object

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
