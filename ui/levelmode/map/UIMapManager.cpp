#include "ui/levelmode/map/UIMapManager.h"

#include "engine/scene/Object.h"
#include "ui/levelmode/levels/ModelLevelCompleteManager.h"
#include "ui/levelmode/map/LevelMapUI.h"

const Record MapInfo::description =
    Record::of<MapInfo>("MapInfo").field("Name", &MapInfo::Name).field("fromLevel", &MapInfo::fromLevel);
const Class UIMapManager::description =
    Class::of<UIMapManager>("UIMapManager").field("maps", &UIMapManager::maps);

void UIMapManager::onCreated() {
  object().keepAcrossScenes();
  instance = this;
}

void UIMapManager::ShowMap() {
  int won = ModelLevelCompleteManager::highestLevel(), page = 0;
  while (page + 1 < int(maps.size()) && won >= maps[page + 1].fromLevel) ++page;
  ShowMap(page);
}

void UIMapManager::ShowMap(int mapIndex) {
  if (mapIndex != curMapIndex) LevelMapUI::Hide();
  maps.at(mapIndex).index = mapIndex;
  curMapIndex = mapIndex;
  LevelMapUI::Show(maps[mapIndex]);
}

void UIMapManager::ShowPre() {
  ShowMap((curMapIndex + int(maps.size()) - 1) % int(maps.size()));
}

void UIMapManager::ShowNext() {
  ShowMap((curMapIndex + 1) % int(maps.size()));
}
