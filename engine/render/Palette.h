// Colours by name: meshes ask for "skin" and "cloth", and a figure gets others by another palette.
//
//   <palette skin="#ffd2a0" cloth="#c92c24" trim="#ffc83a"/>
//
// A mesh takes what it names from the palette of its folder, "Figures/Monk" for "Figures/Monk/Arm", unless its figure is
// painted otherwise.
#pragma once

#include <map>

#include "engine/storage/Resources.h"

struct Mesh;

struct Palette : Resource {
  static constexpr const char* extensions[] = {".palette"};
  static std::shared_ptr<Palette> read(const AssetFile& file);

  std::map<std::string, Rgba> colours;
  const Rgba* find(const std::string& name) const;  // none when it lacks one

  // The same mesh in these colours; where they lack one, it keeps its own.
  Asset<Mesh> painted(const Asset<Mesh>& mesh) const;

 private:
  mutable std::map<std::string, Asset<Mesh>> m_painted;  // by path
};
