/*
 * Adds three fields to those of FighterRecord and replaces the maximums that the base constructor
 * leaves.
 */
#include "ui/gear/armour/GoldenSkinConfig.h"

const Record GoldenSkinConfig::description =
    Record::of<GoldenSkinConfig, FighterRecord>("GoldenSkinConfig")
        .FIELDS(GoldenSkinConfig, SkinIcon, title, WingModeID);

GoldenSkinConfig::GoldenSkinConfig() {
  bloodMax = 7800;
  attackMax = 198;
  defenseMax = 354;
}
