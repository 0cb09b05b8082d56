/*
 * Finds the charge point and the price for a wish such as so many of an item, a level, or the pack
 * with a tag. `m_items` says what is paid for, `m_points` what a charge point costs, and the
 * charge id in a content entry links them. A search goes from type and item to a row, then to an
 * entry that is large enough, then by its charge id to the price. `Initialize` fills both tables
 * but `UseChargeItems` replaces only `m_items`, so its charge ids must exist in `m_points` to have
 * a price.
 */
#include "services/prices/ChargeTables.h"

#include "core/data/GameDataManager.h"
#include "core/events/GameEventDispatcher.h"
#include "core/events/TableUpdateEvent.h"
#include "core/log/Log.h"
#include "engine/device/Platform.h"
#include "services/payment/IPay.h"
#include "services/prices/TableVariants.h"
#include "services/server/ServerLibControl.h"

namespace {

constexpr const char* kPoints = "chargeItems";
constexpr const char* kItems = "item_charge";

// On these the question before a payment names the price.
constexpr std::string_view kChannelsWithPrices[] = {
    "0001582", "0002160", "3000000", "1000000", "2000000",
    "0000700", "0002150", "4000000", "0002351", "0001214"};

std::string tableForThisDevice(const std::string& name) {
  using namespace TableVariants;
  std::string chosen = choose(name, {ofSimCard(), ofBuild()});
  // The iOS step builds on the name chosen before it: with "item_charge-vCU" chosen it looks for
  // "item_charge-vCU-vios", otherwise for "item_charge-vios".
  return platform.system == Platform::System::Ios ? choose(chosen, {"ios"}) : chosen;
}

template <class Row>
void loadFrom(ConfigTable<Row>& table, const std::string& name) {
  table.complaint = "加载 " + name + "__出错，请修正";
  table.load(name);
}

// One row of such a type serves all items.
bool isShared(ChargeType type) {
  return type == ChargeType::UPGRADE || type == ChargeType::ONEKEY_UPGRADE || type == ChargeType::MULTIPLE;
}

// Takes the first entry that is large enough, so entries must stand in ascending order for the
// smallest to win. With "2_10000_14,2_60000_21" a count of 20000 gives charge point 21, and 70000
// gives null. A row of the type ITEM belongs to one item as a whole, so the item ids of its
// entries are not compared. The pointer leads into the row and must not outlive it.
const ChargeItemContent* findCovering(const ChargeItem& item, ChargeType type, int itemId, int count) {
  auto covers = [&](const ChargeItemContent& entry) {
    return (type == ChargeType::ITEM || entry.itemId == itemId) && entry.nums >= count;
  };
  auto found = std::ranges::find_if(item.content, covers);
  return found == item.content.end() ? nullptr : &*found;
}

float moneyOf(const std::shared_ptr<chargeConfig>& point) {
  return point ? point->money : -1;
}

}  // namespace

void ChargeTables::Initialize() {
  std::string points = tableForThisDevice(kPoints), items = tableForThisDevice(kItems);
  Log::d("chargesFileName=" + points);
  Log::d("chargesForItemFileName=" + items);
  loadFrom(m_items, items);
  loadFrom(m_points, points);
}

void ChargeTables::UseChargeItems(const std::string& cfgName) {
  loadFrom(m_items, cfgName);
  // Sent after the load, so that listeners who read the table again get the new rows. The name is
  // used as it stands, without a search for variants.
  GameEventDispatcher::dispatcherEvent(nullptr, TableUpdateEvent(cfgName));
}

std::shared_ptr<ChargeItem> ChargeTables::itemFor(ChargeType type, int itemId) const {
  std::shared_ptr<ChargeItem> last;
  for (const auto& item : m_items.rows()) {
    if (type != ChargeType::ALL && item->type != type) continue;
    if (isShared(type) || item->itemId == itemId) return item;
    // Kept in case no row has the item id: the last row of the wanted type is then returned, so a
    // caller that needs the exact item must compare the id, as `HasChargeInfo` does.
    last = item;
  }
  return last;
}

