// Plays fishing contests. Play scripts have these words for it, which write what comes out:
//
//   contests 50            with all that a player may do, up to leaving at any moment. No coin is ever lost or made
//   fishers 1301 10        so many contests for each level of that ship: what a fisher earns in a minute, and when he has his first
//                          fish; and the same for one who has learned which shots pay
#pragma once

#include <string>
#include <vector>

class Contests {
 public:
  void playAtRandom(int count);
  void measureFishers(int ship, int count);

 private:
  static void enter(int shipItemID);
  struct Catch {
    int coins = 0;          // that he has earned
    int spent = 0;          // on shots
    float firstAfter = 60;  // seconds until his first fish
  };
  static Catch fishFor(int shipItemID, bool isClever);
  static void measure(int ship, int level, bool isClever, int count);

  void act();
  void watch();
  static int caught();
  void fail(const std::string& what) const;

  int m_total = 0, m_caught = 0;  // coins: all that the player has, and what his fish have brought
  std::vector<int> m_prices;      // that he could pay before this step
  std::string m_last;             // what he has done last
};
