// The maker's services: accounts, ranks, gift codes, and pages of their own. Answers come as messages to the object
// "TavrinManager", to operations of the names that the calls hand over.
#pragma once

#include <string>

#include "engine/base/Callback.h"
#include "engine/device/Bridge.h"

class ITav {
 public:
  virtual ~ITav() = default;

  virtual void doInitTav(int appId) = 0;
  virtual Bridge GetSDKJavaClass() const { return {}; }

  virtual std::string getChannelID() = 0;  // through whom the player got the game
  virtual std::string getUid() = 0;
  virtual std::string getNickName() = 0;
  // False: not asked.
  virtual bool UpdateNickName(const std::string& nickName, const std::string& phoneNum) = 0;

  virtual void getPackageListData() {}
  virtual void ValidateVIPStatus() {}
  virtual void IsCanDoCharge(const std::string& /*data*/) {}
  virtual void getCDKeyData(const std::string& cdKey) = 0;

  virtual void getGameRank() {}
  virtual void addRankData(const std::string& /*data*/) {}
  virtual void getBeatRat(int /*score*/) {}

  virtual bool IsCanShareWX() { return false; }
  virtual void shareWeiXin(int /*score*/) {}

  // What the pages show of the player.
  virtual void SetParamJson(int /*score*/, int /*todayPay*/, int /*totalPay*/, int /*maxLv*/,
                            const std::string& /*items*/) {}
  virtual void openOldRank(const std::string& /*data*/, const std::string& /*linkType*/) {}
  virtual int getUnReadMailNum() = 0;
  virtual void showMailDialogT() = 0;
  virtual bool showActivityPage() { return false; }
  virtual void showInitAd() {}
  virtual void ShowLotteryPage() {}
  virtual void openKefu() {}  // customer service
  virtual void jumpUserServerPage() {}
  virtual void jumpUserprivacyPage() {}

  // No service has these so far.
  virtual void initLogFlag(const Callback<std::string>& /*callback*/) {}
  virtual void ShareToWechat(
      bool /*isShareFriend*/, const std::string& /*title*/, const std::string& /*desc*/,
      const std::string& /*iconUrl*/, const std::string& /*shareUrl*/, const Callback<>& /*successBack*/,
      const Callback<>& /*failBack*/) {}
};
