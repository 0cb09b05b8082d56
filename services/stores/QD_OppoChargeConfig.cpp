/*
 * Keeps one list of billing items for each country and looks items up by country code and index.
 * The constructor creates the groups from kCountries, and their items are filled in afterwards.
 * validCharges and validToQD compare lists by way of reportLacking and only write to the log,
 * while saveToLocal exports the groups as JSON.
 */
#include "services/stores/QD_OppoChargeConfig.h"

#include "core/log/Log.h"
#include "engine/device/Platform.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "engine/storage/Files.h"
#include "services/stores/VkxPayConfig.h"

const Class QD_OppoChargeConfig::description =
    Class::of<QD_OppoChargeConfig>("QD_OppoChargeConfig")
        .field("groups", &QD_OppoChargeConfig::groups)
        .OPERATIONS(QD_OppoChargeConfig, resetNames, validCharges, validToQD, saveToLocal);

namespace {

// The order counts: the constructor adds the groups in it, and validCharges compares neighbours.
constexpr std::pair<const char*, const char*> kCountries[] = {
    {"印度", "IN"}, {"印度尼西亚", "ID"}, {"台湾", "TW"},    {"越南", "VN"},
    {"泰国", "TH"}, {"菲律宾", "PH"},     {"马来西亚", "MY"}};

using Ids = std::vector<int>;

// Logs those of `wanted` that `present` lacks.
void reportLacking(const Ids& wanted, const Ids& present, const std::string& before, const char* after) {
  // Works in one direction only, so callers run it twice with the lists swapped. Wanted 1, 2, 3
  // against present 1, 3 logs just 2.
  for (int id : wanted)
    if (std::ranges::find(present, id) == present.end()) Log::e(before + std::to_string(id) + after);
}

}  // namespace

QD_OppoChargeConfig::QD_OppoChargeConfig() {
  for (auto [name, code] : kCountries) groups.push_back({name, code, {}});
}

Ref<QD_OppoChargeConfig> QD_OppoChargeConfig::Instance() {
  return Scene::get<QD_OppoChargeConfig>();
}

void QD_OppoChargeConfig::onCreated() {
  object().keepAcrossScenes();
  if (platform.isEditor) validCharges();
}

// The match is exact, and the codes in kCountries are capitals. The pointer leads into groups and
// is void once that vector is changed.
const QDChargeConfigGroup* QD_OppoChargeConfig::groupOf(std::string_view code) const {
  auto found = std::ranges::find(groups, code, &QDChargeConfigGroup::code);
  return found == groups.end() ? nullptr : &*found;
}

std::optional<QD_ChargeItem> QD_OppoChargeConfig::findByChargeIndex(const std::string& country, int index) {
  Ref<QD_OppoChargeConfig> config = Instance();
  if (!config) return std::nullopt;
  const QDChargeConfigGroup* group = config->groupOf(country);
  // Only a missing group leads to "TW". A country that has a group without this index gets no
  // item.
  if (!group) group = config->groupOf("TW");
  return group ? group->findByChargeIndex(index) : std::nullopt;
}

bool QD_OppoChargeConfig::isValidCountry(std::string code) const {
  // toupper is undefined for negative values, which a plain char can have, hence the unsigned
  // parameter.
  std::ranges::transform(code, code.begin(), [](unsigned char letter) { return char(std::toupper(letter)); });
  return groupOf(code);
}

// Matches by code, so a group with a code outside kCountries keeps its desc.
void QD_OppoChargeConfig::resetNames() {
  for (QDChargeConfigGroup& group : groups)
    for (auto [name, code] : kCountries)
      if (group.code == code) group.desc = name;
}

void QD_OppoChargeConfig::validCharges() {
  std::optional<Ids> before;
  for (const QDChargeConfigGroup& group : groups) {
    std::optional<Ids> ids = group.check();
    if (ids && before) {
      reportLacking(*before, *ids, group.desc + " 缺少计费点ID> ", " 的配置");
      reportLacking(*ids, *before, group.desc + " 多出计费点ID> ", " 的配置");
    }
    // An empty group makes this none, so the group after it is compared with nothing. With lists
    // A, empty, B, C only B and C are compared.
    before = ids;
  }
}

void QD_OppoChargeConfig::validToQD() {
  Ref<VkxPayConfig> products = VkxPayConfig::getInstance();
  if (!products) return Log::e("请保持和VkxPayConfig在同一个场景中");
  // Stops here because an empty product list would report every item of every country as surplus.
  if (products->QDPayItems.empty()) return Log::e("VkxPayConfig上没有检测到计费配置");
  Ids sold;
  for (const VkxPayConfig::PayItem& item : products->QDPayItems) sold.push_back(item.chargeId);
  for (const QDChargeConfigGroup& group : groups) {
    reportLacking(sold, group.getAllChargeIds(), group.desc + " 缺少计费点ID： ", "");
    reportLacking(group.getAllChargeIds(), sold, group.desc + " 多出计费点ID> ", " 的配置");
  }
}

// ext, isMonth and mType are left out of the export, and so is the group's code.
Json QD_OppoChargeConfig::readDatas(const QDChargeConfigGroup& group) {
  Json items = Json::list();
  for (const QD_ChargeItem& item : group.items)
    items.add(Json::object()
                  .set("chargeIndex", item.chargeIndex)
                  .set("chargeAmount", item.chargeAmount)
                  .set("chargeName", item.chargeName)
                  .set("chargeDesc", item.chargeDesc));
  return Json::object().set("desc", group.desc).set("items", items);
}

void QD_OppoChargeConfig::saveToLocal() {
  Json all = Json::list();
  for (const QDChargeConfigGroup& group : groups) all.add(readDatas(group));
  Files::write(Files::folder() / "oppo_charge.json", all.toText());
}
