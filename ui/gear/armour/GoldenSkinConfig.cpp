#include "ui/gear/armour/GoldenSkinConfig.h"

const Record GoldenSkinConfig::description =
    Record::of<GoldenSkinConfig, FighterRecord>("GoldenSkinConfig")
        .field("SkinIcon", &GoldenSkinConfig::SkinIcon)
        .field("title", &GoldenSkinConfig::title)
        .field("WingModeID", &GoldenSkinConfig::WingModeID);

GoldenSkinConfig::GoldenSkinConfig() {
  bloodMax = 7800;
  attackMax = 198;
  defenseMax = 354;
}
