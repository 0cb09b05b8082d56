// What each rider can do. The table is read once, and lasts as long as the game.
#pragma once

#include "engine/base/Names.h"
#include "engine/base/Record.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

enum class DriverSkillType {
  SPEED_UP = 1,
  OBSTACLE_TO_GOLD,
  CLEAN_OBSTACLE,
  MAGNET,
  GOON_WHEN_DIED,
  FLY,
  DOUBLE_GOLD,
};

// A row of the table "DriverConfig".
struct DriverConfigInfo {
  static const Record description;

  int driverId = 0;                          // the rider, from 0 on
  int driverSkillType = 0;                   // a `DriverSkillType`
  int skillCDTime = 10, skillDuration = 10;  // seconds
  std::string driverName = "-", driverDescrption = "-";
  bool isCanUseSkill = true;
};

class DriverManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<DriverManager> instance;

  std::vector<DriverConfigInfo> driverConfigList;

  void onCreated() override;

 private:
  void init();
};
