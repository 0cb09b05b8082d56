// The advertisements of the networks, as the configuration lists them. Each is one of a pool from which the game takes the
// most valuable that is ready.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Names.h"

// The kind of an advertisement, and of a pool. `AD` is a picture, `Video` has a reward.
enum class AdType {
  Null = -1,
  AD,
  Video,
  Banner,
  ScreenVideo,
  NativeModel,
  NatveRendering,
  OpenScreen,
  InformationFlow,
  FloatIcon,
};
const Names& names(AdType);
const char* getAdName(AdType pool);  // for statistics

struct AdDetail {
  std::string mAdPlat;  // the network
  float mAdUnitECPM = 0;
  int mAdUnitLimit = 0;  // plays a day
  AdType mAdUnitType = AdType::Null;
  std::string mAdAppID, mAdAppKey, mAdUnitID;
  AdType mPoolType = AdType::Null;
  // Of a banner, set whenever it is shown.
  bool bottom = false;
  std::string bgColor;

  std::string key() const;   // tells it from all others
  std::string name() const;  // the same for logs: "network, kind, unit"
  std::string text() const;  // for logs; it has no key of a network
};
using AdUnit = std::shared_ptr<AdDetail>;
