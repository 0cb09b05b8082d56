/*
 * Shows one kind of thing to strengthen, a role, his weapons, his wings or a pet, and sells its
 * next step. Show leaves its arguments in s_opening; init takes them out, sets up the view and
 * hands the pager its pages. From then on the view and the page together decide what thing()
 * returns, and Refresh draws it. Purchases run through buy and pay, and item events bring the
 * panel up to date.
 */
#include "ui/menu/supply/CustomPassUI.h"

#include "core/events/GameEventDispatcher.h"
#include "core/items/ItemManager.h"
#include "core/items/TagString.h"
#include "core/log/OstrunLog.h"
#include "core/toolkit/Lots.h"
#include "engine/base/Numbers.h"
#include "engine/ui/Text.h"
#include "ui/audio/MusicManager.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/flow/Loadout.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/panels/GearButton.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/panels/PropertyInterface.h"
#include "ui/gear/pets/PetLevelUpEvent.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WarWingUI.h"
#include "ui/menu/supply/CustomSkill.h"
#include "ui/menu/supply/Showcase.h"
#include "ui/menu/supply/WeaponStep.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shop/pay/NextStep.h"

const Class CustomPassUI::description =
    Class::of<CustomPassUI, GearPanel>("CustomPassUI")
        .FIELDS(
            CustomPassUI, m_targetRoleUI, m_targetWeaponUI, m_targetPetOrWingUI, m_targetModelUI, m_select,
            m_curZl, m_nextZl, m_buttonUnlock, m_buttonQuickUpgrade, m_buttoSkinUnlock, m_listSkill,
            m_skillName, m_skillgradeImage, m_buttonSkillUnlock, m_buttonSkillQuickUpgrade, m_listWeapon);

namespace {

using enum PayPosCustom;

constexpr float kOutOfSight = 1500;

PageID pageOf(PayPosCustom view) {
  switch (view) {
    case 武器界面:
      return PageID::能量补给站_武器界面;
    case 宠物界面:
      return PageID::能量补给站_精灵界面;
    case 翅膀界面:
      return PageID::能量补给站_战翅界面;
    default:
      return PageID::能量补给站_人物界面;
  }
}

// Which button a purchase is logged as, by the item's tag and the reason. A pair without a row is
// still paid for, but not logged.
constexpr struct {
  const char* tag;
  DealReason reason;
  ButtonID button;
} kButtons[] = {
    {TagString::Wing, DealReason::Unlock, ButtonID::战翅界面_觉醒按钮},
    {TagString::Wing, DealReason::QuickUpgrade, ButtonID::战翅界面_一键升级按钮},
    {TagString::Pet, DealReason::Unlock, ButtonID::精灵界面_购买按钮},
    {TagString::Pet, DealReason::Evolution, ButtonID::精灵界面_一键进化按钮},
    {TagString::Pet, DealReason::SuperEvolution, ButtonID::精灵界面_超级进化按钮},
    {TagString::Pet, DealReason::QuickUpgrade, ButtonID::精灵界面_一键升级按钮},
    {TagString::Skill, DealReason::Unlock, ButtonID::人物界面_购买技能按钮},
    {TagString::Skill, DealReason::QuickUpgrade, ButtonID::人物界面_一键升级技能按钮},
    {TagString::Skin, DealReason::Unlock, ButtonID::人物界面_购买皮肤按钮},
    {TagString::Role, DealReason::QuickUpgrade, ButtonID::人物界面_一键升级按钮},
    {TagString::Equipment, DealReason::Evolution, ButtonID::武器界面_一键进化按钮},
    {TagString::Equipment, DealReason::SuperEvolution, ButtonID::武器界面_超级进化按钮},
};

}  // namespace

// --- opening and closing

