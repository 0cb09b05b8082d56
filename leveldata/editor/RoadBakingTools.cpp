/*
 * Prepares an edited road for the baking of light and takes it back afterwards. CreateRoadModel
 * saves and rebuilds the tree, lays the chunks out below an object "model", hides the editable
 * chunks and tells the scenery chosen by `buildId` to unfold. SaveRoadModel shows the chunks
 * again, writes the tree into the record and then clears it.
 */
#include "leveldata/editor/RoadBakingTools.h"

#include "engine/base/Console.h"
#include "engine/scene/Class.h"
#include "leveldata/editor/DataSerializableArrayBehavior.h"
#include "leveldata/editor/DataSerializableProxyBehavior.h"
#include "leveldata/editor/SegmentGeneratorEditorBehavior.h"
#include "leveldata/track/SegmentSequence.h"
#include "leveldata/track/TrackChunkBehavior.h"

const Class RoadBakingTools::description =
    Class::of<RoadBakingTools>("RoadBakingTools")
        .field("buildId", &RoadBakingTools::buildId)
        .OPERATIONS(RoadBakingTools, CreateRoadModel, SaveRoadModel);

SegmentGeneratorEditorBehavior& RoadBakingTools::road() const {
  return *object().getBelow<SegmentGeneratorEditorBehavior>();
}

void RoadBakingTools::CreateRoadModel() {
  SegmentGeneratorEditorBehavior& edited = road();
  // Saving must come first, because CreateProxyObjects destroys the children before it builds new
  // ones. That also removes an earlier model, so the new one is made after it.
  edited.SaveProxyObjects(true);
  edited.CreateProxyObjects();
  Object& model = Object::create("model", edited.object());
  CreateSegment(*edited.segmentGenerator, model);
  if (Ref<Object> chunks = edited.object().find("Chunks")) chunks->setActive(false);

  Ref<DataSerializableArrayBehavior> builds = edited.GetArrayBehavior("builds");
  if (!builds) return;
  auto schemes = builds->GetSortedProxies();
  // The road model stays even if there is no such scenery.
  if (buildId < 0 || buildId >= std::ssize(schemes))
    return Console::error("{} has no scenery {}", object().name(), buildId);
  schemes[buildId]->object().send("DeserializeBulids");
}

void RoadBakingTools::SaveRoadModel() {
  SegmentGeneratorEditorBehavior& edited = road();
  if (Ref<Object> chunks = edited.object().find("Chunks")) chunks->setActive(true);
  // Has to come before the removal, which destroys the children, the model among them, without
  // saving.
  edited.SaveProxyObjects(true);
  edited.RemoveProxyObjects();
}

int RoadBakingTools::GetBuildGroupCount() {
  // Looks at the object itself, not below it as road() does. A generator that is no
  // SegmentSequence counts as 0.
  auto edited = object().get<SegmentGeneratorEditorBehavior>();
  auto sequence = edited ? std::dynamic_pointer_cast<SegmentSequence>(edited->segmentGenerator) : nullptr;
  return sequence ? int(sequence->builds.size()) : 0;
}

void RoadBakingTools::CreateSegment(Segment& segment, Object& parent) {
  segment.Init(0);
  std::shared_ptr<TrackChunk> last;
  for (int id = 1; segment.HasNextChunk(); ++id) {
    std::shared_ptr<TrackChunk> chunk = segment.GetNextChunk();
    if (!chunk) return Console::error("Segment generator returned a null chunk!!");
    if (!chunk->IsValid()) return Console::error("Chunk waypoints length < 2");
    // A chunk is laid out against the one before it, the first against none, and its pose is read
    // after that. A failure ends the loop but keeps what is built: if the third chunk fails,
    // model1 and model2 remain.
    if (!chunk->layOut(last.get())) return;
    Object& model = CreateModelObject(parent, id, chunk->position, chunk->rotation);
    model.add<TrackChunkBehavior>().Init(chunk, TrackPointGeneratorDefault(), nullptr, &model);
    last = chunk;
  }
}

Object& RoadBakingTools::CreateModelObject(Object& parent, int id, Vec3 position, const Quat& rotation) {
  Object& model = Object::create(fmt::format("model{}", id), parent);
  model.setLocalPosition(position);
  model.setLocalRotation(rotation);
  return model;
}
