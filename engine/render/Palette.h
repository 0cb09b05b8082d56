// Colours with names. Meshes use the names, so another palette changes the colours of a whole figure.
//
//   <palette skin="#ffd2a0" cloth="#c92c24" trim="#ffc83a"/>
//
// The mesh "Figures/Monk/Arm" finds its colours in the palette "Figures/Monk", unless a `Paint` gives it another.
#pragma once

#include <map>

#include "engine/storage/Resources.h"

struct Mesh;

struct Palette : Resource {
  static constexpr const char* extensions[] = {".palette"};
  static std::shared_ptr<Palette> read(const AssetFile& file);

  std::map<std::string, Rgba> colours;
  const Rgba* find(const std::string& name) const;  // none when there is no colour of that name

  // The same mesh in the colours of this palette. A colour that is missing here stays as it was.
  Asset<Mesh> painted(const Asset<Mesh>& mesh) const;

 private:
  mutable std::map<std::string, Asset<Mesh>> m_painted;  // by path
};
