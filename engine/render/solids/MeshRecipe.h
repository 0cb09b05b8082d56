// A mesh as content describes it: one or more simple solids. See content/Shapes/README.md.
#pragma once

struct AssetFile;
struct Mesh;
struct Palette;

namespace MeshRecipe {

// Colours that it names are those of `palette`, or of its folder.
void read(const AssetFile& file, Mesh& mesh, const Palette* palette = nullptr);

}  // namespace MeshRecipe
