/*
 * Checks the general conditions for showing advertisements and hands the requests to
 * InternalHelper. While closeAds is set, requests fail or do nothing; in the editor ShowAd
 * succeeds without showing anything. InitSDK also creates the object through which the device asks
 * for a charge video. The last banner request is kept for BannerController, and the clock runs on
 * from the time given to setNow.
 */
#include "services/ads/WAdsAPI.h"

#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/device/Bridge.h"
#include "engine/device/Platform.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "engine/storage/Preferences.h"
#include "services/ads/Handler.h"
#include "services/ads/LogHelper.h"
#include "services/ads/PushDataManager.h"

namespace {

constexpr const char* kFirstEnter = "firstEnterGameTime";
constexpr int kChargePosition = -1;

Global<std::optional<Date>> EnterGameTime;  // none: the device's clock counts
Global<double> TimeSinceGetAdConfig;        // in real time, when it was so late

Global<std::optional<InternalHelper::Request>> bannerRequest;

// Hears that the device's dialog wants to show a video.
class ADChargeCallback final : public Component {
 public:
  static const Class description;
  // The device may call at any time, so the receiver has to outlive the scene in which it was
  // created.
  void onCreated() override { object().keepAcrossScenes(); }
  void showAd(std::string) {
    LogHelper::logI("request showAd");
    WAdsAPI::ShowChargeVideo();
  }
};
const Class ADChargeCallback::description =
    Class::of<ADChargeCallback>("ADChargeCallback").deviceOperation("showAd", &ADChargeCallback::showAd);

Global<Ref<ADChargeCallback>> chargeCallback;

}  // namespace

void WAdsAPI::InitSDK() {
  Console::information("Init Ads Module");
  if (*closeAds) return;
  Preferences::setText(kFirstEnter, Date::now().text("yyyy-MM-dd"));
  InternalHelper::init();
  // A further call finds the receiver and creates no second one.
  if (!*chargeCallback) *chargeCallback = &Object::create("AdChargeObj").add<ADChargeCallback>();
}

AdStatus WAdsAPI::ShowAd(int position, const Callback<bool>& callback) {
  if (*closeAds) {
    callback(false);
    return AdStatus::ERROR;
  }
  if (platform.isEditor) {
    callback(true);
    return AdStatus::READY;
  }
  // Position -1 asks for a video, 0 and above for a picture.
  return InternalHelper::showAd({position, position < 0 ? AdType::Video : AdType::AD, callback});
}

AdStatus WAdsAPI::ShowBanner(int position, const std::string& backgroundColour, bool bottom,
                             const Callback<bool>& callback) {
  LogHelper::logI("ShowBanner: {}, {}", bottom, backgroundColour);
  if (*closeAds) {
    callback(false);
    return AdStatus::ERROR;
  }
  *bannerRequest = {position, AdType::Banner, callback, bottom, backgroundColour};
  // The request is stored first, so that onLoaded can repeat it with the same callback. The next
  // ShowBanner replaces it.
  return InternalHelper::showAd(**bannerRequest);
}

void BannerController::onLoaded() {
  if (*bannerRequest) InternalHelper::showAd(**bannerRequest);
}

void WAdsAPI::ShowChargeVideo() {
  if (*closeAds) return;
  auto tellDialog = [](bool isWatched) {
    const char* answer = isWatched ? "showSuccess" : "showError";
    LogHelper::logI("ShowChargeVideo {}", answer);
    Bridge("com.tavr.adcharage.ui.ShowInfoDialog").call(answer);
  };
  // This goes straight to InternalHelper, so the editor's shortcut in ShowAd does not apply here.
  InternalHelper::showAd({kChargePosition, AdType::Video, Callback<bool>(tellDialog)});
}

bool WAdsAPI::canPlayToday(int position, AdType type) {
  // The editor skips the daily limits, but closeAds counts there too.
  return !*closeAds && (platform.isEditor || PushDataManager::checkCanPlayToday(position, type));
}

bool WAdsAPI::checkCanShowEnter(AdType type, int position) {
  return canPlayToday(position, type) &&
         (platform.isEditor || PushDataManager::isPlayedAtPosition(type, position));
}

Date WAdsAPI::Now() {
  if (!*EnterGameTime) return Date::now();
  // If setNow got 12:00:00 at real time 100, this gives 12:01:00 at real time 160. After
  // passTime(30) the start lies at 70, and the result is 12:01:30.
  return (*EnterGameTime)->plusSeconds(Clock::realTime() - *TimeSinceGetAdConfig);
}
void WAdsAPI::setNow(Date now) {
  *EnterGameTime = now;
  *TimeSinceGetAdConfig = Clock::realTime();
}
void WAdsAPI::passTime(double seconds) {
  *TimeSinceGetAdConfig -= seconds;
}

Date WAdsAPI::FirstInitTime() {
  // Without a readable stored day the present moment is used.
  return Date::parse(Preferences::getText(kFirstEnter)).value_or(Date::now());
}
