/*
 * Shows track chunks on a scene object and checks the meshes, colliders and materials that result.
 * A test adds the materials it needs, lays a chunk out and passes it to Init, often several times
 * on the same object, because the pool reuses objects that way. The river tests attach a wave and
 * run frames to see the vertices move. The last test goes through generator and pool, which name,
 * place and recycle these objects.
 */
#include "leveldata/track/TrackChunkBehavior.h"

#include "engine/physics/MeshCollider.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Project.h"
#include "engine/scene/Standstill.h"
#include "leveldata/mesh/ExtraSidewallMeshGenerator.h"
#include "leveldata/mesh/SidewallMeshGeneratorCave.h"
#include "leveldata/mesh/SidewallMeshGeneratorHill.h"
#include "leveldata/mesh/SidewallMeshGeneratorWall.h"
#include "leveldata/mesh/TrackMaterialFactory.h"
#include "leveldata/mesh/TrackMaterialWater.h"
#include "leveldata/mesh/TrackMeshGeneratorWater.h"
#include "leveldata/mesh/WaveCurve.h"
#include "leveldata/track/SegmentSequence.h"
#include "leveldata/track/TrackChunkBehaviorPool.h"
#include "leveldata/track/TrackGenerator.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

// A road that repeats one segment.
struct RoundTrip : TrackGenerator {
  static const Class description;
  std::shared_ptr<Segment> SelectSegmentGenerator() override { return segment; }
  // Shared with the generator, so a test can rename or empty the segment and the next chunk
  // reflects it.
  std::shared_ptr<SegmentSequence> segment = SegmentSequence::GenerateStraightSegment(20, nullptr);
};
const Class RoundTrip::description = Class::of<RoundTrip, TrackGenerator>("RoundTrip");

class TrackChunkBehaviorTest : public EngineTest {
 protected:
  TrackChunkBehaviorTest() {
    Project project;
    // The Ground layer has to exist by name, because the track is expected to lie on it.
    project.layers = {{"Default"}, {"Ground"}};
    Project::use(project);
    materials.add<TrackMaterialFactory>();
  }

  template <class T = TrackMaterial>
  T& addMaterial(TrackMaterialType type) {
    // Placed below the factory's object. A chunk is matched to its material by type, so each test
    // adds just the types it shows.
    auto& material = Object::create("material", &materials).add<T>();
    material.type = type;
    material.material = Material::make();
    return material;
  }

  static std::shared_ptr<TrackChunk> straight(TrackMaterialType type, float length = 32) {
    auto chunk = TrackChunk::GetStraightChunk(length, nullptr);
    chunk->trackType = type;
    // Laid out without a predecessor, so the chunk starts at the origin. The type is set first.
    chunk->layOut(nullptr);
    return chunk;
  }

  void show(std::shared_ptr<TrackChunk> chunk) { road.Init(chunk, TrackPointGeneratorDefault(), nullptr); }

  // The visible parts of the road, each as "name vertices".
  std::vector<std::string> shown() {
    std::vector<std::string> parts;
    // Parts that a chunk does not need stay on the object but inactive, so they are left out here.
    for (const Ref<MeshRenderer>& part : road.object().getAllBelow<MeshRenderer>(Inactive::LeaveOut))
      parts.push_back(
          fmt::format("{} {}", part->object().name(), part->mesh ? part->mesh->positions().size() : 0));
    return parts;
  }

  const MeshRenderer& track() { return *road.object().find("Track")->get<MeshRenderer>(); }
  // The shape that is driven on, which may differ from the visible mesh of the same object.
  Box ground() { return road.object().find("Track")->get<MeshCollider>()->bounds(); }

  Object& materials = Object::create("Materials");
  TrackChunkBehavior& road = Object::create("Road").add<TrackChunkBehavior>();
};

