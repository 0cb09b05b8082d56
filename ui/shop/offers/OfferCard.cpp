/*
 * Shows the values of an offered thing as bars, at its level now and at the level of its next
 * step. show() first swaps a weapon for its successor, then barsOf reads the values according to
 * the type of the thing, and namesFor picks the captions by its tag. Bars and captions are matched
 * by position, so their order must agree.
 */
#include "ui/shop/offers/OfferCard.h"

#include "core/items/Item.h"
#include "core/items/TagString.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/gear/panels/SliderProperty.h"
#include "ui/gear/pets/PetAnimalConfigs.h"
#include "ui/gear/records/FighterRecord.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/shop/pay/NextStep.h"

const Class OfferCard::description =
    Class::of<OfferCard>("OfferCard")
        .FIELDS(OfferCard, m_weaponName, m_petName, m_wingName, m_roleName, m_labelName, m_sliderProper,
                m_listNext);

namespace {

struct Bar {
  float now = 0, next = 0, most = 0;
};

std::vector<Bar> barsOf(const IPayData& thing) {
  int level = GameHelper::getLevel(thing), next = NextStep(thing).level;
  // Reads the same value at both levels, so a bar needs just a way to get it and its maximum.
  auto bar = [=](auto valueAt, int most) {
    return Bar{float(valueAt(level)), float(valueAt(next)), float(most)};
  };
  if (auto* weapon = dynamic_cast<const EquipmentConfig*>(&thing))
    return {bar([=](int at) { return weapon->getFightingValueDataByLevel(at); }, weapon->fightMax),
            bar([=](int at) { return weapon->getAttackDataByLevel(at); }, weapon->attackMax)};
  if (auto* pet = dynamic_cast<const PetAnimalConfigs*>(&thing))
    return {bar([=](int at) { return pet->getAttackDataByLevel(at); }, pet->attackMax),
            bar([=](int at) { return int(pet->getAttackSpeedShowByLevel(at)); }, pet->AttackSpeedMax()),
            bar([=](int at) { return pet->getSkillPowerDataByLevel(at); }, pet->skillPowerMax)};
  if (auto* gear = dynamic_cast<const FighterRecord*>(&thing))
    return {bar([=](int at) { return gear->getBloodDataByLevel(at); }, gear->bloodMax),
            bar([=](int at) { return gear->getAttackDataByLevel(at); }, gear->attackMax),
            bar([=](int at) { return gear->getDefenseDataByLevel(at); }, gear->defenseMax)};
  return {};
}

}  // namespace

OfferCard::Thing OfferCard::shownFor(const Thing& offered) {
  auto weapon = std::dynamic_pointer_cast<EquipmentConfig>(offered);
  return weapon ? EquipmentManage::instance->getNextEquipmentItemID(weapon) : offered;
}

const std::vector<std::string>& OfferCard::namesFor(const std::string& tag) const {
  if (tag == TagString::Equipment) return m_weaponName;
  if (tag == TagString::Pet) return m_petName;
  // Every tag not named here gets the captions of wings.
  return tag == TagString::Role ? m_roleName : m_wingName;
}

void OfferCard::show(const Thing& offered) {
  Thing shown = shownFor(offered);
  std::vector<Bar> bars = barsOf(*shown);
  // For a thing of another type the card keeps what it showed before.
  if (bars.empty()) return;
  m_labelName->setText(shown->Iitem()->name);
  const auto& names = namesFor(shown->Iitem()->tag);
  // The sliders set the count. Those beyond the bars are initialised as absent, and bars beyond
  // the sliders aren't shown.
  for (std::size_t i = 0; i < m_sliderProper.size(); ++i) {
    bool isThere = i < bars.size();
    Bar bar = isThere ? bars[i] : Bar{};
    // at() throws if the layout gives fewer names than there are bars to show.
    std::string name = isThere ? names.at(i) : "";
    m_sliderProper[i]->Init(isThere, name, bar.now, bar.next, bar.most);
    // There may be fewer of these labels than sliders.
    if (i >= m_listNext.size()) continue;
    // From 120 to 150 it shows the arrow with 150; without growth the text is cleared, so no
    // number of an earlier offer remains.
    m_listNext[i]->setText(bar.next > bar.now ? "→ " + SliderProperty::textOf(name, bar.next) : "");
  }
}
