// The map's pages, on which the player chooses a level. Each is a panel of its own.
//
//   UIMapManager::instance->ShowMap();      // the page with the next level
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Class.h"

struct MapInfo {
  static const Record description;

  std::string Name;   // of the panel
  int fromLevel = 0;  // how many levels stand on the pages before it
  int index = 0;      // its place among the pages
};

class UIMapManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<UIMapManager> instance;

  std::vector<MapInfo> maps;

  void ShowMap();
  void ShowMap(int mapIndex);
  void ShowPre();  // before the first page comes the last one
  void ShowNext();
  bool isMaxLevel(const MapInfo& mi) const { return mi.index + 1 >= int(maps.size()); }

  void onCreated() override;

 private:
  int curMapIndex = 0;
};
