/*
 * Loads the riders' table into a single component that survives changes of scene.
 */
#include "game/riders/DriverManager.h"

#include "core/tables/FileUtil.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Record DriverConfigInfo::description =
    Record::of<DriverConfigInfo>("DriverConfigInfo")
        .FIELDS(DriverConfigInfo, driverId, driverSkillType, skillCDTime, skillDuration, driverName,
                driverDescrption, isCanUseSkill);

const Class DriverManager::description = Class::of<DriverManager>("DriverManager");

void DriverManager::onCreated() {
  // A second copy must go before it takes `instance` or reads the table again.
  if (instance) return object().destroy();
  instance = this;
  object().keepAcrossScenes();
  init();
}

void DriverManager::init() {
  FileUtil::loadConfig("DriverConfig", driverConfigList);
}
