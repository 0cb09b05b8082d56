// Builds all roads of a level before the run starts, one in each frame, and keeps those that are not shown.
#pragma once

#include <set>

#include "core/pools/ObjectPool.h"
#include "engine/base/Callback.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"

class Segment;

class AssetManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<AssetManager> instance;

  float loadedAssetPercent = 0;  // how much of the run is ready, 0 to 1

  void LoadAsset(const Callback<>& callBack);
  Ref<Object> GetRoad(int themeId, int id);   // switched off; none when there is no such road
  bool IsMissing(int themeId, int id) const;  // it was not found, or could not be built
  void addObject(Object& road, bool isActive = false);
  static int GetNextMapId(int theme);  // one of the first roads, by chance
  static int GetMaxSubID(int /*themeId*/) { return kFirstRoads; }

  // None when it cannot be read.
  static std::shared_ptr<Segment> LoadRoadSystemSegment(const std::string& segmentName);

  void onCreated() override { instance = this; }

 private:
  static constexpr int kFirstRoads = 5;

  Routine LoadSceneAsset(Callback<> loaded);
  Ref<Object> GetRoadSystemObj(const std::string& segmentName);
  Ref<Object> getObject(const std::string& name);

  ObjectPool<std::string> m_roads{Reuse::Oldest};
  std::set<std::string> m_missing;
};
