/*
 * Keeps the best score and distance of the day, compares a run with those of other players and
 * loads the rank list. Saving and the upload on game over begin with Read, which starts from zero
 * on a new day. After a death the sentence comes from getBeatInfo on the device, or the server is
 * asked if the score is a record; onGotBeatOver stores the numbers it gets, and these feed later
 * estimates. GetGameRank is a separate request, whose answer onGotRankInfo unpacks.
 */
#include "services/ranks/RankManager.h"

#include <algorithm>

#include "core/data/DynamicData.h"
#include "core/data/GameDataManager.h"
#include "core/log/Log.h"
#include "core/saved/MD5Code.h"
#include "core/saved/Saved.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/base/Utf8.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "services/facade/TavrinManager.h"
#include "services/facade/TavrinSDK.h"
#include "services/server/SDKManager.h"

const Class RankManager::description = Class::of<RankManager>("RankManager");

namespace {

Saved<std::string> highestScoreDay{"highestScoreDay", Store::Scrambled};
Saved<std::string> bestScore{"highestScore", Store::Scrambled},
    bestDistance{"highestDistance", Store::Scrambled};
Saved<float> MaxScore{"highestScore_keep", Store::Scrambled},
    MaxDistance{"highestDistance_keep", Store::Scrambled};
Saved<int> beatPercent{"beat_percent", Store::Plain}, beatLeaveScore{"beat_leaveScore", Store::Plain};

std::string today() {
  return Date::now().text("yyyy-MM-dd");
}

void store(Saved<std::string>& best, int value) {
  best = MD5Code::Encode(toText(value));
}
int read(const Saved<std::string>& best) {
  return toInt(MD5Code::Decode(best.get()), 0);
}

// The copy in memory and the stored one change together; a value equal to the best is no record
// and returns false.
bool saveBest(const char* name, int value, int& best, Saved<std::string>& saved, Saved<float>& ever) {
  Log::d(fmt::format("Save{0}: highest{0}:{1} new {0}:{2}", name, best, value));
  if (best >= value) {
    if (ever < float(value)) ever = float(value);
    return false;
  }
  Log::d("New Record: " + toText(value));
  best = value;
  store(saved, value);
  return true;
}

int runDistance() {
  float run = DynamicData::RunDistance;
  return truncated(run > 0 ? run : GameDataManager::getValf(G_DataType::Distance_Game));
}

}  // namespace

void RankManager::onCreated() {
  instance = this;
  object().keepAcrossScenes();
  Read();
}

void RankManager::Read() {
  // Both bests belong to the stored day, so they go back to 0 together when the date text differs,
  // even if the clock was set back.
  if (highestScoreDay.get() != today()) {
    highestScoreDay = today();
    store(bestScore, 0);
    store(bestDistance, 0);
  }
  highestScore = read(bestScore);
  highestDistance = read(bestDistance);
}

bool RankManager::SaveScore(int score) {
  Read();  // the day may have changed since
  return saveBest("Score", score, highestScore, bestScore, MaxScore);
}
bool RankManager::SaveDistance(int dis) {
  Read();
  return saveBest("Distance", dis, highestDistance, bestDistance, MaxDistance);
}

void RankManager::HandlePlayerScoreOnGameOver(int score) {
  Read();
  // An equal score goes on and is sent, so a record that SaveScore has already stored, as after a
  // death, is still submitted.
  if (score < highestScore) return;
  Log::d(fmt::format("uploadScore:highestScore:{} score:{}", highestScore, score));
  SaveScore(score);
  SDKManager::instance->sdkInstance->SubmitScore(score);
}

// --- in comparison with others

