// Turns a road that is edited into one that can be played, and back.
#include "engine/scene/Class.h"
#include "engine/scene/EditedScene.h"
#include "game/run/roads/Ground.h"
#include "game/run/roads/RoadModelConfig.h"
#include "game/run/schemes/Obstacles.h"
#include "leveldata/editor/SegmentGeneratorEditorBehavior.h"
#include "leveldata/mesh/Spline.h"

class RoadModelGenerator final : public Component {
 public:
  static const Class description;

  Ref<SegmentGeneratorEditorBehavior> behavior;  // the road that is edited, here or below

  void CreateRoadModel();
  void DeleteRoadMode();

  void onFirstFrame() override { CreateRoadModel(); }

 private:
  bool isCreated = false;
};

const Class RoadModelGenerator::description =
    Class::of<RoadModelGenerator>("RoadModelGenerator")
        .field("behavior", &RoadModelGenerator::behavior)
        .OPERATIONS(RoadModelGenerator, CreateRoadModel, DeleteRoadMode);

void RoadModelGenerator::CreateRoadModel() {
  if (std::exchange(isCreated, true)) return;
  behavior = object().getBelow<SegmentGeneratorEditorBehavior>();
  if (!behavior || !behavior->segmentGenerator) return;
  if (Ref<Object> old = object().find("model")) old->destroyNow();
  Object &edited = behavior->object(), &model = Object::create("model", object());
  model.setLocalPosition(edited.localPosition());
  model.setLocalRotation(edited.localRotation());
  model.setLocalScale(edited.localScale());
  RoadModelConfig::CreateChunkFromSegmentGenerator(behavior->segmentGenerator, object(), model);
  if (EditedScene::isOn())
    edited.setActive(false);
  else
    edited.destroyNow();
}

void RoadModelGenerator::DeleteRoadMode() {
  if (!EditedScene::isOn() || !behavior) return;
  isCreated = false;
  if (Ref<Obstacles> schemes = object().get<Obstacles>()) {
    for (const auto* list : {&schemes->obstacle, &schemes->build})
      for (const Ref<Object>& scheme : *list)
        if (scheme) scheme->destroyNow();
    schemes->destroyNow();
  }
  if (Ref<Ground> ground = object().get<Ground>()) ground->destroyNow();
  if (Ref<Spline> spline = object().get<Spline>()) spline->destroyNow();
  for (const char* part : {"model", "start", "end"})
    if (Ref<Object> old = object().find(part)) old->destroyNow();
  behavior->object().setActive(true);
}
