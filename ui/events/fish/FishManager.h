// The kinds of fish, their prices on the market, and what was caught in the present contest.
//
//   int coins = FishManager::instance->getFishConfigByFishID(2)->getCoinNumberByLevel(cannon);
#pragma once

#include <map>

#include "core/tables/ConfigTable.h"
#include "engine/base/Callback.h"
#include "engine/base/Lazy.h"
#include "ui/events/fish/FishConfig.h"

class Object;

// A fish that was caught.
struct FishData {
  int itemID = 0;
  float weight = 0, length = 0;  // kg and cm
  std::shared_ptr<FishConfig> FfishConfig() const;
};

// What a contest copies its fish from, and how many of them it needs at once.
struct ModelGamePoor {
  Ref<Object> obj;
  int cachePoorNumber = 1;
};

class FishManager {
 public:
  static inline Lazy<FishManager> instance;
  FishManager() { LoadConfig(); }
  void LoadConfig() {
    m_fish.load();
    m_fish.findPackagedRows();
  }

  std::shared_ptr<FishConfig> getFishConfigByItemID(int id) const { return m_fish.find(id); }
  std::shared_ptr<FishConfig> getFishConfigByFishID(int id) const {
    return m_fish.findBy(&FishConfig::fishID, id);
  }
  int getItemIDByFishID(int id) const;  // -1 for none
  const ConfigTable<FishConfig>::Rows& getFishConfigList() const { return m_fish.rows(); }
  // These, and what the player still holds of fish that an update has left out: he can sell it.
  ConfigTable<FishConfig>::Rows onMarket() const;

  void randomFishPrice() const;  // draws new ones

  // Told whenever the player holds more or less fish, and when prices have changed.
  void addListener(const Callback<>& listener) { m_callback.push_back(listener); }
  void removeListener(const Callback<>& listener);
  void upgradeWeight();

  // --- what was caught

  struct Kind {
    int itemID;
    std::vector<FishData> fish;
  };
  void addFishData(int index);  // a kind's `fishID`
  void clearFishData() { m_caught.clear(); }
  const std::vector<Kind>& getFishDataData() const { return m_caught; }    // in the order of the first catch
  const std::vector<FishData>* getFishDataListByItemID(int itemID) const;  // none when none was caught
  int countOfFish() const;

  // --- for the contest

  // When a shoal comes: each question is for the next moment. It is counted in `s_fishCount`.
  static bool game_isShoalOfFish();
  static int s_fishCount();
  static void s_fishCount(int value);

  std::map<int, ModelGamePoor> getAllModelForGame() const;  // by `fishID`
  // The same for a scene that runs without the game.
  std::map<int, ModelGamePoor> getAllModelForGameNotRun() const;

 private:
  ConfigTable<FishConfig> m_fish{"FishAttr", &FishConfig::itemID};
  std::vector<Callback<>> m_callback;
  std::vector<Kind> m_caught;
};
