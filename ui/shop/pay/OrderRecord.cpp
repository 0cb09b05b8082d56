#include "ui/shop/pay/OrderRecord.h"

#include "core/items/Item.h"
#include "core/items/TagString.h"
#include "engine/base/Numbers.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/shop/pay/MissionOrderCensor.h"

namespace {

// The numbers of the kinds, among those that evolve and those that are raised to their highest level; 0 for others.
constexpr struct {
  const char* tag;
  int evolving, raised;
} kOrders[] = {
    {TagString::Equipment, 1, 0},
    {TagString::Pet, 2, 1},
    {TagString::Role, 0, 3},
    {TagString::Wing, 0, 4},
};

// A skill goes by its role and its place among his skills.
std::string placeOf(const SkillConfig& skill) {
  for (const auto& role : RoleManager::instance->GetRoleAttrs()) {
    auto place = std::ranges::find(role->skillInfoIds, skill.skillID);
    if (place != role->skillInfoIds.end())
      return toText(role->showIndex) + "_" + toText(int(place - role->skillInfoIds.begin()));
  }
  return "";
}

}  // namespace

template <class Record, class Value>
void OrderRecord::note(Record& record, const Value& value) {
  m_before = [&record, before = record.get()] { record = before; };
  record = value;
}

void OrderRecord::write(const IPayData& thing, DealReason reason) {
  auto* shown = dynamic_cast<const ICommonPay*>(&thing);
  int showIndex = shown ? shown->getShowIndex() : 0;
  std::string tag = thing.Iitem()->tag, place = toText(showIndex);
  if (reason == DealReason::UnlockAll) return note(MissionOrderCensor::RecordForCharge3, showIndex);
  if (reason == DealReason::Unlock && tag == TagString::Wing)
    return note(MissionOrderCensor::RecordForCharge11, showIndex);
  if (auto* skill = dynamic_cast<const SkillConfig*>(&thing); skill && reason == DealReason::QuickUpgrade)
    return note(MissionOrderCensor::RecordForCharge10, "2_" + placeOf(*skill));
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

void OrderRecord::takeBack() const {
  if (m_before) m_before();
}
