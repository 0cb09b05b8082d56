// The wings of all roles.
#pragma once

#include "ui/gear/records/RecordManager.h"
#include "ui/gear/wings/WingConfig.h"

// Holds the records of the table "wingAttrs" and the id of the current wings, stored under
// "wing_currents_id". Wings can be found by their own item id or by the showIndex of their role,
// two different numbers that must not be mixed up.
class WingManger final : public RecordManager<WingConfig> {
 public:
  static inline Lazy<WingManger> instance;
  WingManger() : RecordManager("wingAttrs", {"wing_currents_id", Store::Plain, 4000}) {
    records.complaint = "加载翅膀配置文件出错";
  }

  std::shared_ptr<WingConfig> getWingAttrsByItemID(int id) const { return records.find(id); }
  // By the `showIndex` of the role.
  std::shared_ptr<WingConfig> getWingAttrsByItemIDByIndex(int showIndex) const {
    return records.findBy(&WingConfig::showIndex, showIndex);
  }
  int getWingCount() const { return count(); }

  int curWingID() const { return ICurrentID(); }
  void setCurWingID(int id) { setICurrentID(id); }
};
