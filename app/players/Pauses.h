// Searches what goes on behind a pause. At moments of a fight it plays on in two copies of the game: one pauses for some seconds, the
// other only for a moment. What then differs between them went on meanwhile, hidden times included.
//
// Play scripts have these words for it, which fail with all that was found:
//
//   pauses 40                in a fight, while a virtual player fights
//   pauses everywhere 40     in the menu: as many in each kind of fight. Others come with --seed
#pragma once

#include <map>
#include <string>

#include "app/players/SceneLook.h"

class Pauses {
 public:
  void look(int moments);  // fewer when the fight ends
  void lookEverywhere(int moments);
  std::string findings() const;  // one line for all of a kind, the most frequent first

 private:
  struct Finding {
    int times = 0;
    std::string example;
  };
  void lookNow();
  void compare(const SceneLook& before, const std::string& paused, const std::string& other);
  bool compare(const std::string& when, const SceneLook& before, const SceneLook::Values& seen,
               const SceneLook::Values& expected);
  void note(const std::string& kind, const std::string& example);

  std::map<std::string, Finding> m_findings;
  int m_moments = 0;
  std::string m_fight, m_reason;  // of the latest pause
};
