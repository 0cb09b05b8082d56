/*
 * Fills the panel of weapons page by page and, in place of a page, the gift box. The flag
 * m_isPackage decides which of the two is seen: thing() gives null while it is set, and Refresh()
 * then takes the item of the gift box instead. Turning a page or opening the panel clears the
 * flag, and Show(0) sets it. Choosing a weapon goes through choose(), whether by the button or
 * after an upgrade or a changed item count, and a Refresh() follows so that the button and sliders
 * agree with the choice.
 */
#include "ui/gear/weapons/EquipmentUI.h"

#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/toolkit/Lots.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "services/payment/PaymentSDK.h"
#include "ui/figures/UIModelShow.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/panels/SliderProperty.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shell/widgets/Cells.h"
#include "ui/shop/packages/PackageConfigUI.h"
#include "ui/shop/pay/NextStep.h"

const Class EquipmentUI::description =
    Class::of<EquipmentUI, GearPage>("EquipmentUI")
        .FIELDS(EquipmentUI, m_labelName, m_labelUnlockInformation, m_listSliderUpgrade, m_objectCarry,
                m_objectWeapon, m_objectPackage, m_sliderUpgradeProgress, m_textUpgradeProgress)
        .OPERATIONS(EquipmentUI, OnClickCarry, OnClickUnlockEquipment, onClickDownLoad);

namespace {

// Pages count from 1 but the order of weapons from 0, so a weapon at place 4 is on page 5.
// thingOn() takes the 1 off again.
int pageOf(const IPayData& weapon) {
  return EquipmentManage::instance->getEquipmentOrder(weapon.Iitem()->itemId) + 1;
}

}  // namespace

void EquipmentUI::Show() {
  UIManager::instance->ShowPanel(Name);
}

// Does nothing unless the panel is already open. The flag has to be set before Refresh(), which
// reads it both directly and through thing().
void EquipmentUI::Show(int index) {
  Ref<Object> panel = UIManager::instance->GetPanel(Name);
  if (!panel || !panel->isActive()) return;
  if (index > 0) return panel->get<Pager>()->turnTo(index);
  panel->get<EquipmentUI>()->m_isPackage = true;
  panel->get<EquipmentUI>()->Refresh(true);
}

std::vector<int> EquipmentUI::pages() const {
  return EquipmentManage::instance->pages();
}

GearPanel::Thing EquipmentUI::thingOn(int page) const {
  return EquipmentManage::instance->getEquipmentByIndex(page - 1);
}

// Prefers one of the weapons that can be unlocked now, then the one chosen at present, and falls
// back to page 1 when that one is not found.
int EquipmentUI::firstPage() const {
  EquipmentManage& weapons = *EquipmentManage::instance;
  GameHelper::Things lacking = GameHelper::getListAvailableUnlock(weapons);
  if (!lacking.empty()) return pageOf(*Lots::oneOf(lacking));
  auto chosen = weapons.getEquipmentByItemID(weapons.getCurEquipmentItemID());
  return chosen ? pageOf(*chosen) : 1;
}

// The flag outlives a closed panel, so it is cleared before anything is filled: a panel closed on
// the gift box opens on a weapon again.
void EquipmentUI::onEnabled() {
  m_isPackage = false;
  GearPage::onEnabled();
  object().get<Pager>()->turned = {*this, &EquipmentUI::turned};
}

void EquipmentUI::turned() {
  m_isPackage = false;
  Refresh(true);
}

