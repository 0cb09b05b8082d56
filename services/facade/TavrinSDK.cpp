/*
 * Sends the game's requests to the maker's service and turns the device's text answers into
 * callbacks, signals and stored state. `initSDK` comes first: it starts the service, records the
 * channel and asks for the server's parameters, whose arrival sets `isSDKInitialized`. Requests
 * and answers are separate calls, so the callback for a rename or a rank request waits in a field
 * between them. Channel checks, payment panels and the lottery are decided from the channel id and
 * the server's data.
 */
#include "services/facade/TavrinSDK.h"

#include "core/data/GameDataManager.h"
#include "core/log/Log.h"
#include "engine/base/Dates.h"
#include "engine/base/Random.h"
#include "engine/device/Platform.h"
#include "engine/scene/Class.h"
#include "engine/storage/Json.h"
#include "services/facade/ChargeRules.h"
#include "services/facade/PackageList.h"
#include "services/facade/TavrinManager.h"
#include "services/payment/MonthGiftManager.h"
#include "services/payment/PaymentManager.h"
#include "services/payment/PaymentSDK.h"
#include "services/ranks/RankManager.h"
#include "services/server/ITav.h"
#include "services/server/SDKManager.h"
#include "services/server/ServerData.h"
#include "services/server/ServerLibControl.h"

const Class TavrinSDK::description =
    Class::of<TavrinSDK, SDKRewards>("TavrinSDK")
        .FIELDS(TavrinSDK, appId, chanelId, testParamKey, testParamValue)
        .deviceOperation("onGotPackageListData", &TavrinSDK::onGotPackageListData)
        .deviceOperation("OnGotValidateVIPStatusData", &TavrinSDK::OnGotValidateVIPStatusData)
        .deviceOperation("onGotRankInfo", &TavrinSDK::onGotRankInfo)
        .deviceOperation("onGotBeatRat", &TavrinSDK::onGotBeatRat)
        .deviceOperation("IsNameOK", &TavrinSDK::IsNameOK)
        .deviceOperation("IsCanDoCharge", &TavrinSDK::IsCanDoCharge)
        .deviceOperation("LeShiLoginStatus", &TavrinSDK::LeShiLoginStatus)
        .deviceOperation("LoginQHSuccess", &TavrinSDK::LoginQHSuccess)
        .deviceOperation("LoginAZSuccess", &TavrinSDK::LoginAZSuccess);

namespace {

constexpr int kLapsed = 2;  // what the server says of a monthly gift that has ended

ITav& services() {
  return ServerLibControl::getViz();
}

// Only the four operators have a value of their own; the shops, such as Oppo or Huawei, count as
// `NORMAL`.
GameChannel currentChannel() {
  if (TavrinSDK::IsCMMM()) return GameChannel::CMMM;
  if (TavrinSDK::IsCM()) return GameChannel::CM;
  if (TavrinSDK::IsCU()) return GameChannel::CU;
  if (TavrinSDK::IsCX()) return GameChannel::CX;
  return GameChannel::NORMAL;
}

}  // namespace

// --- start

void TavrinSDK::initSDK() {
  GameDataManager::setVal(G_DataType::GAME_APP_ID, appId);
  Log::d("initAPI-V2");
  // The field is meant for the editor, so a value saved there is cleared when the game runs
  // elsewhere.
  if (!platform.isEditor) chanelId.clear();
  services().doInitTav(appId);
  SDKManager::instance->Initialize();
  // The channel id comes from the service, so it is asked for only after `doInitTav`.
  GameDataManager::setCurrentChannel(currentChannel());
  GameDataManager::setVal(G_DataType::Channel_ID, getChannelID());
  GameDataManager::setVal(G_DataType::Need_Confirm_Currency, 1);
  ValidateVIPStatus();
  // Asked for last, so that the app id and the channel are stored before the answer can be
  // applied.
  getPackageListData();
}

void TavrinSDK::getPackageListData() {
  services().getPackageListData();
}

void TavrinSDK::onGotPackageListData(std::string text) {
  // The trial parameter counts only in the editor on Windows. Elsewhere an empty pair is passed,
  // even if the fields are filled.
  bool isTried = platform.isEditor && platform.system == Platform::System::Windows;
  PackageList::Parameter tried(testParamKey, testParamValue);
  if (!PackageList::apply(text, isTried ? tried : PackageList::Parameter())) return;
  // Set before the signal, so that listeners who check the flag find it true. A text that
  // `PackageList` rejects changes neither.
  isSDKInitialized = true;
  OnGotPackageListData.emit();
}

// --- the channel

std::string TavrinSDK::getChannelID() {
  return services().getChannelID();
}
bool TavrinSDK::isChannel(std::initializer_list<std::string_view> ids) {
  // Ids are compared as whole texts, so their leading zeros matter. One match is enough: "0002160"
  // makes `IsCX` true through its second id.
  return std::ranges::count(ids, getChannelID()) > 0;
}

void TavrinSDK::LeShiLoginStatus(std::string text) {
  // This channel reports a status, and only 1 means logged in. The two below are called only on
  // success and so always emit true.
  OnChannelLoginListener.emit(toInt(text, 0) == 1);
}
void TavrinSDK::LoginQHSuccess() {
  OnChannelLoginListener.emit(true);
}
void TavrinSDK::LoginAZSuccess() {
  OnChannelLoginListener.emit(true);
}

