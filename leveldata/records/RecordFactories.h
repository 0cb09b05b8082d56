// The factories of all level-data records, by the names that the level editor stores.
//
// Level files contain these keys and names, so they must not change, even where they are misspelt. Some are easily
// confused:
//   isRetart (container), isRestart (obstacle)          fileOfView, fieldOfViewDamping (camera zone)
//   fildID (camera), fildId (cut-scene), fieldID, fieldId, enemyFieldId
//   enemyContainerID, enemyContainerId                  containerID (wave), containerId
//   splineNodesPos (road spline), splineNodePos         center and size, colliderCenter and colliderSize
//   acceration, restoreDemping, createDisatnce, isFowardPlay, debuffSeflLiveIdList, SwicthRoadModeFactory
// A clip's wrap mode is a number in ObstacleAnimClipData and a name in ObstacleMultiAnimData.
#pragma once

#include <span>
#include <string_view>

#include "leveldata/format/IDataSerializable.h"

namespace RecordFactories {

struct Entry {
  const char* name;
  const IDataSerializableFactory& factory;
};

std::span<const Entry> all();
const IDataSerializableFactory* find(std::string_view name);
const char* nameOf(const IDataSerializableFactory* factory);  // empty for one that is not listed

}  // namespace RecordFactories
