/*
 * Shows the wings of each role on its own page, where the page number is the showIndex of the
 * role. That one number finds the wings, the role and its armour alike. Whenever the model is
 * renewed, Refresh() also restarts the preview scene for the role on the page.
 */
#include "ui/gear/wings/WarWingUI.h"

#include "core/data/GameDataManager.h"
#include "core/items/Item.h"
#include "core/log/OstrunLog.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/menu/UIMain.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/UIManager.h"

const Class WarWingUI::description = Class::of<WarWingUI, RolePage>("WarWingUI");

void WarWingUI::Show() {
  UIManager::instance->ShowPanel(Name);
}

std::vector<int> WarWingUI::pages() const {
  return WingManger::instance->pages();
}

void WarWingUI::onCreated() {
  RolePage::onCreated();
  GameHelper::ShowDomobVideo(DomobVideoPosType::战翅界面X);
}

GearPanel::Thing WarWingUI::thingOn(int page) const {
  return WingManger::instance->getWingAttrsByItemIDByIndex(page);
}

int WarWingUI::firstPage() const {
  // Duels keep their own chosen role; in other modes the page follows the role that the menu
  // shows.
  int role = GameDataManager::GetCurrentGameMode() == GameModel::PK赛模式
                 ? ChallengeManager::SelectRoleIndex
                 : UIMain::ShowIndex();
  OstrunLog::Log("m_wingIndex===============", role);
  return role;
}

void WarWingUI::Refresh(bool isModel) {
  RolePage::Refresh(isModel);
  // A refresh of numbers alone leaves a running preview as it is.
  if (isModel) PlaySmallVideo(page());
}

void WarWingUI::showModel(const std::shared_ptr<Item>& item) {
  OstrunLog::Log("getWingCount===============", item->Count());
  RolePage::showModel(item);
}

void WarWingUI::PlaySmallVideo(int showIndex) {
  auto role = RoleManager::instance->getRolesbyShowIndex(showIndex);
  if (!role) return;
  auto armour = GoldenSkinManger::instance->getSkinAttrsByItemIDByIndex(showIndex);
  // The stage counts roles from 0, so showIndex 1 becomes 0. A role without armour in the table is
  // treated like one whose armour the player lacks.
  WQUIInterface::instance->PreviewScenes_initRole(
      showIndex - 1, role->getCurWeaponStep(), true, role->cameraSkillID, armour && armour->isGet());
  WQUIInterface::instance->PreviewScenes_SetLoop(false);
}
