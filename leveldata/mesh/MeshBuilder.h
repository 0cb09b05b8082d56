// Builds the mesh of a road from strips. A strip has a row of vertices for each track point. The builder fills the space
// between two rows with triangles.
//
//   builder.CreateNewMesh();
//   builder.startStrip(MeshBuilder::SharedQuads1);
//   for (const TrackPoint& point : trackPoints)
//     builder.addRow({{point.left, point.trackColor, uv}, {point.right, point.trackColor, uv}});
//   if (!builder.IsEmpty()) auto mesh = builder.GetMesh();
//
// When the vertices of a row go from left to right, the surface is visible from above. A builder can build any number of
// meshes, one after the other, and needs no new memory for the later ones.
#pragma once

#include <memory>
#include <span>
#include <vector>

#include "engine/math/Math.h"

struct Mesh;

struct RoadVertex {
  Vec3 position{0};
  Rgba8 color;
  Vec2 uv{0}, uv2{0};
};

enum class TriangleOrder { Clockwise, Counterclockwise };

class MeshBuilder {
 public:
  struct Strip {
    static constexpr unsigned kAllGaps = ~0u;

    int width = 0;                 // vertices of a row; 0: the first row decides
    unsigned gaps = kAllGaps;      // one bit for each gap between two neighbours: 1 fills it with a surface
    bool hasSecondSet = false;     // whether vertices have a second set of texture coordinates
    int connectors[2] = {-1, -1};  // places in the row where the side walls begin; -1 for none
    bool mergesSidewall = false;   // whether the light is smooth there
  };
  static const Strip DefaultTrack, SidewallWall, SidewallHill, SharedQuads4, SharedQuads1, Endless;

  void CreateNewMesh() { ReuseMesh(nullptr); }
  // `GetMesh` will replace the content of this mesh; none: it creates one.
  void ReuseMesh(std::shared_ptr<Mesh> mesh);
  std::shared_ptr<Mesh> GetMesh(bool ignoreUv2 = false);
  void Clear() { m_mesh = nullptr; }  // call this instead of `GetMesh` when the mesh is not needed

  void startStrip(const Strip& strip);
  void addRow(std::span<const RoadVertex> row);  // throws when it is not as long as the other rows
  void addRow(std::initializer_list<RoadVertex> row) { addRow(std::span(row.begin(), row.size())); }
  void AddQuadNCT(const RoadVertex (&corners)[4], TriangleOrder order);  // not part of a strip

  bool IsEmpty() const { return vertices.empty(); }

  // These smooth the light where meshes meet. Call them after `GetMesh`, with its answer.
  void SmoothTrackEndpoints(Mesh& mesh, Vec3 startNormal, Vec3 endNormal) const;
  void MergeSidewallNormals(Mesh& mesh) const;
  void SmoothSidewallTangents();

  std::vector<Vec3> vertices;
  std::vector<Vec2> uvs, uv2s;
  std::vector<Rgba8> colors;
  std::vector<int> triangles;
  std::vector<Vec4> tangents;  // of vertices that are not part of a strip
  std::vector<int> sidewallConnectors;
  bool mergeSidewall = false;
  int trackEndOffset = 0;  // how many vertices belong to the road itself

 private:
  void clearGeometry();
  template <class Vector>
  void mergeConnectors(std::vector<Vector>& values) const;
  void append(const RoadVertex& vertex);
  void join(int before, int row);

  std::shared_ptr<Mesh> m_mesh;
  const Strip* m_strip = nullptr;
  int m_width = 0;  // length of the last row; 0 at the start of a strip
};
