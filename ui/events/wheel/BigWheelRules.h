// What a spin of the big wheel costs, where the wheel stops, and what the player gets. The panel shows it.
//
//   rules.open();                                   // the wheel that the manager has chosen
//   if (auto spin = rules.begin(BigWheelRules::kAnyResult, true)) turnTo(spin->sector);
//   rules.finish(*spin);                            // the wheel has stopped
//
// Each sector gives or takes stars. With the last star the player wins the prize, and begins again without stars.
//
// A spin is paid when it begins and counts when the wheel stops. If the game or the panel ends between the two, the next spin
// is free. Two stars that were bought for money are an item until a wheel has given them.
#pragma once

#include "core/saved/Saved.h"
#include "ui/events/wheel/BigWheelConfig.h"

class BigWheelRules {
 public:
  static constexpr int kAnyResult = -100;  // in place of the stars that the sector must have
  static constexpr int kBoughtStars = 2;
  static constexpr int BigWheelId = 300;  // the item that stands for bought stars

  void open();  // the wheel that the manager has chosen

  const BigWheelConfig& config() const { return m_config; }
  int prize() const { return m_prize; }
  int level() const;                              // how many stars the player has
  int stars() const { return m_config.stars(); }  // how many he needs
  int step(int sector) const;                     // the stars that it gives or takes
  bool hadThisSingleItem() const { return m_config.isWonForGood(); }

  struct Cost {
    int item = 2, count = 0;
    int priceInLess = 0;    // how many money buys when there are too few
    bool isFree = false;    // this once
    bool isTicket = false;  // an item that pays in place of the price
    bool isKnown = true;    // false: an update has forgotten the price
  };
  Cost cost() const;

  int GetWheelResultIndex(int setResult) const;

  struct Spin {
    int sector = 0;
    bool isFromServer = false;  // the prize: the wheel must not stop where the player would win it
    bool isBought = false;
  };
  // Pays for it. None when the player cannot.
  std::optional<Spin> begin(int setResult, bool payCost);
  int redirect(int sector) const;     // to where the player does not win
  void OnGotResult(bool give) const;  // the server's verdict on its prize

  struct Result {
    int step = 0;
    bool isWon = false;
    bool hasOffer = false;  // the player can buy stars
  };
  Result finish(const Spin& spin);
  void restart();  // after a win

  static bool hasBoughtStars();

  // An offer comes only after so many spins, and never after one was taken.
  int SetShowChanceNeedPlayTimes = 2;
  int buyStarChance = 30;  // percent
  bool dontComeChance = false;

  static Saved<int> starsOf(int configuration);
  static Saved<int> hintSeen(int version);  // the player knows what can pay for a spin

 private:
  int version() const;
  void setLevel(int level) const;
  std::optional<Cost> ticket() const;
  void win() const;
  bool isRefused() const;

  // As the player sees them. An update of the table counts when a wheel is opened the next time.
  BigWheelConfig m_config;
  int m_prize = 0;
  int playtimes = 0;
};
