// The player's best run of the day, and how he does in comparison with all others.
#pragma once

#include "core/toolkit/Answer.h"
#include "engine/base/Singleton.h"
#include "services/ranks/CompetitionManager.h"

class RankManager : public Component {
 public:
  static const Class description;
  static inline Singleton<RankManager> instance;

  int highestScore = 0, highestDistance = 0;  // of the day of the last `Read`
  void Read();                                // a game that stays on meets many days
  bool SaveScore(int score);                  // true: it is the best of this day
  bool SaveDistance(int dis);

  void HandlePlayerScoreOnGameOver(int score);  // sends the best one
  // So far nobody asks for the sentence after a death. It can change while the server is asked.
  void HandlePlayerScoreOnDie(const Callback<std::string>& callback);
  std::string detail;  // the last sentence
  // How many percent of all players he has beaten, as far as the device knows.
  static float getBeatInfo(int score);
  void onGotBeatOver(const std::string& info);

  void GetGameRank(Answer<> callback);  // fills what follows
  std::string overTime, userCount, imageUrl;
  TavrinUserInfo mUserInfo;
  std::vector<TavrinUserInfo> rankUsersInfo;

  static std::string GetTimeFormatStr(int time);  // "1天1时1分"

  void onCreated() override;

 private:
  void onGotRankInfo(const std::string& text);

  Callback<std::string> handleScoreCallback;
  Answer<> getGameRankCallback;
};
