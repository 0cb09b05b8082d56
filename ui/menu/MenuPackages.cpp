/*
 * Decides which of two packages the menu shows a button for, and sells them. Enabling draws one of
 * those on offer; later item events check again whether the button of the changed item may stay. A
 * click is logged and opens the package's window, and declining it can lead on to the other
 * package.
 */
#include "ui/menu/MenuPackages.h"

#include "core/data/Channels.h"
#include "core/events/GameEventDispatcher.h"
#include "engine/base/Random.h"
#include "services/logs/LogSender.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/packages/PackagePanels.h"

const Class MenuPackages::description =
    Class::of<MenuPackages>("MenuPackages")
        .FIELDS(MenuPackages, m_objectPackageLusky, m_objectPackageMerrow)
        .OPERATIONS(
            MenuPackages, RefreshRandomPackage, RefreshPackage, OnClickPackageLucky, OnClickPackageMerrow);

namespace {

constexpr int kLucky = UIPackageLucky::kPackage, kMerrow = UIPackageMerrow::kPackage;

// One channel has neither of them.
bool isOffered(int itemID) {
  return PackageManager::instance->isLacking(itemID) && UIPackageMerrow::isSold();
}

}  // namespace

void MenuPackages::onEnabled() {
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &MenuPackages::OnItemCountChangeEvent);
  RefreshRandomPackage();
}

void MenuPackages::RefreshRandomPackage() {
  bool hasLucky = isOffered(kLucky), hasMerrow = isOffered(kMerrow);
  // The draw takes place only if both are on offer. With one on offer that one is shown, with none
  // both buttons are hidden.
  bool isLucky = hasLucky && (!hasMerrow || Random::range(0, 2) == 0);
  m_objectPackageLusky->setActive(isLucky);
  m_objectPackageMerrow->setActive(hasMerrow && !isLucky);
}

void MenuPackages::RefreshPackage(int itemID) {
  if (itemID == kLucky) m_objectPackageLusky->setActive(isOffered(kLucky));
  if (itemID == kMerrow) m_objectPackageMerrow->setActive(isOffered(kMerrow));
}

void MenuPackages::OnClickPackageLucky() {
  GameHelper::sendLogButton("选人界面", "幸运降临", "");
  offer(kLucky, kMerrow);
}

void MenuPackages::OnClickPackageMerrow() {
  GameHelper::sendLogButton("选人界面", "Merrow姐姐的礼物", "");
  offer(kMerrow, kLucky);
}

// The server may want the other one to follow when this one is declined.
void MenuPackages::offer(int itemID, int otherID) {
  // Whether the other is on offer is asked when the first window closes, not when it opens. The
  // second window gets no callback, so declining it ends the chain.
  auto closed = [otherID](bool isBought) {
    if (!isBought && !GameHelper::isChannelMobile() && PackageConfigUI::s_isShowDoubleWindow() &&
        isOffered(otherID))
      showPackage(otherID, PayPosCustom::选人界面);
  };
  showPackage(itemID, PayPosCustom::选人界面, {*this, closed, false});
}
