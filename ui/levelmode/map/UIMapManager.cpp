/*
 * Chooses which page of the map is open and remembers it for paging back and forth. The ways in
 * all end in ShowMap(int), which closes the old page, numbers the new one and passes it to
 * LevelMapUI. The pages must be sorted by fromLevel.
 */
#include "ui/levelmode/map/UIMapManager.h"

#include "engine/scene/Object.h"
#include "ui/levelmode/levels/LevelStart.h"
#include "ui/levelmode/map/LevelMapUI.h"

const Record MapInfo::description = Record::of<MapInfo>("MapInfo").FIELDS(MapInfo, Name, fromLevel);
const Class UIMapManager::description =
    Class::of<UIMapManager>("UIMapManager").field("maps", &UIMapManager::maps);

void UIMapManager::onCreated() {
  object().keepAcrossScenes();
  instance = this;
}

void UIMapManager::ShowMap() {
  // With pages from 0, 10 and 20, next level 11 gives 10 and so page 1, while next level 10 gives
  // 9 and stays on page 0. Beyond the last page's start the last page is kept.
  int level = LevelStart::next() - 1, page = 0;
  while (page + 1 < int(maps.size()) && level >= maps[page + 1].fromLevel) ++page;
  ShowMap(page);
}

void UIMapManager::ShowMap(int mapIndex) {
  if (mapIndex != curMapIndex) LevelMapUI::Hide();
  // The layout does not set index, so it is written here, before Show copies the page's data;
  // isMaxLevel depends on it.
  maps.at(mapIndex).index = mapIndex;
  curMapIndex = mapIndex;
  LevelMapUI::Show(maps[mapIndex]);
}

void UIMapManager::ShowPre() {
  // Adding the size keeps the number from going below 0: from page 0 of 3 it is (0 + 3 - 1) % 3 =
  // 2.
  ShowMap((curMapIndex + int(maps.size()) - 1) % int(maps.size()));
}

void UIMapManager::ShowNext() {
  ShowMap((curMapIndex + 1) % int(maps.size()));
}
