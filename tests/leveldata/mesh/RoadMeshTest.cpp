/*
 * Builds small roads and compares the generated floors, shoulders, walls, banks, caves and water
 * with positions, normals and texture coordinates worked out in advance. Each generator gets a
 * builder, the track points and the material, and may also get the generator of the chunk before,
 * from which it takes over a running texture, a bank's length or the need to close a wall. The
 * fixture clears the builder before each run, so the checks see one chunk at a time. Generators
 * keep their state between runs, so the order of the builds within a test matters.
 */
#include "leveldata/mesh/ExtraSidewallMeshGenerator.h"
#include "leveldata/mesh/RoadShoulderMeshGenerator.h"
#include "leveldata/mesh/SidewallMeshGeneratorCave.h"
#include "leveldata/mesh/SidewallMeshGeneratorHill.h"
#include "leveldata/mesh/SidewallMeshGeneratorWall.h"
#include "leveldata/mesh/TrackMaterialWater.h"
#include "leveldata/mesh/TrackMeshGeneratorDefault.h"
#include "leveldata/mesh/TrackMeshGeneratorWater.h"
#include "tests/support/EngineTest.h"
#include "tests/support/Waypoints.h"

namespace {

using testing::Each;
using testing::ElementsAre;
using testing::FloatNear;

constexpr Rgba8 kRed{255, 0, 0, 255};

// A flat road along z with a track point every 8 units.
std::vector<TrackPoint> straightRoad(int count, float halfWidth = 10) {
  std::vector<TrackPoint> points;
  for (int i = 0; i < count; ++i) {
    TrackWaypoint waypoint;
    waypoint.position = {0, 0, i * 8.f};
    waypoint.halfWidth = halfWidth;
    // Puts the inner profile points halfway to the edges: with a half width of 10 the points lie
    // at -10, -5, 5 and 10.
    waypoint.leftSegment = {-halfWidth / 2, 0}, waypoint.rightSegment = {halfWidth / 2, 0};
    points.emplace_back(waypoint);
  }
  return points;
}

class RoadMeshTest : public EngineTest {
 protected:
  RoadMeshTest() {
    material.TextureWidth = material.TextureHeight = 1;  // texture coordinates from 0 to 1
    material.FloorTextureRect = material.WallTextureRect = material.HillTextureRect =
        material.CaveTextureRect = material.BigCaveTextureRect = {0, 0, 2, 2};
  }

  // The last generator stands for the chunk before; null means that the road begins here.
  void build(MeshGenerator& generator, std::span<const TrackPoint> points, MeshGenerator* last = nullptr) {
    builder.CreateNewMesh();
    generator.GenerateMesh({builder, points, material}, last);
  }

  // The normals of all faces that have an area.
  std::vector<Vec3> faces() const {
    std::vector<Vec3> normals;
    for (std::size_t i = 0; i < builder.triangles.size(); i += 3) {
      auto corner = [&](int k) { return builder.vertices.at(builder.triangles[i + k]); };
      Vec3 normal = normalized(glm::cross(corner(1) - corner(0), corner(2) - corner(0)));
      // Triangles without an area have no direction. They occur where rows are filled up with
      // repeated vertices.
      if (normal != Vec3(0)) normals.push_back(normal);
    }
    return normals;
  }

  // A texture coordinate of the first vertex of each row.
  std::vector<float> rows(int width, float Vec2::*coordinate, const std::vector<Vec2>& set) const {
    std::vector<float> values;
    // The width is the number of vertices in a row, so this steps from row to row.
    for (std::size_t i = 0; i < set.size(); i += width) values.push_back(set[i].*coordinate);
    return values;
  }

  void expectVertices(std::initializer_list<Vec3> vertices) const {
    // A wrong number of vertices ends this helper alone, before the loop could read past the list;
    // the calling test goes on.
    ASSERT_EQ(builder.vertices.size(), vertices.size());
    for (std::size_t i = 0; i < vertices.size(); ++i) {
      SCOPED_TRACE(fmt::format("vertex {}", i));
      expectNear(builder.vertices[i], vertices.begin()[i]);
    }
  }

