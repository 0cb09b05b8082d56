/*
 * Turns the texts that the device sends into EventData and emits them as signals. `open` makes a
 * lasting object and gives its name to the device, and the operations listed in `description` are
 * the ones registered for calls from there. Events of showing and playing also get the position
 * from InternalHelper; load results go out without one.
 */
#include "services/ads/LoadEvents.h"

#include "engine/scene/Class.h"
#include "services/ads/IPlat.h"
#include "services/ads/InternalHelper.h"
#include "services/device/JsonExtension.h"

const Class LoadEvents::description =
    Class::of<LoadEvents>("LoadEvents")
        .deviceOperation("onLoadSuccess", &LoadEvents::onLoadSuccess)
        .deviceOperation("onLoadFail", &LoadEvents::onLoadFail)
        .deviceOperation("onStartShow", &LoadEvents::onStartShow)
        .deviceOperation("onClose", &LoadEvents::onClose)
        .deviceOperation("onPlaySuccess", &LoadEvents::onPlaySuccess)
        .deviceOperation("onPlayFail", &LoadEvents::onPlayFail);

EventData EventData::parse(const std::string& text) {
  using namespace JsonExtension;
  EventData data;
  Json event = JsonHelper::ParseToJson(text);
  // Without a `revert` object, type and pool stay AD and the names stay empty. A `revert` that
  // lacks the numbers gives -1 for them.
  if (Json unit = optJson(event, "revert"); unit.isObject()) {
    data.channel = optString(unit, "channel", "");
    data.unit = optString(unit, "unit", "");
    data.type = AdType(optInt(unit, "unitType", -1));
    data.poolType = AdType(optInt(unit, "pool", -1));
  }
  data.code = optInt(event, "code", 0);
  data.message = optString(event, "msg", "");
  return data;
}

std::string EventData::key() const {
  // Uses AdDetail::key itself, so that an event and the unit it belongs to cannot drift apart in
  // how their keys are built.
  return AdDetail{.mAdPlat = channel, .mAdUnitType = type, .mAdUnitID = unit}.key();
}

void LoadEvents::open() {
  if (instance) return;
  Object& object = Object::create("__dynamic_event__");
  object.keepAcrossScenes();
  // The component sets `instance` in onCreated, and InternalHelper::init uses it right after open.
  object.add<LoadEvents>();
  PlatManager::CurrentPlat().setEventObjName(object.name());
}

void LoadEvents::onCreated() {
  instance = this;
}

void LoadEvents::emitAtPosition(const Signal<int, EventData>& event, const std::string& text) {
  EventData data = EventData::parse(text);
  event.emit(InternalHelper::getPos(data), data);
}
void LoadEvents::emitResult(bool isPlayed, const std::string& text) {
  EventData data = EventData::parse(text);
  PlayResultEvent.emit(isPlayed, InternalHelper::getPos(data), data);
}
