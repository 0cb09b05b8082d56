/*
 * Empties containers and fills them with copies of a template; of the items or texts only the
 * count matters here.
 */
#include "ui/levelmode/LevelTools.h"

#include "engine/base/Numbers.h"

void Extensions::DeleteAllChild(Object& t) {
  // Counting down keeps the remaining indices right even if a destroyed child leaves its parent at
  // once.
  for (int i = t.childCount(); i-- > 0;) t.child(i).destroy();
}

int Extensions::ToInt(const std::string& s) {
  return toInt(s, 0);
}

void Extensions::AddItemToGrid(Object& t, const Template& cell, const ItemManager::Items& items,
                               bool isZero) {
  for (std::size_t i = 0; i < items.size(); ++i) {
    Object& copy = cell.copy(t);
    copy.setLocalPosition(Vec3(0));
    // With isZero the copies stay invisible until somebody scales them up.
    copy.setLocalScale(Vec3(isZero ? 0 : 1));
  }
}

void Extensions::AddItemToGrid(Object& t, const Template& cell, const std::vector<std::string>& texts) {
  for (std::size_t i = 0; i < texts.size(); ++i) {
    Object& copy = cell.copy(t);
    if (Ref<Object> number = copy.find("Number")) number->setActive(false);
    copy.setLocalScale(Vec3(1));
  }
}
