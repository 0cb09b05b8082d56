// Decides which road comes next in a level. Its lists are content; a cursor runs through them.
//
//   <MapRandom><mapContentArrList><MapContentArr SceneID="1"><mapContents>
//     <MapContent mapID="1"/>                                <!-- Road_1_1 -->
//     <MapContent type="随机" mapID="2"/>                    <!-- one of the second library -->
//   </mapContents></MapContentArr></mapContentArrList></MapRandom>
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "leveldata/track/MapLib.h"

class MapRandom : public Component {
 public:
  static const Class description;
  static inline Singleton<MapRandom> self;  // the newest

  int sceneNum = 3;  // for editors
  std::vector<MapContentArr> mapContentArrList;
  std::vector<MapLib> mapLib{{"3_1,3_2,3_3,3_4,3_5,3_15", "纯岩石"}};
  std::vector<MapLib> mapPackage{{"1_16,1_17", "连续螃蟹难"}};
  std::vector<MapLib> mapPackageIDsArr{{"1,2", "连续螃蟹难"}};
  bool isDebug = false;  // only the entries from start to end, counted from 1
  int mapContentStartID = 0, mapContentEndID = 0;

  void ResetMapRandom();
  std::optional<MapConfig> GetNextMapContent();  // none after the last one
  std::optional<MapConfig> GetPreMapContent();
  std::optional<MapConfig> SkipMap(int skipNum);
  std::optional<MapConfig> GotoNewSceneAndMap(int listPosition, int mapPosition);  // both from 1

  int GetFirstSceneID() const;  // of the present list
  int GetSceneMapID() const { return m_sceneMapId; }
  int GetSceneMapCount(int listPosition) const;
  std::vector<int> GetAllSceneID() const;
  int GetRoadCount(int listPosition) const;

  // What a run will need, in the order in which it first comes up.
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

  int m_listPosition = 1;      // from 1
  int m_sceneMapId = 0;        // entries of that list that are used up
  int m_arrayMapId = 0;        // items of the present package that are used up
  int m_randomPackMapId = -1;  // drawn from a list of packages; -1 for none
};
