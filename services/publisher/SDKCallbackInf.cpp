/*
 * Turns texts from the device into calls on `callback`. The names in the class description are
 * those by which the device calls, so they must not change with the methods. A text is noted in
 * the log and parsed, and it goes no further when it cannot be read or nobody listens. Rewards,
 * accepted codes and consumed items all end in `OnGotServerData`, while pack data goes to the
 * shared fields of `ZLQSDK`.
 */
#include "services/publisher/SDKCallbackInf.h"

#include "core/log/Log.h"
#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "services/ads/ZLQSDK.h"
#include "services/device/JsonExtension.h"

const Class SDKCallbackInf::description =
    Class::of<SDKCallbackInf>("SDKCallbackInf")
        .deviceOperation("onMailCountChanged", &SDKCallbackInf::onMailCountChanged)
        .deviceOperation("giveUserReward", &SDKCallbackInf::giveUserReward)
        .deviceOperation("reduceUserItems", &SDKCallbackInf::reduceUserItems)
        .deviceOperation("commonMethod", &SDKCallbackInf::commonMethod)
        .deviceOperation("onGotPackListData", &SDKCallbackInf::onGotPackListData)
        .deviceOperation("onGotCDKey", &SDKCallbackInf::onGotCDKey)
        .deviceOperation("jumpPage", &SDKCallbackInf::jumpPage)
        .deviceOperation("UseUIMode", &SDKCallbackInf::UseUIMode);

namespace {

constexpr const char* kRefused = "0";  // a status

void note(const char* label, const std::string& text) {
  Log::d(std::string("SDKCallbackInf ") + label + text);
}

// Type 3 is about levels, and there the item id picks the kind: "3_1_12" becomes 解锁到指定关卡 and
// "3_-1_0" becomes 开启全关卡. Item ids outside -1 to 1 count as added items.
GRewardType typeOf(int typeId, int itemId) {
  if (typeId == 1) return GRewardType::添加物品;
  if (typeId == 2) return GRewardType::升级物品;
  if (typeId != 3) return GRewardType::类型未知;
  switch (itemId) {
    case 1:
      return GRewardType::解锁到指定关卡;
    case 0:
      return GRewardType::解锁后面关卡;
    case -1:
      return GRewardType::开启全关卡;
    default:
      return GRewardType::添加物品;
  }
}

// Each reward is a text "type_item_count". None when one of them is no such text.
std::optional<std::vector<GRewardItem>> rewardsIn(const Json& answer) {
  if (answer["status"].isNull() || answer["status"].text() == kRefused || !answer["data"].isList())
    return std::nullopt;
  std::vector<GRewardItem> items;
  for (const Json& reward : answer["data"].items()) {
    std::vector<std::string> parts = split(reward.text(), '_');
    // One malformed reward voids the whole list, so the listener is not given part of an answer.
    if (parts.size() < 3) return std::nullopt;
    GRewardItem item{toInt(parts[1], 0), toInt(parts[2], 0), toInt(parts[0], 0)};
    item.type = typeOf(item.typeId, item.itemId);
    items.push_back(item);
  }
  return items;
}

}  // namespace

void SDKCallbackInf::open() {
  if (!instance) Object::create("JavaCallback11").add<SDKCallbackInf>();
}

void SDKCallbackInf::onCreated() {
  object().keepAcrossScenes();
  instance = this;
}

void SDKCallbackInf::onMailCountChanged(std::string text) {
  note("onMailCountChanged:", text);
  // A text that is no number is dropped; a count of zero is passed on, since the condition tests
  // whether there is a value.
  if (auto count = parseInt(text); count && callback) callback->OnMailCountChanged(*count);
}

void SDKCallbackInf::UseUIMode(std::string text) {
  note("UseUIMode:", text);
  if (auto mode = parseInt(text); mode && callback) callback->UseUIMode(*mode);
}

void SDKCallbackInf::jumpPage(std::string text) {
  note("jumpPage : ", text);
  if (callback) callback->JumpPage(text);
}

void SDKCallbackInf::giveUserReward(std::string text) {
  note("giveUserReward:", text);
  const Json answer = Json::parse(text);
  if (!text.empty() && !answer.isObject()) Log::d("解析出来的数据 = ");
  auto items = rewardsIn(answer);
  // An empty list still reaches the listener, because the condition tests whether the answer could
  // be read, not whether it holds rewards.
  if (items && callback) callback->OnGotServerData(text, *items);
}

void SDKCallbackInf::reduceUserItems(std::string text) {
  note("reduceUserItems:", text);
  std::vector<std::string> parts = split(text, '_');
  if (parts.size() < 2 || !callback) return;
  // This text has no type in front, so "5_20" means 20 of item 5. The type 消耗物品 is what tells the
  // listener that these are taken and not given.
  GRewardItem item{toInt(parts[0], 0), toInt(parts[1], 0), 0, GRewardType::消耗物品};
  callback->OnGotServerData(text, {item});
}

void SDKCallbackInf::commonMethod(std::string text) {
  Json message = JsonHelper::ParseToJson(text);
  note("commonMethod:", message["method"].text() + "," + message["param"].text());
}

void SDKCallbackInf::onGotPackListData(std::string text) {
  note("onGotPackListData:", text);
  // An empty text leaves the last data in place. The parameters below are merged into the dynamic
  // data, and the event comes last so that listeners find them stored.
  if (!text.empty()) *ZLQSDK::serverControlData = text;
  const Json answer = Json::parse(text);
  for (const auto& [key, value] : answer["param"].members()) {
    if (key.empty()) continue;
    Log::d(key + "=> " + value.text());
    (*ZLQSDK::serverDynamicData)[key] = value.text();
  }
  if (*ZLQSDK::_onGotPackageListDataEvent) Log::d("call event");
  (*ZLQSDK::_onGotPackageListDataEvent)(text);
}

void SDKCallbackInf::onGotCDKey(std::string text) {
  note("onGotCDKey:", text);
  Json answer = JsonHelper::ParseToJson(text);
  // An accepted code brings its rewards in the form that `giveUserReward` reads; a refused or
  // unreadable answer leads to the tip.
  if (!answer.isNull() && answer["status"].text() != kRefused) return giveUserReward(text);
  if (*ZLQSDK::mInf) (*ZLQSDK::mInf)->ShowTips("Invalid Code");
}
