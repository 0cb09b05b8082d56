// The looks of all roads: a scene object with one child for each `TrackMaterial`.
//
//   Ref<TrackMaterial> material = TrackMaterialFactory::GetMaterialOrAny(chunk.trackType);
#pragma once

#include <map>

#include "engine/scene/SceneSingleton.h"
#include "leveldata/mesh/TrackMaterial.h"

class TrackMaterialFactory : public SceneSingleton<TrackMaterialFactory> {
 public:
  static const Class description;

  // Looks at the children at every call, so materials may come and go. None for a look that has no child.
  static Ref<TrackMaterial> GetMaterial(TrackMaterialType type);
  // A road in the wrong look beats none at all. None only when there is no material whatever.
  static Ref<TrackMaterial> GetMaterialOrAny(TrackMaterialType type);

 private:
  using Materials = std::map<TrackMaterialType, Ref<TrackMaterial>>;
  static Materials materials();
};
