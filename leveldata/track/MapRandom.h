// Chooses the next road of a level. It goes through its lists entry by entry; the lists are part of the level.
//
//   <MapRandom><mapContentArrList><MapContentArr SceneID="1"><mapContents>
//     <MapContent mapID="1"/>                                <!-- Road_1_1 -->
//     <MapContent type="随机" mapID="2"/>                    <!-- a random road of library 2 -->
//   </mapContents></MapContentArr></mapContentArrList></MapRandom>
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "leveldata/track/MapLib.h"

class MapRandom : public Component {
 public:
  static const Class description;
  static inline Singleton<MapRandom> self;  // the newest

  int sceneNum = 3;  // used by the level editor only
  std::vector<MapContentArr> mapContentArrList;
  std::vector<MapLib> mapLib{{"3_1,3_2,3_3,3_4,3_5,3_15", "纯岩石"}};
  std::vector<MapLib> mapPackage{{"1_16,1_17", "连续螃蟹难"}};
  std::vector<MapLib> mapPackageIDsArr{{"1,2", "连续螃蟹难"}};
  bool isDebug = false;  // uses only the entries from the start ID to the end ID, counted from 1
  int mapContentStartID = 0, mapContentEndID = 0;

  void ResetMapRandom();
  std::optional<MapConfig> GetNextMapContent();  // none after the last one
  std::optional<MapConfig> GetPreMapContent();
  std::optional<MapConfig> SkipMap(int skipNum);
  std::optional<MapConfig> GotoNewSceneAndMap(int listPosition, int mapPosition);  // both are counted from 1

  int GetFirstSceneID() const;  // that of the present list
  int GetSceneMapID() const { return m_sceneMapId; }
  int GetSceneMapCount(int listPosition) const;
  std::vector<int> GetAllSceneID() const;
  int GetRoadCount(int listPosition) const;

  // All roads that a run will use, in the order of their first use.
  struct SceneMaps {
    int sceneID;
    std::vector<LoadMapInfo> maps;
  };
  std::vector<SceneMaps> GetAllMapID() const;

  void onCreated() override;

 private:
  enum class Way { Forward = 1, Back = -1 };
  const MapContentArr& list() const { return mapContentArrList.at(m_listPosition - 1); }
  std::optional<MapConfig> take(const MapContent& entry, Way way);
  MapConfig takeFromPackage(int package, Way way);
  std::vector<int> groundsOf(const MapContent& entry) const;
  class MapCounts;
  void countTrain(std::size_t position, std::size_t first, std::size_t behind, MapCounts& counts) const;

  int m_listPosition = 1;      // counted from 1
  int m_sceneMapId = 0;        // how many entries of the present list have been used
  int m_arrayMapId = 0;        // how many roads of the present package have been used
  int m_randomPackMapId = -1;  // the package chosen from a list of packages; -1 for none
};
