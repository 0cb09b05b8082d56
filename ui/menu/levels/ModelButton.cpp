/*
 * Draws one weapon or backpack at random, shows its picture, texts and a fitting caption, and
 * hands it to the strengthen dialog on a press. Enabling the button draws, and so does an upgrade
 * of the very thing on show. Both go through init(), which leaves the choice in m_data for the
 * press and the event handler to use.
 */
#include "ui/menu/levels/ModelButton.h"

#include "core/events/GameEventDispatcher.h"
#include "core/items/Item.h"
#include "core/toolkit/Lots.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/stronger/UIStrenthen.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class ModelButton::description =
    Class::of<ModelButton>("ModelButton")
        .FIELDS(ModelButton, m_imageIcon, m_textName, m_textDescription, m_textButton, m_stringUnlock,
                m_stringUpgrade, m_stringUpgradeMax, m_payPos)
        .operation("OnClickUnlockRebornUpgrade", &ModelButton::OnClickUnlockRebornUpgrade);

namespace {

// Applies the same choice to both managers and joins the results, weapons first. A plain function
// pointer is enough, as no choice captures anything.
GameHelper::Things weaponsAndBackpacks(GameHelper::Things (*chosen)(const IManager&)) {
  GameHelper::Things things = chosen(*EquipmentManage::instance);
  for (const auto& backpack : chosen(*BackpackManager::instance)) things.push_back(backpack);
  return things;
}

GameHelper::Things improvable(const IManager& manager) {
  GameHelper::Things things = GameHelper::getListAvailableUnlock(manager);
  for (const auto& thing : GameHelper::getListAvailableUpgrade(manager))
    if (!GameHelper::isMaxLevel(*thing)) things.push_back(thing);
  return things;
}

}  // namespace

void ModelButton::onEnabled() {
  GameEventDispatcher::listen<ItemUpgradeEvent>(*this, &ModelButton::OnItemUpgradeEvent);
  init();
}

void ModelButton::init() {
  GameHelper::Things things = weaponsAndBackpacks(improvable);
  std::erase_if(things, [](const auto& thing) { return !UIStrenthen::isUseful(*thing); });
  // With nothing useful left to improve, the draw falls back to everything both managers hold,
  // things at their top level included. The caption below therefore needs a case for those as
  // well.
  if (things.empty()) things = weaponsAndBackpacks([](const IManager& manager) { return manager.IData(); });
  m_data = Lots::oneOf(things);
  const Item& item = *m_data->Iitem();
  if (m_imageIcon) GameHelper::SetSpriteCustom(*m_imageIcon, item.spriteName);
  if (m_textName) m_textName->setText(item.name);
  if (m_textDescription) m_textDescription->setText(item.descriptionText);
  if (m_textButton)
    m_textButton->setText(
        !m_data->isGet() ? m_stringUnlock
        : GameHelper::isMaxLevel(*m_data)
            ? m_stringUpgradeMax
            : m_stringUpgrade);
}

void ModelButton::OnClickUnlockRebornUpgrade() {
  UIStrenthen::Show(m_payPos, m_data, {}, {}, false);
}

void ModelButton::OnItemUpgradeEvent(const ItemUpgradeEvent& evt) {
  if (evt.itemId == m_data->Iitem()->itemId) init();
}
