// The door to the advertisements of all networks. Positions below 0 have a video with a reward, all others a picture.
//
//   if (WAdsAPI::checkCanShowEnter(AdType::Video, -1)) showVideoButton();
//   WAdsAPI::ShowAd(-1, {*this, [this](bool isWatched) { if (isWatched) revive(); }});
#pragma once

#include "engine/base/Dates.h"
#include "engine/base/Global.h"
#include "services/ads/InternalHelper.h"

struct WAdsAPI {
  static inline Global<bool> closeAds;  // true: there are none

  static void InitSDK();
  static AdStatus ShowAd(int position, const Callback<bool>& callback = {});
  static AdStatus ShowBanner(int position, const std::string& backgroundColour, bool bottom,
                             const Callback<bool>& callback = {});
  static void ShowChargeVideo();  // the device's own dialog hears how it ended

  static bool canPlayToday(int position, AdType type);
  static bool checkCanShowEnter(AdType type, int position);  // a panel may offer one there

  // The server's time, once it is known: whoever sets the device's clock gets no second day.
  static Date Now();
  static void setNow(Date now);
  static void passTime(double seconds);  // while the device slept

  static Date FirstInitTime();  // the day of the latest start
};

struct BannerController {
  static void onLoaded();  // shows the last banner that was asked for
};
