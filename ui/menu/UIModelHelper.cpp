/*
 * Builds the figure for an item and hangs it under this object. init() picks a maker by the item's
 * tag, replaces the former figure and dresses the new one if it is a role. Disabling destroys the
 * figure, and enabling rebuilds it only with isHero; otherwise init() has to be called again.
 */
#include "ui/menu/UIModelHelper.h"

#include "core/items/ItemManager.h"
#include "core/models/GameModelHelper.h"
#include "engine/scene/Class.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/wings/WingManger.h"

const Class UIModelHelper::description =
    Class::of<UIModelHelper>("UIModelHelper").field("isHero", &UIModelHelper::isHero);

namespace {

constexpr struct {
  const char* tag;
  ItemIDCustom first;
  float height = 0;  // above the ground, for what would hang on somebody's back
} kModels[] = {
    {TagString::Role, ItemIDCustom::Role1},
    {TagString::Pet, ItemIDCustom::Pet},
    {TagString::Skin, ItemIDCustom::Skin_Start},
    {TagString::Weapon, ItemIDCustom::Weapon_Start},
    {TagString::Wing, ItemIDCustom::Wing_Start, 0.8f},
    {TagString::WingModel, ItemIDCustom::WingModel_Start, 0.8f},
    {TagString::Equipment, ItemIDCustom::Equip_Start},
};

// Gives null for a tag outside the table, or when no maker is found.
Ref<Object> modelOf(const Item& item) {
  for (const auto& kind : kModels) {
    if (item.tag != kind.tag) continue;
    auto maker = GameModelHelper::getGameModelHelperByItemIDStart(int(kind.first));
    Ref<Object> model = maker ? maker->loadModle(item.itemId).modelObj : nullptr;
    // Lifted before it gets its parent, whose scale then applies too: 0.8 under a scale of 150
    // comes to 120.
    if (model) model->translate(kUp * kind.height);
    return model;
  }
  return nullptr;
}

// He wears the wings that the player has.
void dress(Object& role, int itemID) {
  auto wing =
      WingManger::instance->getWingAttrsByItemID(RoleManager::instance->getRoleAttrsByItemID(itemID)->wingID);
  role.send("init");
  role.send("ShowWing", wing && wing->isGet());
}

}  // namespace

void UIModelHelper::onEnabled() {
  const RoleManager& roles = *RoleManager::instance;
  if (isHero) init(roles.getRoleAttr(roles.curRoleID())->itemID, false);
}

void UIModelHelper::init(int itemID, bool isTouch) {
  init(ItemManager::instance->GetItem(itemID), isTouch, false);
}

void UIModelHelper::init(const std::shared_ptr<Item>& item, bool, bool) {
  // Both must hold: clear() leaves m_item set, so after disabling, the same item has to be built
  // again.
  if (item == m_item && m_model) return;
  clear();
  m_item = item;
  if (item) m_model = modelOf(*item);
  // A null item leaves here too, before it would be read below.
  if (!m_model) return;
  m_model->setParent(object(), Pose::KeepLocal);
  m_model->setLayerOfAll(object().layer());
  if (item->tag == TagString::Role) dress(*m_model, item->itemId);
}

void UIModelHelper::clear() {
  if (m_model) m_model->destroy();
  m_model = nullptr;
}
