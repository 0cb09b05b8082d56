// The way into the fishing contest, wherever it begins. The coins are taken from the player before:
//
//   ShipManager::instance->initFishCoin(PayPosCustom::活动界面);
//   FishingRun::start(ShipConfig::kFree);
//
// Play scripts have the word "start contest" for it.
#pragma once

namespace FishingRun {

void start(int shipItemID);

}  // namespace FishingRun
