/*
 * Makes the numbers of a blow known by name as a record.
 */
#include "app/arena/figures/Blow.h"

const Record Blow::description =
    Record::of<Blow>("Blow")
        .field("damage", &Blow::damage)
        .field("push", &Blow::push)
        .field("lift", &Blow::lift)
        .field("weight", &Blow::weight);
