// The names by which graphs say how a hit throws the hero.
#pragma once

#include "engine/base/Names.h"
#include "engine/scene/Object.h"
#include "game/hero/control/PlayerControl.h"

const Names& names(HurtType);
