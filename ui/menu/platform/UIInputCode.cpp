/*
 * Sends a typed gift code to the SDK and closes the panel without waiting for the outcome. What
 * the code brings is noticed separately, through the event for changed item counts: a first pet
 * becomes the current one and gets its skill. The event does not tell where an item came from, so
 * a first pet from elsewhere is treated alike.
 */
#include "ui/menu/platform/UIInputCode.h"

#include "core/events/GameEventDispatcher.h"
#include "core/items/ItemManager.h"
#include "services/facade/TavrinManager.h"
#include "services/facade/TavrinSDK.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"

const Class UIInputCode::description =
    Class::of<UIInputCode, IptvPanel>("UIInputCode")
        .field("m_fieldInputCode", &UIInputCode::m_fieldInputCode)
        .operation("OnClickConfirm", &UIInputCode::OnClickConfirm);

void UIInputCode::Show() {
  UIManager::instance->ShowPanel(Name);
  // Must follow ShowPanel(), as instance is set only when the panel is created.
  instance->m_fieldInputCode->setText("");
}

void UIInputCode::onCreated() {
  instance = this;
  GameEventDispatcher::addListener<ItemCountChangeEvent>(*this, &UIInputCode::onItemCount);
}

void UIInputCode::OnClickConfirm() {
  const std::string& code = m_fieldInputCode->text();
  if (code.empty()) return GameHelper::refuse("请输入兑换码!");
  TavrinManager::instance->tavrinSDK->getCDKeyData(code);
  OnClose();
}

void UIInputCode::OnClose() {
  UIManager::instance->HidePanel(Name);
}

// A pet that a code has brought goes along at once, with its skill.
void UIInputCode::onItemCount(const ItemCountChangeEvent& event) {
  auto item = ItemManager::instance->GetItem(event.itemId);
  // A count equal to the amount just added means there was none before: 1 after adding 1 is new, 2
  // after adding 1 is not.
  bool isNew = event.nums > 0 && item->Count() == event.nums;
  if (item->tag != "pet" || !isNew) return;
  PetManger::instance->setCurPetItemID(item->itemId);
  auto pet = PetManger::instance->getPetAttrsByItemID(item->itemId);
  auto skill = pet ? SkillManager::instance->getSkillAttrsBySkillID(pet->skillID) : nullptr;
  if (!skill || ItemManager::instance->GetItem(skill->itemID)->Count() > 0) return;
  ItemManager::instance->AddItem(skill->itemID, 1);
  // Owning the skill is not enough here; it is also raised to level 1 if it is still below that.
  if (ItemManager::instance->GetItem(skill->itemID)->Level() < 1)
    ItemManager::instance->UpgradeItemTo(skill->itemID, 1);
}
