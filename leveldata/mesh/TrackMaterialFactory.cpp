/*
 * Looks up road materials by type among the children of the scene's factory object. Both lookups
 * build a new map at each call and search it; they differ only in their answer for a type without
 * an entry.
 */
#include "leveldata/mesh/TrackMaterialFactory.h"

const Class TrackMaterialFactory::description = Class::of<TrackMaterialFactory>("TrackMaterialFactory");

TrackMaterialFactory::Materials TrackMaterialFactory::materials() {
  Materials materials;
  Ref<TrackMaterialFactory> factory = Instance();
  if (!factory) {
    Console::error("No TrackMaterialFactory found!!");
    return materials;
  }
  for (const Ref<Object>& child : factory->object().children()) {
    Ref<TrackMaterial> material = child->get<TrackMaterial>();
    // The first child of a type wins: `emplace` keeps the entry that is there and answers false
    // for a later one, which is then reported and left out.
    if (!material)
      Console::error("The child '{}' doesn't contain an 'TrackMaterial' component", child->name());
    else if (!materials.emplace(material->type, material).second)
      Console::error(
          "Duplicated track material type '{}' in child '{}'", nameOf(material->type), child->name());
  }
  return materials;
}

Ref<TrackMaterial> TrackMaterialFactory::GetMaterial(TrackMaterialType type) {
  Materials all = materials();
  auto found = all.find(type);
  return found == all.end() ? nullptr : found->second;
}

Ref<TrackMaterial> TrackMaterialFactory::GetMaterialOrAny(TrackMaterialType type) {
  Materials all = materials();
  if (auto found = all.find(type); found != all.end()) return found->second;
  Console::error("There is no track material for '{}'", nameOf(type));
  // The map is ordered by the enum, so the substitute is the material with the lowest type: Snow
  // if present, else Water, and so on.
  return all.empty() ? nullptr : all.begin()->second;
}
