/*
 * Adds portraits on the page buttons and an offer of the wing package to a GearPage, and shows
 * that offer as long as PackageManager reports the package as lacking.
 */
#include "ui/gear/panels/RolePage.h"

#include "ui/gear/roles/RoleManager.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/packages/PackagePanels.h"

const Class RolePage::description =
    Class::of<RolePage, GearPage>("RolePage")
        .field("wingMove", &RolePage::wingMove)
        .operation("OnClickWingPackage", &RolePage::OnClickWingPackage);

std::string RolePage::iconOf(int page) const {
  auto role = RoleManager::instance->getRolesbyShowIndex(page);
  // A page without a role gives an empty name instead of reading through a null pointer.
  return role ? role->smallLogo : "";
}

void RolePage::Refresh(bool isModel) {
  GearPage::Refresh(isModel);
  // wingMove is used without a test, so each layout of this page has to set it.
  wingMove->setActive(PackageManager::instance->isLacking(UIPackageWing::kPackage));
}

void RolePage::OnClickWingPackage() {
  Sdk::DebugLog::SendButtonLog(m_pageID, ButtonID::战翅界面_超级觉醒按钮, "");
  UIPackageWing::Show(m_payPos);
}
