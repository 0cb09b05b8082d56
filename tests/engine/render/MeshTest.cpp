/*
 * Checks how a mesh is filled, how its normals and bounds follow from its corners, and when it
 * counts as a closed body. Most tests fill a mesh by hand from small arrays, while the last two
 * load ready shapes from the engine's own folder. The order of the corners matters throughout,
 * because it decides which side of a triangle is its front.
 */
#include "engine/render/Mesh.h"

#include "tests/support/EngineTest.h"
#include "tests/support/Volume.h"

namespace {

constexpr Vec3 kSquare[] = {{0, 0, 0}, {0, 1, 0}, {1, 1, 0}, {1, 0, 0}};
constexpr int kClockwise[] = {0, 1, 2, 0, 2, 3};

struct MeshTest : EngineTest {
  // The folder has to be known before a test loads a shape, and the destructor takes it away again
  // so that it does not stay for later tests.
  MeshTest() { Resources::addFolder(Resources::ownFolder()); }
  ~MeshTest() override { Resources::forgetFolders(); }
};

TEST_F(MeshTest, FrontIsWhereCornersRunClockwise) {
  Mesh mesh;
  mesh.fill({.positions = kSquare, .triangles = kClockwise});  // as seen while looking along +z
  EXPECT_THAT(mesh.normals(), testing::Each(Vec3(0, 0, -1)));
  EXPECT_EQ(mesh.bounds().max, Vec3(1, 1, 0));
}

TEST_F(MeshTest, CornersAtOnePlaceKeepNormalsOfTheirOwnAndNarrowTrianglesHaveNone) {
  // Corners 0 and 3 share a place but belong to triangles facing -z and -x, so merging them would
  // blend the two normals. The last three lie on one line and span no area, so their normal is
  // zero and not the result of a division by zero.
  constexpr Vec3 kFold[] = {
      {0, 0, 0}, {0, 1, 0}, {1, 0, 0}, {0, 0, 0}, {0, 0, 1}, {0, 1, 0}, {5, 0, 0}, {5, 1, 0}, {5, 2, 0}};
  constexpr int kTriangles[] = {0, 1, 2, 3, 4, 5, 6, 7, 8};
  Mesh mesh;
  mesh.fill({.positions = kFold, .triangles = kTriangles});
  EXPECT_EQ(mesh.normals()[0], Vec3(0, 0, -1));
  EXPECT_EQ(mesh.normals()[3], Vec3(-1, 0, 0));
  EXPECT_EQ(mesh.normals()[6], Vec3(0));
}

TEST_F(MeshTest, WhatDoesNotFitTogetherLeavesItAsItWas) {
  Mesh mesh;
  mesh.fill({.positions = kSquare, .triangles = kClockwise});
  // Four corners allow the indices 0 to 3, so 4 is just past the end, and two indices make no
  // whole triangle.
  constexpr int kTooFar[] = {0, 1, 4}, kNegative[] = {-1, 1, 2}, kTwo[] = {0, 1};
  constexpr Vec2 kOneUv[] = {{0, 0}};
  EXPECT_THROW(mesh.fill({.positions = kSquare, .triangles = kTooFar}), std::out_of_range);
  EXPECT_THROW(mesh.fill({.positions = kSquare, .triangles = kNegative}), std::out_of_range);
  EXPECT_THROW(mesh.fill({.positions = kSquare, .triangles = kTwo}), std::invalid_argument);
  EXPECT_THROW(mesh.fill({.positions = kSquare, .uvs = kOneUv}), std::invalid_argument);
  // Six indices are those of the first fill, so a refused one has replaced nothing.
  EXPECT_EQ(mesh.triangles().size(), 6u);
}

TEST_F(MeshTest, PositionsAloneMoveInPlace) {
  Mesh mesh;
  mesh.fill({.positions = kSquare, .triangles = kClockwise});
  const Vec3* place = mesh.positions().data();
  std::vector<Vec3> raised(4, Vec3(0, 7, 0));
  mesh.setPositions(raised);
  EXPECT_EQ(mesh.positions().data(), place);
  EXPECT_EQ(mesh.positions()[2], Vec3(0, 7, 0));
  EXPECT_EQ(mesh.bounds().max, Vec3(1, 1, 0)) << "until they are worked out again";
  mesh.recomputeBounds();
  EXPECT_EQ(mesh.bounds().max, Vec3(0, 7, 0));
}

TEST_F(MeshTest, SolidsAreWholeAndFaceOutward) {
  const std::pair<const char*, float> kVolumes[] = {
      {"SharpBox", 1},     {"Box", 0.99f},   {"Card", 0.06f},    {"Sphere", 0.5f},
      {"Cylinder", 0.77f}, {"Cone", 0.257f}, {"Capsule", 0.155f}};
  for (auto [name, volume] : kVolumes) {
    auto mesh = Resources::load<Mesh>(std::string("Shapes/") + name);
    ASSERT_TRUE(mesh) << name;
    EXPECT_NEAR(volumeOf(*mesh), volume, volume * 0.04f) << name;
    EXPECT_LT(distance(mesh->bounds().centre(), Vec3(0)), 1e-5f) << name;
    EXPECT_TRUE(mesh->isClosed()) << name;
  }
}

TEST_F(MeshTest, ABodyWithHolesOrInsideOutIsNotClosed) {
  auto box = Resources::load<Mesh>("Shapes/SharpBox");
  // Reading the indices from back to front also reverses the corners within each triangle, which
  // turns the box inside out. The pipe keeps the triangles whose normal has no y, so it lacks top
  // and bottom.
  std::vector<int> pipe, inward(box->triangles().rbegin(), box->triangles().rend());
  for (std::size_t i = 0; i < box->triangles().size(); i += 3)
    if (box->normals()[box->triangles()[i]].y == 0)
      pipe.insert(pipe.end(), &box->triangles()[i], &box->triangles()[i] + 3);
  for (const std::vector<int>& triangles : {pipe, inward, std::vector(kClockwise, kClockwise + 6)}) {
    Mesh mesh;
    mesh.fill({.positions = box->positions(), .triangles = triangles});
    EXPECT_FALSE(mesh.isClosed());
  }
}

}  // namespace