void CustomPassUI::Show(PayPosCustom payPos, const Thing& payData, PayPosCustom payPosFrom,
                        const Callback<>& callBack, const Ref<Object>& transUI) {
  // Asked before ShowPanel, because a panel that was closed runs init from onEnabled. A second
  // init would find s_opening already emptied and fall back to the role view.
  bool isShown = instance && instance->object().isActive();
  *s_opening = {payPos, payData, payPosFrom, callBack, transUI};
  UIManager::instance->ShowPanel(c_name);
  if (!isShown) return;
  instance->init();
  instance->Refresh(true);
}

void CustomPassUI::onEnabled() {
  init();
  GearPanel::onEnabled();
}

void CustomPassUI::init() {
  // The panel may be opened again while a part of an earlier opener is still away; it must go back
  // before m_transUI and m_transPos are overwritten.
  putBack();
  Opening opening = std::exchange(*s_opening, {});
  m_payPos = opening.payPos;
  m_payPosFrom = opening.payPosFrom;
  m_callBack = opening.callBack;
  m_pageID = pageOf(m_payPos);
  // Only an opener that hands over a part of itself counts as the level details; the others are
  // logged as the map.
  m_viewFront = opening.transUI ? PageID::关卡详情界面 : PageID::大地图界面;
  if (opening.transUI) {
    m_transUI = opening.transUI;
    m_transPos = m_transUI->localPosition();
    m_transUI->setLocalPosition(m_transPos - Vec3(0, kOutOfSight, 0));
  }

  bool isPet = m_payPos == 宠物界面, isWeapon = m_payPos == 武器界面;
  m_targetRoleUI->setActive(m_payPos == 选人界面);
  m_targetWeaponUI->setActive(isWeapon);
  m_targetModelUI->setActive(!isWeapon);
  m_targetPetOrWingUI->setActive(isPet || m_payPos == 翅膀界面);
  m_select->setActive(isPet);
  m_buttonUnlock->m_stringUnlock = m_payPos == 翅膀界面 ? "觉 醒" : "解 锁";
  m_propertyInterface->m_listName =
      isPet ? std::vector<std::string>{"攻击", "速度", "技能"}
            : std::vector<std::string>{"生命", "攻击", "防御"};

  Pager& pager = *object().get<Pager>();
  pager.turned = {*this, &CustomPassUI::RefreshModel};
  // The cast gives null for an empty payData as well as for a thing without a page, and then the
  // pager starts at the current role.
  auto* shown = dynamic_cast<const ICommonPay*>(opening.payData.get());
  pager.init(shown ? shown->getShowIndex() : Showcase::currentRole(), Showcase::pagesOf(m_payPos));
}

void CustomPassUI::putBack() {
  // Clearing m_transUI afterwards makes a second call harmless, since both init and onDisabled
  // come here.
  if (m_transUI) m_transUI->setLocalPosition(m_transPos);
  m_transUI = nullptr;
}

void CustomPassUI::onDisabled() {
  putBack();
  GearPanel::onDisabled();
}

void CustomPassUI::OnClose() {
  m_model->init(nullptr, false, false);
  WQUIInterface::instance->PreviewScenes_Show(false);
  GearPanel::OnClose();
}

// --- what is shown

int CustomPassUI::showIndex() const {
  return object().get<Pager>()->page();
}

GearPanel::Thing CustomPassUI::thing() const {
  return Showcase::thingOf(m_payPos, showIndex());
}

std::shared_ptr<RoleAttr> CustomPassUI::role() const {
  return RoleManager::instance->getRoleAttrsByItemIDByIndex(showIndex());
}

void CustomPassUI::Refresh(bool isModel) {
  // If the pager reports a change in its pages, the model is drawn anew even when the caller did
  // not ask for it.
  isModel |= object().get<Pager>()->renew(Showcase::pagesOf(m_payPos));
  if (!thing()) return;
  // The weapon view draws a row of weapons of its own and skips the base class, the power and the
  // demonstration.
  if (m_payPos == 武器界面) return RefrsehWeaponModeUI(isModel);
  GearPanel::Refresh(isModel);
  m_buttoSkinUnlock->object().setActive(false);
  showPower();
  if (m_payPos == 选人界面)
    RefreshRoleUI();
  else if (isModel)
    demonstrate();
}

