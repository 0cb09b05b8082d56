/*
 * Reads objects of an edited scene back into records, the reverse of what BuildGroup does when it
 * creates them. Places are local to the parent, and the objects themselves are not changed.
 */
#include "game/run/scenery/BuildGroupTransition.h"

#include "engine/base/Numbers.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Object.h"
#include "game/run/scenery/BuildComponent.h"
#include "game/run/scenery/DeadTrigger.h"

namespace {

template <class Data>
Data boxData(const Object& box) {
  Data data;
  data.name = box.name();
  data.readPlaceOf(box);
  data.colliderCenter = box.get<BoxCollider>()->centre();
  data.colliderSize = box.get<BoxCollider>()->size();
  return data;
}

// A copy has "(Clone)" behind its name.
std::string templateName(const std::string& name) {
  // "Tree (Clone)" becomes "Tree", and a name without a bracket stays whole. One that begins with
  // a bracket is kept too, since cutting it would leave nothing.
  std::size_t bracket = name.find('(');
  return std::string(trimmed(bracket == 0 ? name : name.substr(0, bracket)));
}

}  // namespace

BuildInfoData BuildGroupTransition::TransBuildInfoData(const Object& build) {
  BuildInfoData data{
      .buildName = templateName(build.name()),
      .localPosition = build.localPosition(),
      .localRotation = build.localEuler(),
      .localScale = build.localScale()};
  // Without the component buildCompInfo stays null, which tells placeBuild to leave the settings
  // of the piece alone.
  if (Ref<BuildComponent> component = build.get<BuildComponent>()) {
    data.buildCompInfo = std::make_shared<BuildComponentInfoData>();
    component->Serialize(*data.buildCompInfo);
  }
  return data;
}

DeadTriggerData BuildGroupTransition::TransDeadTriggerData(const DeadTrigger& zone) {
  auto data = boxData<DeadTriggerData>(zone.object());
  data.resurrectPosition = zone.resurrectPosition;
  return data;
}

BoxColliderData BuildGroupTransition::TransBoxColliderData(const Object& wall) {
  return boxData<BoxColliderData>(wall);
}
