// Keeps books of the advertisements that the device has loaded ahead of time, is loading, or could not load.
#pragma once

#include "services/ads/Handler.h"
#include "services/ads/PushDataManager.h"

class ILoader {
 public:
  using Units = PushDataManager::Units;
  virtual ~ILoader() = default;

  virtual Units getNextLoadItems(AdType pool) const = 0;
  virtual AdUnit getNextReadyAd(AdType pool) const = 0;  // none when nothing is ready
  virtual bool NeedCacheNext(AdType pool) const = 0;     // the pool wants more than it has
  virtual void printStatus(AdType pool) const = 0;

  void AddLoading(const AdUnit& unit) { m_books[unit].isLoading = true; }
  void addReady(const AdUnit& unit);
  void RemoveReady(const AdUnit& unit) { m_books[unit].isReady = false; }
  void loadResult(bool isLoaded, const AdUnit& unit);
  void ResetFailStatus();  // forgives failures that are old enough, where a pool has nothing else

 protected:
  struct Book {
    bool isLoading = false, isReady = false;
    int failures = 0;            // since the last success
    double failedAt = -1;        // in real time
    GHandler::Timer isHeldBack;  // for a while after a failure
  };
  Book book(const AdUnit& unit) const;
  static const Units& unitsOf(AdType pool);
  int count(AdType pool) const;  // that are ready or loading

 private:
  std::map<AdUnit, Book> m_books;
};
