/*
 * Passes contest requests to the Java class of the maker's services, with the name of the
 * operation that is to take the answer.
 */
#include "services/server/ICompetition.h"

#include "core/log/Log.h"
#include "engine/device/Bridge.h"
#include "services/server/ITav.h"
#include "services/server/ServerLibControl.h"

namespace {

constexpr const char* kContest = "Zhengbasai";

bool ask(const char* method, const auto&... arguments) {
  Bridge services = ServerLibControl::getViz().GetSDKJavaClass();
  // Without that class nobody can answer, and false lets CompetitionManager give its callers null
  // at once.
  if (!services) return false;
  services.call(method, arguments...);
  return true;
}

}  // namespace

bool Competition_CN::getCompetitionData() {
  return ask("getZhengBaiSaiT", kContest, "onGotCompetitionData");
}
bool Competition_CN::addCompetitionData(const std::string& data) {
  return ask("addScoreT", data, kContest, "onGotRankDataAfterUpload");
}

bool Competition_Editor::addCompetitionData(const std::string& data) {
  Log::d("上传竞技场数据 : " + data);
  return false;
}
