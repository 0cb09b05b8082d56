/*
 * Turns a purchase into a short record and back into the thing. `write` picks the record by reason
 * and kind, and `note` keeps the former value so that `takeBack` can restore it. `latestOf` goes
 * the other way: the charge point names the record, and the numbers in it lead to the thing
 * through the managers. Writing and reading share the table `kOrders`, so its numbers must stay
 * the same for records that are already stored.
 */
#include "ui/shop/pay/OrderRecord.h"

#include "core/items/Item.h"
#include "core/items/TagString.h"
#include "core/tables/LevelValues.h"
#include "engine/base/Numbers.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/shop/pay/MissionOrderCensor.h"

namespace {

using Thing = std::shared_ptr<IPayData>;

Thing roleAt(int showIndex) {
  return RoleManager::instance->getRoleAttrsByItemIDByIndex(showIndex);
}
Thing weaponAt(int showIndex) {
  // A weapon is noted under a number that leads to a role, and the role leads to the weapon.
  auto role = RoleManager::instance->getRoleAttrsByItemIDByIndex(showIndex);
  return role ? EquipmentManage::instance->getEquipmentByItemID(role->weaponID) : nullptr;
}
Thing petAt(int showIndex) {
  return PetManger::instance->getPetAttrsByItemIDByIndex(showIndex);
}
Thing wingsAt(int showIndex) {
  return WingManger::instance->getWingAttrsByItemIDByIndex(showIndex);
}

// The numbers of the kinds, among those that evolve and those that are raised to their highest level; 0 for others.
constexpr struct {
  const char* tag;
  int evolving, raised;
  Thing (*find)(int showIndex);
} kOrders[] = {
    {TagString::Equipment, 1, 0, weaponAt},
    {TagString::Pet, 2, 1, petAt},
    {TagString::Role, 0, 3, roleAt},
    {TagString::Wing, 0, 4, wingsAt},
};
// Skills have no row in `kOrders`, so no row may use 2 as its `raised`.
constexpr int kSkill = 2;  // among those that are raised

// The charge points, each with a record of its own.
enum Noted { kEvolution = 1, kSuperEvolution = 2, kAllSkills = 3, kHighestLevel = 10, kWings = 11 };

Thing skillAt(int showIndex, int place) {
  auto role = RoleManager::instance->getRoleAttrsByItemIDByIndex(showIndex);
  // The place comes from stored text and may not fit the role's skills.
  bool hasIt = role && place >= 0 && place < int(role->skillInfoIds.size());
  return hasIt ? SkillManager::instance->getSkillAttrsBySkillID(role->skillInfoIds[place]) : nullptr;
}

// The kind and the number among its like, and for skills the place.
Thing evolvingIn(const std::string& record) {
  LevelValues<int> fields(record, '_', -1);
  for (const auto& kind : kOrders)
    if (kind.evolving && kind.evolving == fields.exact(1)) return kind.find(fields.exact(2));
  return nullptr;
}
Thing raisedIn(const std::string& record) {
  LevelValues<int> fields(record, '_', -1);
  // Records of this sort have three fields: "2_1_4" is the skill at place 4, counted from 0, of
  // role 1. "3_1_0" is role 1 itself, where the last field only fills up.
  if (fields.count() < 3) return nullptr;
  if (fields.exact(1) == kSkill) return skillAt(fields.exact(2), fields.exact(3));
  for (const auto& kind : kOrders)
    if (kind.raised && kind.raised == fields.exact(1)) return kind.find(fields.exact(2));
  return nullptr;
}

// A skill goes by its role and its place among his skills.
std::string placeOf(const SkillConfig& skill) {
  for (int showIndex : RoleManager::instance->pages()) {
    const auto& skills = RoleManager::instance->getRoleAttrsByItemIDByIndex(showIndex)->skillInfoIds;
    auto place = std::ranges::find(skills, skill.skillID);
    if (place != skills.end()) return toText(showIndex) + "_" + toText(int(place - skills.begin()));
  }
  // The record is then "2_", too short for `raisedIn`, which finds nothing.
  return "";
}

}  // namespace

template <class Record, class Value>
void OrderRecord::note(Record& record, const Value& value) {
  // Keeps a copy of the old value but a reference to the record, which is a static member and
  // outlives this object.
  m_before = [&record, before = record.get()] { record = before; };
  record = value;
}

void OrderRecord::write(const IPayData& thing, DealReason reason) {
  auto* shown = dynamic_cast<const ICommonPay*>(&thing);
  // 0 for things that have no such number.
  int showIndex = shown ? shown->getShowIndex() : 0;
  std::string tag = thing.Iitem()->tag, place = toText(showIndex);
  // At most one record is written for a payment, so one former value is enough for `takeBack`.
  if (reason == DealReason::UnlockAll) return note(MissionOrderCensor::RecordForCharge3, showIndex);
  if (reason == DealReason::Unlock && tag == TagString::Wing)
    return note(MissionOrderCensor::RecordForCharge11, showIndex);
  // Comes before the table, which has no row for skills and would note nothing.
  if (auto* skill = dynamic_cast<const SkillConfig*>(&thing); skill && reason == DealReason::QuickUpgrade)
    return note(MissionOrderCensor::RecordForCharge10, toText(kSkill) + "_" + placeOf(*skill));
  for (const auto& kind : kOrders) {
    if (tag != kind.tag) continue;
    if (reason == DealReason::Evolution && kind.evolving)
      note(MissionOrderCensor::RecordForCharge1, toText(kind.evolving) + "_" + place);
    if (reason == DealReason::SuperEvolution && kind.evolving)
      note(MissionOrderCensor::RecordForCharge2, toText(kind.evolving) + "_" + place);
    if (reason == DealReason::QuickUpgrade && kind.raised)
      note(MissionOrderCensor::RecordForCharge10, toText(kind.raised) + "_" + place + "_0");
  }
}

OrderRecord::Purchase OrderRecord::latestOf(int chargeId) {
  using Orders = MissionOrderCensor;
  switch (chargeId) {
    case kEvolution:
      // The reason is set even if no thing is found. Callers tell by it that this charge point has
      // a record.
      return {evolvingIn(Orders::RecordForCharge1), DealReason::Evolution};
    case kSuperEvolution:
      return {evolvingIn(Orders::RecordForCharge2), DealReason::SuperEvolution};
    case kAllSkills:
      return {roleAt(Orders::RecordForCharge3), DealReason::UnlockAll};
    case kHighestLevel:
      return {raisedIn(Orders::RecordForCharge10), DealReason::QuickUpgrade};
    case kWings:
      return {wingsAt(Orders::RecordForCharge11), DealReason::Unlock};
    default:
      return {};
  }
}

void OrderRecord::takeBack() const {
  // Empty when `write` noted nothing, such as for the unlocking of a pet.
  if (m_before) m_before();
}
