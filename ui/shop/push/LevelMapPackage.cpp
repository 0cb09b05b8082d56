/*
 * Keeps one ready-made opener for each package on offer, and a press runs one of them. The list is
 * built when the button is enabled and again after a purchase made through it, so a bought package
 * does not linger there.
 */
#include "ui/shop/push/LevelMapPackage.h"

#include "core/log/OstrunLog.h"
#include "core/toolkit/Lots.h"
#include "engine/scene/Class.h"
#include "ui/flow/DataController.h"
#include "ui/shop/packages/PackagePanels.h"

const Class LevelMapPackage::description =
    Class::of<LevelMapPackage>("LevelMapPackage").operation("OnClick", &LevelMapPackage::OnClick);

void LevelMapPackage::onEnabled() {
  DataController::Is_IOS() ? object().setActive(false) : ShowRandomPackage();
}

void LevelMapPackage::ShowRandomPackage() {
  s_list.clear();
  for (int package : packagesToOffer(false))
    s_list.emplace_back(*this, [this, package] {
      auto closed = [this](bool isBought) {
        if (isBought) ShowRandomPackage();
      };
      showPackage(package, PayPosCustom::大地图界面, {*this, closed, false});
    });
}

void LevelMapPackage::OnClick() {
  OstrunLog::Log("s_list", s_list.size());
  // With an empty list a press still opens a package, drawn from packagesToOffer(true), and
  // nothing waits for its outcome.
  if (!s_list.empty()) return Lots::oneOf(s_list)();
  std::vector<int> all = packagesToOffer(true);
  showPackage(Lots::oneOf(all), PayPosCustom::大地图界面);
}
