#include "ui/menu/UIModelHelper.h"

#include "core/items/ItemManager.h"
#include "core/models/GameModelHelper.h"
#include "engine/scene/Class.h"

const Class UIModelHelper::description = Class::of<UIModelHelper>("UIModelHelper");

namespace {

constexpr struct {
  const char* tag;
  ItemIDCustom first;
} kModels[] = {
    {TagString::Role, ItemIDCustom::Role1},
    {TagString::Pet, ItemIDCustom::Pet},
    {TagString::Skin, ItemIDCustom::Skin_Start},
    {TagString::Weapon, ItemIDCustom::Weapon_Start},
    {TagString::Wing, ItemIDCustom::Wing_Start},
    {TagString::WingModel, ItemIDCustom::WingModel_Start},
    {TagString::Equipment, ItemIDCustom::Equip_Start},
};

Ref<Object> modelOf(const Item& item) {
  for (const auto& kind : kModels)
    if (item.tag == kind.tag)
      if (auto maker = GameModelHelper::getGameModelHelperByItemIDStart(int(kind.first)))
        return maker->loadModle(item.itemId).modelObj;
  return nullptr;
}

}  // namespace

void UIModelHelper::init(int itemID, bool isTouch) {
  init(ItemManager::instance->GetItem(itemID), isTouch, false);
}

void UIModelHelper::init(const std::shared_ptr<Item>& item, bool, bool) {
  if (item == m_item && m_model) return;
  clear();
  m_item = item;
  if (item) m_model = modelOf(*item);
  if (!m_model) return;
  m_model->setParent(object(), Pose::KeepLocal);
  m_model->setLayerOfAll(object().layer());
}

void UIModelHelper::clear() {
  if (m_model) m_model->destroy();
  m_model = nullptr;
}
