#include "services/payment/Charge.h"

#include "core/items/Combination.h"
#include "core/saved/Saved.h"
#include "engine/base/Guard.h"
#include "engine/base/Numbers.h"
#include "engine/storage/XmlRecords.h"
#include "services/facade/SDKRewards.h"
#include "services/payment/MonthGiftManager.h"

const Record Charge::description = Record::of<Charge>("Charge").FIELDS(
    Charge, chargeId, goods, gifts, offer, isGivenByAsker, thing, reason, toLevel, monthGift);

namespace {

Saved<std::string> openCharges{"open_charges", Store::Scrambled};

// Stamina has a record, too, but only for a supply without end.
std::shared_ptr<IPayData> recordOf(int itemId) {
  auto record = *Charge::findRecord ? (*Charge::findRecord)(itemId) : nullptr;
  return record && record->Iitem() == ItemManager::instance->GetItem(itemId) ? record : nullptr;
}

}  // namespace

void Charge::give(int itemId, int count) {
  // A fighter brings more than himself only once, but each level of VIP brings somebody else.
  for (; count > 0; --count) {
    auto record = recordOf(itemId);
    if (!record || record->isGet()) break;
    record->dealSuccess(DealReason::Unlock, record->getMinLevel());
  }
  if (count > 0) ItemManager::instance->AddItem(itemId, count);
}

void Charge::raise(int itemId, int levels) {
  auto record = recordOf(itemId);
  int level = ItemManager::instance->GetItem(itemId)->Level(), toLevel = addSaturated(level, levels);
  bool hasLevels = record && record->getPayConfigIDUpgradeByLevel(level) >= 0;
  // Beyond the highest one a role has no bonuses, and a weapon looks like the next one.
  if (hasLevels) toLevel = std::min(toLevel, std::max(level, record->getMaxLevel()));
  if (hasLevels && record->isGet())
    record->dealSuccess(DealReason::Upgrade, toLevel);
  else
    ItemManager::instance->UpgradeItemTo(itemId, toLevel);
}

bool Charge::isKnown() const {
  return thing || !goods.empty() || !offer.empty() || monthGift >= 0;
}

bool Charge::deliver() const {
  ItemManager& items = *ItemManager::instance;
  // The goods may be a level of VIP, and then another record would be found: that of the next one.
  auto seller = record || !*findRecord ? record : (*findRecord)(thing);
  if (!goods.empty())
    for (const auto& item : items.CloneItems(goods)) {
      thing ? items.AddItem(item->itemId, item->Count()) : give(item->itemId, item->Count());
      for (const auto& part : Combination::contentOf(*item, item->Count()))
        items.AddItem(part->itemId, part->Count());
    }
  if (thing) guarded("a purchase", &items, [&] { apply(seller.get()); });
  for (const auto& gift : items.CloneItems(gifts)) give(gift->itemId, gift->Count());
  if (!offer.empty()) guarded("an offer", &items, [this] { SDKRewards::ParseReward(offer); });
  if (monthGift >= 0) guarded("a monthly gift", &items, [this] { MonthGiftManager::subscribe(monthGift); });
  return isKnown();
}

void Charge::apply(IPayData* seller) const {
  if (seller) return seller->dealSuccess(DealReason(reason), std::max(toLevel, seller->getMinLevel()));
  // A plain item, or an update has taken the record away.
  ItemManager& items = *ItemManager::instance;
  if (items.GetItem(thing)->Level() < toLevel) items.UpgradeItemTo(thing, toLevel);
}

std::vector<Charge> Charge::stored() {
  return listIn(openCharges);
}
void Charge::store(const std::vector<Charge>& charges) {
  openCharges = textOf(charges);
}

std::string Charge::textOf(const std::vector<Charge>& charges) {
  return charges.empty() ? "" : writeXml(charges);
}
std::vector<Charge> Charge::listIn(const std::string& text) {
  std::vector<Charge> charges;
  if (!text.empty()) guarded("stored payments", nullptr, [&] { readXml(text, charges, "stored payments"); });
  return charges;
}
