#include "leveldata/mesh/SidewallMeshGenerator.h"

#include <cmath>

#include "leveldata/mesh/TrackMaterial.h"

const Record SidewallMeshGenerator::description = Record::of<SidewallMeshGenerator>("SidewallMeshGenerator");

const Record SidewallMeshGeneratorWall::description =
    Record::of<SidewallMeshGeneratorWall, SidewallMeshGenerator>("SidewallMeshGeneratorWall")
        .field("sideWallHeight", &SidewallMeshGeneratorWall::sideWallHeight);

const Record SidewallMeshGeneratorHill::description =
    Record::of<SidewallMeshGeneratorHill, SidewallMeshGenerator>("SidewallMeshGeneratorHill")
        .field("sideWallLength", &SidewallMeshGeneratorHill::sidewallLength)
        .field("sideWallAngle", &SidewallMeshGeneratorHill::sidewallAngle);

const Record SidewallMeshGeneratorCave::description =
    Record::of<SidewallMeshGeneratorCave, SidewallMeshGenerator>("SidewallMeshGeneratorCave")
        .field("roofWidthPercent", &SidewallMeshGeneratorCave::roofWidthPercent)
        .field("roofHeight", &SidewallMeshGeneratorCave::roofHeight)
        .field("isTopCenter", &SidewallMeshGeneratorCave::isTopCenter);

const Family SidewallMeshGenerator::family = Family::of<SidewallMeshGenerator>()
                                                 .member<SidewallMeshGenerator>(0, "无")
                                                 .member<SidewallMeshGeneratorWall>(1, "墙壁")
                                                 .member<SidewallMeshGeneratorCave>(2, "洞穴")
                                                 .member<SidewallMeshGeneratorEmpty>(3, "空")
                                                 .member<SidewallMeshGeneratorHill>(4, "山坡");

RunningTexture SidewallMeshGeneratorWall::texture;
RunningTexture SidewallMeshGeneratorHill::texture;
RunningTexture SidewallMeshGeneratorCave::texture;

// Wall

bool SidewallMeshGeneratorWall::isAsHighAs(const MeshGenerator* other) const {
  const auto* wall = dynamic_cast<const SidewallMeshGeneratorWall*>(other);
  return wall && wall->sideWallHeight == sideWallHeight;
}

AtlasPart SidewallMeshGeneratorWall::part(const TrackMaterial& material) const {
  AtlasPart part = material.part(material.WallTextureRect);
  if (sideWallHeight < material.WallTextureMinHeight)
    part.vEnd = part.vStart + (part.vEnd - part.vStart) * sideWallHeight / material.WallTextureMinHeight;
  return part;
}

void SidewallMeshGeneratorWall::OnEndGeneratorType(const MeshGenerator& next, const ChunkMesh& mesh) {
  if (!isAsHighAs(&next)) addCap(mesh, TriangleOrder::Counterclockwise);
}

void SidewallMeshGeneratorWall::OnStartGeneratorType(const MeshGenerator* last, const ChunkMesh& mesh) {
  if (!dynamic_cast<const SidewallMeshGeneratorWall*>(last)) texture.restart();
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
  addFace(point.left + toLeft, point.leftSegment + toLeft);
  addFace(point.rightSegment + toRight, point.right + toRight);
  addFace(point.leftSegment + toLeft, point.rightSegment + toRight);
}

void SidewallMeshGeneratorWall::build(const ChunkMesh& mesh) {
  const TrackMaterial& material = mesh.trackMaterial;
  StripTexture strip(texture, part(material), material.rowsPerPass(material.WallTextureLen),
                     mesh.trackPoints.size());
  const AtlasPart& part = strip.part();
  const Vec3 down{0, -sideWallHeight, 0};  // whatever way the road leans

  mesh.builder.startStrip(MeshBuilder::SidewallWall);
  for (const TrackPoint& point : mesh.trackPoints) {
    strip.nextRow();
    Vec3 left = point.left + point.beyondLeft(offset_left);
    Vec3 right = point.right + point.beyondRight(offset_right);
    Rgba8 color = point.sidewallColor;
    Vec2 top{part.u(strip.offset()), part.vStart}, bottom{top.x, part.vEnd};  // the texture lies on its side
    mesh.builder.addRow({{left + down, color, bottom},
                         {left, color, top},
                         {right, color, top},
                         {right + down, color, bottom}});
  }
}

