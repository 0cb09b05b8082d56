/*
 * Registers the component by name, with its one position field.
 */
#include "game/run/scenery/DeadTrigger.h"

#include "engine/scene/Class.h"

const Class DeadTrigger::description =
    Class::of<DeadTrigger>("DeadTrigger").field("resurrectPosition", &DeadTrigger::resurrectPosition);
