// Gathers the geometry of one road mesh and hands it over whole. It comes in strips: rows of vertices across
// the road, one for each track point, and each joined to the row before it.
//
//   builder.CreateNewMesh();
//   builder.startStrip(MeshBuilder::SharedQuads1);
//   for (const TrackPoint& point : trackPoints)
//     builder.addRow({{point.left, point.trackColor, uv}, {point.right, point.trackColor, uv}});
//   if (!builder.IsEmpty()) auto mesh = builder.GetMesh();
//
// A row that runs from left to right, in the direction of travel, is seen from above. One builder serves any
// number of meshes, one after the other, and keeps its memory between them.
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

    int width = 0;                 // vertices in a row; 0 for as many as the first one has
    unsigned gaps = kAllGaps;      // which neighbours in a row have a surface between them, one bit each
    bool hasSecondSet = false;     // of texture coordinates
    int connectors[2] = {-1, -1};  // where road and sides meet; -1 for nowhere
    bool mergesSidewall = false;   // whether seams there are smoothed
  };
  static const Strip DefaultTrack, SidewallWall, SidewallHill, SharedQuads4, SharedQuads1, Endless;

  void CreateNewMesh() { ReuseMesh(nullptr); }
  void ReuseMesh(std::shared_ptr<Mesh> mesh);  // the next one goes into it; none for a new one
  std::shared_ptr<Mesh> GetMesh(bool ignoreUv2 = false);
  void Clear() { m_mesh = nullptr; }  // instead of `GetMesh`, when there is nothing to show

  void startStrip(const Strip& strip);
  void addRow(std::span<const RoadVertex> row);  // throws when it is not as wide as the others
  void addRow(std::initializer_list<RoadVertex> row) { addRow(std::span(row.begin(), row.size())); }
  void AddQuadNCT(const RoadVertex (&corners)[4], TriangleOrder order);  // stands alone

  bool IsEmpty() const { return vertices.empty(); }

  // Seams, after `GetMesh`, on the mesh that it gave.
  void SmoothTrackEndpoints(Mesh& mesh, Vec3 startNormal, Vec3 endNormal) const;
  void MergeSidewallNormals(Mesh& mesh) const;
  void SmoothSidewallTangents();

  std::vector<Vec3> vertices;
  std::vector<Vec2> uvs, uv2s;
  std::vector<Rgba8> colors;
  std::vector<int> triangles;
  std::vector<Vec4> tangents;  // of what stands alone
  std::vector<int> sidewallConnectors;
  bool mergeSidewall = false;
  int trackEndOffset = 0;  // vertices of the road itself

 private:
  void clearGeometry();
  template <class Vector>
  void mergeConnectors(std::vector<Vector>& values) const;
  void append(const RoadVertex& vertex);
  void join(int before, int row);

  std::shared_ptr<Mesh> m_mesh;
  const Strip* m_strip = nullptr;
  int m_width = 0;  // of the row before; 0 at the start of a strip
};
