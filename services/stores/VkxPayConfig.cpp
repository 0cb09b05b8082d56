/*
 * Answers what can be bought in the store set by mChargeType. QDPayItems is the product list, and
 * payIndexMaps is an index over it that doInit builds. GetPayItem asks the store's own component
 * first and, for GooglePlay and MI, falls back to the products. The methods that return whole
 * lists choose between the same two sources, but give nothing for some stores. writeToLocal and
 * loadFromConfig move the store and the products to and from a JSON file named after tag.
 */
#include "services/stores/VkxPayConfig.h"

#include "core/log/Log.h"
#include "engine/base/Names.h"
#include "engine/device/Platform.h"
#include "engine/scene/Class.h"
#include "engine/storage/Files.h"
#include "engine/storage/Json.h"
#include "services/publisher/ZLQControl.h"
#include "services/stores/QD_ChargeConfigBase.h"
#include "services/stores/QD_OppoChargeConfig.h"

const Record VkxPayConfig::PayItem::description =
    Record::of<VkxPayConfig::PayItem>("PayItem")
        .field("chargeId", &VkxPayConfig::PayItem::chargeId)
        .field("isMonthly", &VkxPayConfig::PayItem::isMonthly)
        .field("displayName", &VkxPayConfig::PayItem::displayName)
        .field("qdName", &VkxPayConfig::PayItem::qdName)
        .field("qdPrice", &VkxPayConfig::PayItem::qdPrice)
        .field("miName", &VkxPayConfig::PayItem::miName)
        .field("miPrice", &VkxPayConfig::PayItem::miPrice)
        .field("iosName", &VkxPayConfig::PayItem::iosName)
        .field("iosPrice", &VkxPayConfig::PayItem::iosPrice);

const Class VkxPayConfig::description =
    Class::of<VkxPayConfig>("VkxPayConfig")
        .FIELDS(VkxPayConfig, tag, QDPayItems, mChargeType)
        .OPERATIONS(VkxPayConfig, writeToLocal, loadFromConfig);

namespace {

// None for a store that has no list of its own.
Ref<QD_ChargeConfigBase> listOf(EnumChargeType store) {
  switch (store) {
    case EnumChargeType::MI:
      return QD_MIChargeConfig::Instance();
    case EnumChargeType::HUAWEI:
      return QD_HUAWEIChargeConfig::Instance();
    case EnumChargeType::SAMSUNG:
      return QD_SAMSUNGChargeConfig::Instance();
    case EnumChargeType::VIVO:
      return QD_VIVOChargeConfig::Instance();
    // OPPO lands here although it has lists, because they go by country; GetPayItem asks them
    // directly.
    default:
      return {};
  }
}

// These sell what `QDPayItems` says, as far as they have no list of their own.
bool sellsProducts(EnumChargeType store) {
  return store == EnumChargeType::GooglePlay || store == EnumChargeType::MI;
}

// Whole lists are never asked for in these two.
bool hidesList(EnumChargeType store) {
  return store == EnumChargeType::OPPO || store == EnumChargeType::VIVO;
}

}  // namespace

void VkxPayConfig::onCreated() {
  Instance = this;
  object().keepAcrossScenes();
  // With no products yet there is nothing to index; AddDynamicCharge keeps the index up to date
  // for those that come later.
  if (!QDPayItems.empty()) doInit();
}

Ref<VkxPayConfig> VkxPayConfig::getInstance() {
  if (Instance) return Instance;
  // Covers calls made before onCreated has set Instance. The component found is indexed at once
  // but not remembered, so this repeats until onCreated has run.
  Ref<VkxPayConfig> found = Scene::get<VkxPayConfig>();
  if (found) found->doInit();
  return found;
}

void VkxPayConfig::doInit() {
  // Starting from empty drops the entries of products that have since been removed.
  payIndexMaps.clear();
  for (const PayItem& item : QDPayItems) {
    Log::d(fmt::format("++{} , {}, {} , {}", item.chargeId, item.qdName, item.iosName, item.qdPrice));
    // Products without both qdName and iosName stay out of the index, so ownItem does not find
    // them, while HasChargeConfig still does. Of two products with one chargeId the later replaces
    // the earlier.
    if (!item.qdName.empty() || !item.iosName.empty()) payIndexMaps[item.chargeId] = item;
  }
}

void VkxPayConfig::AddDynamicCharge(const PayItem* item) {
  if (!item) return Log::d("添加动态计费点失败， 信息为null");
  Log::d(fmt::format("添加动态计费点-{}", item->chargeId));
  // List and index are both updated, so no doInit is needed. A known chargeId is replaced in the
  // index but gets a second row in the list.
  QDPayItems.push_back(*item);
  payIndexMaps[item->chargeId] = *item;
}

// --- what the store sells

std::optional<QD_ChargeItem> VkxPayConfig::GetPayItem(int chargeIndex) const {
  std::optional<QD_ChargeItem> found;
  if (mChargeType == EnumChargeType::OPPO)
    found = QD_OppoChargeConfig::findByChargeIndex(ZLQControl::getUserImpl().getCountry(), chargeIndex);
  else if (Ref<QD_ChargeConfigBase> list = listOf(mChargeType))
    found = list->findByChargeIndex(chargeIndex);
  // For MI the products fill the gaps of the store's list; for GooglePlay they are the only
  // source. With HUAWEI, SAMSUNG, VIVO or OPPO an index that their lists lack stays without an
  // item.
  if (!found && sellsProducts(mChargeType)) found = ownItem(chargeIndex);
  // Stamps the current store on the copy, whatever type the list had stored.
  if (found) found->mType = mChargeType;
  return found;
}

