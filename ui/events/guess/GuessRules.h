// Guess-the-size: what a guess costs, whether it is right, and what the player gets. The panel shows it.
//
//   rules.open();                                   // the prize that the manager has chosen
//   if (rules.canGuess()) show(rules.guess());
//
// Each right guess wins a star, and the last star the prize. After a wrong one the player pays to go on with the stars that he has.
// It does not matter whether he says big or small.
#pragma once

#include "ui/events/guess/GuessConfig.h"

enum class GuessResult { Win, Lose, BigWin };

class GuessRules {
 public:
  void open();

  const GuessConfig& config() const { return m_config; }
  int curlevel() const { return m_stars; }  // stars won so far
  int stars() const { return m_config.stars(); }
  bool canGuess() const;  // there is a star left to win, and the player can pay for it
  GuessResult guess();
  bool isRight() const;  // draws whether the next guess is

  bool mustPay() const;  // he lost his last guess, perhaps yesterday
  bool canContinue() const;
  bool payToContinue();  // false when he cannot

 private:
  GuessConfig m_config;
  int m_stars = 0;
};
