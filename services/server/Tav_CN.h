/*
 * Declares one implementation of ITav, so code that holds the interface can ask about the user,
 * request packages and ranks, share or open pages without knowing which implementation answers.
 * The only state of its own is mJavaClass, which GetSDKJavaClass hands out.
 */
#pragma once

#include "services/server/ITav.h"

// Calls the services of the device.
class Tav_CN : public ITav {
 public:
  void doInitTav(int appId) override;
  // Returned by value, so the caller gets a Bridge object of its own rather than a reference into
  // this one.
  Bridge GetSDKJavaClass() const override { return mJavaClass; }

  std::string getChannelID() override;
  std::string getUid() override;
  std::string getNickName() override;
  bool UpdateNickName(const std::string& nickName, const std::string& phoneNum) override;

  void getPackageListData() override;
  void ValidateVIPStatus() override;
  void IsCanDoCharge(const std::string& data) override;
  void getCDKeyData(const std::string& cdKey) override;

  void getGameRank() override;
  void addRankData(const std::string& data) override;
  void getBeatRat(int score) override;

  bool IsCanShareWX() override;
  void shareWeiXin(int score) override;

  void SetParamJson(int score, int todayPay, int totalPay, int maxLv, const std::string& items) override;
  void openOldRank(const std::string& data, const std::string& linkType) override;
  int getUnReadMailNum() override;
  void showMailDialogT() override;
  bool showActivityPage() override;
  void showInitAd() override;
  void ShowLotteryPage() override;
  void openKefu() override;
  void jumpUserServerPage() override;
  void jumpUserprivacyPage() override;

 private:
  Bridge mJavaClass;
};
