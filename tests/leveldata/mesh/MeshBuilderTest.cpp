/*
 * Checks how rows of vertices are joined into triangles, with the strip deciding which neighbours
 * are connected. A strip must be started before its rows are added, and faces appear from the
 * second row on. The remaining tests cover quads with vertices of their own, meshes that are
 * filled again, and normals smoothed across seams.
 */
#include "leveldata/mesh/MeshBuilder.h"

#include <gmock/gmock.h>

#include "engine/render/Mesh.h"

namespace {

using testing::ElementsAre;

std::vector<RoadVertex> row(int width, float z) {
  std::vector<RoadVertex> vertices(width);
  for (int i = 0; i < width; ++i) vertices[i].position = {i, 0, z};
  return vertices;
}

TEST(MeshBuilderTest, JoinsRows) {
  // Triangles are counted for one pair of rows: four vertices across give three quads, or six
  // triangles. SidewallWall leaves out the middle quad, which leaves four. Connectors are vertex
  // indices over both rows, so those of the second row are larger by the width.
  struct Case {
    const MeshBuilder::Strip& strip;
    int width, triangles;
    std::vector<int> connectors;
    bool hasSecondSet;
  };
  const Case cases[] = {
      {MeshBuilder::DefaultTrack, 4, 6, {0, 3, 4, 7}, true},
      {MeshBuilder::SidewallWall, 4, 4, {}, false},
      {MeshBuilder::SidewallHill, 4, 4, {1, 2, 5, 6}, true},
      {MeshBuilder::SharedQuads4, 5, 8, {0, 4, 5, 9}, true},
      {MeshBuilder::SharedQuads1, 2, 2, {}, true},
      {MeshBuilder::Endless, 40, 78, {}, false},
  };
  MeshBuilder builder;
  for (const Case& c : cases) {
    builder.CreateNewMesh();
    builder.startStrip(c.strip);
    builder.addRow(row(c.width, 0));
    EXPECT_TRUE(builder.triangles.empty());
    builder.addRow(row(c.width, 1));

    EXPECT_EQ(builder.triangles.size(), 3u * c.triangles) << c.width;
    EXPECT_EQ(builder.sidewallConnectors, c.connectors);
    EXPECT_EQ(builder.uv2s.size(), c.hasSecondSet ? 2u * c.width : 0);
    for (std::size_t i = 0; i < builder.triangles.size(); i += 3) {
      Vec3 a = builder.vertices.at(builder.triangles[i]), b = builder.vertices.at(builder.triangles[i + 1]),
           c = builder.vertices.at(builder.triangles[i + 2]);
      // Neighbours are 1 apart both ways, so the cross product has length 1 and can be compared
      // without normalizing.
      EXPECT_EQ(glm::cross(b - a, c - a), kUp) << "every face looks up";
    }
    // Rows of one strip must have equal widths.
    EXPECT_THROW(builder.addRow(row(c.width + 1, 2)), std::logic_error);
  }
}

TEST(MeshBuilderTest, StripsBeginAfresh) {
  MeshBuilder builder;
  builder.CreateNewMesh();
  for (float z : {0, 10}) {
    builder.startStrip(MeshBuilder::SharedQuads1);
    builder.addRow(row(2, z));
    builder.addRow(row(2, z + 1));
  }
  // The second strip starts at vertex 4, and no triangle links it to vertices 2 and 3 of the
  // first.
  EXPECT_THAT(builder.triangles, ElementsAre(1, 0, 2, 2, 3, 1, 5, 4, 6, 6, 7, 5));
}

TEST(MeshBuilderTest, FacesOfTheirOwn) {
  RoadVertex corners[4];
  corners[1].position = {0, 0, 1}, corners[2].position = {1, 0, 1}, corners[3].position = {1, 0, 0};
  MeshBuilder builder;
  builder.AddQuadNCT(corners, TriangleOrder::Clockwise);
  builder.AddQuadNCT(corners, TriangleOrder::Counterclockwise);
  EXPECT_THAT(builder.triangles, ElementsAre(0, 1, 2, 2, 3, 0, 6, 5, 4, 4, 7, 6));
  // Each tangent points to the next corner; the last one repeats the tangent before it instead of
  // pointing back to the first.
  EXPECT_THAT(std::vector(builder.tangents.begin(), builder.tangents.begin() + 4),
              ElementsAre(Vec4(0, 0, 1, 0), Vec4(1, 0, 0, 0), Vec4(0, 0, -1, 0), Vec4(0, 0, -1, 0)));
}

TEST(MeshBuilderTest, FillsMeshesAgainAndSmoothsTheirSeams) {
  MeshBuilder builder;
  auto build = [&](std::shared_ptr<Mesh> mesh, const MeshBuilder::Strip& strip) {
    builder.ReuseMesh(mesh);
    builder.startStrip(strip);
    for (float z : {0, 1, 2}) builder.addRow(row(4, z));
    return builder.GetMesh();
  };
  // Without a mesh to reuse, a new one is made. Handing it out leaves the builder empty.
  auto mesh = build(nullptr, MeshBuilder::DefaultTrack);
  EXPECT_TRUE(builder.IsEmpty());
  EXPECT_EQ(mesh->positions().size(), 12u);
  EXPECT_EQ(mesh->uv2s().size(), 12u);
  // Three rows of four: the first direction goes to vertices 0 to 3, the last to 8 to 11, both at
  // length 1, and the middle row keeps its normals.
  builder.SmoothTrackEndpoints(*mesh, {3, 0, 0}, {0, 0, 2});
  EXPECT_EQ(mesh->normals()[3], kRight);
  EXPECT_EQ(mesh->normals()[4], kUp);
  EXPECT_EQ(mesh->normals()[8], kForward);

  EXPECT_EQ(build(mesh, MeshBuilder::SidewallHill), mesh);
  std::vector<Vec3> normals(12, kUp);
  normals[1] = kRight;  // joined to the fourth of six connectors: vertex 6
  // Merging reads the normals from the mesh, so they must be set there first. Vertex 2 keeps its
  // direction, as no normal joined to it differs.
  mesh->setNormals(normals);
  builder.MergeSidewallNormals(*mesh);
  EXPECT_EQ(mesh->normals()[1], normalized(kUp + kRight));
  EXPECT_EQ(mesh->normals()[6], normalized(kUp + kRight));
  EXPECT_EQ(mesh->normals()[2], kUp);
}

}  // namespace
