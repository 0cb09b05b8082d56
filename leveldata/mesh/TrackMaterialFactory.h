// Finds the material for each type of road. Its scene object has one child for each `TrackMaterial`.
//
//   Ref<TrackMaterial> material = TrackMaterialFactory::GetMaterialOrAny(chunk.trackType);
#pragma once

#include <map>

#include "engine/scene/SceneSingleton.h"
#include "leveldata/mesh/TrackMaterial.h"

class TrackMaterialFactory : public SceneSingleton<TrackMaterialFactory> {
 public:
  static const Class description;

  // Searches the present children at every call. Answers none for a type without a material.
  static Ref<TrackMaterial> GetMaterial(TrackMaterialType type);
  // Answers another material when there is none of this type, so that the road is visible. None only without any material.
  static Ref<TrackMaterial> GetMaterialOrAny(TrackMaterialType type);

 private:
  using Materials = std::map<TrackMaterialType, Ref<TrackMaterial>>;
  static Materials materials();
};
