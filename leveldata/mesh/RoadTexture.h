// How the textures of a road lie on its meshes. Every mesh shows one part of the atlas; along the road it
// runs from one end of that part to the other and back, so that it has no seams.
#pragma once

#include "leveldata/mesh/MeshBuilder.h"

// Texture coordinates of a part: u across the road, v along it.
struct AtlasPart {
  float uStart, uEnd, vStart, vEnd;

  float u(float share) const { return blend(uStart, uEnd, share); }
  float v(float share) const { return blend(vStart, vEnd, share); }
};

// Where a texture has got to. Each kind of mesh has its own, and goes on from there in the next chunk.
struct RunningTexture {
  float lastUVoffset = 0;  // 0 to 1 through its part of the atlas
  float lastUVsign = 1;    // where it is heading

  void restart() { *this = {}; }
  void advance(float rowsPerPass);
  void advanceStraight(float rowsPerPass) { lastUVoffset += lastUVsign / rowsPerPass; }  // never turns
};

// The texture of one strip: call `nextRow` before each of its rows.
class StripTexture {
 public:
  StripTexture(RunningTexture& running, const AtlasPart& part, float rowsPerPass, std::size_t trackPoints)
      : m_running(running), m_part(part), m_rowsPerPass(rowsPerPass), m_step(1 / float(trackPoints - 1)) {}

  void nextRow();
  float offset() const { return m_running.lastUVoffset; }
  const AtlasPart& part() const { return m_part; }

  // The second set of coordinates stretches the part over the whole chunk, but for its first row.
  RoadVertex vertex(Vec3 position, Rgba8 color, float u) const;

 private:
  RunningTexture& m_running;
  AtlasPart m_part;
  float m_rowsPerPass;
  float m_step, m_progress = 0;  // through the chunk
  bool m_isFirstRow = true;
  float m_v = 0, m_wholeV = 0;
};

// A row of a vault, as seen from inside: right foot, top of the right wall, ridge, top of the left wall, left
// foot. Each wall gets a share of the texture, and the roof the rest.
void addVaultRow(MeshBuilder& builder, const StripTexture& texture, float wallShare, Rgba8 color,
                 const Vec3 (&corners)[5]);
