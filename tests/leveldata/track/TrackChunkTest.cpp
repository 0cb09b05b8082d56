/*
 * Checks how pieces of road are built, laid end to end, mirrored and searched, and how segments
 * hand them out. chunkTo makes chunks in local coordinates, and layOut, called in road order,
 * places each at the end of the one before it; the tests ask for hits, distances and bounds after
 * that. The layouts need a TrackMaterialFactory, which the fixture creates for each test.
 */
#include "leveldata/track/TrackChunk.h"

#include "leveldata/mesh/TrackMaterialFactory.h"
#include "leveldata/track/SegmentSequence.h"
#include "leveldata/track/WaypointModifier.h"
#include "tests/support/EngineTest.h"
#include "tests/support/Waypoints.h"

namespace {

using testing::ElementsAre;

// A chunk from the origin to a point, where it may have another direction.
TrackChunk chunkTo(Vec3 end, Vec3 euler = Vec3(0)) {
  TrackChunk chunk = *TrackChunk::GetStraightChunk(1, nullptr);
  chunk.waypoints[1].position = end;
  chunk.waypoints[1].rotation = Quat::fromEuler(euler);
  return chunk;
}

class TrackChunkTest : public EngineTest {
 protected:
  // Must stay ahead of snow, whose initializer calls addMaterial and so uses this reference.
  Object& factory = Object::create("Materials");
  TrackMaterial& snow = addMaterial("Snow", TrackMaterialType::Snow);

