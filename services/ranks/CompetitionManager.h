// The maker's contest: which one is on, who leads, and how this player's runs count in it.
//
//   CompetitionManager::Instance().getCompetitionData({*this, &UIRank::onContest, nullptr});
#pragma once

#include <memory>
#include <optional>

#include "core/toolkit/Answer.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "engine/storage/Json.h"

// One row of a rank list.
struct TavrinUserInfo {
  std::string nickName = "--", userId, score = "0";
  int rank = 0;
  bool mySelf = false;

  static TavrinUserInfo read(const Json& row);
  static std::vector<TavrinUserInfo> readList(const Json& rows);
};

struct CompetitionData {
  std::string id, title, imgURL, bannerURL;
  int overTime = 0;  // seconds until it ends
  std::vector<TavrinUserInfo> otherRankInfos;
  std::optional<TavrinUserInfo> mRankInfo;  // the player's own row

  // Null when the text names no contest.
  static std::shared_ptr<const CompetitionData> parse(const std::string& text, bool isOnlyRank);
};

class CompetitionManager : public Component {
 public:
  static const Class description;
  static CompetitionManager& Instance();  // made when there is none

  // Gets null when there is no contest, or no answer. All who ask at the same time get the same answer.
  using GetCompetitionDataCallback = Answer<std::shared_ptr<const CompetitionData>>;
  void getCompetitionData(GetCompetitionDataCallback callback);
  // Sends the run that has just ended. The answer has only ranks.
  void addCompetitionData(GetCompetitionDataCallback callback, float expAdd, float petAdd, float vipAdd);

  void onCreated() override;

 private:
  void onGotCompetitionData(std::string text);
  void onGotRankDataAfterUpload(std::string text);

  using Asking = std::vector<GetCompetitionDataCallback>;
  static void answer(Asking& asking, const std::shared_ptr<const CompetitionData>& data);

  static inline Singleton<CompetitionManager> s_instance;
  Asking comptitionCallback, onCallbackForUpload;
};
