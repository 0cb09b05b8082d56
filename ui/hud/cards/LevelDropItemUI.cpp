#include "ui/hud/cards/LevelDropItemUI.h"

const Record LevelDropItemUI::description =
    Record::of<LevelDropItemUI>("LevelDropItemUI")
        .field("rlContent", &LevelDropItemUI::rlContent)
        .field("spLogo", &LevelDropItemUI::spLogo)
        .field("labNums", &LevelDropItemUI::labNums);
