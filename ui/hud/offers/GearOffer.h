// Which gear is offered to a hero: what would help him most when he has fallen or lost, and anything when he has won.
#pragma once

#include <memory>
#include <vector>

#include "ui/hud/offers/PushManager.h"

struct IPayData;

namespace GearOffer {

using Thing = std::shared_ptr<IPayData>;

Thing afterDeath();
std::vector<Thing> afterVictory();                 // all that can still become better
Thing afterDefeat(PushManager::PushType atDeath);  // of another kind than what was offered when he died
PushManager::PushType kindOf(const IPayData& thing);

}  // namespace GearOffer
