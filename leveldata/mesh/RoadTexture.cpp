/*
 * Moves the texture along a strip: `nextRow` advances the shared `RunningTexture` and sets both v
 * values, and `vertex` puts them into the vertices of that row.
 */
#include "leveldata/mesh/RoadTexture.h"

namespace {

constexpr float kAlmostDone = 0.99f, kAlmostBack = 0.01f;  // the sum of all steps is not exactly 1

}  // namespace

// With 4 rows per pass, the offset goes 0, 0.25, 0.5, 0.75, 1, 0.75 and so on.
void RunningTexture::advance(float rowsPerPass) {
  lastUVoffset += lastUVsign / rowsPerPass;
  // The direction changes only at the end ahead. Otherwise very short steps would turn it again at once.
  if (lastUVsign > 0 && lastUVoffset >= kAlmostDone)
    lastUVoffset = 1, lastUVsign = -1;
  else if (lastUVsign < 0 && lastUVoffset <= kAlmostBack)
    lastUVoffset = 0, lastUVsign = 1;
}

void StripTexture::nextRow() {
  // The first row lies where the chunk before ended, so it takes over that place without a step.
  if (std::exchange(m_isFirstRow, false)) {
    m_v = m_wholeV = m_part.v(m_running.lastUVoffset);
    return;
  }
  m_running.advance(m_rowsPerPass);
  m_progress += m_step;
  if (m_progress >= kAlmostDone) m_progress = 1;
  m_v = m_part.v(m_running.lastUVoffset);
  m_wholeV = m_part.v(m_progress);
}

RoadVertex StripTexture::vertex(Vec3 position, Rgba8 color, float u) const {
  return {position, color, {u, m_v}, {u, m_wholeV}};
}

void addVaultRow(MeshBuilder& builder, const StripTexture& texture, float wallShare, Rgba8 color,
                 const Vec3 (&corners)[5]) {
  const AtlasPart& part = texture.part();
  // A `wallShare` of 0.3 puts the five corners at 1, 0.7, 0.5, 0.3 and 0 of the part.
  float left = part.u(wallShare), right = part.u(1 - wallShare);
  builder.addRow({texture.vertex(corners[0], color, part.uEnd), texture.vertex(corners[1], color, right),
                  texture.vertex(corners[2], color, blend(left, right, 0.5f)),
                  texture.vertex(corners[3], color, left), texture.vertex(corners[4], color, part.uStart)});
}