  TrackMaterialWater& material = Object::create("Material").add<TrackMaterialWater>();
  MeshBuilder builder;
};

// From each track point to the next one, this road turns and leans over by a right angle.
std::vector<TrackPoint> rolledAndBentRoad() {
  TrackWaypoint flat, rolled, turned;
  flat.rotation = Quat::none(), flat.halfWidth = 4;
  // The roll turns right into up: the left edge, 4 to the left of (0, -4, 8), ends up 4 below it
  // at (0, -8, 8).
  rolled.position = {0, -4, 8}, rolled.rotation = Quat::fromEuler({0, 0, 90}), rolled.halfWidth = 4;
  // Heading right puts the left edge further along z: 8 + 8 = 16.
  turned.position = {8, -4, 8}, turned.rotation = Quat::fromEuler({0, 90, 0}), turned.halfWidth = 8;
  std::vector<TrackPoint> points;
  for (TrackWaypoint* waypoint : {&flat, &rolled, &turned}) {
    waypoint->leftSegment = {-1, -4}, waypoint->rightSegment = {1, -4};
    points.emplace_back(*waypoint);
  }
  return points;
}

TEST_F(RoadMeshTest, TextureRunsThereAndBackAndOnIntoTheNextChunk) {
  TrackMeshGeneratorDefault first, second;
  TrackMeshGeneratorWater water;
  build(first, straightRoad(7));
  EXPECT_EQ(builder.vertices.size(), 28u);
  // Seven rows leave six gaps, each with three quads of two triangles.
  EXPECT_EQ(builder.triangles.size(), 3u * 6 * 6);
  EXPECT_THAT(faces(), Each(kUp));
  auto v = [&] { return rows(4, &Vec2::y, builder.uvs); };
  // Each step of 8 units takes a quarter of the texture. At 0 the direction turns round, so that
  // the picture is mirrored there instead of jumping.
  EXPECT_THAT(v(), ElementsAre(1, 0.75, 0.5, 0.25, 0, 0.25, 0.5));

  // The first chunk ended at 0.5 on its way up, so both the value and the direction are carried
  // over.
  build(second, straightRoad(5), &first);
  EXPECT_THAT(v(), ElementsAre(0.5, 0.75, 1, 0.75, 0.5)) << "begins where the other ended";
  EXPECT_THAT(rows(4, &Vec2::y, builder.uv2s), ElementsAre(0.5, 0.75, 0.5, 0.25, 0)) << "once over the chunk";

  build(first, straightRoad(2), &water);
  EXPECT_THAT(v(), ElementsAre(1, 0.75)) << "afresh after another kind";

  RunningTexture fine;
  // The expected 0.5 fits 200 steps to a pass: 300 steps lead from 1 down to 0 and halfway up
  // again. Getting stuck at a turn would leave a value near 0 or 1.
  for (int i = 0; i < 300; ++i) fine.advance(200);
  EXPECT_NEAR(fine.lastUVoffset, 0.5f, 0.02f) << "short steps get away from both ends";
}

TEST_F(RoadMeshTest, TextureSpreadsOverTheProfile) {
  TrackMeshGeneratorDefault track;
  build(track, straightRoad(2));
  std::vector<float> across;
  for (int i = 0; i < 4; ++i) across.push_back(builder.uvs[i].x);
  // Shares of the width of 20: the inner points lie 5 and 15 from the left edge.
  EXPECT_THAT(across, ElementsAre(0, 0.25, 0.75, 1));
}

// All numbers are worked out by hand. One pass of each texture is 20 long, so it takes three rows, 8 apart.
TEST_F(RoadMeshTest, RolledAndBentRoad) {
  const std::vector<TrackPoint> road = rolledAndBentRoad();
  auto isThird = [](float thirds) { return FloatNear(thirds / 3, 1e-4); };
  // 20 / 8 is 2.5, which is taken as three whole steps, so the texture falls by a third from row
  // to row.
  auto runsDown = ElementsAre(isThird(3), isThird(2), isThird(1));

  TrackMeshGeneratorDefault track;
  material.FloorTextureLen = 20;
  build(track, road);
  expectVertices(
      {{-4, 0, 0},
       {-1, -4, 0},
       {1, -4, 0},
       {4, 0, 0},  // flat
       {0, -8, 8},
       {4, -5, 8},
       {4, -3, 8},
       {0, 0, 8},  // standing on its left edge
       {8, -4, 16},
       {8, -8, 9},
       {8, -8, 7},
       {8, -4, 0}});  // heading right
  EXPECT_THAT(rows(4, &Vec2::y, builder.uvs), runsDown);
  std::vector<float> bands;
  for (const Vec2& uv : builder.uvs) bands.push_back(uv.x);
  // Edges lie 5 from the profile points of their own row, and 9 from those of the row before.
  const auto first = FloatNear(5.f / 12, 1e-4), second = FloatNear(7.f / 12, 1e-4),
             later = FloatNear(0.45, 1e-4), latest = FloatNear(0.55, 1e-4);
  // The middle section is 2 wide. The first row gives 5 and 7 out of 5 + 2 + 5 = 12; the later
  // ones give 9 and 11 out of 9 + 2 + 9 = 20.
  EXPECT_THAT(bands, ElementsAre(0, first, second, 1, 0, later, latest, 1, 0, later, latest, 1));

  const RoadShoulderTextureAttribute flat{.textureRect = {0, 0, 2, 2}, .textureLen = 20, .shoulderWidth = 2};
  material.leftRoadShoulder = material.rightRoadShoulder = {flat, flat};
  // The outer band on the left stands upright and is 1 high, while both bands on the right lie
  // flat.
  material.leftRoadShoulder[1].angle = 90;
  material.leftRoadShoulder[1].shoulderWidth = 1;
  RoadShoulders shoulders = RoadShoulders::of(material);
  RoadShoulderMeshGeneratorDefult shoulder;
  auto buildBand = [&](int band) {
    shoulder.SetRoadShoulderAttribute(shoulders.bands[band]);
    // The shoulder is passed as its own predecessor, since one generator builds the bands in turn.
    // The texture must still start at 1 for each of them.
    build(shoulder, road, &shoulder);
    EXPECT_THAT(rows(2, &Vec2::y, builder.uvs), runsDown) << "each band begins anew";
  };
  // Bands 0 and 1 belong to the left side and 3 is the outer one on the right. Outward follows the
  // lean of the road: on the rolled point the left shoulder goes down from -8 to -10.
  buildBand(0);
  expectVertices({{-6, 0, 0}, {-4, 0, 0}, {0, -10, 8}, {0, -8, 8}, {8, -4, 18}, {8, -4, 16}});
  // Starts where band 0 ended and rises by 1 along the road's own up, which on the rolled point
  // leads to x = -1.
  buildBand(1);
  expectVertices({{-6, 1, 0}, {-6, 0, 0}, {-1, -10, 8}, {0, -10, 8}, {8, -3, 18}, {8, -4, 18}});
  buildBand(3);
  expectVertices({{6, 0, 0}, {8, 0, 0}, {0, 2, 8}, {0, 4, 8}, {8, -4, -2}, {8, -4, -4}});

  SidewallMeshGeneratorWall wall;
  wall.sideWallHeight = material.WallTextureMinHeight = 10;
  material.WallTextureLen = 20;
  // The walls start at the outer ends of the shoulders: 2 out and 1 up on the left, 4 out on the
  // right.
  wall.Offset(shoulders.leftEnd, shoulders.rightEnd);
  build(wall, road);
  expectVertices(
      {{-6, -9, 0},
       {-6, 1, 0},
       {8, 0, 0},
       {8, -10, 0},
       {-1, -20, 8},
       {-1, -10, 8},
       {0, 4, 8},
       {0, -6, 8},  // walls hang straight down wherever the road leans
       {8, -13, 18},
       {8, -3, 18},
       {8, -4, -4},
       {8, -14, -4}});
  // Walls have the length of the road on x, rising from 0, where the floor has it on y, falling
  // from 1.
  EXPECT_THAT(rows(4, &Vec2::x, builder.uvs), ElementsAre(isThird(0), isThird(1), isThird(2)));
}

TEST_F(RoadMeshTest, MarksTrackPointsThatTurnBackOrCrowd) {
  // Takes the point by value, so the road keeps the one it was copied from. Just the four profile
  // points move.
  auto moved = [](TrackPoint point, Vec3 way) {
    for (Vec3* part : {&point.left, &point.right, &point.leftSegment, &point.rightSegment}) *part += way;
    return point;
  };
  std::vector<TrackPoint> points = straightRoad(5);
  // Point 1 lies 50 above its predecessor but just 0.4 ahead, and point 3 lies 8 to the side and 1
  // ahead. Both are marked although the straight distance is no shorter than usual.
  points[1] = moved(points[0], {0, 50, 0.4f});
  points[3] = moved(points[2], {-8, 0, 1});
  TrackMeshGeneratorDefault track;
  build(track, points);
  auto isRed = [&](int row) { return builder.colors[4 * row] == kRed; };
  EXPECT_THAT((std::vector{isRed(0), isRed(1), isRed(2), isRed(3), isRed(4)}),
              ElementsAre(false, true, false, true, false));
}

TEST_F(RoadMeshTest, RiverHasAFineSurfaceAndOneToWalkOn) {
  material.type = TrackMaterialType::River;
  std::vector<TrackPoint> points = straightRoad(3, 2.5f);
  for (TrackPoint& point : points) point.leftSegment.x = -1, point.rightSegment.x = 1;

  MeshBuilder collider;
  TrackMeshGeneratorDefault track;
  // The collider gets its own mesh through a second builder, which must be set before building.
  track.SetColliderMeshCollider(&collider);
  build(track, points);
  ASSERT_EQ(builder.vertices.size(), 12u);
  EXPECT_THAT(faces(), Each(kUp));
  EXPECT_EQ(collider.vertices.size(), 12u);
  // Two gaps of three quads each make twelve triangles.
  EXPECT_EQ(collider.triangles.size(), 3u * 12);
  std::vector<float> across;
  for (int i = 0; i < 4; ++i) across.push_back(builder.uvs[i].x);
  // The road is 5 wide with its inner points 1.5 from the edges, a share of 0.3. On rivers the
  // texture runs from 1 on the left to 0 on the right.
  EXPECT_THAT(across, ElementsAre(FloatNear(1, 1e-5), FloatNear(0.7, 1e-5), FloatNear(0.3, 1e-5), 0));
  EXPECT_THAT(rows(4, &Vec2::y, builder.uvs), ElementsAre(0, 0.25, 0.5));

  TrackMeshGeneratorDefault next;
  next.SetColliderMeshCollider(&collider);
  build(next, points, &track);
  EXPECT_THAT(rows(4, &Vec2::y, builder.uvs), ElementsAre(0.5, 0.75, 1)) << "its ripples have no seam";
}

TEST_F(RoadMeshTest, RiverRowsAreEvenedOut) {
  material.type = TrackMaterialType::River;
  std::vector<TrackPoint> points = straightRoad(3, 6);
  // The rows now need different numbers of steps: one has no left section, one has a right section
  // 13 wide, and one has none on the right. Rows can be joined only if they are equally long, so
  // the short ones are filled up.
  points[0].leftSegment = points[0].left;  // no left section at all
  points[1].right.x = 16;
  points[2].rightSegment = points[2].right;
  points[2].trackColor = {1, 2, 3, 255};
  TrackMeshGeneratorDefault track;
  MeshBuilder collider;
  track.SetColliderMeshCollider(&collider);
  build(track, points);

  // At most 7 steps on the right, 5 in the middle, 2 on the left, and the first vertex.
  const std::size_t width = 15;
  ASSERT_EQ(builder.vertices.size(), 3 * width);
  for (std::size_t row = 0; row < 3; ++row) {
    expectNear(builder.vertices[row * width], points[row].left);
    expectNear(builder.vertices[row * width + width - 1], points[row].right);
    for (std::size_t i = 1; i < width; ++i)
      EXPECT_GE(builder.vertices[row * width + i].x, builder.vertices[row * width + i - 1].x);
  }
  EXPECT_THAT(faces(), Each(kUp));
  EXPECT_EQ(builder.colors[0], points[2].trackColor) << "what was filled up has the last row's colour";
}

TEST_F(RoadMeshTest, WideWaterIsOneFace) {
  TrackMeshGeneratorWater water;
  build(water, straightRoad(9, 500));
  // Plain water of this width needs just the four corners instead of two vertices for each of nine
  // points. The last corner lies at 8 * 8 = 64.
  EXPECT_EQ(builder.vertices.size(), 4u);
  EXPECT_THAT(faces(), Each(kUp));
  expectNear(builder.vertices[3], {500, 0, 64});

  std::vector<TrackPoint> coloured = straightRoad(9, 500);
  // One differing colour is enough to need all the rows, as four corners could not show it. A
  // narrower road keeps its rows as well.
  coloured[5].trackColor.g = 0;
  build(water, coloured);
  EXPECT_EQ(builder.vertices.size(), 18u);
  build(water, straightRoad(9, 32));
  EXPECT_EQ(builder.vertices.size(), 18u);
  EXPECT_EQ(builder.uvs[1].x, 1);
  // With two vertices to a row, vertex 8 opens the fifth row, at 32 of 64 units.
  EXPECT_EQ(builder.uvs[8].y, 0.5);

  TrackMaterial& snow = Object::create("Snow").add<TrackMaterial>();
  builder.CreateNewMesh();
  // Called directly because build() passes the fixture's material. With a material of another kind
  // the generator logs an error and adds nothing.
  water.GenerateMesh({builder, coloured, snow}, nullptr);
  EXPECT_TRUE(builder.IsEmpty());
  EXPECT_THAT(logged(), ElementsAre("错误: 道路类型应设为Water类型!"));
}

TEST_F(RoadMeshTest, ShouldersLieOutsideOneAnother) {
  RoadShoulderTextureAttribute band{.textureRect = {0, 0, 2, 2}, .shoulderWidth = 1};
  material.leftRoadShoulder = {band, band};
  material.leftRoadShoulder[1].shoulderWidth = 2;
  material.leftRoadShoulder[1].isFlipX = material.leftRoadShoulder[1].isFlipY = true;
  // Changed after the left side took its copies, so just the right band stands upright.
  band.angle = 90;
  material.rightRoadShoulder = {band};

  RoadShoulders shoulders = RoadShoulders::of(material);
  ASSERT_EQ(shoulders.bands.size(), 3u);
  // The ends add up the bands: 1 + 2 outward on the left, and 1 upward on the right, where the
  // upright band adds no width.
  expectNear(Vec3(shoulders.leftEnd, 0), {3, 0, 0});
  expectNear(Vec3(shoulders.rightEnd, 0), {0, 1, 0});

  const std::pair<Vec3, Vec3> edges[] = {
      {{-11, 0, 0}, {-10, 0, 0}}, {{-13, 0, 0}, {-11, 0, 0}}, {{10, 0, 0}, {10, 1, 0}}};
  // The upright band on the right faces the road.
  const Vec3 fronts[] = {kUp, kUp, -kRight};
  RoadShoulderMeshGeneratorDefult generator;
  for (int i = 0; i < 3; ++i) {
    generator.SetRoadShoulderAttribute(shoulders.bands[i]);
    build(generator, straightRoad(3));
    ASSERT_EQ(builder.vertices.size(), 6u);
    expectNear(builder.vertices[0], edges[i].first);
    expectNear(builder.vertices[1], edges[i].second);
    for (Vec3 face : faces()) expectNear(face, fronts[i]);
    EXPECT_EQ(builder.uvs[0], i == 1 ? Vec2(1, 0) : Vec2(0, 1)) << "flipped, or not; always from the start";
  }
}

TEST_F(RoadMeshTest, WallsHangFromTheEdgesAndCloseWhereTheyChange) {
  SidewallMeshGeneratorWall low, high, alsoHigh;
  low.sideWallHeight = 100;
  SidewallMeshGeneratorHill hill;
  low.Offset({2, 1}, {3, 0});

  build(low, straightRoad(2));
  EXPECT_EQ(builder.vertices.size(), 8u) << "nothing closes the very start";
  // The left wall starts 2 outside the edge at -10 and 1 above it, and hangs down 100: from 1 to
  // -99.
  const Vec3 row[] = {{-12, -99, 0}, {-12, 1, 0}, {13, 0, 0}, {13, -100, 0}};
  for (int i = 0; i < 4; ++i) expectNear(builder.vertices[i], row[i]);
  EXPECT_THAT(faces(), ElementsAre(-kRight, -kRight, kRight, kRight)) << "seen from outside";
  EXPECT_EQ(builder.uvs[0].y, 0.5) << "half as high, half the texture";

  // Three faces across the road for each wall that begins or ends.
  build(high, straightRoad(2), &low);
  // Twelve vertices close the low wall, the next twelve open the high one, and eight are the wall
  // itself. Vertices 2 and 14 are thus the same corner of the two closing pieces, at -99 and -200.
  ASSERT_EQ(builder.vertices.size(), 2u * 12 + 8);
  EXPECT_EQ(builder.vertices[2].y, -99);
  EXPECT_EQ(builder.vertices[14].y, -200);
  auto normals = faces();
  EXPECT_THAT(std::vector(normals.begin(), normals.begin() + 6), Each(kForward)) << "the end looks ahead";
  EXPECT_THAT(std::vector(normals.begin() + 6, normals.begin() + 12), Each(-kForward));
  // The low wall ended at 1/16, and the high one goes on from there to 2/16 although its height
  // differs.
  EXPECT_EQ(builder.uvs.back().x, 0.125) << "one more step of sixteen";

  // Two walls of the same shape run on without a closing piece.
  build(alsoHigh, straightRoad(2), &high);
  EXPECT_EQ(builder.vertices.size(), 8u);
  // A bank has no closing piece of its own: here just the end of the wall is closed, and in the
  // next build just its beginning.
  build(hill, straightRoad(2), &alsoHigh);
  EXPECT_EQ(builder.vertices.size(), 12u + 8);
  build(low, straightRoad(2), &hill);
  EXPECT_EQ(builder.vertices.size(), 12u + 8);
  build(low, straightRoad(2), &low);
  EXPECT_EQ(builder.vertices.size(), 8u) << "one generator for two chunks";
}

TEST_F(RoadMeshTest, BanksGrowFromTheOneBefore) {
  SidewallMeshGeneratorHill first, second;
  first.sidewallLength = 100;
  second.sidewallAngle = 90;
  auto lengths = [&] {
    std::vector<float> lengths;
    // The first two vertices of each row span the bank on one side, so their distance is its
    // length there.
    for (std::size_t i = 0; i < builder.vertices.size(); i += 4)
      lengths.push_back(std::round(distance(builder.vertices[i], builder.vertices[i + 1])));
    return lengths;
  };
  build(first, straightRoad(3));
  EXPECT_THAT(lengths(), ElementsAre(100, 100, 100));
  for (Vec3 face : faces()) EXPECT_GT(face.y, 0.9f);
  build(second, straightRoad(5), &first);
  // The length goes from the earlier bank's 100 to its own 200 in four even steps of 25.
  EXPECT_THAT(lengths(), ElementsAre(100, 125, 150, 175, 200));
  // The angle is not blended: the first row already stands upright and is 100 high.
  EXPECT_NEAR(builder.vertices[0].y, 100, 0.01);
  build(second, straightRoad(3), &second);
  EXPECT_THAT(lengths(), ElementsAre(200, 200, 200)) << "one generator for two chunks";
}

TEST_F(RoadMeshTest, CavesAreSeenFromInside) {
  SidewallMeshGeneratorCave cave;
  cave.roofWidthPercent = 0.5f;
  cave.Offset({2, 0}, {6, 0});
  build(cave, straightRoad(4));
  ASSERT_EQ(builder.vertices.size(), 20u);
  // The feet lie at 10 + 6 on the right and -10 - 2 on the left. The ridge stands midway between
  // them, at x = 2, and the row runs from right to left.
  const Vec3 row[] = {{16, 0, 0}, {11, 17, 0}, {2, 22, 0}, {-7, 17, 0}, {-12, 0, 0}};
  for (int i = 0; i < 5; ++i) expectNear(builder.vertices[i], row[i]);
  for (std::size_t i = 0; i < builder.triangles.size(); i += 3) {
    Vec3 a = builder.vertices[builder.triangles[i]], b = builder.vertices[builder.triangles[i + 1]],
         c = builder.vertices[builder.triangles[i + 2]];
    // The point 8 above the ground lies inside the cave, so a positive value means that the face
    // looks inward.
    EXPECT_GT(glm::dot(glm::cross(b - a, c - a), Vec3(2, 8, a.z) - a), 0);
  }
  std::vector<float> across;
  for (int i = 0; i < 5; ++i) across.push_back(builder.uvs[i].x);
  // The texture advances by a quarter for each vertex, even though the sides are longer than the
  // roof parts.
  EXPECT_THAT(across, ElementsAre(1, 0.75, 0.5, 0.25, 0));
  cave.isTopCenter = true;
  build(cave, straightRoad(2));
  // Now the ridge stands over the middle of the road instead of midway between the uneven feet.
  EXPECT_EQ(builder.vertices[2].x, 0);
}

TEST_F(RoadMeshTest, BigCavesStandUprightOverEveryFourthPoint) {
  ExtraSidewallMeshGeneratorBigCave vault;
  auto places = [&] {
    std::vector<float> places;
    // A row has five vertices, and points are 8 apart, so z / 8 is the index of the track point.
    for (std::size_t i = 0; i < builder.vertices.size(); i += 5) places.push_back(builder.vertices[i].z / 8);
    return places;
  };
  build(vault, straightRoad(2));
  EXPECT_THAT(places(), ElementsAre(0, 1));
  build(vault, straightRoad(6));
  // The last point gets a row even if it is not a fourth one, so that the vault reaches the end.
  // With nine points it is one already and is not repeated.
  EXPECT_THAT(places(), ElementsAre(0, 4, 5));
  build(vault, straightRoad(9));
  EXPECT_THAT(places(), ElementsAre(0, 4, 8));

  TrackWaypoint leaning;
  leaning.rotation = Quat::fromEuler({20, 0, 30});
  std::vector<TrackPoint> points{TrackPoint(leaning), TrackPoint(leaning)};
  build(vault, points);
  // The tangent runs across the road. Dropping its height and stretching it to 200 again keeps the
  // vault level and equally wide on a leaning road.
  Vec3 across = normalized(Vec3(points[0].tangent.x, 0, points[0].tangent.z)) * 200.f;
  const Vec3 row[] = {
      across + kUp * -370.f, across + kUp * 30.f, kUp * 130.f, -across + kUp * 30.f, -across + kUp * -370.f};
  for (int i = 0; i < 5; ++i) expectNear(builder.vertices[i], row[i]);
}

TEST_F(RoadMeshTest, RoadsWithoutWidthStayFinite) {
  TrackMeshGeneratorDefault track;
  SidewallMeshGeneratorCave cave;
  for (auto type : {TrackMaterialType::Snow, TrackMaterialType::River})
    for (MeshGenerator* generator : {(MeshGenerator*)&track, (MeshGenerator*)&cave}) {
      material.type = type;
      // With no width, a share of the width would be a division by zero, so positions and texture
      // coordinates must not become infinite or NaN.
      build(*generator, straightRoad(3, 0));
      EXPECT_FALSE(builder.IsEmpty());
      for (Vec3 vertex : builder.vertices) EXPECT_TRUE(isFinite(vertex));
      for (Vec2 uv : builder.uvs) EXPECT_TRUE(isFinite(uv.x) && isFinite(uv.y));
    }
}

}  // namespace
