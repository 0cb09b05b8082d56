// Turns the scenery that stands in an edited scene into level data.
#pragma once

#include "leveldata/records/BuildGroupData.h"

class DeadTrigger;
class Object;

namespace BuildGroupTransition {

BuildInfoData TransBuildInfoData(const Object& build);
DeadTriggerData TransDeadTriggerData(const DeadTrigger& zone);
BoxColliderData TransBoxColliderData(const Object& wall);

}  // namespace BuildGroupTransition
