#include "ui/gear/panels/UIBottomButton.h"

#include "core/items/ItemManager.h"
#include "engine/scene/Class.h"
#include "engine/ui/Image.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/hats/HatManager.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class UIBottomButton::description =
    Class::of<UIBottomButton>("UIBottomButton")
        .FIELDS(UIBottomButton, m_button, m_spriteItem, m_labelItem, m_backgroundChoose,
                m_backgroundChooseNot, m_objectOff, m_objectEquiped)
        .OPERATIONS(UIBottomButton, OnClickEquipment, OnClickHat, OnClickBackpack);

void UIBottomButton::init(int itemID, bool isChoose) {
  m_item = ItemManager::instance->GetItem(itemID);
  m_isChoose = isChoose;
  Refresh();
}

void UIBottomButton::Refresh() {
  RefreshOff();
  RefreshEquiped();
  ImageUtil::SetSprite(*m_button, m_isChoose ? m_backgroundChoose : m_backgroundChooseNot);
  ImageUtil::SetSprite(*m_spriteItem, m_item->spriteName);
  ImageUtil::SetSprite(*m_labelItem, m_item->name);
}

void UIBottomButton::RefreshOff() {
  const std::string& tag = m_item->tag;
  if (tag == TagString::Pet) return;
  bool isOff = tag != TagString::Equipment;
  if (tag == TagString::Hat) isOff = HatManager::instance->getHatConfigByItemID(m_item->itemId)->off;
  if (tag == TagString::Backpack)
    isOff = BackpackManager::instance->getBackpackConfigByItemID(m_item->itemId)->off;
  m_objectOff->setActive(isOff);
}

void UIBottomButton::RefreshEquiped() {
  const std::string& tag = m_item->tag;
  if (tag == TagString::Pet) return;
  int worn =
      tag == TagString::Equipment ? EquipmentManage::instance->getCurEquipmentItemID()
      : tag == TagString::Hat
          ? HatManager::instance->getCurHatItemID()
          : -1;
  m_objectEquiped->setActive(worn == m_item->itemId);
}

// A gift has the last page, which is the one before the first.
void UIBottomButton::turnToItem() {
  int id = m_item->itemId, page = 0;
  if (auto weapon = EquipmentManage::instance->getEquipmentByItemID(id)) page = weapon->index;
  if (auto hat = HatManager::instance->getHatConfigByItemID(id)) page = hat->index;
  if (auto backpack = BackpackManager::instance->getBackpackConfigByItemID(id)) page = backpack->index;
  object().getAbove<Pager>()->turnTo(page);
}
