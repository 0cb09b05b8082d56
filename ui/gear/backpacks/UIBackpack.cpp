#include "ui/gear/backpacks/UIBackpack.h"

#include "engine/base/Random.h"
#include "ui/gear/panels/Pager.h"
#include "ui/shell/panels/UIManager.h"

const Class UIBackpack::description = Class::of<UIBackpack, WornPage>("UIBackpack");

void UIBackpack::onCreated() {
  WornPage::onCreated();
  instance = this;
}

void UIBackpack::Show() {
  UIManager::instance->ShowPanel(Name);
}

void UIBackpack::Show(int index) {
  instance->object().get<Pager>()->turnTo(index);
}

int UIBackpack::firstPage() const {
  const BackpackManager& backpacks = *BackpackManager::instance;
  std::vector<int> pages;
  for (int item : backpacks.getNotBuyList())
    pages.push_back(backpacks.getBackpackConfigByItemID(item)->index);
  if (hasGift()) pages.push_back(pageCount());
  if (!pages.empty()) return pages[Random::range(0, int(pages.size()))];
  auto carried = backpacks.getBackpackConfigByItemID(backpacks.getCurBackpackItemID());
  return carried ? carried->index : 1;
}