// --- the player

std::string TavrinSDK::getUid() {
  return services().getUid();
}
std::string TavrinSDK::getNickName() {
  return services().getNickName();
}

bool TavrinSDK::UpdateNickName(const std::string& nickName, const std::string& phoneNum,
                               Answer<bool> isTaken) {
  if (!IsHaveInternet()) {
    TavrinManager::ui().refuse(TavrinManager::language().getNetErrorTip());
    return false;
  }
  // Kept before the service is asked, since `IsNameOK` ignores an answer when no callback is
  // waiting.
  mUpdateNicknameCallback = std::move(isTaken);
  bool isAsked = services().UpdateNickName(nickName, phoneNum);
  // If the request was not sent, no answer will follow, so the callback is dropped and the caller
  // learns it from the result.
  if (!isAsked) mUpdateNicknameCallback.drop();
  return isAsked;
}

void TavrinSDK::IsNameOK(std::string text) {
  if (!mUpdateNicknameCallback) return;
  std::optional<int> status = parseInt(Json::parse(text)["status"].text());
  // Status 1 answers true; 0 shows the tip about the word and answers false. A status that is no
  // number also answers false, but without a tip, because an empty optional equals neither.
  // Another number, such as 2, ends here and leaves the callback waiting.
  if (status && *status != 0 && *status != 1) return;
  if (status == 0) TavrinManager::ui().refuse(TavrinManager::language().getSensitivewordTip());
  mUpdateNicknameCallback(status == 1);
}

// --- ranks

void TavrinSDK::getGameRank(const OnGetServiceData& callback) {
  // Without a network the player gets a note, and a callback from an earlier request stays in
  // place.
  if (!IsHaveInternet())
    return TavrinManager::ui().showNotePanel(NOTE_FROM::GET_RANK_DATA, NOTE_REASON::NO_NET, "");
  getRankDataCallBack = callback;
  services().getGameRank();
}
void TavrinSDK::onGotRankInfo(std::string text) {
  getRankDataCallBack.fire(std::move(text));
}

void TavrinSDK::getBeatRat(int score) {
  services().getBeatRat(score);
}
void TavrinSDK::onGotBeatRat(std::string text) {
  if (text.empty()) return;
  Log::d("onGotBeatRat:" + text);
  RankManager::instance->onGotBeatOver(text);
}

void TavrinSDK::addRankData(int score) {
  if (!IsHaveInternet()) return;
  // The stored start time is sent only while a game is running; otherwise the field is "0".
  bool isRunning = GameDataManager::getVali(G_DataType::Game_Status) != 0;
  // The key "distance" carries the time of the upload, not a length.
  Json data = Json::object();
  data.set("score", score)
      .set("startTime", isRunning ? GameDataManager::getValstr(G_DataType::Game_Time_Start) : "0")
      .set("nickname", getNickName())
      .set("distance", Date::now().text("yyyy-MM-dd HH:mm:ss"));
  Log::d("uploadScore:" + data.toText());
  services().addRankData(data.toText());
}

// --- other services

void TavrinSDK::openKefu() {
  services().openKefu();
}
bool TavrinSDK::IsHaveInternet() {
  return PaymentSDK::isHaveInternet();
}

void TavrinSDK::ValidateVIPStatus() {
  services().ValidateVIPStatus();
}
void TavrinSDK::OnGotValidateVIPStatusData(std::string text) {
  Log::d("OnGotValidateVIPStatusData:" + text);
  // Only a lapsed gift changes anything here. Other states leave what the game has stored about
  // the gift as it is.
  if (Json::parse(text)["status"].integer() != kLapsed) return;
  MonthGiftManager::SetAlreadyBuyMontyGiftPriceType(-1);
  MonthGiftManager::SetVIPStatusFromServer(kLapsed);
}

// --- payments

bool TavrinSDK::CanDoCharge(int chargeId) {
  auto charge = PaymentManager::instance->getChargeItem(chargeId);
  // A charge that the payment manager does not know is allowed; the rules apply only to known
  // ones.
  return !charge || ChargeRules::allow(charge->validateMessage, chargeId);
}
void TavrinSDK::IsCanDoCharge(std::string text) {
  services().IsCanDoCharge(text);
}

bool TavrinSDK::IsForceValidateUIChannel() {
  return IsOppoChannel() || is4399() || IsHuaweiChannel() || IsVIVOChannel();
}
bool TavrinSDK::UseValidateUI(bool isGift) {
  // The channel decides first, then a gift for a special user. Only when neither applies does the
  // server's parameter count, with true as its fallback.
  if (IsForceValidateUIChannel() || (isGift && PaymentSDK::IsSpecialUser())) return true;
  return ServerData::GetBoolParam("ShowBtUI", true);
}

int TavrinSDK::ShowBuyTipUI() {
  // The rate is a percentage: at 30, a roll of 29 offers the gift and a roll of 30 does not.
  bool isOffered = Random::range(0, 100) < *ServerData::showResurrectGiftRate;
  return isOffered ? *ServerData::showResurrectGiftType : -1;
}
bool TavrinSDK::IsShowLottery() {
  // The fallback is false, so the lottery has to be switched on by the server.
  return ServerData::GetBoolParam("ShowCjGifts", false);
}
const std::vector<float>& TavrinSDK::getLotteryProbebility() {
  return *ServerData::lotteryProperties;
}