void RankManager::HandlePlayerScoreOnDie(const Callback<std::string>& callback) {
  handleScoreCallback = callback;
  auto say = [&](std::string sentence) {
    detail = std::move(sentence);
    callback(detail);
  };
  if (!TavrinSDK::IsHaveInternet()) return say("[000000]网络不通!\n无法获取您的排行信息！[-]");
  say("[000000]网络连接中...[-]");
  int score = GameDataManager::getVali(G_DataType::Score_Game);
  // The distance is saved first, because a record score leaves the method on the next line.
  SaveDistance(runDistance());
  if (SaveScore(score)) return TavrinManager::instance->tavrinSDK->getBeatRat(score);
  say(fmt::format("[000000]恭喜你成功打败全国[ff0000]{:.2f}%的玩家。", getBeatInfo(score)));
}

// The stored percent is scaled by the score over the missing points: with 43 and 124123, a score
// of 50000 gives 50000 * 43 / 124123, about 17.32. Random numbers take the place of what has not
// been stored yet, so the same score can then give different results. No missing points means 100,
// which also keeps the division away from zero.
float RankManager::getBeatInfo(int score) {
  float percent = float(beatPercent.exists() ? beatPercent.get() : Random::range(30, 95));
  float missing = float(beatLeaveScore.exists() ? beatLeaveScore.get() : Random::range(20000, 40000));
  return missing > 0 ? std::clamp(float(score) * percent / missing, 1.0f, 100.0f) : 100;
}

// "43%_124123": the players that he has beaten, and the points that he lacks to the first place.
void RankManager::onGotBeatOver(const std::string& info) {
  std::vector<std::string> parts = split(info, '_');
  if (parts.size() < 2) return;
  // The sentence shows the percent sign, so the text is copied before the sign is erased for
  // parsing.
  std::string percentText = parts[0];
  std::erase(parts[0], '%');
  auto percent = parseInt(parts[0]), missing = parseInt(parts[1]);
  // Text that does not parse changes nothing: the old numbers stay and the callback is not called.
  if (!percent || !missing) return;
  detail = *missing <= 0
               ? "[000000]恭喜你成功打败全国[ff0000]所有玩家[-]。\n成为第一名！"
               : fmt::format("[000000]你已经超过了全国[ff0000]{}[-]的玩家。\n距离第一名还差{}积分。",
                             percentText, *missing);
  beatPercent = *percent;
  beatLeaveScore = *missing;
  Log::d("handleScoreCallback:");
  handleScoreCallback(detail);
}

// --- ranks

void RankManager::GetGameRank(Answer<> callback) {
  getGameRankCallback = std::move(callback);
  mUserInfo = {};
  rankUsersInfo.clear();
  TavrinManager::instance->tavrinSDK->getGameRank({*this, &RankManager::onGotRankInfo});
}

void RankManager::onGotRankInfo(const std::string& text) {
  Log::d("onGotRankInfo----------------->" + text);
  const Json answer = Json::parse(text);
  const Json& data = answer["data"];
  if (answer["status"].integer() == 1 && data.isObject()) {
    overTime = GetTimeFormatStr(data["time"].integer());
    if (data["count"].isNull()) Log::d("count get error.");
    userCount = data["count"].text("100000+");
    imageUrl = data["images"].text();
    if (const Json& own = data["myrank"]; own.isObject()) {
      mUserInfo = TavrinUserInfo::read(own);
      mUserInfo.mySelf = true;
      mUserInfo.nickName = "我";
    } else {
      // The answer has no row for this player, so his best of the day is submitted, after Read in
      // case the day has changed.
      Read();
      SDKManager::instance->sdkInstance->SubmitScore(highestScore);
    }
    rankUsersInfo = TavrinUserInfo::readList(data["rank"]);
  }
  // The caller is told even when the answer was no good; mUserInfo and the list are then still as
  // GetGameRank emptied them.
  getGameRankCallback();
}

std::string RankManager::GetTimeFormatStr(int time) {
  constexpr int kDay = 86400, kHour = 3600, kMinute = 60;
  // Seconds are dropped, so less than a minute gives an empty text; 200000 gives 2天7时33分.
  if (time < kMinute) return "";
  return fmt::format("{}天{}时{}分", time / kDay, time % kDay / kHour, time % kHour / kMinute);
}
