// Looks for presses that do nothing. Somebody goes about in the game at random. Wherever he is, he tries out buttons in copies of the
// game: half a second after a press, it has to look different from a copy in which nobody has pressed.
//
// A game that is drawn cannot be copied. There he only goes the same way again, and `--shots` brings a picture of each step.
//
// Play scripts have these words for it:
//
//   try buttons 40     from the panel on that is shown. Other ways come with --seed
//   buttons work       at the end: fails with all that was found
#pragma once

#include <map>
#include <string>

#include "app/players/Buttons.h"

class UselessPresses {
 public:
  void search(int steps);  // from any panel on; it goes on after a finding
  void tell() const;       // throws with all findings, if there are any

 private:
  struct Count {
    int tries = 0, useless = 0;  // in copies
    int presses = 0;             // on his way
    int first = 0;               // the step at which one did nothing
  };

  std::vector<ButtonInReach> choose();
  void tryOut(const std::vector<ButtonInReach>& buttons);
  void goOn();
  Count& countOf(const Button& button);

  std::map<std::string, Count> m_buttons;  // by their paths
  int m_steps = 0;
  bool m_usesKeys = false;
};
