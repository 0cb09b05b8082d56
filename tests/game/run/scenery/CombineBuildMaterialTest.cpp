/*
 * Checks how the many small meshes of a road are joined. One component sorts the pieces into
 * groups by name, and the other turns the pieces below an object into a single mesh on that
 * object. Places, the winding of triangles and lightmap coordinates must come through unchanged to
 * the eye.
 */
#include "game/run/scenery/CombineBuildMaterial.h"

#include "engine/render/MeshRenderer.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

struct CombineBuildMaterialTest : EngineTest {
  Object& road = Object::create("Road");
  std::shared_ptr<Mesh> triangle = std::make_shared<Mesh>();

  CombineBuildMaterialTest() {
    const Vec3 corners[] = {{0, 0, 0}, {0, 1, 0}, {1, 0, 0}};
    const Vec2 uvs[] = {{0, 0}, {0, 1}, {1, 0}};
    const int order[] = {0, 1, 2};
    triangle->fill({.positions = corners, .uvs = uvs, .uv2s = uvs, .triangles = order});
  }
  MeshRenderer& add(const char* name, Object& parent) {
    auto& renderer = Object::create(name, parent).add<MeshRenderer>();
    renderer.mesh = triangle;
    return renderer;
  }
};

TEST_F(CombineBuildMaterialTest, PiecesKeepTheirPlacesAlsoInTheLightmap) {
  MeshRenderer &plain = add("Fir", road), &mirrored = add("Fir", road);
  plain.lightmapIndex = 3;
  plain.lightmapScaleOffset = {0.5f, 0.25f, 0.1f, 0.2f};
  mirrored.object().setLocalPosition({0, 0, 5});
  mirrored.object().setLocalScale({-1, 1, 1});
  // The joined mesh belongs to the road itself, so the road's own place must not enter its
  // vertices.
  road.setPosition({9, 9, 9});
  road.add<CombineBuildMaterial>().CombineWithLightMap();

  const MeshRenderer& joined = *road.get<MeshRenderer>();
  EXPECT_EQ(joined.lightmapIndex, 3);
  // The second piece has vertices 3 to 5. Its negative scale would turn the triangle inside out,
  // so its order is reversed to 5, 4, 3.
  EXPECT_THAT(joined.mesh->triangles(), ElementsAre(0, 1, 2, 5, 4, 3));
  EXPECT_EQ(joined.mesh->positions()[1], Vec3(0, 1, 0));
  EXPECT_EQ(joined.mesh->positions()[5], Vec3(-1, 0, 5));
  // Vertex 1 has the coordinate (0, 1). Scale and offset of its piece are worked into it: 0 * 0.5
  // + 0.1 = 0.1 and 1 * 0.25 + 0.2 = 0.45.
  EXPECT_EQ(joined.mesh->uv2s()[1], Vec2(0.1f, 0.45f));
  EXPECT_EQ(road.getAllBelow<MeshRenderer>().size(), 1u);
}

TEST_F(CombineBuildMaterialTest, PiecesOfARoadAreSortedByName) {
  Object& part = Object::create("model1", road);
  add("Fir", part), add("Fir", part), add("Oak", part);
  road.add<CombineRoadMeshMaterialUtils>().resetRoadChilds();
  step();
  EXPECT_FALSE(road.get<CombineRoadMeshMaterialUtils>()) << "it works once";
  std::map<int, int> groups;  // by the number of their pieces
  for (const Ref<Object>& child : road.children())
    if (child.get() != &part) {
      ++groups[child->childCount()];
      // A group with a single piece has nothing to join and gets no combiner.
      EXPECT_EQ(bool(child->get<CombineBuildMaterial>()), child->childCount() > 1) << child->name();
    }
  // Two firs form one group and the oak another, so there is one group of each size.
  EXPECT_EQ(groups, (std::map<int, int>{{1, 1}, {2, 1}}));
}

}  // namespace
