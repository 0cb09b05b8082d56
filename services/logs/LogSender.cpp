/*
 * Turns runs, spending, payments, rewards and page changes into records, which LogRecord passes to
 * the log. Initialize() has to run before the first record, since it prepares that log and
 * subscribes to payment results and item changes. What the player wants to buy is kept apart:
 * saveIntent() puts it into curPayLog, and the records of spending and payment read it there
 * later, so a purchase without a new intent is told with the previous one. Without internet,
 * records other than those of pages are dropped.
 */
#include "services/logs/LogSender.h"

#include "core/data/GameDataManager.h"
#include "core/events/GameEventDispatcher.h"
#include "core/items/ItemManager.h"
#include "core/log/Log.h"
#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "engine/storage/Json.h"
#include "services/logs/LogRecord.h"
#include "services/payment/PaymentManager.h"
#include "services/payment/PaymentSDK.h"
#include "services/server/SDKManager.h"

const Class LogSender::description = Class::of<LogSender>("LogSender");

namespace {

constexpr int kNoLevel = -9999;
constexpr double kSamePurchase = 0.1;  // seconds

// What the last text of `getExtraData` was about, and when that was.
Global<std::optional<PayLogInfo>> lastPayInfo;
Global<double> lastTime;

int cell(G_DataType type) {
  return GameDataManager::getVali(type);
}

int levelOf(int itemId) {
  return itemId < 1 ? -1 : ItemManager::instance->GetItem(itemId)->Level();
}

// Who is fighting: role, pet, weapon and mount, each with its level, and the kind of run.
std::string heroText() {
  int role = GameDataManager::getCurrentRoleId(), pet = GameDataManager::getCurrentPetId();
  if (role < 1) Console::warning("roleId < 0 ? {}", role);
  int weapon = cell(G_DataType::Weapon_Id);
  int rider = GameDataManager::getCurrentRiderId(), board = GameDataManager::getCurrentSnowboardId();
  // The snowboard counts only without a rider: rider 0 and board 31 give 31, rider 12 and board 31
  // give 12.
  int mount = rider < 1 && board > 0 ? board : rider;
  return fmt::format("{}_{}_{}_{}_{}_{}_{}_{}_{}", role, levelOf(role), pet, levelOf(pet), weapon,
                     levelOf(weapon), mount, levelOf(mount), cell(G_DataType::Game_Mode));
}

// What the player wanted to buy. The zeros stand for numbers that nobody fills any more.
std::string purchaseText() {
  const PayLogInfo& wanted = LogSender::LastPayInfo();
  // Type 1, item 40, level -1 and game mode 2 give "1_40_-1_0_0_2".
  return fmt::format(
      "{}_{}_{}_0_0_{}", wanted.type, wanted.itemId, wanted.level, cell(G_DataType::Game_Mode));
}

std::string itemsUsedUp() {
  Json list = Json::list();
  for (const auto& [id, item] : GameDataManager::getCostItems())
    list.add(fmt::format("{}_{}", id, item->Count()));
  return list.toText();
}

int distance() {
  float run = DynamicData::RunDistance;
  return truncated(run > 0 ? run : GameDataManager::getValf(G_DataType::Distance_Game));
}

}  // namespace

void LogSender::Initialize() {
  PaymentManager::instance->onPayResult.add(*this, &LogSender::OnPayResult);
  GameEventDispatcher::addListener<ItemCountChangeEvent>(*this, &LogSender::OnItemCountListener);
  ServerLibControl::getLog().doInitLog();
}

void LogSender::OnPayResult(int, int resultCode, int chargeId, bool) {
  if (resultCode == PaymentResultCode::PAYMENT_SUCCESS) sendPaymentLog(chargeId);
}

void LogSender::OnItemCountListener(const ItemCountChangeEvent& event) {
  bool isCurrency = event.itemId == ItemID::Diamond || event.itemId == ItemID::Coin;
  // A change of -50 is told as a cost of 50, and the -1 makes sendConsumeLog() take the item from
  // the saved intent.
  if (isCurrency && event.isConsume && event.needSendLog) sendConsumeLog(-event.nums, event.itemId, -1);
}

// The start of a run comes here too, with code -100, so setDeathResult is what tells a start from
// an end.
void LogSender::sendPlayLog(int code) {
  if (!PaymentSDK::isHaveInternet()) return;
  using enum G_DataType;
  Log::d(fmt::format("游戏星级：{}", cell(Game_Star)));
  LogRecord(LogType::死亡日志)
      .set("setDeathHeroId", heroText())
      .set("setDeathScore", cell(Score_Game))
      .set("setDeathGameStar", cell(Game_Star))
      .set("setDeathCoinCollection", cell(Coin_Collection))
      .set("setDeathDistance", distance())
      .set("setDeathRoadName", cell(Game_Level))
      .set("setDeathRevieveCount", cell(Resurrect_Count))
      .set("setDeathItemCosts", itemsUsedUp())
      .set("setDeathDiamondNum", ItemManager::instance->GetItem(ItemID::Diamond)->Count())
      .set("setDeathResult", code)
      .set("setDeathItems", ItemManager::instance->GetItemDataString())
      .set("setDeathGameTime", truncated(DynamicData::RunTime))
      .set("setDeathPath", cell(游戏难度))
      .send();
}