void CustomPassUI::showModel(const std::shared_ptr<Item>& item) {
  GearPanel::showModel(item);
  m_model->RefreshAnimation(true);
}

// Now, and after the next step. That is a whole stage, so the card shows what it brings, too.
void CustomPassUI::showPower() {
  // Needs a thing that exists, which Refresh has checked, and one that is an UpgradableRecord; the
  // cast to a reference throws for another type.
  auto& shown = dynamic_cast<const UpgradableRecord&>(*thing());
  NextStep next(shown);
  int level = GameHelper::getLevel(shown);
  m_curZl->setText(toText(shown.getFightingValueDataByLevel(level)));
  // A thing that is not owned, or has no step left, shows its present power alone.
  bool isBetter = shown.isGet() && !next.isLast();
  m_nextZl->object().setActive(isBetter);
  if (!isBetter) return;
  m_nextZl->setText("→ " + toText(shown.getFightingValueDataByLevel(next.level)));
  m_propertyInterface->InitProPerMsg(shown, next.level);
}

void CustomPassUI::demonstrate() const {
  if (m_payPos == 翅膀界面) return WarWingUI::PlaySmallVideo(showIndex());
  auto pet = PetManger::instance->getPetAttrsByItemIDByIndex(showIndex());
  // The scenes count from 0 and the pages from 1, so page 3 plays scene 2.
  WQUIInterface::instance->PreviewScenes_initPet(showIndex() - 1, pet->skillID);
  WQUIInterface::instance->PreviewScenes_SetLoop(false);
}

// --- the role

void CustomPassUI::RefreshRoleUI() {
  // An armour on offer takes the place of the quick upgrade.
  if (auto armour = Showcase::armourOffer(*role())) {
    m_buttonQuickUpgrade->object().setActive(false);
    m_buttoSkinUnlock->init(armour);
  }
  RoleRefreshSkill(-1);
}

std::shared_ptr<SkillConfig> CustomPassUI::skill(int slot) const {
  auto shown = role();
  // A missing role or a slot past the end of his skills gives null; the slot must not be negative.
  bool isThere = shown && slot < int(shown->skillInfoIds.size());
  return isThere ? SkillManager::instance->getSkillAttrsBySkillID(shown->skillInfoIds[slot]) : nullptr;
}

void CustomPassUI::RoleRefreshSkill(int skillIndex) {
  std::vector<int> worthBuying;
  for (int i = 0; i < int(m_listSkill.size()); ++i)
    if (auto one = skill(i); one && (!one->isGet() || !one->isMaxLevel())) worthBuying.push_back(i);
  // Draws among the skills that are missing or below their highest level. With slot 0 complete and
  // slots 1 and 2 not, it picks 1 or 2. If all are complete, the last draw stays. The draw also
  // happens when skillIndex names a slot, but then that slot is the one shown.
  if (!worthBuying.empty()) m_skillIndex = Lots::oneOf(worthBuying);
  m_shownSkill = skillIndex >= 0 ? skillIndex : m_skillIndex;
  OstrunLog::Log("skillIndex", m_shownSkill);

  for (int i = 0; i < int(m_listSkill.size()); ++i) {
    auto one = skill(i);
    m_listSkill[i]->object().setActive(one != nullptr);
    if (one) m_listSkill[i]->show(*one, i == m_shownSkill);
  }
  auto shown = skill(m_shownSkill);
  if (!shown) return;
  m_skillName->setText(shown->skillName);
  GameHelper::SetSpriteCustom(*m_skillgradeImage, shown->gradeSpriteName);
  m_buttonSkillUnlock->init(shown);
  m_buttonSkillQuickUpgrade->init(shown);
}

// --- the weapons

