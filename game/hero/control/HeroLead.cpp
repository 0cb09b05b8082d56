#include "game/hero/control/HeroLead.h"

#include "engine/scene/Component.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/control/PlayerControl.h"

namespace {

bool onlyHoldsHim(Leader leader) {
  return leader == Leader::Dialogue || leader == Leader::Offer || leader == Leader::Shot;
}

}  // namespace

bool HeroLead::take(Leader leader, Component& who, Function<void()> lost) {
  giveBack(leader, who);
  std::erase_if(m_holders, [](const Holder& holder) { return !holder.leads(); });
  bool isLed = isFreeFor(leader);
  if (!isLed && !onlyHoldsHim(leader)) return false;
  if (isLed) takeFrom(leader);
  m_holders.push_back({leader, who, std::move(lost)});
  if (isLed && (leader == Leader::Dialogue || leader == Leader::Shot)) m_hero.halt();
  return isLed;
}

// Each of them is out of the list before he hears of it, so he cannot give the hero back any more.
void HeroLead::takeFrom(Leader stronger) {
  auto loses = [stronger](const Holder& holder) {
    return holder.leader <= stronger && (holder.lost || !onlyHoldsHim(holder.leader));
  };
  for (;;) {
    auto found = std::ranges::find_if(m_holders, loses);
    if (found == m_holders.end()) return;
    Holder loser = std::move(*found);
    m_holders.erase(found);
    if (loser.lost && loser.who) loser.lost();
    if (!onlyHoldsHim(loser.leader) && m_hero.characterModelCtrl)
      m_hero.playerAction->SetState(ActionState::None);
    straighten(loser.leader);
  }
}

bool HeroLead::giveBack(Leader leader, Component& who) {
  bool had = std::erase_if(
      m_holders, [&](const Holder& holder) { return holder.leader == leader && holder.who == Ref(who); });
  if (had) straighten(leader);
  return had;
}

// Carts lean and bosses turn him round, but the player's buttons lead along the road.
void HeroLead::straighten(Leader after) {
  if (!m_hero.playerAction || m_hero.playerAction->isBounceToBoss) return;
  if (after == Leader::Ride || after == Leader::Entrance) m_hero.trans->setRotation(Quat::none());
  m_hero.FixDir();
}

// Whoever is gone, or was switched off, leads nobody.
bool HeroLead::Holder::leads() const {
  return who && who->object().isActive();
}

int HeroLead::strongest() const {
  int strongest = -1;
  for (const Holder& holder : m_holders)
    if (holder.leads()) strongest = std::max(strongest, int(holder.leader));
  return strongest;
}

bool HeroLead::isTakenBy(Leader leader) const {
  return std::ranges::any_of(
      m_holders, [leader](const Holder& holder) { return holder.leads() && holder.leader == leader; });
}

// Skills say themselves whether he can walk.
bool HeroLead::hasButtons() const {
  return std::ranges::none_of(
      m_holders, [](const Holder& holder) { return holder.leads() && holder.leader != Leader::Skill; });
}

bool HeroLead::isOffTheGround() const {
  return isTakenBy(Leader::Ride) || isTakenBy(Leader::Jump) || isTakenBy(Leader::Entrance);
}
