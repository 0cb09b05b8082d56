/*
 * Hands over from one generator to the next at a chunk border, then builds the chunk; if the
 * generator stays the same, only `build` runs.
 */
#include "leveldata/mesh/MeshGenerator.h"

#include "leveldata/mesh/TrackMaterial.h"

void MeshGenerator::GenerateMesh(const ChunkMesh& mesh, MeshGenerator* last) {
  if (last != this) {
    if (last) last->OnEndGeneratorType(*this, mesh);
    bool isSameKind = last && last->m_texture == m_texture;
    // This comes before the start hook, because an end face may read the texture's place.
    if (m_texture && !isSameKind) m_texture->restart();
    OnStartGeneratorType(last, mesh);
  }
  build(mesh);
}

StripTexture MeshGenerator::startStrip(
    const ChunkMesh& mesh, const MeshBuilder::Strip& strip, const AtlasPart& part, float textureLength,
    int trackPointsPerRow) const {
  mesh.builder.startStrip(strip);
  return {*m_texture, part, mesh.trackMaterial.rowsPerPass(textureLength, trackPointsPerRow),
          mesh.trackPoints.size()};
}
