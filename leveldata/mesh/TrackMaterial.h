// The look of a road: the materials of its meshes, and the places of their textures in one picture, the atlas.
// Rectangles are in pixels of the atlas; y is 0 at its top. A texture length is the length of the texture on the road.
#pragma once

#include "engine/render/Material.h"
#include "engine/scene/Component.h"
#include "leveldata/mesh/RoadTexture.h"
#include "leveldata/mesh/TrackMaterialType.h"

// A band along an edge of the road.
struct RoadShoulderTextureAttribute {
  Rect textureRect;
  float textureLen = 32;
  float shoulderWidth = 0;
  float angle = 0;  // degrees by which it rises outward
  bool isFlipX = false, isFlipY = false;

  static const Record description;
  Vec2 extent() const;  // its width and height
};

class TrackMaterial : public Component {
 public:
  static const Class description;

  int WAYPOINT_INTERPOLATION_RESOLUTION = 8;  // the greatest distance between two track points
  float RIVER_MESH_WIDTH = 2;                 // distance between two vertices of a river
  TrackMaterialType type = TrackMaterialType::Snow;

  Asset<Material> material;       // for all meshes
  Asset<Material> otherMaterial;  // for the surface, when `isOpenRoadMaterial` is set
  bool isOpenRoadMaterial = false;

  float TextureWidth = 1024, TextureHeight = 1024;
  Rect FloorTextureRect{0, 32, 512, 64};
  float FloorTextureLen = 32;
  // The nearest to the road first.
  std::vector<RoadShoulderTextureAttribute> leftRoadShoulder, rightRoadShoulder;
  Rect WallTextureRect{0, 257, 254, 256};
  float WallTextureLen = 128;
  float WallTextureMinHeight = 200;  // a lower wall shows only the upper part of the texture
  Rect CaveTextureRect{0, 160, 512, 64};
  float CaveTextureLen = 32;
  float CaveTextureWall = 0.25f;  // the part of the texture for each wall; the roof gets the rest
  Rect HillTextureRect{257, 273, 254, 94};
  float HillTextureLen = 128;
  float HillTextureMinHeight = 200;
  Rect BigCaveTextureRect{0, 160, 512, 64};
  float BigCaveTextureLen = 32;
  float BigCaveTextureWall = 0.25f;

  virtual void DynamicMaterial() {}  // each chunk with this material calls it every frame

  const Asset<Material>& surfaceMaterial() const { return isOpenRoadMaterial ? otherMaterial : material; }
  AtlasPart part(const Rect& texels) const;
  float rowsPerPass(float textureLength, int trackPointsPerRow = 1) const;
};
