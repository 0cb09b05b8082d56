/*
 * Puts one renderer at a time into a draw list and checks which of its meshes are chosen. Near
 * bodies use the full mesh and its hull for the ink line, far ones the coarser body and line, and
 * shadows go by the size of their map. begin and beginShadows start the list afresh, so each call
 * of drawn sees the meshes of its own view.
 */
#include "engine/render/DrawList.h"

#include "engine/render/MeshRenderer.h"
#include "tests/support/EngineTest.h"

namespace {

struct DrawListTest : EngineTest {
  DrawListTest() { Resources::addFolder(Resources::ownFolder()); }
  ~DrawListTest() override { Resources::forgetFolders(); }

  static View viewFrom(float distance) {
    return View::from(perspective(40, 1, 0.1f, 1000), {0, 0, -distance}, Quat::none());
  }
  static std::vector<const Mesh*> drawn(DrawList& list, Renderer& renderer) {
    list.take(renderer);
    list.sort();
    std::vector<const Mesh*> meshes;
    for (const DrawList::Batch& batch : list.batches()) meshes.push_back(batch.mesh);
    return meshes;
  }
};

TEST_F(DrawListTest, FarBodiesLinesAndShadowsAreCoarser) {
  constexpr int kPixels = 720;
  MeshRenderer& arm = Object::create("Arm").add<MeshRenderer>();
  arm.mesh = Resources::load<Mesh>("Figures/Imp/Arm");
  arm.inkWidth = 0.02f;
  const Mesh::Coarse& coarse = *arm.mesh->coarse();
  DrawList list;
  list.begin(viewFrom(3), kPixels);
  EXPECT_THAT(drawn(list, arm), testing::ElementsAre(arm.mesh.get(), &arm.mesh->hull()));
  list.begin(viewFrom(12), kPixels);
  EXPECT_THAT(drawn(list, arm), testing::ElementsAre(coarse.body.get(), coarse.line.get()));
  // Four times as large at 12 looks like its normal size at 3, so the full meshes come back.
  arm.object().setLocalScale(Vec3(4));
  list.begin(viewFrom(12), kPixels);
  EXPECT_THAT(drawn(list, arm), testing::ElementsAre(arm.mesh.get(), &arm.mesh->hull())) << "a giant's arm";

  arm.object().setLocalScale(Vec3(1));
  View lamp = View::from(orthographic(30, 30, 0, 50), {0, 0, -20}, Quat::none());
  // The lamp sees 30 units, so 1024 pixels give about 34 to a unit and 4096 about 137, which asks
  // for a finer mesh.
  list.beginShadows(lamp, 1024);
  EXPECT_THAT(drawn(list, arm), testing::ElementsAre(coarse.shadow.get()));
  list.beginShadows(lamp, 4096);
  EXPECT_THAT(drawn(list, arm), testing::ElementsAre(coarse.line.get()));
  arm.setAlpha(0.4f);
  list.beginShadows(lamp, 1024);
  EXPECT_THAT(drawn(list, arm), testing::IsEmpty());
}

TEST_F(DrawListTest, AMeshThatChangesHasNoCoarserOne) {
  Mesh mesh = *Resources::load<Mesh>("Figures/Imp/Arm");
  EXPECT_TRUE(mesh.coarse());
  // Even the same positions count as a change, since the coarser meshes were made for the old
  // ones. The copy keeps the loaded mesh as it is.
  mesh.setPositions(std::vector<Vec3>(mesh.positions()));
  EXPECT_FALSE(mesh.coarse());
}

}  // namespace