TEST_F(TrackChunkBehaviorTest, ShowsWhatTheChunkHas) {
  TrackMaterial& snow = addMaterial(TrackMaterialType::Snow);
  snow.leftRoadShoulder.resize(2);
  snow.rightRoadShoulder.resize(1);
  auto chunk = straight(TrackMaterialType::Snow);
  chunk->extraSidewallMeshGenerator = std::make_shared<ExtraSidewallMeshGeneratorBigCave>();
  show(chunk);
  // Two shoulders on the left and one on the right are numbered through from 1 to 3.
  EXPECT_THAT(shown(), ElementsAre("Track 20", "RoadShoulder1 10", "RoadShoulder2 10", "RoadShoulder3 10",
                                   "Sidewall 20", "Extra Sidewall 10"));
  EXPECT_EQ(track().object().layer(), Project::layer("Ground"));
  EXPECT_EQ(track().sharedMaterial(), snow.material);
  EXPECT_EQ(ground().size(), Vec3(34, 2, 32));

  // Uses the same object for another chunk, as the pool does.
  Asset<Mesh> mesh = track().mesh;
  // A generator that makes nothing hides the sidewall, just as a null one hides the extra
  // sidewall. With one shoulder less, three parts of the first chunk must vanish.
  chunk->sidewallMeshGenerator = std::make_shared<SidewallMeshGeneratorEmpty>();
  chunk->extraSidewallMeshGenerator = nullptr;
  snow.leftRoadShoulder.resize(1);
  snow.isOpenRoadMaterial = true;
  snow.otherMaterial = Material::make();
  show(chunk);
  EXPECT_THAT(shown(), ElementsAre("Track 20", "RoadShoulder1 10", "RoadShoulder2 10"));
  // The mesh is filled anew and not replaced, so the object keeps the same asset across chunks.
  EXPECT_EQ(track().mesh, mesh);
  EXPECT_EQ(track().sharedMaterial(), snow.otherMaterial);

  // A chunk without waypoints is allowed and leaves an empty track, with nothing remaining from
  // the chunk before.
  show(std::make_shared<TrackChunk>());
  EXPECT_THAT(shown(), ElementsAre("Track 0"));
}

TEST_F(TrackChunkBehaviorTest, ChunksMeetWithoutAGap) {
  addMaterial(TrackMaterialType::Snow);
  auto bend = TrackChunk::GetStraightChunk(60, nullptr), next = TrackChunk::GetStraightChunk(40, nullptr);
  // Both the sideways shift and the turn are needed: on a straight road the edges would also meet
  // if the predecessor's direction were ignored.
  bend->waypoints[1].position.x = 25;
  bend->waypoints[1].rotation = Quat::fromEuler({0, 40, 0});
  bend->layOut(nullptr);
  next->layOut(bend.get());
  auto& nextRoad = Object::create("Next").add<TrackChunkBehavior>();
  // Vertices are relative to the chunk's start, so the object has to stand where the layout put
  // the chunk. The first road stays at the origin, where local and world positions agree.
  nextRoad.object().setPosition(next->position);
  nextRoad.object().setRotation(next->rotation);
  show(bend);
  nextRoad.Init(next, TrackPointGeneratorDefault(), bend.get());
  for (int i = 0; i < 4; ++i) {
    // The last row of four vertices of one chunk is compared with the first row of the next,
    // corner by corner.
    Vec3 end = road.trackMesh()->positions()[road.trackMesh()->positions().size() - 4 + i];
    EXPECT_LT(distance(end, nextRoad.object().toWorld(nextRoad.trackMesh()->positions()[i])), 1e-3f);
  }
}

TEST_F(TrackChunkBehaviorTest, RiversAlwaysHaveAGround) {
  TrackMaterialWater& river = addMaterial<TrackMaterialWater>(TrackMaterialType::River);
  auto chunk = straight(TrackMaterialType::River);
  show(chunk);
  // The river's surface is finer than the 20 vertices of a plain track, yet its collider has the
  // size of the plain road.
  EXPECT_GT(track().mesh->positions().size(), 20u);
  EXPECT_EQ(ground().size(), Vec3(34, 2, 32));

  chunk->trackMeshGenerator = std::make_shared<TrackMeshGeneratorWater>();
  show(chunk);
  EXPECT_EQ(track().mesh->positions().size(), 10u);
  // This generator makes a flat sheet, and the collider becomes just as flat, with height 0.
  EXPECT_EQ(ground().size(), Vec3(34, 0, 32));
  EXPECT_EQ(river.material->getVector("_WaveOffset"), Vec4(0));

  chunk->trackMeshGenerator = nullptr;
  // A fresh object, since the road above still holds a mesh from the earlier chunks.
  auto& bare = Object::create("Bare").add<TrackChunkBehavior>();
  bare.Init(chunk, TrackPointGeneratorDefault(), nullptr);
  bare.AddGroundWave(nullptr);
  step(3);
  EXPECT_THAT(logged(), ElementsAre()) << "no surface, no waves";
}

