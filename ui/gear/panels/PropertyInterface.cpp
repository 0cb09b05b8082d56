/*
 * Fills the card of one thing. InitProPerMsg sets the name, grade, level and the objects for its
 * state, then showProperties writes the texts and bars for the current and the next level. Index i
 * means the same property in each list, so the lists of the layout, getPropertyInfor and highest
 * must agree on the order.
 */
#include "ui/gear/panels/PropertyInterface.h"

#include "core/items/Item.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/gear/panels/SliderProperty.h"
#include "ui/gear/pets/PetAnimalConfigs.h"
#include "ui/gear/records/FighterRecord.h"
#include "ui/gear/records/Progression.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class PropertyInterface::description =
    Class::of<PropertyInterface>("PropertyInterface")
        .FIELDS(PropertyInterface, m_itemtName, m_level, m_desc, m_grade, m_unLockObj, m_lockObj, m_maxObj,
                m_ItemCurInfor, m_ItemNextInfor, m_ItemMaxInfor, m_listSlider, m_listName);

namespace {

// Things of other types get three zeros: their texts for the maximum read 0, and their bars stay
// empty because SliderProperty does not divide by 0.
std::array<int, 3> highest(const IPayData& thing) {
  if (auto* pet = dynamic_cast<const PetAnimalConfigs*>(&thing))
    return {pet->attackMax, int(pet->AttackSpeedMax()), pet->skillPowerMax};
  if (auto* gear = dynamic_cast<const FighterRecord*>(&thing))
    return {gear->bloodMax, gear->attackMax, gear->defenseMax};
  return {};
}

// Speeds have a "%" behind them.
float numberIn(const std::string& property) {
  // "35%" is cut to "35". Without the sign find returns npos, and substr keeps the whole text.
  return toFloat(property.substr(0, property.find('%')), 0);
}

void setActive(const Ref<Object>& part, bool active) {
  if (part) part->setActive(active);
}

}  // namespace

void PropertyInterface::InitProPerMsg(const IPayData& payData, int nextLevel) {
  // The cast throws std::bad_cast for a thing without ICommonPay, so callers must test that first,
  // as GearPanel::Refresh does.
  auto& thing = dynamic_cast<const ICommonPay&>(payData);
  int level = GameHelper::getLevel(payData);
  bool isOwned = payData.isGet(), isMax = GameHelper::isMaxLevel(payData);
  if (m_itemtName) m_itemtName->setText(payData.Iitem()->name);
  if (m_desc) m_desc->setText(thing.Desc());
  if (m_grade) GameHelper::SetSpriteCustom(*m_grade, thing.getGradeSpriteName());
  if (m_level) {
    // For a thing that is not owned the text starts with 0, but the next line hides it anyway.
    m_level->setText(toText(isOwned ? level : 0) + "/" + toText(payData.getMaxLevel()));
    m_level->object().setActive(isOwned);
  }
  setActive(m_unLockObj, !isOwned);
  setActive(m_lockObj, isOwned && !isMax);
  setActive(m_maxObj, isMax);
  showProperties(payData, level, nextLevel);
}

void PropertyInterface::showProperties(const IPayData& payData, int level, int next) {
  auto& thing = dynamic_cast<const ICommonPay&>(payData);
  auto most = highest(payData);
  // The length of the list in the layout decides how many properties are asked for, here and for
  // the next level.
  for (int i = 0; i < int(m_ItemCurInfor.size()); ++i)
    m_ItemCurInfor[i]->setText(thing.getPropertyInfor(level, i));
  for (int i = 0; i < int(m_ItemNextInfor.size()); ++i)
    m_ItemNextInfor[i]->setText(thing.getPropertyInfor(next, i));
  // There are three maxima at most, so a fourth text or bar in the layout is left untouched.
  for (int i = 0; i < int(std::min(m_ItemMaxInfor.size(), most.size())); ++i)
    m_ItemMaxInfor[i]->setText(toText(most[i]));
  // Each bar that is filled needs a name at the same index, since at() throws when m_listName is
  // shorter.
  for (int i = 0; i < int(std::min(m_listSlider.size(), most.size())); ++i)
    m_listSlider[i]->Init(true, m_listName.at(i), numberIn(thing.getPropertyInfor(level, i)),
                          numberIn(thing.getPropertyInfor(next, i)), float(most[i]));
}
