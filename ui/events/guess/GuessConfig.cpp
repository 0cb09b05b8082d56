#include "ui/events/guess/GuessConfig.h"

#include "core/items/ItemManager.h"

const Record GuessConfig::description =
    Record::of<GuessConfig>("GuessConfig")
        .field("id", &GuessConfig::id)
        .field("use_itemid", &GuessConfig::use_itemid)
        .field("use_itemnum", &GuessConfig::use_itemnum)
        .field("rewarditem_id", &GuessConfig::rewarditem_id)
        .field("competition_version", &GuessConfig::competition_version)
        .field("imagepath", &GuessConfig::imagepath)
        .field("chances", &GuessConfig::chances)
        .field("fromserver", &GuessConfig::fromserver)
        .field("ifsavestars", &GuessConfig::ifsavestars)
        .field("continue_itemid", &GuessConfig::continue_itemid)
        .field("coutinue_itemnum", &GuessConfig::coutinue_itemnum)
        .field("ifsingle", &GuessConfig::ifsingle);

const Record PaoMaDengColorsConfig::description =
    Record::of<PaoMaDengColorsConfig, LampColour>("PaoMaDengColorsConfig");

const Record GuessBroadCastConfig::description =
    Record::of<GuessBroadCastConfig, BroadCastRow>("GuessBroadCastConfig");

bool GuessConfig::isWonForGood() const {
  return ifsingle == "Y" && ItemManager::instance->GetItem(rewarditem_id)->Count() > 0;
}
