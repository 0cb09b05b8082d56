/*
 * Turns the kinds of advertisements into names and a unit into the texts that identify it in keys
 * and logs.
 */
#include "services/ads/AdDetail.h"

#include "engine/base/Numbers.h"

const Names& names(AdType) {
  static const Names table(
      {{"Null", AdType::Null},
       {"AD", AdType::AD},
       {"Video", AdType::Video},
       {"Banner", AdType::Banner},
       {"ScreenVideo", AdType::ScreenVideo},
       {"NativeModel", AdType::NativeModel},
       {"NatveRendering", AdType::NatveRendering},
       {"OpenScreen", AdType::OpenScreen},
       {"InformationFlow", AdType::InformationFlow},
       {"FloatIcon", AdType::FloatIcon}},
      Names::Stored::Numbers);
  return table;
}

const char* getAdName(AdType pool) {
  constexpr const char* kNames[] = {
      "ScreenAd", "Video", "Banner", "ScreenVideo", "NativeModel", "NativeRender", "OpenAd"};
  // The names stand in the order of the enum from `AD` = 0. `Null` is -1 and becomes a huge
  // unsigned number, so it fails the same range check as the kinds behind `OpenScreen`, which have
  // no name here.
  auto place = static_cast<std::size_t>(pool);
  return place < std::size(kNames) ? kNames[place] : "unkown";
}

std::string AdDetail::key() const {
  return mAdPlat + "_" + nameOf(mAdUnitType) + "_" + mAdUnitID;
}

std::string AdDetail::name() const {
  return fmt::format("{}, {}, {}", mAdPlat, nameOf(mAdUnitType), mAdUnitID);
}

std::string AdDetail::text() const {
  return fmt::format("广告平台[{}] 广告类型[{}] 广告ID[{}] 广告单元[{}] 日上限[{}] ECPM[{}] ", mAdPlat,
                     nameOf(mAdUnitType), mAdAppID, mAdUnitID, mAdUnitLimit, toText(mAdUnitECPM));
}
