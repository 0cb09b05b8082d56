/*
 * Reads named colours, and paints a mesh by running its recipe again with them. The results are
 * kept by path, so renderers with the same mesh share one.
 */
#include "engine/render/Palette.h"

#include "engine/animation/XmlAttributes.h"
#include "engine/render/Mesh.h"
#include "engine/render/solids/MeshRecipe.h"

std::shared_ptr<Palette> Palette::read(const AssetFile& file) {
  XmlFile xml(file.file.string(), file.text());
  auto palette = std::make_shared<Palette>();
  XmlAttributes has(xml, xml.root());
  std::string like;
  has.read("like", like);
  // The model's colours go in first, so that the attributes below replace those of the same name.
  if (auto model = like.empty() ? nullptr : Resources::load<Palette>(like)) palette->colours = model->colours;
  for (pugi::xml_attribute colour : xml.root().attributes())
    if (colour.name() != std::string_view("like")) has.read(colour.name(), palette->colours[colour.name()]);
  return palette;
}

const Rgba* Palette::find(const std::string& name) const {
  auto found = colours.find(name);
  return found == colours.end() ? nullptr : &found->second;
}

Asset<Mesh> Palette::painted(const Asset<Mesh>& mesh) const {
  if (!mesh || mesh->path.empty()) return mesh;  // made at run time
  auto& painted = m_painted[mesh->path];
  if (painted) return painted;
  auto file = Resources::find<Mesh>(mesh->path);
  if (!file) return mesh;
  auto fresh = std::make_shared<Mesh>();
  fresh->path = mesh->path;
  MeshRecipe::read(*file, *fresh, this, mesh.get());
  // When no colour differs, the mesh itself is kept: callers can tell that nothing changed, and
  // the recipe need not run again.
  return painted = fresh->colours() == mesh->colours() ? mesh : fresh;
}
