/*
 * Works out what one button of the main menu shows. Refresh() gathers the things behind the
 * button's tag, look() boils them down to a state and the owned thing to show, and init() turns
 * both into badges and a picture. The result stays in m_data, where isPayable() reads it later.
 * Call setFlags() after Refresh() or init(), since init() switches its badge off again.
 */
#include "ui/menu/UIMainBottomButton.h"

#include "core/items/Item.h"
#include "core/items/TagString.h"
#include "core/toolkit/Lots.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/hats/HatManager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shop/pay/NextStep.h"

const Class UIMainBottomButton::description =
    Class::of<UIMainBottomButton>("UIMainBottomButton")
        .FIELDS(UIMainBottomButton, kind, m_spriteItem, m_objectFlag, m_objectNormalUpgrade, m_objectUpgrade);

namespace {

using GameHelper::Things;
using State = UIMainBottomButtonType;

// Of the things that one role can have, or of those that all of them share.
struct Kind {
  const char* tag;
  // Each row sets exactly one of the two functions. thingsOf() tries this one first and then calls
  // the other without a check.
  Things (*ofRole)(const RoleAttr& role);
  const IManager& (*shared)();
};

// Fetches the instance only when called, so building the table below needs no manager yet.
template <class Manager>
const IManager& managerOf() {
  return *Manager::instance;
}

Things skillsOf(const RoleAttr& role) {
  Things skills;
  for (int id : role.skillInfoIds) skills.push_back(SkillManager::instance->getSkillAttrsBySkillID(id));
  return skills;
}

const Kind kKinds[] = {
    {TagString::Equipment,
     [](const RoleAttr& role) {
       return Things{EquipmentManage::instance->getEquipmentByItemID(role.getCurWeaponItemID())};
     }},
    {TagString::Wing,
     [](const RoleAttr& role) {
       return Things{WingManger::instance->getWingAttrsByItemIDByIndex(role.showIndex)};
     }},
    {TagString::Skin,
     [](const RoleAttr& role) {
       return Things{GoldenSkinManger::instance->getSkinAttrsByItemIDByIndex(role.showIndex)};
     }},
    {TagString::Skill, skillsOf},
    {TagString::Pet, nullptr, managerOf<PetManger>},
    {TagString::Hat, nullptr, managerOf<HatManager>},
    {TagString::Backpack, nullptr, managerOf<BackpackManager>},
    {TagString::Ship, nullptr, managerOf<ShipManager>},
};

// One of those who go along.
Things companion() {
  Things present = GameHelper::getDataCurrents(*CompanionManager::instance);
  std::erase(present, nullptr);
  if (present.empty()) return CompanionManager::instance->IData();
  // Drawn anew on each call, so picture and state can change between two refreshes when several go
  // along.
  return {Lots::oneOf(present)};
}

Things thingsOf(const std::string& tag, const RoleAttr& role) {
  if (tag == TagString::Companion) return companion();
  auto kind = std::ranges::find(kKinds, tag, &Kind::tag);
  if (kind == std::end(kKinds)) throw std::runtime_error("there are no things with the tag " + tag);
  if (kind->ofRole) return kind->ofRole(role);
  const IManager& manager = kind->shared();
  // While one is in use, it alone decides the state. The manager's full list counts only when none
  // is.
  auto used = GameHelper::getDataCurrent(manager);
  return used ? Things{used} : manager.IData();
}

// Takes a copy, so null entries can be dropped here. Upgrade outranks Equiped, and the thing
// returned is the first owned one, not the one that decided the state. If the first of three
// skills is owned, the second passes isUnlockDontPay() and the third isReady(), the result is
// Upgrade with the first skill.
UIMainBottomButtonData look(Things things) {
  std::erase(things, nullptr);
  auto owned = std::ranges::find_if(things, [](const auto& thing) { return thing->isGet(); });
  std::shared_ptr<IPayData> used = owned == things.end() ? nullptr : *owned;
  for (const auto& thing : things)
    if (UIMainBottomButton::isReady(*thing)) return {State::Upgrade, used};
  for (const auto& thing : things)
    if (GameHelper::isUnlockDontPay(*thing)) return {State::Equiped, used};
  return {used ? State::Normal : State::Unequiped, used};
}

void setActive(const Ref<Object>& badge, bool active) {
  if (badge) badge->setActive(active);
}

}  // namespace

bool UIMainBottomButton::isReady(const IPayData& thing) {
  NextStep step(thing, DealReason::Upgrade);  // perhaps an evolution, at a price of its own
  return !step.isLast() && GameHelper::isAffordable(step.payID);
}

bool UIMainBottomButton::isPayable() const {
  return m_data.type == State::Equiped || m_data.type == State::Upgrade;
}

// Keeps the layout's picture before init() replaces it, so that it can come back when there is
// nothing to picture.
void UIMainBottomButton::onCreated() {
  if (m_spriteItem) m_usual = m_spriteItem->sprite();
}

void UIMainBottomButton::Refresh(const RoleAttr& role) {
  init(look(thingsOf(kind, role)));
}

void UIMainBottomButton::init(const UIMainBottomButtonData& data) {
  m_data = data;
  setActive(m_objectFlag, data.type == State::Equiped);
  setActive(m_objectNormalUpgrade, data.type == State::Upgrade);
  setActive(m_objectUpgrade, false);
  if (!m_spriteItem) return;
  // Skills keep the layout's picture even when one is owned.
  bool isPictured = data.thing && kind != TagString::Skill && !data.thing->Iitem()->spriteName.empty();
  GameHelper::SetSpriteCustom(
      *m_spriteItem, isPictured ? ImageUtil::GetSprite(data.thing->Iitem()->spriteName) : m_usual);
}

void UIMainBottomButton::setFlags(DealReason payState) {
  setActive(m_objectUpgrade, payState == DealReason::Upgrade);
}
