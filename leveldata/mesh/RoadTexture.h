// Texture coordinates for the meshes of a road. The textures of all meshes are parts of one picture, the atlas. Along the
// road, the coordinates go from one end of a part to the other and back, so the texture never jumps.
#pragma once

#include "leveldata/mesh/MeshBuilder.h"

// The edges of one part in the atlas. u is the direction across the road, v the direction along it.
struct AtlasPart {
  float uStart, uEnd, vStart, vEnd;

  float u(float share) const { return blend(uStart, uEnd, share); }
  float v(float share) const { return blend(vStart, vEnd, share); }
};

// The place in the texture at the end of a chunk, where the next chunk continues. Each kind of mesh has its own.
struct RunningTexture {
  float lastUVoffset = 0;    // 0 to 1 within its part of the atlas
  float lastUVsign = 1;      // 1 forward, -1 back
  float straightOffset = 0;  // of a river, whose ripples never turn back

  void restart() { *this = {}; }
  void advance(float rowsPerPass);
  void advanceStraight(float rowsPerPass) { straightOffset += 1 / rowsPerPass; }
};

// The texture coordinates of one strip. Call `nextRow` before each row.
class StripTexture {
 public:
  StripTexture(RunningTexture& running, const AtlasPart& part, float rowsPerPass, std::size_t trackPoints)
      : m_running(running), m_part(part), m_rowsPerPass(rowsPerPass), m_step(1 / float(trackPoints - 1)) {}

  void nextRow();
  float offset() const { return m_running.lastUVoffset; }
  const AtlasPart& part() const { return m_part; }

  // In the second set of coordinates, the texture is as long as the chunk. Only the first row has the same v as in the
  // first set.
  RoadVertex vertex(Vec3 position, Rgba8 color, float u) const;

 private:
  RunningTexture& m_running;
  AtlasPart m_part;
  float m_rowsPerPass;
  float m_step, m_progress = 0;  // the step to the next row, and the present place in the chunk: 0 to 1
  bool m_isFirstRow = true;
  float m_v = 0, m_wholeV = 0;
};

// Adds a row for two walls with a roof, seen from inside. The corners are: right foot, top of the right wall, ridge of the
// roof, top of the left wall, left foot. `wallShare` is the part of the texture that each wall gets.
void addVaultRow(MeshBuilder& builder, const StripTexture& texture, float wallShare, Rgba8 color,
                 const Vec3 (&corners)[5]);