// Hill

void SidewallMeshGeneratorHill::OnStartGeneratorType(const MeshGenerator* last, const ChunkMesh&) {
  const auto* lastHill = dynamic_cast<const SidewallMeshGeneratorHill*>(last);
  if (!lastHill) texture.restart();
  sidewallLengthFrom = lastHill ? lastHill->sidewallLength : sidewallLength;
}

void SidewallMeshGeneratorHill::build(const ChunkMesh& mesh) {
  const TrackMaterial& material = mesh.trackMaterial;
  StripTexture strip(texture, material.part(material.HillTextureRect),
                     material.rowsPerPass(material.HillTextureLen), mesh.trackPoints.size());
  const AtlasPart& part = strip.part();
  const float radians = sidewallAngle * kPi / 180;
  const Vec2 outward{std::cos(radians), std::sin(radians)};
  const float growth = (sidewallLength - sidewallLengthFrom) / float(mesh.trackPoints.size() - 1);

  mesh.builder.startStrip(MeshBuilder::SidewallHill);
  for (std::size_t i = 0; i < mesh.trackPoints.size(); ++i) {
    const TrackPoint& point = mesh.trackPoints[i];
    strip.nextRow();
    Vec2 bank = outward * (sidewallLengthFrom + float(i) * growth);
    Rgba8 color = point.sidewallColor;

    RoadVertex row[] = {
        strip.vertex(point.left + point.beyondLeft(offset_left + bank), color, part.uEnd),
        strip.vertex(point.left + point.beyondLeft(offset_left), color, part.uStart),
        strip.vertex(point.right + point.beyondRight(offset_right), color, part.uStart),
        strip.vertex(point.right + point.beyondRight(offset_right + bank), color, part.uEnd),
    };
    row[0].uv2.x = row[2].uv2.x = part.uEnd * 0.5f;  // the second set runs on from one bank to the other
    mesh.builder.addRow(row);
  }
}

// Cave

void SidewallMeshGeneratorCave::OnStartGeneratorType(const MeshGenerator* last, const ChunkMesh&) {
  if (!dynamic_cast<const SidewallMeshGeneratorCave*>(last)) texture.restart();
}

void SidewallMeshGeneratorCave::build(const ChunkMesh& mesh) {
  const TrackMaterial& material = mesh.trackMaterial;
  StripTexture strip(texture, material.part(material.CaveTextureRect),
                     material.rowsPerPass(material.CaveTextureLen), mesh.trackPoints.size());
  const Vec2 ridgeShift = isTopCenter ? Vec2(0) : (offset_right - offset_left) * 0.5f;

  mesh.builder.startStrip(MeshBuilder::SharedQuads4);
  for (const TrackPoint& point : mesh.trackPoints) {
    strip.nextRow();
    float inward = point.width() * (1 - roofWidthPercent) * 0.5f;
    Vec3 topLeft = point.left + point.beyondLeft({-inward, point.height});
    Vec3 topRight = point.right + point.beyondRight({-inward, point.height});
    Vec3 toLeft = point.beyondLeft(offset_left), toRight = point.beyondRight(offset_right);
    Vec3 ridge =
        topLeft + (topRight - topLeft) * 0.5f + point.normal * roofHeight + point.beyondRight(ridgeShift);

    addVaultRow(mesh.builder, strip, material.CaveTextureWall, point.sidewallColor,
                {point.right + toRight, topRight + toRight, ridge, topLeft + toLeft, point.left + toLeft});
  }
}