TEST_F(TrackChunkBehaviorTest, WaterMovesBetweenItsEnds) {
  addMaterial(TrackMaterialType::River);
  const Quat back = Quat::fromEuler({0, 180, 0});  // the river runs towards smaller z
  road.object().setRotation(back);
  auto& camera = Object::create("Camera").add<Camera>();
  camera.object().setRotation(back);
  camera.object().setPosition({0, 30, 20});
  WaveCurve& wave = Object::create("Wave").add<WaveCurve>();
  // Constant at 0.5, so with a height of 2 the water rises by 1 wherever it moves, whatever the
  // time.
  wave.Curve1.keys = {{0, 0.5f}, {1, 0.5f}};
  wave.Height = 2;
  show(straight(TrackMaterialType::River));
  road.AddGroundWave(camera);
  // A copy, because the waves change the positions of this very mesh.
  const std::vector<Vec3> rest = track().mesh->positions();
  // The river is cut into five rows along its length. At a length of 32 they lie 8 apart.
  const std::size_t rowLength = rest.size() / 5;

  auto raised = [&] {
    std::vector<float> rows;
    for (std::size_t row = 0; row < 5; ++row)
      rows.push_back(
          std::round(track().mesh->positions()[row * rowLength + 3].y - rest[row * rowLength + 3].y));
    return rows;
  };
  step(5);
  // The first and last row never move, because they have to meet the neighbouring chunks.
  EXPECT_THAT(raised(), ElementsAre(0, 1, 1, 1, 0));

  // The camera looks towards smaller z. From -12 the rows at 0 and -8 lie behind it, and those
  // from -16 on are still ahead.
  camera.object().setPosition({0, 0, -12});
  step(5);
  EXPECT_THAT(raised(), ElementsAre(0, 0, 1, 1, 0)) << "what lies behind the camera rests";

  camera.setEnabled(false);
  step(5);
  // Running waves would now rise to 0.5 * 8 = 4. The heights stay at 1 because the only camera is
  // off.
  wave.Height = 8;
  step(5);
  EXPECT_THAT(raised(), ElementsAre(0, 0, 1, 1, 0)) << "nobody sees it any more";
}

TEST_F(TrackChunkBehaviorTest, OneWaveRunsAlongTheRiverAndOneAcross) {
  addMaterial(TrackMaterialType::River);
  auto& camera = Object::create("Camera").add<Camera>();
  camera.object().setPosition({0, 30, -20});
  WaveCurve& wave = Object::create("Wave").add<WaveCurve>();
  // Without speed the height depends on the place alone, so it can be calculated exactly.
  wave.speed_H = wave.speed_W = 0;
  // The last two numbers of a key are its slopes. They equal the slope between the keys, which
  // makes the curve a straight line.
  wave.Curve1.keys = {{0, 0, 1, 1}, {10, 10, 1, 1}};   // as high as its time
  wave.Curve_H.keys = {{0, 0, 4, 4}, {10, 40, 4, 4}};  // four times as high
  show(straight(TrackMaterialType::River));
  const std::vector<Vec3> rest = track().mesh->positions();
  road.AddGroundWave(camera);
  step(3);

  const std::size_t rowLength = rest.size() / 5, middleRow = 2 * rowLength;
  auto raised = [&](std::size_t vertex) { return track().mesh->positions()[vertex].y - rest[vertex].y; };
  // In the middle row v is 0.5, and u falls from 1 on the left to 0 on the right.
  EXPECT_NEAR(raised(middleRow), 0.5 + 4 * 2 * 1.5, 1e-3);
  // The first curve gives 0.5 in the whole row. The second is read at 2 * 1.5 = 3 on the left and
  // 2 * 0.5 = 1 on the right, which adds 12 and 4, so the heights are 12.5 and 4.5.
  EXPECT_NEAR(raised(middleRow + rowLength - 1), 0.5 + 4 * 2 * 0.5, 1e-3);

  wave.speed_H = 1;
  step(3);
  float before = raised(middleRow);
  // Three seconds pass while the road stands still. If the wave counted them, it would jump on
  // release; the tolerance of 0.1 only allows for the few frames around the pause.
  Standstill::begin({road.object()});
  stepFor(3);
  Standstill::end();
  step(3);
  EXPECT_NEAR(raised(middleRow), before, 0.1f) << "after a pause it goes on from there";
}

