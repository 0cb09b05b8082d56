/*
 * Counts played videos and pictures in DataHelper and reports certain counts to Firebase.
 * sendEventLogs raises the counter of its pool first and then reports the sum of both, so the
 * advertisement just played is included. Other pools change nothing.
 */
#include "services/ads/VideoEvents.h"

#include "engine/base/Dates.h"
#include "engine/base/Numbers.h"
#include "services/ads/DataHelper.h"
#include "services/ads/IPlat.h"
#include "services/ads/WAdsAPI.h"

namespace {

constexpr double kDay = 24 * 60 * 60;

int countOneMore(const char* key) {
  int count = DataHelper::GetInt(key, 0) + 1;
  DataHelper::SetInt(key, count);
  return count;
}

void sendMilestones(const std::string& name, int count) {
  // Each step is tested on its own, so a count of 18 sends the events for 3, 6 and 9.
  for (int step : {3, 6, 9, 15})
    if (count % step == 0) PlatManager::CurrentPlat().SendFirebaseLog(name + toText(step), "");
}

void sendVideoLike() {
  constexpr const char* kIsSent = "__VideoLike__Send__";
  // The counter rises before the checks. The event goes out once, at the third video counted here.
  if (countOneMore("video_success_times__") <= 2 || DataHelper::GetInt(kIsSent, 0) == 1) return;
  DataHelper::SetInt(kIsSent, 1);
  PlatManager::CurrentPlat().SendFirebaseLog("VideoLike", "");
}

}  // namespace

bool VideoEvents::isFirstDay() {
  return Date::now().secondsSince(WAdsAPI::FirstInitTime()) <= kDay;
}

void VideoEvents::sendEventLogs(AdType pool) {
  constexpr const char *kVideos = "VideoSuccessCount", *kPictures = "ScreenSuccessCount";
  if (pool != AdType::Video && pool != AdType::AD) return;
  if (pool == AdType::Video) {
    if (isFirstDay()) sendVideoLike();
    sendMilestones("VideoCount_", countOneMore(kVideos));
  } else {
    countOneMore(kPictures);
  }
  sendMilestones("AdCount_", DataHelper::GetInt(kVideos, 0) + DataHelper::GetInt(kPictures, 0));
}
