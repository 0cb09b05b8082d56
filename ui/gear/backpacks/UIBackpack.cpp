#include "ui/gear/backpacks/UIBackpack.h"

#include "engine/base/Random.h"
#include "services/prices/PayConfigManager.h"
#include "ui/gear/panels/Pager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/packages/PackagePanels.h"
#include "ui/shop/pay/Progression.h"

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

// Who lacks the coins is offered the lucky package first, which brings some.
void UIBackpack::buy(const Thing& thing, DealReason reason) {
  auto price = PayConfigManager::instance->getPayConfig(thing->getPayConfigIDUnlock());
  auto lucky = PackageManager::instance->getPackage(UIPackageLucky::kPackage);
  bool isShort = price && !GameHelper::isEnoughCoin(*price);
  if (isGift() || thing->isGet() || !isShort || !lucky || lucky->isGet()) return WornPage::buy(thing, reason);
  auto declined = [this, thing, reason](bool isBought) {
    if (!isBought) WornPage::buy(thing, reason);
  };
  UIPackageLucky::Show(m_payPos, {*this, declined, true});
}
