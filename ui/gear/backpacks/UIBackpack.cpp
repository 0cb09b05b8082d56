/*
 * Chooses the page on which the backpack panel opens and puts an offer of coins before a purchase
 * that the player can't afford. `buy` either goes straight to `WornPage::buy` or opens the lucky
 * package and continues from its callback. `Show(int)` works through `instance`, so `onCreated`
 * must have run before it.
 */
#include "ui/gear/backpacks/UIBackpack.h"

#include "core/toolkit/Lots.h"
#include "services/logs/LogSender.h"
#include "services/prices/PayConfigManager.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/records/Progression.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/packages/PackagePanels.h"

const Class UIBackpack::description =
    Class::of<UIBackpack, WornPage>("UIBackpack").operation("OnClickVIPLOG", &UIBackpack::OnClickVIPLOG);

namespace {

// A backpack without a price entry counts as affordable, so no offer gets in its way.
bool canPayInCoins(const IPayData& backpack) {
  auto price = PayConfigManager::instance->getPayConfig(backpack.getPayConfigIDUnlock());
  return !price || GameHelper::isEnoughCoin(*price);
}

// A package that doesn't exist counts as owned: there is nothing to offer, and the purchase goes
// on.
bool hasLuckyPackage() {
  auto package = PackageManager::instance->getPackage(UIPackageLucky::kPackage);
  return !package || package->isGet();
}

}  // namespace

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
  std::vector<int> lacking;
  for (int item : backpacks.getNotBuyList())
    lacking.push_back(backpacks.getBackpackConfigByItemID(item)->index);
  // The gift has the last page and joins the choice as an equal. If backpacks 2 and 5 are lacking
  // and the gift is on page 6, the panel opens on one of these three.
  if (hasGift()) lacking.push_back(pages().back());
  if (!lacking.empty()) return Lots::oneOf(lacking);
  auto carried = backpacks.getBackpackConfigByItemID(backpacks.getCurBackpackItemID());
  return carried ? carried->index : 1;
}

void UIBackpack::OnClickVIPLOG() {
  LogSender::SendPageLog(false, "背包界面", "领取碎片按钮", "");
}

// Whoever lacks the coins for a new one is first offered a package of coins.
void UIBackpack::buy(const Thing& thing, DealReason reason) {
  if (isGift() || thing->isGet() || canPayInCoins(*thing) || hasLuckyPackage())
    return WornPage::buy(thing, reason);
  // The callback runs after `buy` has returned, so it holds its own copies of the thing and the
  // reason.
  auto closed = [this, thing, reason](bool isBought) {
    if (!isBought && !thing->isGet()) WornPage::buy(thing, reason);  // it may have come meanwhile
  };
  UIPackageLucky::Show(m_payPos, {*this, closed, false});
}
