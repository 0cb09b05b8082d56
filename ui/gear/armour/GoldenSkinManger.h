// The golden armours of all roles.
#pragma once

#include "ui/gear/armour/GoldenSkinConfig.h"
#include "ui/gear/records/RecordManager.h"

class GoldenSkinManger final : public RecordManager<GoldenSkinConfig> {
 public:
  static inline Lazy<GoldenSkinManger> instance;
  GoldenSkinManger();

  std::shared_ptr<GoldenSkinConfig> getSkinAttrsByItemID(int id) const { return records.find(id); }
  // By the `showIndex` of the role.
  std::shared_ptr<GoldenSkinConfig> getSkinAttrsByItemIDByIndex(int showIndex) const;
  std::shared_ptr<GoldenSkinConfig> getSkinbyShowIndex(int showIndex) const {
    return getSkinAttrsByItemIDByIndex(showIndex);
  }
  int getSkinCount() const { return count(); }

  int getCurSkinItemID() const { return ICurrentID(); }
  void setCurSkinItemID(int id) { setICurrentID(id); }

  // Whether the game shows golden armour at all: the server says so, or the player owns one.
  static bool s_isShowGoldSkin();

  int getRedPaperAbility() const;
  static int PlayerSingleRoundCoinAdd() { return 0; }
  static int PlayerUserPropTimeAdd() { return 0; }
};