  TrackMaterial& addMaterial(const char* name, TrackMaterialType type) {
    if (!factory.get<TrackMaterialFactory>()) factory.add<TrackMaterialFactory>();
    auto& material = Object::create(name, &factory).add<TrackMaterial>();
    material.type = type;
    return material;
  }
};

TEST_F(TrackChunkTest, StraightChunks) {
  auto chunk = TrackChunk::GetStraightChunk(100, nullptr);
  chunk->Init(8);
  EXPECT_NEAR(chunk->Length(), 100, 0.01);
  // Steps are at most 8 long: 100 / 8 = 12.5 makes 13 steps, and these have 14 points.
  EXPECT_EQ(chunk->interpolatedWaypoints.size(), 14u);
  expectNear(chunk->bounds.size(), {0, 0, 100});

  chunk->waypoints[1].halfWidth = 5;
  auto alike = TrackChunk::GetStraightChunk(20, chunk.get());
  EXPECT_EQ(alike->waypoints[0].halfWidth, 5);
  EXPECT_EQ(alike->sidewallMeshGenerator, chunk->sidewallMeshGenerator);
  TrackChunk().Init(8);
}

TEST_F(TrackChunkTest, FollowsTheOneBeforeWithoutItsRoll) {
  TrackChunk first = chunkTo({10, 5, 60}, {0, 30, 25}), second = chunkTo({0, 0, 40});
  ASSERT_TRUE(first.layOut(nullptr));
  ASSERT_TRUE(second.layOut(&first));
  expectNear(second.position, {10, 5, 60});
  // The end of first has a yaw of 30 and a roll of 25. Only the yaw is passed on, so up stays kUp
  // while forward turns.
  expectNear(second.rotation * kUp, kUp);
  expectNear(second.rotation * kForward, Quat::fromEuler({0, 30, 0}) * kForward);
  EXPECT_EQ(second.absoluteDistance, first.Length());
  expectNear(
      second.TransformGlobalPositionToLocal(second.TransformLocalPositionToGlobal({1, 2, 3})), {1, 2, 3});

  first.waypoints[1].halfWidth = 30;
  // Takes over the width but not the position: waypoint 0 stays at the local origin, as
  // second.position already holds the place where first ends.
  second.MatchLastChunkLastWaypoint(&first);
  EXPECT_EQ(second.waypoints[0].halfWidth, 30);
  expectNear(second.waypoints[0].position, Vec3(0));
  TrackChunk empty;
  EXPECT_FALSE(empty.layOut(&first)) << "no waypoints";
  EXPECT_THROW(second.layOut(&empty), std::out_of_range) << "it ends one call and not the game";
}

TEST_F(TrackChunkTest, MirroredTwiceIsTheSame) {
  TrackChunk chunk = chunkTo({10, 5, 60}, {10, 30, 25}), mirrored = chunk;
  mirrored.waypoints[1].leftSegment = chunk.waypoints[1].leftSegment = {-7, 1};
  mirrored.Flip();
  expectNear(mirrored.waypoints[1].position, {-10, 5, 60});
  EXPECT_EQ(mirrored.waypoints[1].rightSegment, Vec2(7, 1));
  Vec3 forward = chunk.waypoints[1].forward();
  expectNear(mirrored.waypoints[1].forward(), {-forward.x, forward.y, forward.z});
  mirrored.Flip();
  expectNear(mirrored.waypoints[1].position, chunk.waypoints[1].position);
  // Compared as rotations, because a quaternion and its negative stand for the same turn.
  EXPECT_TRUE(sameRotation(mirrored.waypoints[1].rotation, chunk.waypoints[1].rotation));
  EXPECT_EQ(mirrored.waypoints[1].leftSegment, chunk.waypoints[1].leftSegment);
}

TEST_F(TrackChunkTest, FindsTheRoadBelowAPoint) {
  TrackChunk first = chunkTo({0, 0, 50}, {0, 90, 0}), chunk = chunkTo({0, 0, 100});
  first.layOut(nullptr);
  chunk.layOut(&first);  // runs from (0, 0, 50) along x

  TrackChunkHitInfo hit;
  // The point is 3 units beside the centre line, which runs at z = 50, and 7 above it. The floor
  // there lies 2 below the line, so the way down is 7 + 2 = 9.
  ASSERT_TRUE(chunk.IsPointInside({40, 7, 47}, hit));
  expectNear(hit.waypoint.position, {40, 0, 50});
  expectNear(hit.hitPoint, {40, -2, 47});
  expectNear(hit.hitForward, kRight);
  EXPECT_NEAR(hit.pathTangetDistance, 3, 1e-3);
  EXPECT_NEAR(hit.hitDistance, 9, 1e-3);
  EXPECT_NEAR(hit.pathDistanceAbsolute, first.Length() + 40, 0.01);

  EXPECT_TRUE(chunk.IsPointInside({40, 500, 900})) << "only the way along the road counts";
  // With -7 accepted and -9 refused, the tolerance before the start lies between 7 and 9 units.
  // One unit past the end is already outside.
  EXPECT_TRUE(chunk.IsPointInside({-7, 0, 50})) << "up to a step before";
  EXPECT_FALSE(chunk.IsPointInside({-9, 0, 50}));
  EXPECT_FALSE(chunk.IsPointInside({101, 0, 50}, hit));
  // hit still held the result of the earlier call, so a miss has to reset it.
  EXPECT_EQ(hit.chunk, nullptr);

  expectNear(chunk.CalculateHitInfo(25.f).waypoint.position, {25, 0, 50});
  expectNear(chunk.CalculateHitInfo(Vec3(30, 3, 50)).waypoint.position, {30, 0, 50});
  // Height does not count, and the distance goes to the nearest stored waypoint, here the end at x
  // = 100. To the line itself it would be 0.
  EXPECT_NEAR(chunk.GetMinDistanceToPosition({90, 99, 50}), 10, 1e-3);
  EXPECT_NEAR(chunk.GetLastWaypointDistanceToPosition({100, 99, 50}), 17, 1e-3);
  // The box is 2 wide in all: around x = -1 it reaches 0, where the chunk starts, and around x =
  // -2 it stops at -1.
  EXPECT_TRUE(chunk.IntersectsBounds(Box::around({-1, 0, 50}, Vec3(2)))) << "touching counts";
  EXPECT_FALSE(chunk.IntersectsBounds(Box::around({-2, 0, 50}, Vec3(2))));
}

TEST_F(TrackChunkTest, LampsStandAtEvenDistances) {
  TrackChunk chunk = chunkTo({0, 0, 80});
  chunk.layOut(nullptr);
  WaypointModifierCaveLighting lighting;
  lighting.Modify(chunk.interpolatedWaypoints);
  std::vector<int> lit;
  for (int i = 0; i < std::ssize(chunk.interpolatedWaypoints); ++i)
    if (chunk.interpolatedWaypoints[i].trackColor == lighting.lightColor) lit.push_back(i);
  EXPECT_THAT(lit, ElementsAre(0, 3, 6, 9));
  EXPECT_EQ(chunk.interpolatedWaypoints[1].sidewallColor, lighting.noLightColor);
}

TEST_F(TrackChunkTest, MaterialsAreFoundOrReplaced) {
  addMaterial("River", TrackMaterialType::River);
  addMaterial("Second river", TrackMaterialType::River);
  Object::create("Lamp", &factory);
  EXPECT_EQ(TrackMaterialFactory::GetMaterial(TrackMaterialType::River)->object().name(), "River");
  EXPECT_THAT(logged(), ElementsAre("Duplicated track material type 'River' in child 'Second river'",
                                    "The child 'Lamp' doesn't contain an 'TrackMaterial' component"));
  // From the back, so that removing the lamp cannot shift the second river from index 2.
  factory.child(3).destroy();
  factory.child(2).destroy();
  EXPECT_FALSE(TrackMaterialFactory::GetMaterial(TrackMaterialType::tiegui));
  EXPECT_EQ(TrackMaterialFactory::GetMaterialOrAny(TrackMaterialType::tiegui), &snow);
  EXPECT_THAT(logged(), ElementsAre("There is no track material for 'tiegui'"));

  Object::create("Another").add<TrackMaterialFactory>();
  EXPECT_THAT(logged(), ElementsAre("Two instances of the same singleton 'Another (TrackMaterialFactory)'"));
  EXPECT_EQ(&TrackMaterialFactory::Instance()->object(), &factory);

  TrackMaterialFactory::Dispose();
  EXPECT_FALSE(TrackMaterialFactory::GetMaterialOrAny(TrackMaterialType::Snow)) << "the other one is empty";
  TrackMaterialFactory::Dispose();
  logged();
  EXPECT_FALSE(chunkTo({0, 0, 9}).layOut(nullptr));
  EXPECT_THAT(logged(), testing::Contains("No TrackMaterialFactory found!!"));
}

TEST_F(TrackChunkTest, SegmentsHandOutCopies) {
  SegmentSequence segment;
  segment.chunks = {chunkTo({0, 0, 50}), chunkTo({0, 0, 60})};
  segment.id = "Road_1_1";
  // Init has to rewind the segment: the second pass must hand out the same chunks from the first
  // one on.
  for (int pass = 0; pass < 2; ++pass) {
    segment.Init(0);
    for (int i = 0; segment.HasNextChunk(); ++i) {
      auto chunk = segment.GetNextChunk();
      EXPECT_EQ(chunk->waypoints[1].position, segment.chunks[i].waypoints[1].position);
      EXPECT_EQ(chunk->sidewallMeshGenerator, segment.chunks[i].sidewallMeshGenerator);
      EXPECT_EQ(chunk->debugInfo.GetUniqueId(), fmt::format("unknown-{}-0-False", i));
      // Chunks are told apart by identity and not by content, so the copy gives -1 and the
      // segment's own element gives its index.
      EXPECT_EQ(segment.GetFirstTrackChunkNumber(*chunk), -1);
      EXPECT_EQ(segment.GetFirstTrackChunkNumber(segment.chunks[i]), i);
      chunk->Flip();
    }
  }
  segment.flippable = true;
  segment.chunks[0].waypoints[1].position.x = 10;
  int mirrored = 0;
  // 100 seeds from 1 to 99001, each with its own draw. Half of them should mirror the chunk, and
  // 25 to 75 leaves room for chance.
  for (int seed = 1; seed <= 100'000; seed += 1000) {
    segment.Init(seed);
    mirrored += segment.GetNextChunk()->waypoints[1].position.x < 0;
  }
  EXPECT_NEAR(mirrored, 50, 25);

  Segment none;
  EXPECT_TRUE(none.HasNextChunk());
  EXPECT_FALSE(none.GetNextChunk());
}

TEST_F(TrackChunkTest, SegmentsFindTheirChunks) {
  SegmentSequence segment;
  segment.chunks = {chunkTo({0, 0, 50}), chunkTo({0, 0, 60}), chunkTo({0, 0, 70})};
  expectNear(segment.GetTrackChunkByNumber(0)->position, Vec3(0));
  expectNear(segment.GetTrackChunkByNumber(2)->position, {0, 0, 110});
  EXPECT_FALSE(segment.GetTrackChunkByNumber(3));

  int number;
  // Laid end to end, chunk 1 covers z from 50 to 110 and chunk 2 from 110 to 180. So 90 and 150
  // fall inside, while 300 is past the end and sets number to -1.
  EXPECT_TRUE(segment.FindClosestTrackChunk({3, 0, 90}, number));
  EXPECT_EQ(number, 1);
  EXPECT_TRUE(segment.FindClosestTrackChunk(Box::around({0, 0, 150}, Vec3(2)), number));
  EXPECT_EQ(number, 2);
  EXPECT_FALSE(segment.FindClosestTrackChunk({3, 0, 300}, number));
  EXPECT_EQ(number, -1);

  segment.chunks[1].waypoints.clear();
  EXPECT_TRUE(segment.GetTrackChunkByNumber(0));
  // Without waypoints chunk 1 cannot be laid out, which also cuts off chunk 2 behind it. Passing
  // false returns chunk 1 all the same.
  EXPECT_FALSE(segment.GetTrackChunkByNumber(1));
  EXPECT_TRUE(segment.GetTrackChunkByNumber(1, false));
  EXPECT_FALSE(segment.GetTrackChunkByNumber(2));
  EXPECT_FALSE(segment.FindClosestTrackChunk({3, 0, 20}, number)) << "no answer from a broken road";
  EXPECT_EQ(number, -1);
}

}  // namespace
