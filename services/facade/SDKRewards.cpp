/*
 * Turns texts from the maker's pages and server into changes to the player's items, and starts
 * purchases. Each reward entry goes through `grant`, which picks `openLevels`, `raise` or `add`;
 * the tips they answer are gathered by `grantAll` into one alert. A gift code is sent by
 * `getCDKeyData`, and its answer passes through `onGotCDKeyData` into `AddItem`, the same way as a
 * reward from a page. Offers go through `buy` to the payment manager, which gets the reward text
 * along with the charge.
 */
#include "services/facade/SDKRewards.h"

#include "core/items/ItemManager.h"
#include "core/log/Log.h"
#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"
#include "engine/scene/Class.h"
#include "engine/storage/Preferences.h"
#include "services/device/JsonExtension.h"
#include "services/facade/TavrinManager.h"
#include "services/logs/LogSender.h"
#include "services/payment/PaymentManager.h"
#include "services/payment/PaymentSDK.h"
#include "services/server/ITav.h"
#include "services/server/ServerLibControl.h"

const Class SDKRewards::description =
    Class::of<SDKRewards, SDKPages>("SDKRewards")
        .deviceOperation("onGotCDKeyData", &SDKRewards::onGotCDKeyData)
        .deviceOperation("AddItem", &SDKRewards::AddItem)
        .deviceOperation("addUserItem", &SDKRewards::addUserItem)
        .deviceOperation("reduceUserItems", &SDKRewards::reduceUserItems)
        .deviceOperation("discount", &SDKRewards::discount)
        .deviceOperation("discountForLottery", &SDKRewards::discountForLottery)
        .deviceOperation("JumpIntoGameType", &SDKRewards::JumpIntoGameType);

namespace {

using namespace JsonExtension;

constexpr const char* kRefusedReward = "0";  // a status

void say(const std::string& tip) {
  TavrinManager::ui().ShowAlertTip(tip);
}
void refuse(const std::string& why) {
  TavrinManager::ui().refuse(why);
}

// What a reward says of itself: "type_id_value".
struct Reward {
  enum Type { Count = 1, Level = 2, OpenLevels = 3 };
  int type = 0, id = 0, value = 0;
  SDKEvents* events = nullptr;  // gets to know of it
};

// The id is a mode here, not an item: -1 adds 1000 levels, 0 adds `value` levels, 1 opens levels
// up to `value`, and other ids add none. With 12 levels open, "3_1_20" adds 20 - 12 = 8. With 25
// open the difference is -5, so nothing is added and there is no tip.
std::string openLevels(const Reward& reward) {
  constexpr int kAll = -1, kMore = 0, kUpTo = 1, kManyLevels = 1000;
  const LanguageInf& words = TavrinManager::language();
  int opened = ItemManager::instance->GetItem(ItemID::GameLevel)->Count();
  int more =
      reward.id == kAll    ? kManyLevels
      : reward.id == kMore ? reward.value
      : reward.id == kUpTo
          ? addSaturated(reward.value, -opened)
          : 0;
  if (more > 0) ItemManager::instance->AddItem(ItemID::GameLevel, more);
  // The listener gets the value as the reward states it, which in the "up to" mode is the target
  // and not the number of levels added.
  if (reward.events) reward.events->OnLevelOpend(reward.value);
  if (more <= 0) return "";
  return reward.id == kAll ? words.getOpenAllLevelTip() : words.getOpenLevelTip(more);
}

std::string raise(const Reward& reward) {
  auto item = ItemManager::instance->GetItem(reward.id);
  Charge::raise(reward.id, reward.value);
  if (reward.events) reward.events->OnItemLevelChanged(reward.id, reward.value);
  return TavrinManager::language().getUpgradeTip(reward.id, item->name, reward.value);
}

// What fights begins at level 1.
bool hasLevels(const std::string& tag) {
  constexpr const char* kTags[] = {"role", "pet", "rider", "weapon"};
  // The comparison ignores case, so an item tagged "Pet" has levels too.
  return std::ranges::any_of(kTags, [&](const char* one) { return strcasecmp(tag.c_str(), one) == 0; });
}

std::string add(const Reward& reward) {
  ItemManager& items = *ItemManager::instance;
  auto item = items.GetItem(reward.id);
  Charge::give(reward.id, reward.value);
  if (reward.events) reward.events->OnItemCountChanged(reward.id, reward.value);
  // This comes after the item is given, and only lifts items below level 1. A pet that the player
  // has already raised keeps its level when another one is added.
  if (hasLevels(item->tag) && item->Level() < 1) items.UpgradeItem(reward.id, 1);
  return TavrinManager::language().getAddItemTip(reward.id, item->name, reward.value);
}

// Answers what the player reads about it.
std::string grant(const std::string& entry, SDKEvents* events) {
  // "1_2_500" becomes type 1, id 2, value 500 and ends in `add`. Entries with fewer than three
  // parts are skipped, further parts are ignored, and a part that is no number counts as 0.
  std::vector<std::string> parts = split(entry, '_');
  if (parts.size() < 3) return "";
  Reward reward{toInt(parts[0], 0), toInt(parts[1], 0), toInt(parts[2], 0), events};
  // Level rewards leave before the checks below, because their id names no item and their value
  // may be 0, as in "3_-1_0" for all levels.
  if (reward.type == Reward::OpenLevels) return openLevels(reward);
  if (reward.value < 1) return "";  // nothing can be taken away as a reward
  if (!ItemManager::instance->GetItem(reward.id)->hasCount()) return "";  // there is no such thing
  if (reward.type == Reward::Level) return raise(reward);
  return reward.type == Reward::Count ? add(reward) : "";
}

void grantAll(const std::vector<std::string>& entries, SDKEvents* events) {
  std::string tips;
  // Each entry stands alone: one that is skipped adds no line and does not stop those after it.
  for (const std::string& entry : entries)
    if (std::string tip = grant(entry, events); !tip.empty()) tips += tip + "\n";
  if (!tips.empty()) say(tips);
}

// A list of texts, or one text with commas.
std::vector<std::string> entriesOf(const Json& data) {
  if (!data.isList()) return split(data.text(), ',');
  std::vector<std::string> entries;
  for (const Json& entry : data.items()) entries.push_back(entry.text());
  return entries;
}

std::optional<int> chargeIdOf(const Json& offer) {
  return parseInt(offer["chargeId"].text());
}

void buy(const std::string& text, Answer<bool> callback) {
  Json offer = JsonHelper::ParseToJson(text);
  auto chargeId = chargeIdOf(offer);
  // Without a numeric charge id nothing is logged as an intended payment and none is started.
  if (!chargeId) return;
  LogSender::SaveIntentPayInfo(PayReason::Buy, -1, -1, -1, 1, "");
  // The answer is shared because two places need it: the payment callback delivers the result
  // through it, and the last line drops it when `StartOffer` refuses.
  auto answer = std::make_shared<Answer<bool>>(std::move(callback));
  // The reward belongs to this very payment, which gives it however late it is paid.
  PaymentManager::CallBack_Void_BII paid([answer](bool isPaid, int, int) { (*answer)(isPaid); });
  if (!PaymentManager::instance->StartOffer(*chargeId, offer["data"].text(), paid)) answer->drop();
}

}  // namespace