void LogSender::sendConsumeLog(int cost, int costItemId, int itemId) {
  if (!PaymentSDK::isHaveInternet()) return;
  // The setters' names differ from what they get here: setConsumeCardNum takes the currency,
  // setConsumeDistance the current level, and setConsumeDiamondNum the cost even when coins were
  // spent.
  LogRecord(LogType::消费日志)
      .set("setConsumeHeroId", purchaseText())
      .set("setConsumeCardNum", costItemId)
      .set("setConsumeItemId", itemId < 1 ? curPayLog->itemId : itemId)
      .set("setConsumeDistance", CurLevel())
      .set("setConsumeDiamondNum", cost)
      .set("setConsumePath", curPayLog->path)
      .set("setConsumeMaxLevel", MaxLevel())
      .send();
}

void LogSender::sendPaymentLog(int chargeId) {
  if (!PaymentSDK::isHaveInternet()) return;
  auto charge = PaymentManager::instance->getChargeItem(chargeId);
  if (!charge) return Log::d(fmt::format("sendPaymentLog Exception ====no charge point {}", chargeId));
  SDKManager::instance->sdkInstance->pay(truncated(charge->money), charge->count, charge->desc, 1);
  LogRecord(LogType::计费日志)
      .set("setChargeId", chargeId)
      .set("setChargeHeroId", purchaseText())
      .set("setChargeMoney", charge->money)
      .set("setChargeLevel", CurLevel())
      .set("setChargePath", curPayLog->path)
      .set("setChargeMaxLevel", MaxLevel())
      .send();
}

void LogSender::SendCollectInfo(const Items& items, int type) {
  if (!PaymentSDK::isHaveInternet()) return;
  std::string message;
  // A comma follows the last item as well: 70 of item 2 and 1 of item 7 give "2_70,7_1,". An empty
  // list gives an empty text, which is still sent.
  for (const auto& item : items) message += fmt::format("{}_{},", item->itemId, item->Count());
  LogRecord(LogType::产出日志)
      .set("setOutPutType", type)
      .set("setOutPutItems", message)
      .set("setOutPutGamemode", cell(G_DataType::Game_Mode))
      .send();
}

void LogSender::SendPageLog(bool isPage, const std::string& from, const std::string& to,
                            const std::string& mark) {
  Log::d("发送界面跳转日志 ： " + from + "__" + to + "__" + mark);
  // Goes out without asking for internet first. Type 1 is a page, 2 a button.
  LogRecord(LogType::页面跳转日志)
      .set("setPageType", isPage ? 1 : 2)
      .set("setPageFrom", from)
      .set("setPageTo", to)
      .set("setPageRemark", mark)
      .send();
}

void LogSender::saveIntent(PayLogInfo intent) {
  // SaveIntentPayInfo() passes 0 as the time, and the real one is filled in here. It takes part in
  // comparing two intents, so the same wish saved again in a later second counts as a new one.
  intent.time = truncated(Clock::realTime());
  *curPayLog = std::move(intent);
}

std::string LogSender::getExtraData() {
  double now = Clock::realTime();
  // An unchanged intent more than 0.1 seconds after the last call hints that nobody saved one for
  // this purchase. That is only logged; the text is made all the same.
  if (*lastPayInfo == *curPayLog && now - *lastTime > kSamePurchase)
    Log::e(
        "Current log-info equal with last , Are you sure have call SaveIntentPayInfo for this SendLog , "
        "please check "
        "your code ! ");
  *lastTime = now;
  *lastPayInfo = *curPayLog;
  const auto& [type, itemId, level, pos, extra, time, path] = *curPayLog;
  // Time and path are left out. Type 1, item 40, level -1, pos 8, mode 2, game level 5 and extra
  // "a" give "1_40_-1_8_2_5_a".
  std::string text = fmt::format(
      "{}_{}_{}_{}_{}_{}", type, itemId, level, pos, cell(G_DataType::Game_Mode),
      cell(G_DataType::Game_Level));
  return extra.empty() ? text : text + "_" + extra;
}

int LogSender::CurLevel() {
  return GameDataManager::CurrentGaming() ? cell(G_DataType::Game_Level) : kNoLevel;
}
int LogSender::MaxLevel() {
  // 0 means that there are no items yet or that the level mode was never entered. Otherwise a
  // GameLevel count of 12 gives 13.
  if (!ItemManager::instance || !GameDataManager::HasEnterLevelMode()) return 0;
  return ItemManager::instance->GetItem(ItemID::GameLevel)->Count() + 1;
}
