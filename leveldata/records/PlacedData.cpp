#include "leveldata/records/PlacedData.h"

const Record PlacedData::description = Record::of<PlacedData>("PlacedData")
                                           .field("localPosition", &PlacedData::localPosition)
                                           .field("localRotation", &PlacedData::localRotation)
                                           .field("localScale", &PlacedData::localScale);
