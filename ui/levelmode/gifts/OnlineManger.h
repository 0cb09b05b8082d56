// The gifts of the chest on the map. Each has its own wait, which goes on while the game is closed; after the last one the first
// comes again.
//
//   OnlineManger& gifts = *OnlineManger::instance;
//   if (gifts.isReady()) gifts.current()->dealGift();
#pragma once

#include "core/items/ItemManager.h"
#include "core/tables/ConfigTable.h"
#include "core/tables/LevelValues.h"
#include "core/time/Countdown.h"
#include "engine/base/Lazy.h"

// A row of the table "onlineReward".
struct OnlineConfig {
  static const Record description;

  int OnlineID = 0;                            // from 0, without gaps
  LevelValues<int> GiftItemID, GiftItemCount;  // equally long
  LevelValues<int> GiftLevel;                  // nothing reads it
  LevelValues<std::string> GiftIcon;           // the sprites of the items
  int OnlineTime = 0;                          // seconds to wait for it

  void check() const;  // throws when the lists do not fit together
  ItemManager::Items gifts() const;
  void dealGift() const;  // gives it to the player. From now on he waits for the next one
};

class OnlineManger {
 public:
  static inline Lazy<OnlineManger> instance;
  OnlineManger();

  std::shared_ptr<OnlineConfig> current() const;
  std::shared_ptr<OnlineConfig> getAttrsByID(int id) const { return m_gifts.find(id); }
  std::shared_ptr<OnlineConfig> getMinConfig() const { return m_gifts.rows().at(0); }
  int getCount() const { return int(m_gifts.rows().size()); }

  int getCurOnlineID() const { return current()->OnlineID; }
  int getCurOnlineTime() const;  // the whole wait for the current gift, in seconds
  bool isReady() { return m_wait.left(getCurOnlineTime()) == 0; }
  void restart() { m_wait.restart(getCurOnlineTime()); }
  const Countdown& wait() const { return m_wait; }

 private:
  friend OnlineConfig;
  void advance();

  ConfigTable<OnlineConfig> m_gifts{"onlineReward", &OnlineConfig::OnlineID};
  Saved<int> m_id{"online_currents_Ids", Store::Plain};
  Saved<int> m_time{"online_currents_times", Store::Plain};
  Countdown m_wait{"UIOnline_time", Store::Scrambled};
};