void EquipmentUI::Refresh(bool isModel) {
  GearPage::Refresh(isModel);
  // A missing thing() is normal for the gift box, so only a page without a weapon ends here.
  if (!m_isPackage && !thing()) return;
  m_objectPackage->setActive(m_isPackage);
  m_objectWeapon->setActive(!m_isPackage);
  auto item = m_isPackage ? ItemManager::instance->GetItem(int(TypePackage::人物礼包)) : thing()->Iitem();
  m_labelName->setText(item->name);
  for (const Ref<Text>& label : m_labelUnlockInformation) label->setText(item->descriptionText);
  if (m_isPackage) {
    m_objectCarry->setActive(false);
    // The base class finds no thing() for the gift box, so its figure is asked for here, by item.
    if (isModel) showModel(item);
  } else if (auto weapon = std::dynamic_pointer_cast<EquipmentConfig>(thing())) {
    int chosen = EquipmentManage::instance->getCurEquipmentItemID();
    // The button is offered only for a weapon that the player has and has not chosen yet.
    m_objectCarry->setActive(weapon->isGet() && chosen != weapon->itemID);
    RefreshProperties(*weapon);
    RefreshProgress(*weapon);
  }
}

void EquipmentUI::OnClose() {
  OstrunLog::Log("EquipmentUI:OnClose");
  GearPage::OnClose();
}

void EquipmentUI::RefreshProperties(const EquipmentConfig& weapon) {
  // Both sliders compare the present level with the one that the next upgrade would reach.
  int level = GameHelper::getLevel(weapon), next = NextStep(weapon, DealReason::Upgrade).level;
  showCells(m_listSliderUpgrade, 2);
  m_listSliderUpgrade.at(0)->Init(
      true, "攻击", float(weapon.getAttackDataByLevel(level)), float(weapon.getAttackDataByLevel(next)),
      float(weapon.attackMax));
  m_listSliderUpgrade.at(1)->Init(
      true, "战斗力", float(weapon.getFightingValueDataByLevel(level)),
      float(weapon.getFightingValueDataByLevel(next)), float(weapon.fightMax));
}

// The steps that the player has done towards the next level.
void EquipmentUI::RefreshProgress(const EquipmentConfig& weapon) {
  // With 5 steps and a count of 3, done is 2: the slider stands at 0.4 and the text says "2/5".
  // Without steps the slider is hidden, which also keeps the division below from a zero.
  int steps = weapon.upgradeCounts.nearest(GameHelper::getLevel(weapon), weapon.minLevel);
  bool isShown = weapon.isGet() && !GameHelper::isMaxLevel(weapon) && steps > 0;
  m_sliderUpgradeProgress->object().setActive(isShown);
  if (!isShown) return;
  int done = EquipmentManage::instance->getEquipmentUpgradeCount(weapon.itemID) - 1;
  m_sliderUpgradeProgress->setValue(float(done) / float(steps));
  m_textUpgradeProgress->setText(fmt::format("{}/{}", done, steps));
}

void EquipmentUI::OnClickCarry() {
  if (!thing() || !thing()->isGet()) return;
  UIManager::instance->showAlertTip("装备成功!");
  choose(thing()->Iitem()->itemId);
  // The weapon on the page stays the same, so its figure is not built anew; only the button and
  // the numbers change.
  Refresh(false);
}

void EquipmentUI::OnClickUnlockEquipment() {
  OstrunLog::Log("解锁宝箱");
  UIModelShow::instance->PlayTreasureAnimation({});
}

void EquipmentUI::onClickDownLoad() {
  if (!PaymentSDK::isHaveInternet()) GameHelper::refuse("网络异常，请检查网络");
}

// Doubles as the filter for item events: things with another tag leave the choice as it was. The
// item must be known to ItemManager, as its tag is read at once.
bool EquipmentUI::choose(int itemId) const {
  if (ItemManager::instance->GetItem(itemId)->tag != TagString::Equipment) return false;
  EquipmentManage::instance->setCurEquipmentItemID(itemId);
  return true;
}

// What the player has just paid for is what he wants to use.
void EquipmentUI::OnItemUpgradeEvent(const ItemUpgradeEvent& evt) {
  // The order matters: a panel that is not shown must not reach choose(), or an event would change
  // the chosen weapon unseen.
  if (!GameHelper::isOnEnable(*this) || !choose(evt.itemId)) return;
  Refresh(true);
  celebrate();
}

void EquipmentUI::OnItemCountChangeEvent(const ItemCountChangeEvent& evt) {
  if (GameHelper::isOnEnable(*this) && choose(evt.itemId)) Refresh(true);
}
