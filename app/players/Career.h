// The life of a new player: he plays the level that the start button offers, again and again. What he has earned he spends on
// gear: all of it after each fight, or only when one was lost or just won.
//
//   Career career(VirtualPlayer::Kind::Fighter, 1, Career::Shops::AfterEachFight);
//   while (Career::level() < 12) career.fight();
#pragma once

#include <string>
#include <vector>

#include "app/players/VirtualPlayer.h"

class Career {
 public:
  enum class Shops { AfterHardFights, AfterEachFight };
  Career(VirtualPlayer::Kind kind, unsigned seed, Shops shops = Shops::AfterHardFights);
  ~Career();
  Career(const Career&) = delete;
  Career& operator=(const Career&) = delete;

  struct Fight {
    int level = 0, power = 0;  // the fighting power as panels show it
    bool isVictory = false;
    bool hasRevived = false;        // once in his life he goes on for nothing
    float seconds = 0, health = 0;  // percents that are left
    float worst = 0;                // percents that were lost within one second
    Pace pace;
    std::string defeat;             // what has ended it, or a life in it
    float fall = 0;                 // seconds from half of his health to that end
    std::vector<std::string> gear;  // that he has bought after it

    bool wasHard() const;
  };
  Fight fight();
  static int level();  // the last one that he has won

 private:
  void play(Fight& fight) const;
  static bool revive();
  static void leave(bool isVictory);
  std::vector<std::string> shop() const;

  VirtualPlayer::Kind m_kind;
  Shops m_shops;
};
