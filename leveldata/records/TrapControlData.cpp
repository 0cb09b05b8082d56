/*
 * Names the ways in which a trap starts and lists its stored fields on top of those of PlacedData.
 * The two collider fields are tied to hasTrigger, which reads activeType, listed before them.
 */
#include "leveldata/records/TrapControlData.h"

const Names& names(TrapActiveType) {
  static const Names table(
      {{"距离", TrapActiveType::距离}, {"触发器", TrapActiveType::触发器}}, Names::Stored::Numbers);
  return table;
}

const Record TrapControlData::description =
    Record::of<TrapControlData, PlacedData>("TrapControlData")
        .FIELDS(TrapControlData, trapId, activeType, activeDis, attack)
        .fieldIf(&TrapControlData::hasTrigger, "colliderCenter", &TrapControlData::colliderCenter)
        .fieldIf(&TrapControlData::hasTrigger, "colliderSize", &TrapControlData::colliderSize)
        .FIELDS(TrapControlData, interval, speed, angle, accelerate, totalTime, dropTimes);
