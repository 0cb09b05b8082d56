/*
 * Loads the bundles of the table with a check on their lists, answers which of them the player
 * still lacks, and draws one of those to offer.
 */
#include "ui/shop/packages/PackageManager.h"

#include "core/toolkit/Lots.h"
#include "ui/gear/records/Progression.h"
#include "ui/shop/packages/PackagePanels.h"

PackageManager::PackageManager() {
  // The check has to be in place before `load`, which reads the rows.
  m_packages.parse = [](PackageConfigUI& package) { package.check(); };
  m_packages.load();
}

bool PackageManager::isLacking(int itemID) const {
  auto package = getPackage(itemID);
  return package && !package->isGet();
}

std::vector<std::shared_ptr<IPayData>> PackageManager::IData() const {
  return {m_packages.rows().begin(), m_packages.rows().end()};
}

void PackageManager::ShowRandom() const {
  GameHelper::Things lacking = GameHelper::getListAvailableUnlock(*this);
  if (lacking.empty()) return;
  // There is one draw and no second try: 123 opens its panel, while 126 lies above the limit of
  // 124 and the call ends with nothing shown.
  int package = Lots::oneOf(lacking)->Iitem()->itemId;
  if (package <= UIPackageMerrow::kPackage) showPackage(package, PayPosCustom::背包界面);
}