ChargeTables::Choice ChargeTables::choose(ChargeType type, int itemId, int count) const {
  auto item = itemFor(type, itemId);
  if (!item || item->content.empty()) return {item};
  // For a pack the first entry decides; item and count play no part.
  if (type == ChargeType::MULTIPLE) return {item, item->content.front()};
  if (auto entry = findCovering(*item, type, itemId, count)) return {item, *entry};
  Log::d("没有找到匹配的计费点，将选择最合适的一个值(最大值)");
  if (type == ChargeType::ITEM) return {item, item->content.back()};
  return {item};
}

std::vector<ChargeItemContent> ChargeTables::goodsOf(int chargeId) const {
  for (const auto& item : m_items.rows()) {
    auto entry = std::ranges::find(item->content, chargeId, &ChargeItemContent::chargeId);
    if (entry == item->content.end()) continue;
    // A pack hands over its whole content, whichever of its charge points was paid. Rows for
    // upgrades match neither case and the search goes on.
    if (item->type == ChargeType::MULTIPLE) return item->content;
    if (item->type == ChargeType::ITEM) return {{item->itemId, entry->nums, chargeId}};
  }
  return {};
}

std::shared_ptr<chargeConfig> ChargeTables::getChargeConfig(ChargeType type, int itemId, int count) const {
  using enum ChargeType;
  if (type != ITEM && type != UPGRADE && type != ONEKEY_UPGRADE) return nullptr;
  auto item = itemFor(type, itemId);
  auto entry = item ? findCovering(*item, type, itemId, count) : nullptr;
  return entry ? getChargeItem(entry->chargeId) : nullptr;
}

float ChargeTables::FindItemBuyMoney(int itemId, int count) const {
  return moneyOf(getChargeConfig(ChargeType::ITEM, itemId, count));
}
float ChargeTables::FindItemUpgradeMoney(int itemId, int toLevel) const {
  return moneyOf(getChargeConfig(ChargeType::UPGRADE, itemId, toLevel));
}
float ChargeTables::FindItemQuickUpgradeMoney(int itemId) const {
  return moneyOf(getChargeConfig(ChargeType::ONEKEY_UPGRADE, itemId, 1));
}

std::shared_ptr<ChargeItem> ChargeTables::FindChargeItemByTag(const std::string& tag) const {
  return m_items.findBy(&ChargeItem::tag, tag);
}

std::shared_ptr<chargeConfig> ChargeTables::firstPointOf(const std::string& tag) const {
  auto item = FindChargeItemByTag(tag);
  return item && !item->content.empty() ? getChargeItem(item->content.front().chargeId) : nullptr;
}

std::shared_ptr<chargeConfig> ChargeTables::FindChargeConfig(ChargeType type, const std::string& tag) const {
  return type == ChargeType::MULTIPLE ? firstPointOf(tag) : nullptr;
}

float ChargeTables::FindGiftMoney(const std::string& tag) const {
  return moneyOf(firstPointOf(tag));
}

bool ChargeTables::HasLargeCharge(const std::string& tag) const {
  // Without a tag only the device is asked.
  return (tag.empty() || firstPointOf(tag)) && ServerLibControl::getPay().HasLargeCharge();
}

std::shared_ptr<ChargeItem> ChargeTables::getChargeItemInfo(int itemId, int count) const {
  return choose(ChargeType::ALL, itemId, count).item;
}

bool ChargeTables::HasChargeInfo(ChargeType type, int itemId, int count) const {
  auto item = choose(type, itemId, count).item;
  if (!item) return false;
  bool isItem = type == ChargeType::ITEM && item->itemId == itemId;
  bool isUpgrade = type == ChargeType::UPGRADE || type == ChargeType::ONEKEY_UPGRADE;
  // The chosen row may only hold larger counts or belong to another item, so both are compared
  // again here.
  return std::ranges::any_of(item->content, [&](const ChargeItemContent& entry) {
    return entry.nums == count && (isItem || (isUpgrade && entry.itemId == itemId));
  });
}

bool ChargeTables::ShowPriceInfoInPayConfirm() {
  const std::string& channel = GameDataManager::getValstr(G_DataType::Channel_ID);
  return std::ranges::count(kChannelsWithPrices, channel) > 0;
}

void ChargeTables::CreateDefaultChargeItemsCfg() {
  FileUtil::writeConfigToFile(kPoints, std::vector<chargeConfig>(), false);
}
void ChargeTables::CreateDefaultItemChargeCfg() {
  FileUtil::writeConfigToFile(kItems, std::vector<ChargeItem>(), false);
}
