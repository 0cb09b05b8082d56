// The looks of all roads: a scene object with one child for each `TrackMaterial`.
//
//   Ref<TrackMaterial> material = TrackMaterialFactory::GetMaterialOrAny(chunk.trackType);
#pragma once

#include "leveldata/mesh/TrackMaterial.h"

class TrackMaterialFactory : public Component {
 public:
  static const Class description;

  static Ref<TrackMaterialFactory> Instance();  // that of the scene; none, and logged, where there is none
  static bool IsInitialized();                  // known already
  static bool IsAvailable();
  static void Dispose();

  // Looks at the children at every call, so materials may come and go. None for a look that has no child.
  static Ref<TrackMaterial> GetMaterial(TrackMaterialType type);
  // A road in the wrong look beats none at all. None only when there is no material whatever.
  static Ref<TrackMaterial> GetMaterialOrAny(TrackMaterialType type);

  void onCreated() override;

 private:
  using Materials = std::map<TrackMaterialType, Ref<TrackMaterial>>;
  static Materials materials();
};
