// Asks the maker's services on behalf of the game, and takes their answers.
//
//   TavrinManager::instance->tavrinSDK->UpdateNickName(name, "", {*this, &Settings::onRenamed});
#pragma once

#include "engine/scene/Signal.h"
#include "services/facade/SDKRewards.h"

class TavrinSDK : public SDKRewards {
 public:
  static const Class description;

  void initSDK();

  int appId = 0;                             // by which the maker knows the game
  std::string chanelId;                      // stands in for the channel in the level editor
  std::string testParamKey, testParamValue;  // a server parameter that the level editor tries out

  // The server's answer at the start; see `PackageList`.
  void getPackageListData();
  bool isSDKInitialized = false;  // it has come
  Signal<> OnGotPackageListData;  // it has come, and all of it is in force

  // The channel: the shop or operator through whom the player got the game.
  static std::string getChannelID();
  static bool IsCMMM() { return isChannel({"0001582"}); }
  static bool IsCM() { return isChannel({"1000000"}); }
  static bool IsCU() { return isChannel({"2000000"}); }
  static bool IsCX() { return isChannel({"3000000", "0002160"}); }
  static bool isOperators() { return IsCX() || IsCM() || IsCMMM() || IsCU(); }
  static bool getIs360Channel() { return isChannel({"0000843"}); }
  static bool isBaiduChannel() { return isChannel({"0001214", "0002150", "0000700"}); }
  static bool IsOppoChannel() { return isChannel({"0002275", "0001142"}); }
  static bool IsHuaweiChannel() { return isChannel({"0000699"}); }
  static bool IsVIVOChannel() { return isChannel({"0002427"}); }
  static bool is4399() { return isChannel({"0001062"}); }
  static bool isPPS() { return isChannel({"0002195", "0002196", "0002197", "0002341", "0002343"}); }
  static bool IsAliOS() { return isChannel({"0002490"}); }

  // The player.
  static std::string getUid();
  static std::string getNickName();
  bool UpdateNickName(const std::string& nickName, const std::string& phoneNum, Answer<bool> isTaken);
  Signal<bool> OnChannelLoginListener;  // some channels have an account of their own

  // Ranks. The answers are texts for `RankManager`.
  using OnGetServiceData = Callback<std::string>;
  void getGameRank(const OnGetServiceData& callback);
  void getBeatRat(int score);
  void addRankData(int score);

  static void openKefu();  // customer service
  static bool IsHaveInternet();
  void ValidateVIPStatus();

  // Payments.
  static bool CanDoCharge(int chargeId);  // see `ChargeRules`
  static bool IsForceValidateUIChannel();
  static bool UseValidateUI(bool isGift = false);  // plain payment panels
  static int ShowBuyTipUI();                       // the gift to offer at a revival, -1 for none
  static bool IsShowLottery();
  static const std::vector<float>& getLotteryProbebility();
  static int GetSignedDay() { return -1; }

  // The device calls these.
  void onGotPackageListData(std::string text);
  void OnGotValidateVIPStatusData(std::string text);
  void onGotRankInfo(std::string text);
  void onGotBeatRat(std::string text);
  void IsNameOK(std::string text);
  void IsCanDoCharge(std::string text);
  void LeShiLoginStatus(std::string text);
  void LoginQHSuccess();
  void LoginAZSuccess();

 private:
  static bool isChannel(std::initializer_list<std::string_view> ids);

  OnGetServiceData getRankDataCallBack;
  Answer<bool> mUpdateNicknameCallback;
};
