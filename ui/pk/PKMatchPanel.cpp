/*
 * Describes the search panel by name and exposes its `matchText` field.
 */
#include "ui/pk/PKMatchPanel.h"

#include "engine/scene/Class.h"

const Class PKMatchPanel::description =
    Class::of<PKMatchPanel>("PKMatchPanel").field("matchText", &PKMatchPanel::matchText);
