// A phone with advertisements whose side a test plays, and the game's side of it: a clock, files and preferences.
//
//   configure({{"huaweiad|app|key|lamp|1|5|30"}});
//   WAdsAPI::ShowAd(-1, note);
//   phone->tell("onPlaySuccess", phone->shown.back());
#pragma once

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/device/DeviceMessages.h"
#include "engine/storage/Json.h"
#include "engine/storage/Preferences.h"
#include "services/ads/Handler.h"
#include "services/ads/WAdsAPI.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"
#include "tests/support/TestDevice.h"

// The game's requests arrive in call, which answers loads and configuration requests with
// messages. How a video ends is up to the test, through tell.
struct AdPhone : DeviceClass {
  std::string config, defaultConfig;
  bool hasNetwork = true, answersLoads = true;
  int requests = 0;                // for the configuration
  std::vector<std::string> loads;  // the units of each request
  std::vector<Json> shown;         // their "revert" comes back with each event
  std::vector<std::string> logs;

  // Methods that are not listed get an empty DeviceValue, as do those that just record or send.
  std::optional<DeviceValue> call(const std::string& method,
                                  const std::vector<DeviceValue>& values) override {
    auto text = [&](int i) { return std::get<std::string>(values.at(i)); };
    if (method == "hasAdType") return DeviceValue(text(0) != "unknown");
    if (method == "getDefaultAdConfig") return DeviceValue(defaultConfig);
    if (method == "getAdConfig") {
      ++requests;
      // The caller names the receiver of the answer in its first two values. Without a network the
      // answer is an empty text.
      DeviceMessages::send(text(0), text(1), hasNetwork ? config : "");
    }
    if (method == "LoadAd") load(Json::parse(text(1)));
    // Only this part is kept, because tell has to send it back for the event to reach the right
    // video.
    if (method == "ShowAd") shown.push_back(Json::parse(text(1))["revert"]);
    if (method == "sendFirebaseLog") logs.push_back(text(0));
    return DeviceValue();
  }

  void tell(const std::string& event, const Json& unit, float after = 0) {
    Json message = Json::object();
    message.set("revert", unit).set("code", 3);
    DeviceMessages::send("__dynamic_event__", event, message.toText(), after);
  }

 private:
  void load(const Json& units) {
    std::string names;
    for (const Json& unit : units.items()) {
      names += (names.empty() ? "" : " ") + unit["unit"].text();
      // The answer comes half a second later, after LoadAd has returned, so a test must let time
      // pass to see it.
      if (answersLoads) tell(hasNetwork ? "onLoadSuccess" : "onLoadFail", unit["revert"], 0.5f);
    }
    loads.push_back(names);
  }
};

class AdsTest : public EngineTest {
 protected:
  AdsTest() {
    DeviceClass::install("com.games.qd.sdks.AdAPIV2", phone);
    startAgain();
  }

  // As after a new start of the game, on the same phone.
  void startAgain() {
    // Preferences are opened again and not wiped, so a saved configuration outlives the start. Of
    // the phone's records only loads is emptied; requests, shown and logs go on.
    Engine::clear();
    Preferences::open();
    Clock::setScale(0);  // whole days may pass here
    phone->loads.clear();
  }

  // more is pasted in as it stands, so it has to begin with a comma; the same holds for configOf.
  static std::string pool(AdType type, const std::vector<std::string>& units, const std::string& more = "") {
    Json list = Json::list();
    for (const std::string& unit : units) list.add(unit);
    return fmt::format(R"({{"pool_type": {}, "ad_detail": {}{}}})", int(type), list.toText(), more);
  }
  static std::string configOf(const std::string& pools, const std::string& more = "") {
    return fmt::format(R"({{"status": 1, "data": [{}]{}}})", pools, more);
  }
  void start(const std::string& config) {
    phone->config = config;
    WAdsAPI::InitSDK();
    step(3);
  }
  // A pool of videos, ready to be shown.
  void startVideos(const std::vector<std::string>& units, const std::string& more = "") {
    start(configOf(pool(AdType::Video, units), more));
    pass(1);
  }

  static void pass(double seconds, float each = 0.25f) {
    // Goes in whole frames: 1 second at 0.25 is four of them, and a shorter rest still costs a
    // full one.
    for (; seconds > 0; seconds -= each) step(1, each);
  }

  Callback<bool> noting{[](bool isPlayed) { Journal::note(isPlayed ? "played" : "not played"); }};
  // Exists before the constructor body runs, which hands it to DeviceClass::install.
  std::shared_ptr<AdPhone> phone = std::make_shared<AdPhone>();
  DataFolder player;
  TestDevice device;
};
