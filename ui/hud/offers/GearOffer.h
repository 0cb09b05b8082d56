// Which gear is offered to a hero who has fallen or lost: what would help him most.
#pragma once

#include <memory>

#include "ui/hud/offers/PushManager.h"

struct IPayData;

namespace GearOffer {

using Thing = std::shared_ptr<IPayData>;

Thing afterDeath();
Thing afterDefeat(PushManager::PushType atDeath);  // of another kind than what was offered when he died
PushManager::PushType kindOf(const IPayData& thing);

}  // namespace GearOffer
