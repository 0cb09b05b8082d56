#include "leveldata/records/TrapControlData.h"

const Names& names(TrapActiveType) {
  static const Names table(
      {{"距离", TrapActiveType::距离}, {"触发器", TrapActiveType::触发器}}, Names::Stored::Numbers);
  return table;
}

const Record TrapControlData::description =
    Record::of<TrapControlData, PlacedData>("TrapControlData")
        .field("trapId", &TrapControlData::trapId)
        .field("activeType", &TrapControlData::activeType)
        .field("activeDis", &TrapControlData::activeDis)
        .field("attack", &TrapControlData::attack)
        .fieldIf(&TrapControlData::hasTrigger, "colliderCenter", &TrapControlData::colliderCenter)
        .fieldIf(&TrapControlData::hasTrigger, "colliderSize", &TrapControlData::colliderSize)
        .field("interval", &TrapControlData::interval)
        .field("speed", &TrapControlData::speed)
        .field("angle", &TrapControlData::angle)
        .field("accelerate", &TrapControlData::accelerate)
        .field("totalTime", &TrapControlData::totalTime)
        .field("dropTimes", &TrapControlData::dropTimes);
