/*
 * Keeps the track records in order while they are edited, and draws marks for them. The factory
 * picks a set of rules by the type of the record. Waypoint rules correct the record and its object
 * together, so that neighbouring chunks join; chunk rules go the other way and set the object from
 * the chunk as the road has laid it. Both find their place by looking up to the `SegmentSequence`
 * and then searching the sorted proxies of its lists, and do nothing if they are not found there.
 */
#include "leveldata/editor/CustomDataSerializableBehavior.h"

#include "engine/debug/Sketch.h"
#include "engine/scene/Object.h"
#include "leveldata/editor/DataSerializableArrayBehavior.h"
#include "leveldata/editor/DataSerializableProxyBehavior.h"
#include "leveldata/records/ObstacleGroupData.h"
#include "leveldata/track/SegmentSequence.h"

namespace {

constexpr float kStillStraight = 0.01f;  // degrees that come from rounding

using Proxies = std::vector<Ref<DataSerializableProxyBehavior>>;

Proxies proxiesOf(DataSerializableBehavior& owner, std::string_view list) {
  Ref<DataSerializableArrayBehavior> holder = owner.GetArrayBehavior(list);
  return holder ? holder->GetSortedProxies() : Proxies();
}

int placeIn(const Proxies& proxies, const DataSerializableBehavior& one) {
  auto found = std::ranges::find_if(proxies, [&](const auto& proxy) { return proxy.get() == &one; });
  return found == proxies.end() ? -1 : int(found - proxies.begin());
}

// Degrees between -180 and 180.
float lean(float degrees) {
  // Expects angles from 0 to 360: 350 becomes -10, so a slight lean to either side is a small
  // number.
  return degrees > 180 ? degrees - 360 : degrees;
}
bool isTurned(float degrees) {
  // 359.995 is read as -0.005 and counts as straight. Without this margin rounding could make the
  // rules correct the same waypoint again and again.
  return std::abs(lean(degrees)) > kStillStraight;
}

// Chunks follow each other, and each begins level where the one before it ends.
class CustomDataSerializableWaypointBehavior final : public CustomDataSerializableBehavior {
 public:
  bool UseTransformRotation() const override { return true; }
  bool UseTransformPosition() const override { return true; }

  void ApplyRules(DataSerializableBehavior& behavior, const IDataSerializable& data, bool& dirty) override {
    Ref<DataSerializableBehavior> road = behavior.FindParentWithDataOfType(SegmentSequence::description);
    Ref<DataSerializableBehavior> chunk = behavior.FindParentWithDataOfType(TrackChunk::description);
    if (!road || !chunk) return;
    Proxies chunks = proxiesOf(*road, "chunks"), waypoints = proxiesOf(*chunk, "waypoints");
    int c = placeIn(chunks, *chunk), k = placeIn(waypoints, behavior);
    if (c < 0 || k < 0) return;

    TrackWaypoint& waypoint = *data.as<TrackWaypoint>();
    Object& object = behavior.object();
    // Record and object have to change together, or the two would disagree about the pose.
    auto turn = [&](Vec3 degrees) {
      waypoint.rotation = Quat::fromEuler(degrees);
      object.setLocalRotation(waypoint.rotation);
      dirty = true;
    };
    Vec3 angles = waypoint.rotation.euler();
    bool isLast = k + 1 == std::ssize(waypoints), isLastChunk = c + 1 == std::ssize(chunks);
    // The first waypoint is the origin of its chunk.
    if (k == 0 && waypoint.position != Vec3(0)) {
      waypoint.position = Vec3(0);
      object.setLocalPosition(Vec3(0));
      dirty = true;
    }
    // The road begins without any turn. `angles` is updated along with it, since a lone waypoint
    // is first and last at once and the next rules read it again.
    if (k == 0 && c == 0 && (isTurned(angles.x) || isTurned(angles.y) || isTurned(angles.z)))
      turn(angles = Vec3(0));
    // At the end of the road only the turn about y is kept.
    if (isLast && isLastChunk && (isTurned(angles.x) || isTurned(angles.z))) turn(angles = {0, angles.y, 0});
    // Between chunks the end must not pitch, but it may keep its roll, which the next chunk takes
    // over below.
    if (isLast && !isLastChunk && isTurned(angles.x)) turn(angles = {0, angles.y, angles.z});
    if (k != 0 || c == 0) return;
    Proxies before = proxiesOf(*chunks[c - 1], "waypoints");
    // A chunk with fewer than two waypoints gives no end to join to.
    if (before.size() < 2) return;
    float leaning = before.back()->object().localRotation().euler().z;
    // Compared as leans, so 359.995 and 0 agree. If the chunk before ends at 350 and this one
    // starts at 10, the leans are -10 and 10, and the start is turned to 350.
    if (isTurned(angles.x) || isTurned(angles.y) || std::abs(lean(angles.z) - lean(leaning)) > kStillStraight)
      turn({0, 0, leaning});
  }

