// The look of a road: the materials of its meshes, and where in one common atlas their textures lie.
// Rectangles are in texels, y counted down from the top; a texture length is the stretch of road that one
// pass covers.
#pragma once

#include "engine/render/Material.h"
#include "engine/scene/Component.h"
#include "leveldata/mesh/RoadTexture.h"
#include "leveldata/mesh/TrackMaterialType.h"

// A band along the outside of the road.
struct RoadShoulderTextureAttribute {
  Rect textureRect;
  float textureLen = 32;
  float shoulderWidth = 0;
  float angle = 0;  // degrees it rises outward
  bool isFlipX = false, isFlipY = false;

  static const Record description;
  Vec2 extent() const;  // outward and up
};

class TrackMaterial : public Component {
 public:
  static const Class description;

  int WAYPOINT_INTERPOLATION_RESOLUTION = 8;  // longest way between two track points
  float RIVER_MESH_WIDTH = 2;                 // between two vertices across a river
  TrackMaterialType type = TrackMaterialType::Snow;

  Asset<Material> material;       // of everything
  Asset<Material> otherMaterial;  // of the surface, if it is open
  bool isOpenRoadMaterial = false;

  float TextureWidth = 1024, TextureHeight = 1024;
  Rect FloorTextureRect{0, 32, 512, 64};
  float FloorTextureLen = 32;
  std::vector<RoadShoulderTextureAttribute> leftRoadShoulder, rightRoadShoulder;  // from the road outward
  Rect WallTextureRect{0, 257, 254, 256};
  float WallTextureLen = 128;
  float WallTextureMinHeight = 200;  // lower walls show less of the texture
  Rect CaveTextureRect{0, 160, 512, 64};
  float CaveTextureLen = 32;
  float CaveTextureWall = 0.25f;  // share of the texture that each wall gets; the roof gets the rest
  Rect HillTextureRect{257, 273, 254, 94};
  float HillTextureLen = 128;
  float HillTextureMinHeight = 200;
  Rect BigCaveTextureRect{0, 160, 512, 64};
  float BigCaveTextureLen = 32;
  float BigCaveTextureWall = 0.25f;

  virtual void DynamicMaterial() {}  // every frame, for each chunk that shows it

  const Asset<Material>& surfaceMaterial() const { return isOpenRoadMaterial ? otherMaterial : material; }
  AtlasPart part(const Rect& texels) const;
  float rowsPerPass(float textureLength, int trackPointsPerRow = 1) const;
};
