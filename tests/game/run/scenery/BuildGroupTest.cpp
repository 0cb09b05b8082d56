/*
 * Checks the decorations of a road: pieces are fetched by name, placed, shown and later given back
 * for use again. A group is created once from its data, then initialised and shown each time it is
 * needed. The tests also follow a colour that pulses over the pieces and a piece that starts to
 * move when the hero comes near. Both are timed in seconds of the running game.
 */
#include "game/run/scenery/BuildGroup.h"

#include "engine/physics/Collider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Project.h"
#include "game/run/scenery/BuildComponent.h"
#include "tests/game/run/RunTest.h"

namespace {

using testing::Contains;
using testing::HasSubstr;

struct BuildGroupTest : RunTest {
  BuildGroupTest() {
    content.write("Build/Fir.xml", "<object name='Fir'><MeshRenderer/></object>");
    content.write("Build/Rock.xml", "<object name='Rock'><BuildComponent/></object>");
  }

  BuildGroup& show(const BuildGroupData& data) {
    auto& group = Object::create("装饰方案1", road).add<BuildGroup>();
    group.CreateBuildGroup(data);
    group.Init();
    group.ShowBuild();
    return group;
  }
};

TEST_F(BuildGroupTest, ShowsItsPiecesAndGivesThemBack) {
  BuildGroupData data;
  // The second piece has no prefab. It is reported, and the others still appear.
  data.buildList = {
      {.buildName = "Fir", .localPosition = {1, 2, 3}, .localRotation = {0, 90, 0}, .localScale = Vec3(2)},
      {.buildName = "Nothing", .localScale = Vec3(1)}};
  data.boxCollider.resize(1);
  data.boxCollider[0].name = "wall";
  data.boxCollider[0].localScale = Vec3(1);
  data.boxCollider[0].colliderSize = {1, 2, 3};
  data.deadZone.resize(1);
  BuildGroup& group = show(data);
  EXPECT_THAT(logged(), Contains(HasSubstr("建筑对象\"Nothing\"不存在!")));

  Ref<Object> fir = group.object().find("Fir"), wall = group.object().find("wall");
  EXPECT_EQ(fir->position(), Vec3(1, 2, 3));
  EXPECT_EQ(fir->localEuler(), Vec3(0, 90, 0));
  EXPECT_TRUE(fir->isActive());
  EXPECT_EQ(wall->layer(), Project::layer("Ground"));
  EXPECT_FALSE(wall->get<Collider>()->isTrigger());

  group.DestroyBuild();
  EXPECT_FALSE(fir->isActive());
  EXPECT_FALSE(group.object().isActive());
  // Showing the group again needs no new data. It is switched on, initialised and shown, and gets
  // the same fir back.
  group.object().setActive(true);
  group.Init();
  group.ShowBuild();
  EXPECT_EQ(group.object().find("Fir"), fir);
}

TEST_F(BuildGroupTest, AColourPulsesAsLongAsTheRunGoesOn) {
  BuildGroupData data;
  data.buildList = {{.buildName = "Fir", .localScale = Vec3(1)}};
  BuildGroup& group = show(data);
  auto fir = group.object().find("Fir")->get<MeshRenderer>();
  fir->material().setShader("Custom/CustomAlphaColor");
  auto alpha = [&] { return fir->sharedMaterial()->getColour().a; };

  // One pulse of one second: alpha climbs to 0.5 in the first half and falls to 0 in the second.
  // At 0.25 s it is about 0.25, and the extra frame before it makes that a little more on the way
  // up and a little less on the way down.
  group.ShowShakeColor({1, 0, 0, 0.5f}, 1, 1);
  step();
  stepFor(0.25f);
  EXPECT_NEAR(alpha(), 0.26f, 0.03f);
  Master::GameState(GameState::Pause);
  stepFor(1);
  EXPECT_NEAR(alpha(), 0.26f, 0.03f);
  Master::GameState(GameState::Running);
  stepFor(0.5f);
  EXPECT_NEAR(alpha(), 0.24f, 0.03f);  // on the way down
  stepFor(0.5f);
  // Exactly 0, so no trace of the colour is left once the pulse is over.
  EXPECT_EQ(alpha(), 0);
}

TEST_F(BuildGroupTest, APieceComesToLifeWhenTheHeroIsNear) {
  BuildGroupData data;
  data.buildList = {{.buildName = "Rock", .localPosition = {0, 0, 50}, .localScale = Vec3(1)}};
  BuildComponentInfoData slide{
      .moveType = MoveType::两点移动, .target = {4, 0, 0}, .speed = 2, .activeDis = 10};
  data.buildList[0].buildCompInfo = std::make_shared<BuildComponentInfoData>(slide);
  BuildGroup& group = show(data);
  Object& rock = *group.object().find("Rock");
  stepFor(1);
  EXPECT_EQ(rock.position().x, 0);
  // The rock is at 50 and wakes within 10, so at 41 the distance of 9 is enough.
  walkTo(41);
  stepFor(1);
  EXPECT_NEAR(rock.position().x, 2, 0.05f);
  stepFor(2);
  // Three seconds at speed 2 would make 6, but the piece stops at its target of 4.
  EXPECT_EQ(rock.position().x, 4);
}

}  // namespace
