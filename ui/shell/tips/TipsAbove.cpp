/*
 * Registers the component with its `height`, which the layout can fill.
 */
#include "ui/shell/tips/TipsAbove.h"

#include "engine/scene/Class.h"

const Class TipsAbove::description = Class::of<TipsAbove>("TipsAbove").field("height", &TipsAbove::height);
