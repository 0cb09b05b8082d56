/*
 * Lends the chain settings of one tuned obstacle to others. Those with the same `obstacleID` ask
 * for them through `CheckItem` when they are set up; those in the list get them when `CopyToFunc`
 * is run.
 */
#include "game/obstacles/component/ObstacleComponentTestTool.h"

#include "engine/scene/Class.h"
#include "game/obstacles/ObstacleComponent.h"

const Class ObstacleComponentTestTool::description =
    Class::of<ObstacleComponentTestTool>("ObstacleComponentTestTool")
        .field("copyToList", &ObstacleComponentTestTool::copyToList)
        .operation("CopyToFunc", &ObstacleComponentTestTool::CopyToFunc);

Ref<ObstacleComponent> ObstacleComponentTestTool::GetTarget() const {
  return object().get<ObstacleComponent>();
}

// Without a tool, or without an obstacle beside it, the answer is no.
bool ObstacleComponentTestTool::CheckItem(const ObstacleComponent& itemVal) {
  Ref<ObstacleComponent> tuned = instace ? instace->GetTarget() : nullptr;
  return tuned && tuned->data.obstacleID == itemVal.data.obstacleID;
}

void ObstacleComponentTestTool::CopyToFunc() {
  for (const Ref<ObstacleComponent>& one : copyToList)
    if (one) one->CopyChain(*GetTarget());
}
