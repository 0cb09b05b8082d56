// Loads the most valuable advertisements first, a few at a time.
#pragma once

#include "services/ads/ILoader.h"

class Loader_ECPM final : public ILoader {
 public:
  Units getNextLoadItems(AdType pool) const override;
  AdUnit getNextReadyAd(AdType pool) const override;
  bool NeedCacheNext(AdType pool) const override;
  void printStatus(AdType pool) const override;

 private:
  bool checkCanLoad(AdType pool, const AdUnit& unit) const;
};