// --- gift codes

void SDKRewards::getCDKeyData(const std::string& cdKey, Answer<std::string> callback) {
  Log::d("getCDKeyData>");  // whoever reads the code could redeem it
  if (!PaymentSDK::isHaveInternet()) return refuse(TavrinManager::language().getNetErrorTip());
  // The callback is replaced only after the network check, so a request refused for lack of a
  // network leaves an earlier one waiting.
  m_redeemed = std::move(callback);
  // Counted before the service is asked, so that an answer arriving during the call is accepted.
  ++m_redeeming;
  ServerLibControl::getViz().getCDKeyData(cdKey);
}

void SDKRewards::onGotCDKeyData(std::string text) {
  Log::d("onGotCDKeyData>" + text);
  // Each request allows one answer. After two requests the count is 2, so two answers are taken
  // and a third is ignored; otherwise `AddItem` would grant its reward again.
  if (m_redeeming == 0) return Log::w("a gift code was answered twice");
  --m_redeeming;
  // The callback must get the text first, because the next line moves it away.
  m_redeemed(text);
  AddItem(std::move(text));
}

// --- what pages give and take

void SDKRewards::AddItem(std::string text) {
  Log::d("giveUserReward:" + text);
  if (text.empty()) return refuse(TavrinManager::language().getInvalidTip());
  Json message = JsonHelper::ParseToJson(text);
  if (message["status"].text() == kRefusedReward) return refuse(TavrinManager::language().getInvalidTip());
  // Without registered events the pointer is null, and the rewards are granted without telling a
  // listener.
  grantAll(entriesOf(message["data"]), TavrinManager::mEvents->get());
  Preferences::commit();  // the server gives it only once
}

void SDKRewards::ParseReward(const std::string& text) {
  // Unlike `AddItem`, this tells no listener and does not commit the preferences itself.
  grantAll(split(text, ','), nullptr);
}

void SDKRewards::reduceUserItems(std::string text) {
  Log::d("reduceUserItems:" + text);
  std::vector<std::string> parts = split(text, '_');
  // Pads a short text with empty parts, which read as 0. "5_3" takes three of item 5, while "5"
  // alone gives a count of 0 and takes nothing.
  parts.resize(2);
  int id = toInt(parts[0], 0), count = toInt(parts[1], 0);
  // The player reads about the cost only when `UseItem` reports success.
  if (id < 1 || count < 1 || !ItemManager::instance->UseItem(id, count)) return;
  say(TavrinManager::language().getCostItemTip(id, ItemManager::instance->GetItem(id)->name, count));
}

// --- what pages sell

void SDKRewards::CallDiscount(const std::string& text, Answer<bool> callback) {
  buy(text, std::move(callback));
}
void SDKRewards::discount(std::string text) {
  buy(text, {});
}
void SDKRewards::discountForLottery(std::string text) {
  // The lottery page opens whatever the result says, since the lambda ignores it. The charge id is
  // checked here as well as in `buy`, so no such answer is made for an offer without one.
  if (chargeIdOf(JsonHelper::ParseToJson(text))) buy(text, {*this, [](bool) { ShowLotteryPage(); }, false});
}

// --- where pages lead

void SDKRewards::JumpIntoGameType(std::string text) {
  Log::d("listen data is" + text);
  Json jump = JsonHelper::ParseToJson(text);
  if (jump.isNull()) Log::d("JumpIntoGameType::--" + text);
  // {"pageName": "Shop", "depth": 2} opens the panel "Shop" at depth 2. An empty name opens
  // nothing, and a missing depth counts as 0.
  if (std::string page = jump["pageName"].text(); !page.empty())
    TavrinManager::ui().ShowPanel(page, optInt(jump, "depth", 0));
}
