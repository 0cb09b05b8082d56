/*
 * Builds a vertical wall below each edge of the road, and the faces that close the space between
 * the walls. `GenerateMesh` calls the hooks before `build`, so the faces at a border go into the
 * mesh of the chunk that begins there. They read their place from the static `texture` that all
 * walls share: the end of the old walls, or 0 when walls follow another kind.
 */
#include "leveldata/mesh/SidewallMeshGeneratorWall.h"

#include "leveldata/mesh/TrackMaterial.h"

const Record SidewallMeshGeneratorWall::description =
    Record::of<SidewallMeshGeneratorWall, SidewallMeshGenerator>("SidewallMeshGeneratorWall")
        .field("sideWallHeight", &SidewallMeshGeneratorWall::sideWallHeight);

// False for none and for other kinds, because the cast then gives null. The heights are compared
// exactly.
bool SidewallMeshGeneratorWall::isAsHighAs(const MeshGenerator* other) const {
  const auto* wall = dynamic_cast<const SidewallMeshGeneratorWall*>(other);
  return wall && wall->sideWallHeight == sideWallHeight;
}

AtlasPart SidewallMeshGeneratorWall::part(const TrackMaterial& material) const {
  AtlasPart part = material.part(material.WallTextureRect);
  // A low wall shows the upper share of the picture instead of squeezing it: height 50 with a
  // minimum of 200 uses a quarter.
  if (sideWallHeight < material.WallTextureMinHeight)
    part.vEnd = part.vStart + (part.vEnd - part.vStart) * sideWallHeight / material.WallTextureMinHeight;
  return part;
}

void SidewallMeshGeneratorWall::OnEndGeneratorType(const MeshGenerator& next, const ChunkMesh& mesh) {
  // `mesh` belongs to the next chunk, so its first track point is where this wall ends.
  if (!isAsHighAs(&next)) addCap(mesh, TriangleOrder::Counterclockwise);
}

void SidewallMeshGeneratorWall::OnStartGeneratorType(const MeshGenerator* last, const ChunkMesh& mesh) {
  // The order is opposite to that of an end, so this face looks the other way.
  if (last && !isAsHighAs(last)) addCap(mesh, TriangleOrder::Clockwise);
}

void SidewallMeshGeneratorWall::addCap(const ChunkMesh& mesh, TriangleOrder order) const {
  const TrackPoint& point = mesh.trackPoints[0];
  const Vec3 down = point.normal * -sideWallHeight;
  const Vec3 toLeft = point.beyondLeft(offset_left), toRight = point.beyondRight(offset_right);
  const AtlasPart part = this->part(mesh.trackMaterial);
  const Vec2 top{part.u(texture.lastUVoffset), part.vStart}, bottom{top.x, part.vEnd};

  auto addFace = [&](Vec3 a, Vec3 b) {
    Rgba8 color = point.sidewallColor;
    mesh.builder.AddQuadNCT(
        {{a, color, top}, {b, color, top}, {b + down, color, bottom}, {a + down, color, bottom}}, order);
  };
  // The three faces meet at `leftSegment` and `rightSegment`, and together they close the whole
  // width.
  addFace(point.left + toLeft, point.leftSegment + toLeft);
  addFace(point.rightSegment + toRight, point.right + toRight);
  addFace(point.leftSegment + toLeft, point.rightSegment + toRight);
}

void SidewallMeshGeneratorWall::build(const ChunkMesh& mesh) {
  const TrackMaterial& material = mesh.trackMaterial;
  StripTexture strip = startStrip(mesh, MeshBuilder::SidewallWall, part(material), material.WallTextureLen);
  const AtlasPart& part = strip.part();
  const Vec3 down{0, -sideWallHeight, 0};  // vertical, even where the road leans

  for (const TrackPoint& point : mesh.trackPoints) {
    strip.nextRow();
    Vec3 left = point.left + point.beyondLeft(offset_left);
    Vec3 right = point.right + point.beyondRight(offset_right);
    Rgba8 color = point.sidewallColor;
    // The texture is turned: u goes along the road.
    Vec2 top{part.u(strip.offset()), part.vStart}, bottom{top.x, part.vEnd};
    // Up on the left, across, then down on the right: this order makes both walls visible from
    // outside.
    mesh.builder.addRow(
        {{left + down, color, bottom},
         {left, color, top},
         {right, color, top},
         {right + down, color, bottom}});
  }
}
