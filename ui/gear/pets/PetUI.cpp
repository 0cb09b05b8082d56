/*
 * Maps pages to pets by their showIndex and leaves the parts common to all gear to GearPage.
 * Refresh adds the offer of the package, the carry button and the preview of the shown pet. The
 * choice of a pet lives in PetManger, where the carry button reads it back.
 */
#include "ui/gear/pets/PetUI.h"

#include "core/items/Item.h"
#include "core/log/OstrunLog.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/pets/PetButtonCarry.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/packages/PackagePanels.h"

const Class PetUI::description =
    Class::of<PetUI, GearPage>("PetUI")
        .FIELDS(PetUI, m_petbuttonCarry, m_objectPackage)
        .OPERATIONS(PetUI, OnClickPetCarry, OnClickPetPackage);

namespace {

std::shared_ptr<PetAnimalConfigs> petOn(int page) {
  return PetManger::instance->getPetAttrsByItemIDByIndex(page);
}

}  // namespace

void PetUI::Show() {
  UIManager::instance->ShowPanel(Name);
}

void PetUI::onCreated() {
  GearPage::onCreated();
  GameHelper::ShowDomobVideo(DomobVideoPosType::宠物界面X);
}

std::vector<int> PetUI::pages() const {
  return PetManger::instance->pages();
}

GearPanel::Thing PetUI::thingOn(int page) const {
  return petOn(page);
}

int PetUI::firstPage() const {
  return Showcase::petToOffer();
}

std::string PetUI::iconOf(int page) const {
  // Expects a number from pages(); the pet is used without a test.
  return petOn(page)->petIcon;
}

void PetUI::Refresh(bool isModel) {
  GearPage::Refresh(isModel);
  // Set before the test for a pet, so the offer is right even on a page without one.
  m_objectPackage->setActive(PackageManager::instance->isLacking(UIPackagePet::kPackage));
  auto pet = petOn(page());
  if (!pet) return;
  OstrunLog::Log("getCarryPetID==", PetManger::instance->curPetID());
  m_petbuttonCarry->init(pet->Iitem()->itemId, pet->isGet());
  OstrunLog::Log("level===============", pet->Iitem()->Level());
  // The preview is set up again just when the model is to change, so a mere change of numbers does
  // not disturb it.
  if (!isModel) return;
  // Pages count from 1 and the preview from 0, so page 3 becomes 2.
  WQUIInterface::instance->PreviewScenes_initPet(page() - 1, pet->skillID);
  WQUIInterface::instance->PreviewScenes_SetLoop(false);
}

void PetUI::showModel(const std::shared_ptr<Item>& item) {
  OstrunLog::Log("getPetCount===============", item->Count());
  GearPage::showModel(item);
}

void PetUI::OnClickPetCarry() {
  Thing shown = thing();
  if (!shown || !shown->isGet()) return;
  int pet = shown->Iitem()->itemId;
  // Must be read before the id is stored, or each press would be answered as if the pet went along
  // already.
  bool isThere = PetManger::instance->curPetID() == pet;
  isThere ? GameHelper::refuse("已出战!") : UIManager::instance->showAlertTip("出战成功!");
  PetManger::instance->setCurPetID(pet);
  // Ownership was tested above, hence the plain true. The call follows the new id, so the button
  // gives way to the mark.
  m_petbuttonCarry->init(pet, true);
}

void PetUI::OnClickPetPackage() {
  Sdk::DebugLog::SendButtonLog(m_pageID, ButtonID::精灵界面_精灵合体按钮, "");
  UIPackagePet::Show(m_payPos);
}
