// Prizes that a run can offer: for red envelopes, and by distance. The results of a level show three of those for red envelopes.
//
//   int count;
//   auto offers = CallsManager::instance->getRandomRedPaperReward(0, count);
#pragma once

#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"

// An offer comes after a distance between the two intervals. A row of the table "callsItemsAttrs".
struct CallsItem {
  static const Record description;
  int ID = 0, minInterval = 0, maxInterval = 0, price = 0;
};
// The same for red envelopes: a row of "redpaperDistanceAttrs".
struct RedPaperDistance : CallsItem {
  static const Record description;
};

// A row of "redpaperAttrs".
struct RedPaperItem {
  static const Record description;
  int ID = 1;
  int rewardID = 1, rewardNumber = 1;  // the prize
  int goal = 1;                        // its price in red envelopes
  int payID = 0;
};

class CallsManager {
 public:
  static inline Lazy<CallsManager> instance;
  void Initialize();

  // The next offer, as "interval,price"; "-1,0" when there is none. `clear` begins with the first one again. Nobody asks for them
  // so far.
  std::string getCallsInterValWithClear(bool clear);
  std::string getRedIntervalWithClear(bool clear);

  using Rewards = std::vector<std::shared_ptr<RedPaperItem>>;
  // The first one that costs more; may be none.
  std::shared_ptr<RedPaperItem> getRedPerReward(int price) const;
  // At most three that the player can use; `count` is how many there are in all. The price does not matter.
  Rewards getRandomRedPaperReward(int price, int& count) const;
  static bool isOwnedForGood(int rewardID);  // a fighter or a weapon that the player has
  int getRewardNumber(int rewardID) const;   // how many of it such a prize is; 1 for what is not among them

  // What the treasure boxes of a run hold in place of the item 2000. Nobody sets it so far.
  int getCountryID() const { return m_countryID; }
  void setCountryID(int id) { m_countryID = id; }

  static bool getBollonProgress(int i);
  static void setBollonProgress(int i, int data);
  static bool getAllBollonProgress();

  static int getQMBPackage() { return 120; }
  static bool isQMBPackage();  // the player has the package of all roles
  static bool isQNPackage();   // the player has the first role
  static bool isQRVPackage() { return isQNPackage(); }

 private:
  template <class Row>
  std::string nextOffer(const ConfigTable<Row>& table, bool clear, void (*look)(const Row&));

  ConfigTable<CallsItem> m_calls{"callsItemsAttrs", &CallsItem::ID};
  ConfigTable<RedPaperItem> m_rewards{"redpaperAttrs", &RedPaperItem::ID};
  ConfigTable<RedPaperDistance> m_distances{"redpaperDistanceAttrs", &RedPaperDistance::ID};
  int m_accessID = 0;  // the next row of both tables of offers
  int m_countryID = 0;
};
