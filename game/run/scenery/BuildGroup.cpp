#include "game/run/scenery/BuildGroup.h"

#include "engine/scene/Class.h"

const Class BuildGroup::description = Class::of<BuildGroup>("BuildGroup");

void BuildGroup::CreateBuildGroup(const BuildGroupData&) {}
void BuildGroup::Init() {}
void BuildGroup::ShowBuild() {}
void BuildGroup::DestroyBuild() {}
void BuildGroup::ShowShakeColor(Rgba, float, float) {}
