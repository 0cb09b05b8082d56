#pragma once

#include "services/server/ITav.h"

// Asks the maker's test server while the level editor is running, or makes an answer up.
class Tav_Editor : public ITav {
 public:
  static inline std::string server = "http://test.lantern-road.example:8100";

  void doInitTav(int appId) override;
  std::string getChannelID() override;
  std::string getUid() override;
  std::string getNickName() override { return "nickname-pc"; }
  bool UpdateNickName(const std::string& nickName, const std::string& phoneNum) override;
  void getPackageListData() override;
  void getCDKeyData(const std::string& cdKey) override;
  void getGameRank() override;
  void getBeatRat(int score) override;
  int getUnReadMailNum() override { return 1; }
  void showMailDialogT() override;

  // Fetches the picture of the activity, and answers in which file its pixels are.
  void TestActivityIconPath(const Callback<std::string>& callback);
};
