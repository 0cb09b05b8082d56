// A mesh as content describes it: one or more simple solids. See content/Shapes/README.md.
#pragma once

struct AssetFile;
struct Mesh;
struct Palette;

namespace MeshRecipe {

// Colours that it names are those of `palette`, or of its folder. `alike` is the same one in other colours: they share what has
// none, and so their shadows and lines are drawn together.
void read(const AssetFile& file, Mesh& mesh, const Palette* palette = nullptr, const Mesh* alike = nullptr);

}  // namespace MeshRecipe
