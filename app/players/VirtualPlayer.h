// Plays instead of a person, so that fights can be tried out by the hundred.
#pragma once

#include <deque>

#include "app/players/Attention.h"
#include "app/players/Controls.h"
#include "app/players/Duellist.h"
#include "app/players/Pace.h"
#include "app/players/Reaction.h"
#include "app/players/RollKeys.h"
#include "app/players/TrapWatch.h"
#include "app/players/Tricks.h"
#include "engine/base/Names.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class VirtualPlayer final : public Component {
 public:
  static const Class description;
  static inline Singleton<VirtualPlayer> instance;

  enum class Kind {
    Idler,     // walks to the first enemies and stands there
    Masher,    // goes for the nearest one and strikes, whatever happens
    Careless,  // the same, but rolls away from every second blow
    Fighter,   // the same, but misses few of them
  };
  Kind kind = Kind::Fighter;

  static void begin(Kind kind, bool hasFingers = false);  // until `end`, also in other scenes
  static void end();                                      // and logs how he has fared

  float worstMoment() const { return m_worst; }  // the share of his health that he has lost within one second
  const Pace& pace() const { return m_pace; }

  void onFrame() override;
  void onDestroyed() override;

 private:
  // What can be seen of a fight, as places along the road. People need a moment before they act on it.
  struct Sight {
    struct Threat {
      float from, to;  // where a blow or an arrow will strike soon
      bool reaches(float place) const { return std::min(from, to) < place && place < std::max(from, to); }
    };
    RecycledList<Threat> threats;
    RecycledList<Threat> closed;  // by traps, to whoever walks
    Tricks tricks;
    bool hasTarget = false;
    float target = 0;  // the nearest enemy or chest

    int threatsAt(float place) const;
    bool isClosed(float place) const;
  };
  Sight look();
  void learn();
  void decline();
  void act(const Sight& sight);
  bool meetsTrick(const Sight& sight);
  void fight(const Sight& sight, bool mayWalk = true);
  void roll(float direction);
  void strike(bool wants);
  void watchHealth();

  Controls m_controls;
  Duellist m_duellist;
  TrapWatch m_traps;
  Reaction<Sight> m_reaction{0.3f};  // seconds
  RollKeys m_roll{0.34f};            // seconds
  Attention m_danger, m_fire, m_shield;
  float m_look = 0;         // seconds for which he has looked at an offer
  float m_untilStrike = 0;  // seconds
  float m_time = 0;         // seconds of the fight
  int m_health = 0, m_hurts = 0, m_lost = 0;
  struct Hurt {
    float time;
    int lost;
  };
  std::deque<Hurt, Recycling<Hurt>> m_latest;
  float m_worst = 0;
  Pace m_pace;
};
const Names& names(VirtualPlayer::Kind);
