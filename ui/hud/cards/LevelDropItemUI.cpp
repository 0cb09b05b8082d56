/*
 * Registers the three widgets by name, and has no behaviour.
 */
#include "ui/hud/cards/LevelDropItemUI.h"

const Record LevelDropItemUI::description =
    Record::of<LevelDropItemUI>("LevelDropItemUI").FIELDS(LevelDropItemUI, rlContent, spLogo, labNums);
