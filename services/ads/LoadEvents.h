// Hears from the device what becomes of an advertisement. The device gets the name of its object from
// `IPlat::setEventObjName`.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Signal.h"
#include "services/ads/AdDetail.h"

struct EventData {
  std::string channel, unit;
  AdType type = AdType::AD, poolType = AdType::AD;
  int code = 0;
  std::string message;

  static EventData parse(const std::string& text);
  std::string key() const;  // like `AdDetail::key`
};

class LoadEvents : public Component {
 public:
  static const Class description;
  static inline Singleton<LoadEvents> instance;
  static void open();  // once; later calls change nothing

  // The number is the position at which it was shown.
  Signal<bool, EventData> LoadResultEvent;
  Signal<int, EventData> ShowEvent, CloseEvent;
  Signal<bool, int, EventData> PlayResultEvent;

  void onCreated() override;

 private:
  void onLoadSuccess(std::string text) { LoadResultEvent.emit(true, EventData::parse(text)); }
  void onLoadFail(std::string text) { LoadResultEvent.emit(false, EventData::parse(text)); }
  void onStartShow(std::string text) { emitAtPosition(ShowEvent, text); }
  void onClose(std::string text) { emitAtPosition(CloseEvent, text); }
  void onPlaySuccess(std::string text) { emitResult(true, text); }
  void onPlayFail(std::string text) { emitResult(false, text); }

  static void emitAtPosition(const Signal<int, EventData>& event, const std::string& text);
  void emitResult(bool isPlayed, const std::string& text);
};