void CustomPassUI::RefrsehWeaponModeUI(bool isModel) {
  auto owner = role();
  OstrunLog::Log("modeId==", owner->getCurWeaponItemID());
  if (isModel) MusicManager::PlayEquipmentSelect(EquipmentManage::soundOfLine(owner->weaponID));
  for (int i = 0; i < int(m_listWeapon.size()); ++i) {
    // The weapons of a role have consecutive item ids from weaponID on: with 100, the third card
    // shows item 102. An id without a weapon hides its card.
    auto weapon = EquipmentManage::instance->getEquipmentByItemID(owner->weaponID + i);
    m_listWeapon[i]->object().setActive(weapon != nullptr);
    if (weapon) m_listWeapon[i]->init(weapon, owner->getCurWeaponItemID(), isModel);
  }
}

// --- buying

void CustomPassUI::buy(const Thing& thing, DealReason reason) {
  NextStep step(*thing, reason);
  // Pays for the reason that NextStep settled on, which need not be the one passed in.
  if (!step.isLast()) return pay(thing, step.reason);
  const Item& item = *thing->Iitem();
  // With no step left, skills and weapons go to the base class with the original reason. Other
  // things are refused as complete if owned; if not, nothing happens.
  if (item.tag == TagString::Skill || item.tag == TagString::Equipment) return GearPanel::buy(thing, reason);
  if (thing->isGet()) GameHelper::refuse(item.name + "已满级!");
}

void CustomPassUI::pay(const Thing& thing, DealReason reason) {
  for (const auto& button : kButtons)
    if (thing->Iitem()->tag == button.tag && reason == button.reason)
      Sdk::DebugLog::SendButtonLog(m_pageID, button.button, nameOf(m_viewFront));
  GameHelper::dealPay(thing, reason, m_payPosFrom, {});
}

void CustomPassUI::OnItemUpgradeEvent(const ItemUpgradeEvent& evt) {
  if (!GameHelper::isOnEnable(*this)) return;
  std::string tag = ItemManager::instance->GetItem(evt.itemId)->tag;
  if (m_payPos == 武器界面) return Refresh(false);
  // Passes the shown slot instead of -1, so that the player stays on the skill he just improved.
  if (m_payPos == 选人界面 && tag == TagString::Skill) return RoleRefreshSkill(m_shownSkill);
  GearPanel::OnItemUpgradeEvent(evt);
  // Only for the pet on the current page; an upgrade of another one leaves the loadout alone.
  if (m_payPos == 宠物界面 && isAbout(evt.itemId)) takePetAlong();
}

// A run that waits behind the panel goes on with him.
void CustomPassUI::takePetAlong() {
  // Saved before the event goes out, so that a listener reading the loadout finds this pet.
  Loadout::ofPlayer().savePet();
  GameEventDispatcher::dispatcherEvent(*this, PetLevelUpEvent());
}

void CustomPassUI::OnItemCountChangeEvent(const ItemCountChangeEvent& evt) {
  if (!GameHelper::isOnEnable(*this)) return;
  std::string tag = ItemManager::instance->GetItem(evt.itemId)->tag;
  if (m_payPos == 武器界面 && tag == TagString::Equipment) {
    Refresh(false);
    // The place of the new weapon in the row: item 102 with weaponID 100 gives 2. The first
    // weapon, at 0, plays no upgrade, and ids outside the row are passed over.
    int step = evt.itemId - role()->weaponID;
    if (step > 0 && step < int(m_listWeapon.size())) m_listWeapon[step]->m_model->playUpgradeAnimation();
  } else if (m_payPos == 选人界面 && tag == TagString::Skill) {
    RoleRefreshSkill(m_shownSkill);
  } else if (m_payPos == 选人界面 && tag == TagString::Skin) {
    // A new skin changes how the role looks, so the model is drawn again, too.
    Refresh(true);
  } else {
    GearPanel::OnItemCountChangeEvent(evt);
  }
}
