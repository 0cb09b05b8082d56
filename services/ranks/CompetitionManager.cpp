/*
 * Asks the device for the contest, or sends it a finished run, and hands the parsed answer to
 * whoever is waiting. Each of the two requests has a queue of its own: a caller is queued first,
 * then the service is asked, and the answer comes back later as JSON text through the operation
 * registered for it. Both ways end in answer, which gives one shared, read-only result, or null,
 * to the whole queue.
 */
#include "services/ranks/CompetitionManager.h"

#include <cmath>

#include "core/data/DynamicData.h"
#include "core/data/GameDataManager.h"
#include "core/log/Log.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "services/facade/TavrinManager.h"
#include "services/server/ICompetition.h"
#include "services/server/ServerLibControl.h"

// The operation names are the ones that Competition_CN passes to the device, so they have to stay
// the same in both places.
const Class CompetitionManager::description =
    Class::of<CompetitionManager>("CompetitionManager")
        .deviceOperation("onGotCompetitionData", &CompetitionManager::onGotCompetitionData)
        .deviceOperation("onGotRankDataAfterUpload", &CompetitionManager::onGotRankDataAfterUpload);

TavrinUserInfo TavrinUserInfo::read(const Json& row) {
  return {row["nickname"].text("--"), row["uid"].text(), row["score"].text("0"), row["rank"].integer()};
}

std::vector<TavrinUserInfo> TavrinUserInfo::readList(const Json& rows) {
  std::vector<TavrinUserInfo> list;
  for (const Json& row : rows.items()) {
    // One row that is no object ends the reading, and the rows before it are kept.
    if (!row.isObject()) {
      Log::d("allRankJson error.");
      break;
    }
    list.push_back(read(row));
  }
  return list;
}

std::shared_ptr<const CompetitionData> CompetitionData::parse(const std::string& text, bool isOnlyRank) {
  const Json answer = Json::parse(text);
  const Json& data = answer["data"];
  if (answer["status"].integer() != 1 || data.members().empty()) return nullptr;
  auto contest = std::make_shared<CompetitionData>();
  if (!isOnlyRank) {
    contest->overTime = data["time"].integer();
    contest->id = data["id"].text();
    contest->title = data["title"].text();
    contest->imgURL = data["images"].text();
    contest->bannerURL = data["banner"].text();
  }
  if (const Json& own = data["myrank"]; !own.members().empty()) {
    contest->mRankInfo = TavrinUserInfo::read(own);
    contest->mRankInfo->mySelf = true;
  }
  contest->otherRankInfos = TavrinUserInfo::readList(data["rank"]);
  return contest;
}

CompetitionManager& CompetitionManager::Instance() {
  // Adding the component has to run onCreated, which sets s_instance, because the next line
  // dereferences it.
  if (!s_instance) TavrinManager::instance->object().add<CompetitionManager>();
  return *s_instance;
}

void CompetitionManager::onCreated() {
  s_instance = this;
}

void CompetitionManager::getCompetitionData(GetCompetitionDataCallback callback) {
  comptitionCallback.push_back(std::move(callback));
  // False means that no answer will come, so everyone in the queue gets null now instead of
  // waiting.
  if (!ServerLibControl::getCompetition().getCompetitionData()) answer(comptitionCallback, nullptr);
}

void CompetitionManager::addCompetitionData(
    GetCompetitionDataCallback callback, float expAdd, float petAdd, float vipAdd) {
  float score = GameDataManager::getValf(G_DataType::Score_Game);
  Json data = Json::object();
  // The bonuses are fractions that are added up before they multiply: 1000 points with 0.5, 0.25
  // and 0.25 give 2 * 1000 = 2000.
  data.set("baseScore", score)
      .set("expAdd", expAdd)
      .set("petAdd", petAdd)
      .set("vipAdd", vipAdd)
      .set("distance", DynamicData::RunDistance)
      .set("totalScore", truncated(std::floor((expAdd + 1 + petAdd + vipAdd) * score)))
      .set("totalTime", truncated(DynamicData::RunTime));
  Log::d("addCompetitionData");
  onCallbackForUpload.push_back(std::move(callback));
  if (!ServerLibControl::getCompetition().addCompetitionData(data.toText()))
    answer(onCallbackForUpload, nullptr);
}

void CompetitionManager::onGotCompetitionData(std::string text) {
  answer(comptitionCallback, CompetitionData::parse(text, false));
}
void CompetitionManager::onGotRankDataAfterUpload(std::string text) {
  Log::d(fmt::format("onGotRankDataAfterUpload ： {}", onCallbackForUpload.size()));
  answer(onCallbackForUpload, CompetitionData::parse(text, true));
}

void CompetitionManager::answer(Asking& asking, const std::shared_ptr<const CompetitionData>& data) {
  if (!asking.empty() && data)
    Log::d("competitionData.otherRankInfos " +
           (data->otherRankInfos.empty() ? "null" : ": " + toText(int(data->otherRankInfos.size()))));
  // The queue is emptied before the first callback runs, so one that asks again joins a new queue
  // and does not disturb this loop.
  for (auto& callback : std::exchange(asking, {})) callback(data);
}
