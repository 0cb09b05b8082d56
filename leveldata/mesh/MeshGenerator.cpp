#include "leveldata/mesh/MeshGenerator.h"

void MeshGenerator::GenerateMesh(const ChunkMesh& mesh, MeshGenerator* last) {
  if (last != this) {
    if (last) last->OnEndGeneratorType(*this, mesh);
    OnStartGeneratorType(last, mesh);
  }
  build(mesh);
}
