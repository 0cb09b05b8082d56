/*
 * Converts the values of a material into what the mesh generators use: pixels into atlas
 * coordinates, width and angle into an offset, and a length on the road into rows. The tables
 * connect its fields and type names with their text.
 */
#include "leveldata/mesh/TrackMaterial.h"

#include <cmath>

#include "engine/scene/Class.h"

// The argument only selects this overload by its type. The table is made once, at the first call.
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
        .FIELDS(
            RoadShoulderTextureAttribute, textureRect, textureLen, shoulderWidth, angle, isFlipX, isFlipY);

const Class TrackMaterial::description =
    Class::of<TrackMaterial>("TrackMaterial")
        .FIELDS(
            TrackMaterial, WAYPOINT_INTERPOLATION_RESOLUTION, RIVER_MESH_WIDTH, type, material, otherMaterial,
            isOpenRoadMaterial, TextureWidth, TextureHeight, FloorTextureRect, FloorTextureLen,
            leftRoadShoulder, rightRoadShoulder, WallTextureRect, WallTextureLen, WallTextureMinHeight,
            CaveTextureRect, CaveTextureLen, CaveTextureWall, HillTextureRect, HillTextureLen,
            HillTextureMinHeight, BigCaveTextureRect, BigCaveTextureLen, BigCaveTextureWall);

// Angle 0 is flat, and a positive one rises outward: 30 degrees and width 2 give about (1.73, 1).
Vec2 RoadShoulderTextureAttribute::extent() const {
  float radians = angle * kPi / 180;
  return Vec2(std::cos(radians), std::sin(radians)) * shoulderWidth;
}

// Pixel rows count from the top but v from the bottom, so `vStart` is the upper edge. With x 0,
// width 256 and an atlas 1024 wide, u goes from 0 to 255 / 1024.
AtlasPart TrackMaterial::part(const Rect& texels) const {
  // One pixel smaller, so that the neighbours in the atlas are not visible at the edges.
  return {texels.x / TextureWidth, (texels.x + texels.width - 1) / TextureWidth, 1 - texels.y / TextureHeight,
          1 - (texels.y + texels.height - 1) / TextureHeight};
}

// Rounded up, so that the texture reaches its end exactly at a row: length 25 with 10 for each row
// gives 3. The length must not be 0, because `advance` divides by the result.
float TrackMaterial::rowsPerPass(float textureLength, int trackPointsPerRow) const {
  return std::ceil(textureLength / float(trackPointsPerRow * WAYPOINT_INTERPOLATION_RESOLUTION));
}
