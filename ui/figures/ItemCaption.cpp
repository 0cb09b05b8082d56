/*
 * Fills the texts and pictures beside a figure from the item, its kind and its record. `show` does
 * the background, name, description and icon first and the grade last, because pets leave before
 * that step. Each widget is tested, since a layout may lack it.
 */
#include "ui/figures/ItemCaption.h"

#include "core/data/GameDataManager.h"
#include "core/items/TagString.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/figures/FigureKind.h"
#include "ui/gear/records/WornRecord.h"
#include "ui/gear/roles/RoleAttr.h"
#include "ui/gear/weapons/EquipmentManage.h"

namespace {

// A role with his weapon has the grade of the weapon.
std::string gradeOf(const ShownFigure& figure) {
  // The item itself has no record, so the grade comes from the weapon that the role has now.
  // Without a role or a weapon it is empty, which hides the badge.
  if (figure.item->tag == TagString::Weapon) {
    if (!figure.role) return "";
    auto weapon = EquipmentManage::instance->getEquipmentByItemID(figure.role->getCurWeaponItemID());
    return weapon ? weapon->gradeSprite : "";
  }
  auto record = FigureKind::of(*figure.item).recordOf(*figure.item);
  if (auto worn = std::dynamic_pointer_cast<WornRecord>(record)) return worn->gradeSprite;
  if (auto role = std::dynamic_pointer_cast<RoleAttr>(record)) return role->gradeSpriteName;
  return "";
}

void showBackground(const UIModelHelper& view, const Item& item) {
  const FigureKind& kind = FigureKind::of(item);
  if (!view.m_textureBackground || !kind.background) return;
  bool isDuel = GameDataManager::GetCurrentGameMode() == GameModel::PK赛模式;
  // Only the picture differs for a role in a duel; its position stays that of the kind.
  const std::string& sprite =
      isDuel && item.tag == TagString::Role ? view.PKBackGround : view.*kind.background;
  view.m_textureBackground->setSprite(Sprites::find(sprite));
  view.m_textureBackground->object().setLocalPosition(view.*kind.backgroundPlace);
}

}  // namespace

void ItemCaption::show(const UIModelHelper& view, const ShownFigure& figure) {
  const Item& item = *figure.item;
  showBackground(view, item);
  if (view.m_labelName) view.m_labelName->setText(item.name);
  if (view.m_labelDescription) view.m_labelDescription->setText(item.descriptionText);
  if (view.m_spriteItem) {
    view.m_spriteItem->object().setActive(!figure.model && !item.spriteName.empty());
    if (!figure.model) view.m_spriteItem->setSprite(Sprites::find(item.spriteName));
  }
  // For a pet the badge is left just as it was, neither set nor hidden.
  if (!view.m_spriteGrade || item.tag == TagString::Pet) return;
  std::string grade = gradeOf(figure);
  view.m_spriteGrade->object().setActive(!grade.empty());
  if (!grade.empty()) view.m_spriteGrade->setSprite(Sprites::find(grade));
}
