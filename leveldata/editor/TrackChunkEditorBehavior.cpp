/*
 * Shows a single chunk as child objects and as lines. InitFromChunk takes over the chunk and makes
 * one mark for each of its waypoints; from then on each late frame in the editor draws the chunk's
 * meshes and its interpolated waypoints. The marks are objects that stay until Clear, while the
 * lines and meshes are drawn anew each frame.
 */
#include "leveldata/editor/TrackChunkEditorBehavior.h"

#include "engine/debug/Sketch.h"
#include "engine/scene/Class.h"
#include "engine/scene/EditedScene.h"
#include "leveldata/track/TrackChunk.h"

const Class TrackChunkEditorBehavior::description =
    Class::of<TrackChunkEditorBehavior>("TrackChunkEditorBehavior")
        .operation("Clear", &TrackChunkEditorBehavior::Clear);
const Class ArrowEditorBehavior::description = Class::of<ArrowEditorBehavior>("ArrowEditorBehavior");

// The pose is read before the move, which leaves the parameter empty; after it only m_chunk may be
// used. Old children go first, so a second call does not leave two sets of marks.
void TrackChunkEditorBehavior::InitFromChunk(std::shared_ptr<TrackChunk> chunk) {
  object().setPosition(chunk->position);
  object().setRotation(chunk->rotation);
  Clear();
  m_chunk = std::move(chunk);
  Object& marks = Object::create("Waypoints", object());
  for (int i = 0; const TrackWaypoint& waypoint : m_chunk->waypoints) {
    Object& mark = Object::create(fmt::format("Waypoint-{}", i++), marks);
    mark.setLocalPosition(waypoint.position);
    mark.setLocalRotation(waypoint.rotation);
    mark.add<ArrowEditorBehavior>();
  }
}

// Removes the children from the last to the first and asks for the count again each time, so each
// child must be gone at once. The chunk is kept, and its preview goes on.
void TrackChunkEditorBehavior::Clear() {
  while (object().childCount() > 0) object().child(object().childCount() - 1).destroyNow();
}

void TrackChunkEditorBehavior::onLateFrame() {
  if (!EditedScene::isOn() || !m_chunk) return;
  m_preview.DrawTrack(*m_chunk, nullptr);
  DrawLines();
}

// The points go through the pose of the chunk, not through that of this object.
void TrackChunkEditorBehavior::DrawLines() const {
  auto line = [this](Vec3 from, Vec3 to, const Rgba& colour) {
    Sketch::line(
        m_chunk->TransformLocalPositionToGlobal(from), m_chunk->TransformLocalPositionToGlobal(to), colour);
  };
  const std::vector<TrackWaypoint>& waypoints = m_chunk->interpolatedWaypoints;
  for (std::size_t i = 0; i < waypoints.size(); ++i) {
    const TrackWaypoint& one = waypoints[i];
    // The last waypoint has no successor. Adding to i, rather than subtracting from the size, is
    // also right for an empty list.
    if (i + 1 < waypoints.size())
      line(one.positionMiddle(), waypoints[i + 1].positionMiddle(), Sketch::kWhite);
    line(one.positionMiddle(), one.positionMiddle() + one.normal() * 3.0f, Sketch::kRed);
    line(one.positionLeft(), one.positionSegmentLeft(), Sketch::kBlue);
    line(one.positionSegmentLeft(), one.positionSegmentRight(), Sketch::kBlue);
    line(one.positionSegmentRight(), one.positionRight(), Sketch::kBlue);
  }
}

void ArrowEditorBehavior::onLateFrame() {
  if (!EditedScene::isOn()) return;
  Sketch::box(object().matrix(), Vec3(0), {3, 1, 1}, Sketch::kMagenta);
  // Moved by 1 along the local z axis, so the small box sticks out in front of the large one.
  Sketch::box(object().matrix(), {0, 0, 1}, {0.5f, 0.5f, 1}, Sketch::kGreen);
}
