// Who leads the hero when the player does not. There is one at a time: whoever stands further down in `Leader` takes him from
// all above, and whoever has lost him gives nothing back. When nobody is left, the player leads him again.
//
//   if (!hero.lead.take(Leader::Ram, hero, [this] { letGo(); })) return;   // somebody stronger leads him
//   ...
//   if (hero.lead.giveBack(Leader::Ram, hero)) hero.playerAction->SetState(ActionState::None);
//
// Whoever only makes him stand and look on, such as a dialogue, waits below the others until it is over.
#pragma once

#include "engine/base/Function.h"
#include "engine/base/Recycled.h"
#include "engine/base/Ref.h"

class Component;
class PlayerControl;

enum class Leader {
  Dialogue,
  Skill,     // his own, or that of his pet
  Finisher,  // an enemy directs him
  Ram,       // an enemy takes him along
  Offer,
  Shot,  // a camera shows something else
  Ride,
  Jump,
  NextRoad,
  Entrance,  // he has his part in a scene of a boss
  Death,     // until he is up again
  Victory,
  Contest,  // he stands on his ship, from the first frame to the last
};

class HeroLead {
 public:
  explicit HeroLead(PlayerControl& hero) : m_hero(hero) {}

  // False when somebody stronger leads him. `lost` is called when somebody stronger takes him.
  bool take(Leader leader, Component& who, Function<void()> lost = {});
  // Whether he had him until now.
  bool giveBack(Leader leader, Component& who);

  bool isTaken() const { return strongest() >= 0; }
  bool isTakenBy(Leader leader) const;
  bool isFreeFor(Leader leader) const { return strongest() <= int(leader); }
  bool hasButtons() const;      // the player's buttons reach him
  bool isOffTheGround() const;  // something carries him, or he jumps

 private:
  struct Holder {
    Leader leader;
    Ref<Component> who;
    Function<void()> lost;
    bool leads() const;
  };
  int strongest() const;  // -1 for the player
  void takeFrom(Leader stronger);
  void straighten(Leader after);

  PlayerControl& m_hero;
  RecycledList<Holder> m_holders;
};