  void DrawGizmos(DataSerializableBehavior& behavior, const IDataSerializable& data) override {
    const Mat4& place = behavior.object().matrix();
    // The box spans the full width of the road at this waypoint; the green one points ahead along
    // z.
    Sketch::box(place, Vec3(0), {2 * data.as<TrackWaypoint>()->halfWidth, 1, 1}, Sketch::kMagenta);
    Sketch::box(place, {0, 0, 1}, {0.5f, 0.5f, 1}, Sketch::kGreen);
  }
};

// Its place follows from the chunks before it, so the road does not store it.
class CustomDataSerializableTrackChunkBehavior final : public CustomDataSerializableBehavior {
 public:
  bool UseTransformRotation() const override { return true; }
  bool UseTransformPosition() const override { return true; }
  // The pose is worked out from the road, so writing it into the record would only store a copy
  // that can grow stale.
  bool StoresTransform() const override { return false; }

  void Init(DataSerializableBehavior& behavior, const IDataSerializable& /*data*/) override {
    if (std::shared_ptr<TrackChunk> laid = instanceOf(behavior)) {
      behavior.object().setLocalPosition(laid->position);
      behavior.object().setLocalRotation(laid->rotation);
    }
  }
  void ApplyRules(DataSerializableBehavior& behavior, const IDataSerializable& data,
                  bool& /*dirty*/) override {
    // Repeated with the rules, so the chunk follows when one before it changes. `dirty` stays
    // untouched, as only the object moves and not the record.
    Init(behavior, data);
  }

 private:
  static std::shared_ptr<TrackChunk> instanceOf(DataSerializableBehavior& behavior) {
    Ref<DataSerializableBehavior> above = behavior.FindParentWithDataOfType(SegmentSequence::description);
    if (!above || !behavior.GetArrayBehavior("waypoints")) return {};
    auto road = above->GetDataSerializable().as<SegmentSequence>();
    int place = placeIn(proxiesOf(*above, "chunks"), behavior);
    // The proxies and the chunks of the record are two lists, which may differ in length during an
    // edit, so the place is checked against the second as well.
    if (place < 0 || place >= std::ssize(road->chunks)) return {};
    int number = road->GetFirstTrackChunkNumber(road->chunks[place]);
    // A negative number means that the chunk has no place on the road; its object then keeps the
    // pose it has.
    return number < 0 ? nullptr : road->GetTrackChunkByNumber(number, false);
  }
};

class CustomDataSerializableTrackChunkStartPositionBehavior final : public CustomDataSerializableBehavior {
 public:
  bool UseTransformPosition() const override { return true; }
  void DrawGizmos(DataSerializableBehavior& behavior, const IDataSerializable& /*data*/) override {
    Sketch::sphere(behavior.object().matrix(), Vec3(0), 1.5f, Sketch::kBlue);
  }
};

// Overrides nothing: with the defaults the pose of the object has no meaning, and it stays where
// its parent is.
class CustomDataSerializableObstacleGroupBehavior final : public CustomDataSerializableBehavior {};

}  // namespace

std::shared_ptr<CustomDataSerializableBehavior> CustomDataSerializableBehaviorFactory::GetCustomBehavior(
    const IDataSerializable& data) {
  if (!data) return {};
  const Record* type = &data.description();
  if (type == &TrackWaypoint::description) return std::make_shared<CustomDataSerializableWaypointBehavior>();
  if (type == &TrackChunk::description) return std::make_shared<CustomDataSerializableTrackChunkBehavior>();
  if (type == &TrackChunkStartPosition::description)
    return std::make_shared<CustomDataSerializableTrackChunkStartPositionBehavior>();
  // The types above must match exactly, while every kind of obstacle group is accepted through its
  // base.
  if (type->derivesFrom(ObstacleGroupData::description))
    return std::make_shared<CustomDataSerializableObstacleGroupBehavior>();
  return {};
}
