/*
 * Registers the two introduction panels on top of IptvPanel; their behaviour sits in the
 * Introduction template.
 */
#include "ui/hud/run/Introductions.h"

const Class GameRunEndlessIntrodution::description =
    Class::of<GameRunEndlessIntrodution, IptvPanel>("GameRunEndlessIntrodution");
const Class GameRunShootIntrodution::description =
    Class::of<GameRunShootIntrodution, IptvPanel>("GameRunShootIntrodution");
