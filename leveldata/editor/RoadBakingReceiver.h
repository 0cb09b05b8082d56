// Collects the light of roads that were prepared by `RoadBakingTools`: for each renderer, its lightmap and its place there. The
// roads stand below its object, which is called "Baking".
#pragma once

#include <map>

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "leveldata/records/LightmapBakingData.h"

class RoadBakingReceiver final : public Component {
 public:
  static const Class description;
  static inline Singleton<RoadBakingReceiver> instance;
  static Ref<RoadBakingReceiver> Instance();

  std::map<std::string, std::vector<RoadBakingData>> roadBakingDic;  // by the names of the roads

  void SaveData();  // each road is removed when its light is known
  void ClearData() { roadBakingDic.clear(); }

  static std::vector<LightmapBakingData> GetRoadBakingData(const Object& road);
  static std::vector<LightmapBakingArrayData> GetBuildBakingData(const Object& build);
  static bool CheckBakingExist(const std::vector<RoadBakingData>& list, int buildId);
  const RoadBakingData* GetRoadBakingData(const std::string& roadName, int buildId) const;  // may be none

  void onCreated() override { instance = this; }

 private:
  void SaveRoad(const Object& road);
};
