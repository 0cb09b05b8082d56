/*
 * Passes the game's requests to a Java class on the device through mJavaClass, which doInitTav
 * creates, so that has to run before the rest. Some calls return their value directly, as getUid
 * does; others hand over the name of an operation, and the answer comes to it later as a message.
 * Sharing goes through a Java class of its own.
 */
#include "services/server/Tav_CN.h"

#include "core/items/ItemManager.h"
#include "core/log/Log.h"
#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"
#include "services/ads/ZLQSDK.h"
#include "services/facade/ChargeRules.h"
#include "services/payment/MonthGiftManager.h"
#include "services/payment/PaymentSDK.h"

namespace {

const Bridge sharing("com.tavr.wxsdk.api.WXApi");

}  // namespace

void Tav_CN::doInitTav(int appId) {
  // Once the class is there, a further call does nothing, so the services are not started twice.
  if (mJavaClass) return;
  std::string name = "com.tavr.gamecenter.sdk.offline.api.SdkAPI";
  mJavaClass = Bridge(name);
  Log::d("mJavaClass:" + name);
  Log::d("initAPIT start--V2");
  mJavaClass.call("initAPIT", currentActivity, appId, "");
  Log::d("InitSDK Successed-V2");
  ZLQSDK::Init();
}

std::string Tav_CN::getChannelID() {
  return mJavaClass.call<std::string>("getChannelId");
}
std::string Tav_CN::getUid() {
  return mJavaClass.call<std::string>("getUid");
}
std::string Tav_CN::getNickName() {
  return mJavaClass.call<std::string>("getNickNameT");
}
bool Tav_CN::UpdateNickName(const std::string& nickName, const std::string& phoneNum) {
  mJavaClass.call("updateUserT", nickName, phoneNum, "IsNameOK");
  // This tells only that there was a class to ask; the verdict on the name goes to IsNameOK.
  return bool(mJavaClass);
}

void Tav_CN::getPackageListData() {
  mJavaClass.call("getPacksListT", "onGotPackageListData");
}

void Tav_CN::ValidateVIPStatus() {
  // Without a bought month gift there is nothing to check, and without a connection nobody to ask.
  if (!MonthGiftManager::GetIsMonthGiftHasBuy() || !PaymentSDK::isHaveInternet()) return;
  Log::d("本地获取当前是VIP状态，前往服务器验证");
  mJavaClass.call("getMonthpaycodeT", "OnGotValidateVIPStatusData");
}

// The device asks whether it may sell something: "rules|what it wants back|the method that takes the answer".
void Tav_CN::IsCanDoCharge(const std::string& data) {
  std::vector<std::string> parts = split(data, '|');
  // Padding to three parts keeps the indexes below valid for short text: with "a|b" the third part
  // is empty and no method is called, while "a|b|c" calls c with b and the verdict on a.
  parts.resize(3);
  if (!parts[2].empty()) mJavaClass.call(parts[2], parts[1], ChargeRules::allow(parts[0]));
}

void Tav_CN::getCDKeyData(const std::string& cdKey) {
  mJavaClass.call("getCDKeyT", cdKey, "onGotCDKeyData");
}

void Tav_CN::getGameRank() {
  mJavaClass.call("getAddRankT", "0", "onGotRankInfo");
}
void Tav_CN::addRankData(const std::string& data) {
  mJavaClass.call("addRankDataT", data, "");
}
void Tav_CN::getBeatRat(int score) {
  mJavaClass.call("getRateT", toText(score), "onGotBeatRat");
}

bool Tav_CN::IsCanShareWX() {
  // Without the main class the answer is false, and the sharing class is not asked.
  return mJavaClass && sharing.call<bool>("checkWXShare", currentActivity);
}
void Tav_CN::shareWeiXin(int score) {
  sharing.call("shareWeiXin", currentActivity, score, "ShareoWXCallback");
}

void Tav_CN::SetParamJson(int score, int todayPay, int totalPay, int maxLv, const std::string& items) {
  mJavaClass.call("setPlayerScore", score);
  mJavaClass.call("setPlayerDayCharge", todayPay);
  mJavaClass.call("setPlayerTotalPrice", totalPay);
  mJavaClass.call("setPlayerLevel", maxLv);
  mJavaClass.call("setPlayerDropCount", items);
}
void Tav_CN::openOldRank(const std::string& data, const std::string& linkType) {
  // The player's data is handed over before the page opens, since the two calls are separate and
  // the second names only the page.
  mJavaClass.call("setPlayerData", data);
  mJavaClass.call("showWebPage", linkType);
}
int Tav_CN::getUnReadMailNum() {
  return mJavaClass.call<int>("getNeverReadMailNum");
}
void Tav_CN::showMailDialogT() {
  mJavaClass.call("getMailPage");
}
bool Tav_CN::showActivityPage() {
  return mJavaClass.call<bool>("getActivityPage");
}
void Tav_CN::showInitAd() {
  mJavaClass.call("getAdPage");
}
void Tav_CN::ShowLotteryPage() {
  // Both items have to exist in ItemManager, since the result is used without a check.
  auto owned = [](int itemId) { return ItemManager::instance->GetItem(itemId)->Count(); };
  mJavaClass.call("showLotteryPage", owned(ItemID::Coin), owned(ItemID::Diamond));
}
void Tav_CN::openKefu() {
  mJavaClass.call("showKefu");
}
void Tav_CN::jumpUserServerPage() {
  mJavaClass.call("jumpUserServerPage");
}
void Tav_CN::jumpUserprivacyPage() {
  mJavaClass.call("jumpUserprivacyPage");
}