std::optional<QD_ChargeItem> VkxPayConfig::ownItem(int chargeIndex) const {
  auto found = payIndexMaps.find(chargeIndex);
  if (found == payIndexMaps.end()) return std::nullopt;
  const PayItem& item = found->second;
  QD_ChargeItem sold{.chargeIndex = item.chargeId, .chargeDesc = item.displayName, .isMonth = item.isMonthly};
  // Name and price are taken as a pair from the same store. MI is tested before the system, so it
  // decides even on iOS; elsewhere iOS uses the ios pair and the rest the qd pair.
  if (mChargeType == EnumChargeType::MI)
    std::tie(sold.chargeName, sold.chargeAmount) = std::tie(item.miName, item.miPrice);
  else if (platform.system == Platform::System::Ios)
    std::tie(sold.chargeName, sold.chargeAmount) = std::tie(item.iosName, item.iosPrice);
  else
    std::tie(sold.chargeName, sold.chargeAmount) = std::tie(item.qdName, item.qdPrice);
  return sold;
}

int VkxPayConfig::GetChargeIndexByProductId(const std::string& productId) const {
  // Compares with qdName only, so an id known just as miName or iosName gives -1.
  auto found = std::ranges::find(QDPayItems, productId, &PayItem::qdName);
  return found == QDPayItems.end() ? -1 : found->chargeId;
}

bool VkxPayConfig::HasChargeConfig(int chargeIndex) const {
  // Searches the list, not the index, so it also sees products that doInit has left out.
  return std::ranges::find(QDPayItems, chargeIndex, &PayItem::chargeId) != QDPayItems.end();
}

std::vector<int> VkxPayConfig::getAllChargeIds() const {
  if (hidesList(mChargeType)) return {};
  // A store component that exists is final, even when its list is empty. Without one, GooglePlay
  // and MI give the products' ids and the others nothing.
  if (Ref<QD_ChargeConfigBase> list = listOf(mChargeType)) return list->getAllChargeIds();
  std::vector<int> ids;
  if (sellsProducts(mChargeType))
    for (const PayItem& item : QDPayItems) ids.push_back(item.chargeId);
  return ids;
}

std::vector<std::string> VkxPayConfig::getAllCharges(bool isMonth) const {
  if (hidesList(mChargeType)) return {};
  Ref<QD_ChargeConfigBase> list = listOf(mChargeType);
  // ownCharges checks the store again, so HUAWEI without a component still yields an empty list,
  // not the products.
  return list ? list->mGoup.getAllCharges(isMonth) : ownCharges(isMonth);
}

std::vector<std::string> VkxPayConfig::ownCharges(bool isMonth) const {
  std::vector<std::string> names;
  if (!sellsProducts(mChargeType)) return names;
  for (const PayItem& item : QDPayItems)
    if (item.isMonthly == isMonth)
      names.push_back(mChargeType == EnumChargeType::MI ? item.miName : item.qdName);
  return names;
}

// --- the file

std::optional<std::string> VkxPayConfig::file() const {
  // The tag is part of the file name, so without one neither writing nor loading goes on. The tag
  // "a" gives vkxpayconfig_a.json.
  if (tag.empty()) {
    Log::e("请先设置TAG");
    return std::nullopt;
  }
  std::string path = Files::folder() / ("vkxpayconfig_" + tag + ".json");
  Log::d(path);
  return path;
}

void VkxPayConfig::writeToLocal() {
  std::optional<std::string> path = file();
  if (!path) return;
  Json items = Json::list();
  for (const PayItem& item : QDPayItems)
    items.add(
        Json::object()
            .set("chargeId", item.chargeId)
            .set("isMonthly", int(item.isMonthly))
            .set("displayName", item.displayName)
            .set("qdName", item.qdName)
            .set("qdPrice", item.qdPrice)
            .set("miName", item.miName)
            .set("miPrice", item.miPrice)
            .set("iosName", item.iosName)
            .set("iosPrice", item.iosPrice));
  // The store is written by name rather than number, so reordering EnumChargeType does not change
  // what an existing file means.
  Files::write(*path, Json::object().set("payType", nameOf(mChargeType)).set("items", items).toText());
}

void VkxPayConfig::loadFromConfig() {
  std::optional<std::string> path = file();
  if (!path) return;
  // A file that cannot be read becomes empty text, which then goes through the same check as
  // broken JSON.
  Json stored = Json::parse(Files::read(*path).value_or(""));
  // Comes before the first change, so a failed load leaves the store and the products as they
  // were.
  if (!stored.isObject()) return Log::e("加载失败[" + tag + "]");
  // An unknown store name keeps the current store instead of failing the load.
  mChargeType = valueOf<EnumChargeType>(stored["payType"].text()).value_or(mChargeType);
  // The file replaces the products; without this a second load would append them again.
  QDPayItems.clear();
  for (const Json& item : stored["items"].items())
    QDPayItems.push_back(
        {.chargeId = item["chargeId"].integer(),
         .isMonthly = item["isMonthly"].integer() == 1,
         .displayName = item["displayName"].text(),
         .qdName = item["qdName"].text(),
         .qdPrice = float(item["qdPrice"].number()),
         .miName = item["miName"].text(),
         .miPrice = float(item["miPrice"].number()),
         .iosName = item["iosName"].text(),
         .iosPrice = float(item["iosPrice"].number())});
}
