/*
 * Fills the panel of golden armours. Pages and their contents come from `GoldenSkinManger`, the
 * first page from `UIMain`, and a refresh that concerns the model also sends the role of the page
 * to the preview. Armour and role are both looked up by the page number, so the two always belong
 * together.
 */
#include "ui/gear/armour/GoldenSkinUI.h"

#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/menu/UIMain.h"
#include "ui/shell/panels/UIManager.h"

const Class GoldenSkinUI::description = Class::of<GoldenSkinUI, RolePage>("GoldenSkinUI");

void GoldenSkinUI::Show() {
  UIManager::instance->ShowPanel(Name);
}

std::vector<int> GoldenSkinUI::pages() const {
  return GoldenSkinManger::instance->pages();
}

GearPanel::Thing GoldenSkinUI::thingOn(int page) const {
  return GoldenSkinManger::instance->getSkinAttrsByItemIDByIndex(page);
}

int GoldenSkinUI::firstPage() const {
  return UIMain::ShowIndex();
}

void GoldenSkinUI::Refresh(bool isModel) {
  RolePage::Refresh(isModel);
  if (isModel) showOnPreview();
}

// The role of the page fights in his armour, whether the player has it or not.
void GoldenSkinUI::showOnPreview() const {
  auto role = RoleManager::instance->getRolesbyShowIndex(page());
  if (!role) return;
  // The preview is asked for a number one lower than the page: page 3 passes 2.
  WQUIInterface::instance->PreviewScenes_initWeapon(page() - 1, role->getCurWeaponStep(), true, true);
  WQUIInterface::instance->PreviewScenes_SetLoop(false);
}
