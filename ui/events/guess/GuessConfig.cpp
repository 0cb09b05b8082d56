/*
 * The columns of the three tables are bound to their fields here, and a prize is checked against
 * what the player already has.
 */
#include "ui/events/guess/GuessConfig.h"

#include "core/items/ItemManager.h"

const Record GuessConfig::description =
    Record::of<GuessConfig>("GuessConfig")
        .FIELDS(GuessConfig, id, use_itemid, use_itemnum, rewarditem_id, competition_version, imagepath,
                chances, fromserver, ifsavestars, continue_itemid, coutinue_itemnum, ifsingle);

const Record PaoMaDengColorsConfig::description =
    Record::of<PaoMaDengColorsConfig, LampColour>("PaoMaDengColorsConfig");

const Record GuessBroadCastConfig::description =
    Record::of<GuessBroadCastConfig, BroadCastRow>("GuessBroadCastConfig");

bool GuessConfig::isWonForGood() const {
  // A prize without the exact "Y" can be won again, however many the player has.
  return ifsingle == "Y" && ItemManager::instance->GetItem(rewarditem_id)->Count() > 0;
}
