/*
 * Passes the requests of the advertisements over a bridge to the device, or drops them while the
 * editor runs; PlatManager picks between the two. Units travel as JSON text with a `revert` object
 * inside, which EventData::parse reads when an event arrives. That is how an event is matched to
 * its unit and pool again.
 */
#include "services/ads/IPlat.h"

#include "engine/device/Bridge.h"
#include "engine/device/Platform.h"
#include "services/device/StringCallback.h"

// EventData::parse takes `channel`, `unit`, `unitType` and `pool` out of `revert`, so these keys
// must be changed in both places or not at all. Some values stand in the result twice: outside for
// the device to act on, inside `revert` to come back.
Json IPlat::ToJson(AdType pool, const AdDetail& unit) {
  Json revert = Json::object();  // comes back with everything that the device tells of this unit
  revert.set("channel", unit.mAdPlat)
      .set("ecpm", unit.mAdUnitECPM)
      .set("limit", unit.mAdUnitLimit)
      .set("unitType", int(unit.mAdUnitType))
      .set("appId", unit.mAdAppID)
      .set("appKey", unit.mAdAppKey)
      .set("unit", unit.mAdUnitID)
      .set("pool", int(pool));
  Json description = Json::object();
  // A unit without a colour sends an empty Json for `bgColor`, not an empty string.
  description.set("channel", unit.mAdPlat)
      .set("type", int(unit.mAdUnitType))
      .set("appId", unit.mAdAppID)
      .set("appKey", unit.mAdAppKey)
      .set("unit", unit.mAdUnitID)
      .set("bottom", unit.bottom)
      .set("bgColor", unit.bgColor.empty() ? Json() : Json(unit.bgColor))
      .set("revert", std::move(revert));
  return description;
}

namespace {

class PlatQD final : public IPlat {
 public:
  bool HasAdType(const std::string& platform, AdType type) const override {
    return mJava.call<bool>("hasAdType", platform, int(type));
  }
  void ShowAd(int position, AdType pool, const AdDetail& unit) override {
    mJava.call("ShowAd", position, ToJson(pool, unit).toText());
  }
  void GetAdConfig(const LateCallback<std::string>& answer) override {
    // When the bridge is not there, the answer never fires, so the caller must not depend on it
    // coming.
    if (!mJava) return;
    // The answer comes back by name: the device gets the name of the receiver's object and the
    // method to call on it.
    StringCallback& receiver = StringCallback::createCallback("getADConfig", answer);
    mJava.call("getAdConfig", receiver.object().name(), StringCallback::METHOD);
  }
  std::string GetDefaultAdConfig() override { return mJava.call<std::string>("getDefaultAdConfig"); }
  void LoadAd(AdType pool, const std::vector<AdUnit>& units) override {
    // The whole batch goes over in one call, in the order in which the loader has chosen the
    // units.
    Json list = Json::list();
    for (const AdUnit& unit : units) list.add(ToJson(pool, *unit));
    mJava.call("LoadAd", int(pool), list.toText());
  }
  void setEventObjName(const std::string& name) override { mJava.call("setEventObjName", name); }

  void SendWQLog(const std::string& platform, int type, int position, const std::string& message,
                 const std::string& unit) override {
    mJava.call("sendWQLog", platform, type, position, message, unit);
  }
  void SendFirebaseLog(const std::string& category, const std::string& action) override {
    mJava.call("sendFirebaseLog", category, action);
  }
  void SendFacebookLog(const std::string& eventName, const std::string& data) override {
    mJava.call("sendFacebookLog", eventName, data);
  }
  void log(const std::string& message) override { mJava.call("log", message); }

 private:
  Bridge mJava{"com.games.qd.sdks.AdAPIV2"};
};

// Stands in for the device in the editor. It has no type to show, its default configuration is
// empty, and GetAdConfig does not call back.
class PlatEmpty final : public IPlat {
 public:
  bool HasAdType(const std::string&, AdType) const override { return false; }
  void ShowAd(int, AdType, const AdDetail&) override {}
  void GetAdConfig(const LateCallback<std::string>&) override {}
  std::string GetDefaultAdConfig() override { return {}; }
  void LoadAd(AdType, const std::vector<AdUnit>&) override {}
  void setEventObjName(const std::string&) override {}
  void SendWQLog(const std::string&, int, int, const std::string&, const std::string&) override {}
  void SendFirebaseLog(const std::string&, const std::string&) override {}
  void SendFacebookLog(const std::string&, const std::string&) override {}
  void log(const std::string&) override {}
};

}  // namespace

IPlat& PlatManager::CurrentPlat() {
  // Both live until the program ends, so callers may keep the reference. Each is built when the
  // first call passes here, whichever of them is then returned.
  static PlatQD device;
  static PlatEmpty none;
  return platform.isEditor ? static_cast<IPlat&>(none) : device;
}
