/*
 * Registers the component's class description under the name GameRunEnergyUI.
 */
#include "ui/hud/run/GameRunEnergyUI.h"

#include "engine/scene/Class.h"

const Class GameRunEnergyUI::description = Class::of<GameRunEnergyUI>("GameRunEnergyUI");
