/*
 * Applies the server's answer to the game. PackageList::apply parses the text, stops if the status
 * is below 1, stores the text and then hands its parts to applyDrops, applyParameters and
 * applyChances. The results land in the cells of GameDataManager, the shared fields of ServerData
 * and the saved values of PlayerUtils. Parameters are looked up in kParameters, which pairs each
 * key with the function that acts on it, while the read overloads convert lists into tables.
 */
#include "services/facade/PackageList.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/log/Log.h"
#include "core/saved/PlayerUtils.h"
#include "core/tables/LevelValues.h"
#include "core/update/ConfigUpdateManager.h"
#include "engine/storage/Json.h"
#include "services/payment/PaymentManager.h"
#include "services/prices/PayConfigManager.h"
#include "services/server/SDKUtils.h"
#include "services/server/ServerData.h"

namespace {

using Cell = G_DataType;

template <class T>
void setVal(Cell cell, const T& value) {
  GameDataManager::setVal(cell, value);
}

// --- parameters that act at once

template <class Use>
void useTable(const std::string& name, Use use) {
  // An empty name keeps the table in use, and so does a name without a file, which is also logged.
  if (name.empty()) return;
  if (FileUtil::HasCfg(name))
    use(name);
  else
    Log::e("没找到配置文件--" + name);
}

template <Cell cell>
void setCell(const std::string& value) {
  // A value that is no number leaves the cell as it was.
  if (auto number = parseInt(value)) setVal(cell, *number);
}

template <Cell cell, int otherwise>
void setSwitch(const std::string& value) {
  // "1" and above store 1. "0" or an unreadable text stores the other value, which is 0 or -1
  // depending on the switch.
  setVal(cell, toInt(value, 0) >= 1 ? 1 : otherwise);
}

void confirmPayments(const std::string& value) {
  // Zero is stored as -1, just like an unreadable text; other numbers are kept as they are.
  setVal(Cell::Need_Confirm_Payment, value == "0" ? -1 : toInt(value, -1));
}

void updateConfiguration(const std::string& value) {
  int version = toInt(value, 0);
  if (version <= 0) return;
  // The cell is written before Initialize runs. While there is no manager yet, only the cell
  // changes.
  setVal(Cell::CONFIG_VERSION, version);
  if (ConfigUpdateManager::instance) ConfigUpdateManager::instance->Initialize();
}

void showOffersInLevels(const std::string& value) {
  std::vector<int> levels;
  // "3_x_7" gives the levels 3 and 7. The new list replaces the old one, even when it is empty.
  for (const std::string& part : split(value, '_'))
    if (auto level = parseInt(part)) levels.push_back(*level);
  *ServerData::autoPayPropLevelIds = levels;
}

// The entries run in the order of this table, not in that of the answer, so an entry that must win
// over another on the same cell has to stand behind it.
constexpr struct {
  const char* key;
  void (*apply)(const std::string& value);
} kParameters[] = {
    {"itemChargeCfg",
     [](const std::string& name) {
       useTable(name, [](const std::string& table) { PaymentManager::instance->UseChargeItems(table); });
     }},
    {"payShowCfg",
     [](const std::string& name) {
       useTable(name, [](const std::string& table) { PayConfigManager::instance->UsePrices(table); });
     }},
    {"skipPropPage", [](const std::string& value) { setVal(Cell::SKIP_PROP_PAGE, toInt(value, -1)); }},
    {"closeGiftConfirm", setSwitch<Cell::CLOSE_GIFT_CONFIRM, 0>},
    {"pushType", setCell<Cell::PUSH_TYPE>},
    {"advanceButtonPosition", setCell<Cell::AdvanceButtonPosition>},
    {"OpenGiftReward", setCell<Cell::Open_Gift_Reward>},
    {"VipBtnShowAsCollection", setCell<Cell::VIP_Button_Collection>},
    {"paymentConfirm", confirmPayments},
    {"isShowCostConfirm", setSwitch<Cell::Need_Confirm_Currency, -1>},
    {"showConfigDialog", setSwitch<Cell::Need_Confirm_Currency, -1>},  // wins over the one before
    {"appLog", [](const std::string& value) { PlayerUtils::Save("appLog", toInt(value, 0)); }},
    {"adPages", [](const std::string& value) { *ServerData::initAddPages = split(value, '_'); }},
    {"configVerV2", updateConfiguration},
    {"openActivity", setCell<Cell::Open_Activity>},
    {"channelIcon", setCell<Cell::Channel_Icon>},
    {"autoShowPayInLevels", showOffersInLevels},
};

void applyParameters(const Json& parameters) {
  // Parameters unknown to kParameters are kept here too. Keys from an earlier answer that are
  // missing now stay.
  for (const auto& [key, value] : parameters.members())
    if (!key.empty()) (*ServerData::Dynamicparams)[key] = value.text();
  PlayerUtils::Save("device_log", parameters["deviceLog"].text());
  for (const auto& [key, apply] : kParameters)
    if (const Json& value = parameters[key]; !value.isNull())
      guarded(key, nullptr, [&, apply = apply] { apply(value.text()); });
}

// --- tables

// A number that cannot be read would move all behind it to wrong places, so the old table stays.
bool read(const Json& number, int& result) {
  auto value = parseInt(number.text());
  if (!value) Log::e("onGotPackageListData---\"" + number.text() + "\" is no number");
  // On failure the result becomes 0, so callers have to look at the returned value.
  result = value.value_or(0);
  return value.has_value();
}
// Goes through the whole-number reader, so a table of floats takes whole numbers only.
bool read(const Json& number, float& result) {
  int whole = 0;
  bool isGood = read(number, whole);
  result = float(whole);
  return isGood;
}
bool read(const Json& entry, std::shared_ptr<Item>& result) {
  LevelValues<int> numbers(entry.text(), '_', 0);
  int itemId = numbers.exact(1);
  // "100_5" clones item 100 with 5, while id 0 is always cloned with 0. An entry without numbers
  // leaves the pointer empty but still counts as read, so the items behind it keep their places.
  if (numbers.count() > 0) result = ItemManager::instance->CloneItem(itemId, itemId ? numbers.exact(2) : 0);
  return true;
}
template <class T>
bool read(const Json& list, std::vector<T>& result) {
  if (!list.isList()) return false;
  // The values are gathered apart and moved over only when all could be read. One bad entry
  // therefore leaves the old table whole, while an empty list clears it. T may be a list itself;
  // then this overload reads the inner lists as well.
  std::vector<T> values(list.items().size());
  for (std::size_t i = 0; i < values.size(); ++i)
    if (!read(list.items()[i], values[i])) return false;
  result = std::move(values);
  return true;
}

void applyDrops(const Json& drops) {
  if (drops.isObject()) Log::d("dropList:" + drops.toText());
  read(drops["rate1"], *ServerData::TresureBoxDropTable1);
  read(drops["rate2"], *ServerData::TresureBoxDropTable2);
  read(drops["rate3"], *ServerData::TresureBoxDropTable3);
  read(drops["level"], *ServerData::TresureBoxNumTable);
  read(drops["items"], *ServerData::TresureBoxItemTable);
}

// --- chances

constexpr struct {
  const char* key;
  Cell cell;
} kDistances[] = {
    {"cardMinDis", Cell::Card_Min_Distance},
    {"cardMaxDis", Cell::Card_Max_Distance},
    {"randomCardNum", Cell::Random_Card_Num},
    {"petDistance", Cell::Get_Pet_Distance},
};

void applyChances(const Json& answer) {
  const Json::Items& charge = answer["charge"].items();
  // The first number is the type and the second the rate; one that is missing leaves its old
  // value.
  if (charge.size() > 0) *ServerData::showResurrectGiftType = charge[0].integer();
  if (charge.size() > 1) *ServerData::showResurrectGiftRate = charge[1].integer();
  // A negative number leaves the cell alone, while 0 is written.
  for (const auto& [key, cell] : kDistances)
    if (int value = answer[key].integer(); value >= 0) setVal(cell, value);
  *ServerData::isShowResurrectCloseBtn = answer["showResurrectCloseBtn"].integer() > 0;
}

}  // namespace

bool PackageList::apply(const std::string& text, const Parameter& tried) {
  Log::d("onGotPackageListData:" + text);
  Json answer = Json::parse(text);
  SDKUtils::Print(answer);
  // Nothing has been stored or changed up to here, so a refused answer leaves the earlier data in
  // force.
  if (answer["status"].integer() < 1) return false;
  // The text is stored as it came, before the tried parameter is put in, so that one is not part
  // of it.
  setVal(Cell::PackageList_Data, text);
  applyDrops(answer["dropList"]);
  read(answer["probability"], *ServerData::lotteryProperties);
  if (Json parameters = answer["param"]; parameters.isObject()) {
    // The tried parameter takes the place of the server's value for the same key. It has an effect
    // only when the answer has a "param" object.
    if (!tried.first.empty()) parameters.set(tried.first, tried.second);
    applyParameters(parameters);
  }
  applyChances(answer);
  return true;
}
