#include "game/run/roads/RoadModelConfig.h"

#include "core/log/OstrunLog.h"
#include "engine/render/Camera.h"
#include "game/run/roads/Ground.h"
#include "game/run/scenery/BuildGroup.h"
#include "game/run/schemes/ObstacleGroup.h"
#include "game/run/schemes/Obstacles.h"
#include "leveldata/records/BuildGroupData.h"
#include "leveldata/records/ObstacleGroupData.h"
#include "leveldata/track/Segment.h"
#include "leveldata/track/TrackChunk.h"
#include "leveldata/track/TrackChunkBehavior.h"

namespace {

void showChunk(const std::shared_ptr<TrackChunk>& chunk, int number, Object& parent) {
  Object& model = Object::create(fmt::format("model{}", number), parent);
  model.setLocalPosition(chunk->position);
  model.setLocalRotation(chunk->rotation);
  auto& behavior = model.add<TrackChunkBehavior>();
  behavior.Init(chunk, TrackPointGeneratorDefault(), nullptr);
  if (chunk->trackType == TrackMaterialType::River) behavior.AddGroundWave(Camera::main());
}

Object& mark(const char* name, const TrackChunk& chunk, const TrackWaypoint& waypoint, const Object& model,
             Object& root) {
  Object& mark = Object::create(name, root);
  mark.setLocalPosition(model.localPosition() + chunk.TransformLocalPositionToGlobal(waypoint.position));
  mark.setLocalEuler(model.localEuler() + chunk.TransformLocalRotationToGlobal(waypoint.rotation).euler());
  return mark;
}

// A child that stays off, since the road decides later which of its schemes it shows.
template <class Group, class Data, class Fill>
std::vector<Ref<Object>> addSchemes(std::span<const Data> schemes, const char* name, Object& root,
                                    Fill fill) {
  std::vector<Ref<Object>> added;
  for (const Data& data : schemes) {
    Object& scheme = Object::createInactive(fmt::format("{}{}", name, added.size() + 1), root);
    fill(scheme.add<Group>(), data);
    added.push_back(scheme);
  }
  return added;
}

}  // namespace

bool RoadModelConfig::CreateChunkFromSegmentGenerator(
    const std::shared_ptr<Segment>& segment, Object& root, Object& parent) {
  segment->Init(0);
  std::shared_ptr<TrackChunk> first, last;
  for (int number = 1; segment->HasNextChunk(); ++number) {
    std::shared_ptr<TrackChunk> chunk = segment->GetNextChunk();
    if (!chunk) return OstrunLog::Error(segment->id + ": Segment generator returned a null chunk!!"), false;
    if (!chunk->IsValid()) return OstrunLog::Error(segment->id + ": Chunk waypoints length < 2"), false;
    if (!chunk->layOut(last.get())) return OstrunLog::Error(segment->id + " has no look"), false;
    chunk->segment = segment;
    showChunk(chunk, number, parent);
    if (!first) first = chunk;
    last = chunk;
  }
  if (!first) return OstrunLog::Error(segment->id + " has no chunks"), false;

  auto& ground = root.add<Ground>();
  ground.start = mark("start", *first, first->interpolatedWaypoints.front(), parent, root);
  ground.end = mark("end", *last, last->interpolatedWaypoints.back(), parent, root);
  CreateObstacles(*segment, root);
  return true;
}

void RoadModelConfig::CreateObstacles(const Segment& segment, Object& root) {
  auto obstacles = addSchemes<ObstacleGroup>(
      segment.GetObstacles(), "障碍方案", root,
      [](auto& group, auto& data) { group.CreateObstacleGroup(data, true); });
  auto builds = addSchemes<BuildGroup>(
      segment.GetBuilds(), "装饰方案", root, [](auto& group, auto& data) { group.CreateBuildGroup(data); });
  if (obstacles.empty() && builds.empty()) return;
  auto& holder = root.getOrAdd<Obstacles>();
  holder.obstacle = std::move(obstacles);
  holder.build = std::move(builds);
}