TEST_F(TrackChunkBehaviorTest, WavesEndWithTheirRiver) {
  addMaterial(TrackMaterialType::River);
  addMaterial(TrackMaterialType::Snow);
  auto& camera = Object::create("Camera").add<Camera>();
  camera.object().setPosition({0, 30, -20});
  WaveCurve& wave = Object::create("Wave").add<WaveCurve>();
  wave.Curve1.keys = {{0, 0.5f}, {1, 0.5f}};
  show(straight(TrackMaterialType::River));
  road.AddGroundWave(camera);
  step(3);
  // Another camera at the same place must not take over a wave that was bound to the one destroyed
  // next.
  Object::create("Other").add<Camera>().object().setPosition({0, 30, -20});
  camera.object().destroy();
  step(3);
  // One chunk is shorter and one longer than the river of 32. A wave left over from the river
  // would move the vertices of the new ground, which have to stay as they were built.
  for (float length : {16.f, 64.f}) {  // the same object for other chunks
    show(straight(TrackMaterialType::Snow, length));
    const std::vector<Vec3> ground = track().mesh->positions();
    step(3);
    EXPECT_EQ(track().mesh->positions(), ground);
  }
  EXPECT_THAT(logged(), ElementsAre());
}

TEST_F(TrackChunkBehaviorTest, WaterTextureDriftsThereAndBack) {
  auto& water = addMaterial<TrackMaterialWater>(TrackMaterialType::Water);
  water.material = Material::make("Water");
  water.WaterSpeed = {1, 0.5f};
  show(straight(TrackMaterialType::Water));
  stepFor(1.2f);
  Vec4 offset = water.material->getVector("_WaveOffset");
  // The offset swings between 0 and 1. After 1.2 seconds at speed 1 it has turned round and is
  // back at 2 - 1.2 = 0.8, while at speed 0.5 it is still on its way out at 0.6.
  EXPECT_NEAR(offset.x, 0.8, 1e-3) << "on its way back";
  EXPECT_NEAR(offset.y, 0.6, 1e-3);
}

TEST_F(TrackChunkBehaviorTest, GeneratorBuildsFromThePool) {
  addMaterial(TrackMaterialType::Snow);
  auto& pool = Object::create("Pool").add<TrackChunkBehaviorPool>();
  auto& generator = Object::create("Generator").add<TrackGenerator>();
  generator.Reset(7);
  // The plain generator has no segment to offer. That is an ordinary empty answer and is not
  // logged, unlike the segment without chunks further down.
  EXPECT_FALSE(generator.GetNextChunk(nullptr));

  TrackChunkBehavior& first = generator.GetStraightChunk(50.5f, nullptr, {0, 0, 5}, {});
  EXPECT_EQ(first.object().name(), "7");
  // The number given to Reset names the first chunk and then counts up. The distance is counted in
  // whole units, so 50.5 becomes 50.
  EXPECT_EQ(generator.DistanceCounter(), 50);
  TrackChunkBehavior& second = generator.GetStraightChunk(10, first.chunk().get(), {}, {});
  EXPECT_EQ(second.object().name(), "8");
  // Placed behind its predecessor, 5 + 50.5, although the position passed in is zero.
  EXPECT_NEAR(second.chunk()->position.z, 55.5f, 1e-3);

  auto& roundTrip = Object::create("Round trip").add<RoundTrip>();
  roundTrip.segment->id = "Road_1_1";
  Ref<TrackChunkBehavior> last;
  for (const char* name : {"0-Road_1_1", "1-Road_1_1"}) {
    // Each chunk gets the one before as its predecessor, so the second starts at an absolute
    // distance of 20, the length of the first.
    last = roundTrip.GetNextChunk(last ? last->chunk().get() : nullptr);
    EXPECT_EQ(last->object().name(), name);
    EXPECT_EQ(last->chunk()->debugInfo.segmentId, "Road_1_1");
  }
  EXPECT_NEAR(last->chunk()->absoluteDistance, 20, 1e-3);
  // The generator holds the same segment, so it now finds no chunk in it, answers nothing and logs
  // the error.
  roundTrip.segment->chunks.clear();
  EXPECT_FALSE(roundTrip.GetNextChunk(nullptr));
  EXPECT_THAT(logged(), ElementsAre("Segment generator returned a null chunk!!"));

  Ref<Object> coin = Object::create("Coin");
  // What is attached to a chunk ends with it: the coin is gone after the next frame, although the
  // road object itself is handed out again at once.
  first.attach(*coin);
  pool.ReturnInstance(first);
  EXPECT_FALSE(first.object().isActive());
  EXPECT_EQ(&pool.GetInstance(), &first);
  EXPECT_TRUE(first.object().isActive());
  step();
  EXPECT_FALSE(coin);
}

}  // namespace
