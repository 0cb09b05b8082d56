/*
 * Sets two marks for one item id: the lower price, read from the record of the hat or backpack,
 * and the hat that is worn. An id that belongs to neither counts as a package.
 */
#include "ui/gear/panels/UIBottomButton.h"

#include "engine/scene/Class.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/hats/HatManager.h"

const Class UIBottomButton::description =
    Class::of<UIBottomButton>("UIBottomButton").FIELDS(UIBottomButton, m_objectOff, m_objectEquiped);

// Packages always cost less than what is in them.
void UIBottomButton::init(int itemID) {
  const HatManager& hats = *HatManager::instance;
  auto hat = hats.getHatConfigByItemID(itemID);
  auto backpack = BackpackManager::instance->getBackpackConfigByItemID(itemID);
  m_objectOff->setActive(hat ? hat->off : !backpack || backpack->off);
  m_objectEquiped->setActive(hat && hats.getCurHatItemID() == itemID);
}
