// What the configuration says of advertisements: which there are, and where the game may show them.
#pragma once

#include <map>
#include <optional>
#include <vector>

#include "services/ads/AdDetail.h"

class Json;

// The rule for one position in the game.
struct AdCoverParam {
  int position = 0;
  int mPushRate = 0;  // in percent: how often a picture is shown there
  int maxPlayTimeOneDay = 0;

  static std::optional<AdCoverParam> Parse(const Json& object);
  std::string text() const;
};

struct PushDataManager {
  using Units = std::vector<AdUnit>;  // the most valuable first

  static void addConvertItem(const AdCoverParam& rule);
  static void addAdPoolDatas(AdType pool, const Units& units, const std::string& positions);
  static void sort();

  static bool HasData();
  static const std::map<AdType, Units>& ads();
  static const AdCoverParam* findConvertParam(int position);
  static AdUnit findAdDetail(AdType pool, const std::string& key);

  static bool checkCanPlayToday(int position, AdType pool);
  static bool isPlayedAtPosition(AdType pool, int position);  // the configuration can leave positions out
  static bool isAtLimit(int position);                        // nothing more is shown there today
};
