/*
 * Searches and checks one list of billing items, and describes the records so that they can be
 * read from content. The lookups walk items in its stored order and return copies, so callers
 * cannot change the list through them. check only logs and reports; it repairs nothing.
 */
#include "services/stores/ChargeGroup.h"

#include "core/log/Log.h"
#include "engine/base/Names.h"

const Names& names(EnumChargeType) {
  using E = EnumChargeType;
  static const Names table{{"GooglePlay", E::GooglePlay}, {"MI", E::MI},           {"OPPO", E::OPPO},
                           {"HUAWEI", E::HUAWEI},         {"SAMSUNG", E::SAMSUNG}, {"VIVO", E::VIVO}};
  return table;
}

const Record QD_ChargeItem::description =
    Record::of<QD_ChargeItem>("QD_ChargeItem")
        .FIELDS(QD_ChargeItem, chargeIndex, chargeAmount, chargeName, chargeDesc, isMonth, ext, mType);

const Record QDChargeConfigGroup::description =
    Record::of<QDChargeConfigGroup>("QDChargeConfigGroup").FIELDS(QDChargeConfigGroup, desc, code, items);

// With a repeated index the first item wins.
std::optional<QD_ChargeItem> QDChargeConfigGroup::findByChargeIndex(int index) const {
  auto found = std::ranges::find(items, index, &QD_ChargeItem::chargeIndex);
  return found == items.end() ? std::nullopt : std::optional(*found);
}

std::vector<std::string> QDChargeConfigGroup::getAllCharges(bool isMonth) const {
  std::vector<std::string> names;
  for (const QD_ChargeItem& item : items)
    if (item.isMonth == isMonth) names.push_back(item.chargeName);
  return names;
}

std::vector<int> QDChargeConfigGroup::getAllChargeIds() const {
  std::vector<int> ids;
  for (const QD_ChargeItem& item : items) ids.push_back(item.chargeIndex);
  return ids;
}

std::optional<std::vector<int>> QDChargeConfigGroup::check() const {
  if (items.empty()) {
    Log::e(desc + " 还没有配置计费点信息");
    return std::nullopt;
  }
  std::vector<int> ids;
  for (const QD_ChargeItem& item : items) {
    auto complain = [&](const char* problem) {
      // One id is pushed for each item, faulty or not, so size() + 1 is the position counted from
      // 1.
      Log::e(fmt::format("{} 第 {} 个计费配置的{}", desc, ids.size() + 1, problem));
    };
    if (item.chargeIndex < 1)
      complain("计费点ID不正确");
    else if (std::ranges::find(ids, item.chargeIndex) != ids.end())
      complain("计费点ID和之前的存在重复");
    // An amount must be a positive multiple of 100: 600 passes, 650 leaves 50 and is logged, 0 is
    // caught by the first test.
    if (item.chargeAmount <= 0)
      complain("计费价格不正确");
    else if (std::fmod(item.chargeAmount, 100.f) != 0)
      complain("计费价格不正确, 必须是100的正数倍");
    if (item.chargeName.empty()) complain("计费点名称为空字符串, 该字符串支付界面会进行展示");
    if (item.chargeDesc.empty()) complain("计费点描述不正确, 该字符串支付界面会进行展示");
    // A faulty index is kept too; leaving it out would shift the positions in later messages.
    ids.push_back(item.chargeIndex);
  }
  return ids;
}
