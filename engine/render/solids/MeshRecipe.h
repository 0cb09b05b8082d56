// A mesh as content describes it: one or more simple solids. See content/Shapes/README.md.
#pragma once

struct AssetFile;
struct Mesh;

namespace MeshRecipe {

void read(const AssetFile& file, Mesh& mesh);

}  // namespace MeshRecipe
