#include "leveldata/mesh/TrackMaterial.h"

#include <cmath>

#include "engine/scene/Class.h"

const Names& names(TrackMaterialType) {
  static const Names table{
      {"Snow", TrackMaterialType::Snow},
      {"Water", TrackMaterialType::Water},
      {"River", TrackMaterialType::River},
      {"shibancaodi", TrackMaterialType::shibancaodi},
      {"tiegui", TrackMaterialType::tiegui}};
  return table;
}

const Record RoadShoulderTextureAttribute::description =
    Record::of<RoadShoulderTextureAttribute>("RoadShoulderTextureAttribute")
        .field("textureRect", &RoadShoulderTextureAttribute::textureRect)
        .field("textureLen", &RoadShoulderTextureAttribute::textureLen)
        .field("shoulderWidth", &RoadShoulderTextureAttribute::shoulderWidth)
        .field("angle", &RoadShoulderTextureAttribute::angle)
        .field("isFlipX", &RoadShoulderTextureAttribute::isFlipX)
        .field("isFlipY", &RoadShoulderTextureAttribute::isFlipY);

const Class TrackMaterial::description =
    Class::of<TrackMaterial>("TrackMaterial")
        .field("WAYPOINT_INTERPOLATION_RESOLUTION", &TrackMaterial::WAYPOINT_INTERPOLATION_RESOLUTION)
        .field("RIVER_MESH_WIDTH", &TrackMaterial::RIVER_MESH_WIDTH)
        .field("type", &TrackMaterial::type)
        .field("material", &TrackMaterial::material)
        .field("otherMaterial", &TrackMaterial::otherMaterial)
        .field("isOpenRoadMaterial", &TrackMaterial::isOpenRoadMaterial)
        .field("TextureWidth", &TrackMaterial::TextureWidth)
        .field("TextureHeight", &TrackMaterial::TextureHeight)
        .field("FloorTextureRect", &TrackMaterial::FloorTextureRect)
        .field("FloorTextureLen", &TrackMaterial::FloorTextureLen)
        .field("leftRoadShoulder", &TrackMaterial::leftRoadShoulder)
        .field("rightRoadShoulder", &TrackMaterial::rightRoadShoulder)
        .field("WallTextureRect", &TrackMaterial::WallTextureRect)
        .field("WallTextureLen", &TrackMaterial::WallTextureLen)
        .field("WallTextureMinHeight", &TrackMaterial::WallTextureMinHeight)
        .field("CaveTextureRect", &TrackMaterial::CaveTextureRect)
        .field("CaveTextureLen", &TrackMaterial::CaveTextureLen)
        .field("CaveTextureWall", &TrackMaterial::CaveTextureWall)
        .field("HillTextureRect", &TrackMaterial::HillTextureRect)
        .field("HillTextureLen", &TrackMaterial::HillTextureLen)
        .field("HillTextureMinHeight", &TrackMaterial::HillTextureMinHeight)
        .field("BigCaveTextureRect", &TrackMaterial::BigCaveTextureRect)
        .field("BigCaveTextureLen", &TrackMaterial::BigCaveTextureLen)
        .field("BigCaveTextureWall", &TrackMaterial::BigCaveTextureWall);

Vec2 RoadShoulderTextureAttribute::extent() const {
  float radians = angle * kPi / 180;
  return Vec2(std::cos(radians), std::sin(radians)) * shoulderWidth;
}

AtlasPart TrackMaterial::part(const Rect& texels) const {
  // One pixel smaller, so that the neighbours in the atlas are not visible at the edges.
  return {texels.x / TextureWidth, (texels.x + texels.width - 1) / TextureWidth, 1 - texels.y / TextureHeight,
          1 - (texels.y + texels.height - 1) / TextureHeight};
}

float TrackMaterial::rowsPerPass(float textureLength, int trackPointsPerRow) const {
  return std::ceil(textureLength / float(trackPointsPerRow * WAYPOINT_INTERPOLATION_RESOLUTION));
}
