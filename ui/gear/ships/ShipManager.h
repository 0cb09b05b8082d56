// The ships, the one that the player steers, and the coins that he has taken along to a fishing contest.
//
// A contest has coins of its own. Wherever they are, "ShipManager_lastCoints_" says how many: those of the start, until the contest
// has taken them over into the run's coins, and from then on these. It is stored with whatever else changes in the same frame. So
// the player has each coin exactly once, whenever the game ends.
#pragma once

#include "ui/gear/records/RecordManager.h"
#include "ui/gear/ships/ShipConfig.h"
#include "ui/shop/pay/PayPosCustom.h"

class ShipManager final : public RecordManager<ShipConfig> {
 public:
  static inline Lazy<ShipManager> instance;
  ShipManager();

  std::shared_ptr<ShipConfig> getShipConfigByItemID(int itemID) const { return records.find(itemID); }
  std::shared_ptr<ShipConfig> getShipConfigByIndex(int index) const {
    return records.findBy(&ShipConfig::index, index);
  }
  int getShipCount() const { return count(); }

  int getCurrentShip() const { return ICurrentID(); }
  void setCurrentShipByItemID(int itemID) { setICurrentID(itemID); }
  std::shared_ptr<ShipConfig> sailing() const;  // in a run; the first one when an update has taken it away

  // --- the coins of a contest

  void initFishCoin(PayPosCustom payPos);  // takes all that the player has
  void setStartCoins(int coins);           // so many more, which the caller takes from the player
  void UseStartCoins();                    // they are the run's coins now
  void UseLastCoins();  // whoever leaves a run calls this first: what the contest holds is the player's again
  static int m_lastCoins();
  static void setLastCoins(int coins);

  // The player has paid for a contest, or used up a free one. Until that begins, he still has it: he may close the game meanwhile.
  static inline Saved<bool> isContestPaid{"ShipManager_isContestPaid_", Store::Scrambled};

  static void createFile();  // for authors: writes a first table

 private:
  static void holdBack();

  int m_startCoins = 0;
  bool m_isContest = false;  // the run's coins are those of a contest
};
