// The roles, and the one whom the player has chosen.
#pragma once

#include "core/items/ItemID.h"
#include "engine/base/Ref.h"
#include "ui/gear/records/RecordManager.h"
#include "ui/gear/roles/RoleAttr.h"

class Object;

class RoleManager final : public RecordManager<RoleAttr> {
 public:
  static inline Lazy<RoleManager> instance;
  RoleManager();

  // Each answers none when there is no such role.
  std::shared_ptr<RoleAttr> getRoleAttr(int id) const;  // by his item, or by his number from 0 on
  std::shared_ptr<RoleAttr> getRoleAttrsByItemID(int itemID) const { return records.find(itemID); }
  std::shared_ptr<RoleAttr> getRoleAttrsByItemIDByIndex(int showIndex) const;
  std::shared_ptr<RoleAttr> getRolesbyShowIndex(int showIndex) const {
    return getRoleAttrsByItemIDByIndex(showIndex);
  }
  std::shared_ptr<Item> getRolebyShowIndex(int showIndex) const;
  std::shared_ptr<RoleAttr> getRoleAttrsByWeaponID(int weaponID) const;
  std::shared_ptr<RoleAttr> getRoleAttrsByWeaponModelID(int weaponModelID) const;
  const ConfigTable<RoleAttr>::Rows& GetRoleAttrs() const { return records.rows(); }
  int getRoleCount() const { return count(); }
  static int getOldRoleID(int id) {
    return id < ItemID::Role1 ? id : id - ItemID::Role1;
  }  // his number from 0 on

  int curRoleID() const { return ICurrentID(); }
  int getCurRoleItemID() const { return ICurrentID(); }
  void setCurRoleItemID(int itemID) { setICurrentID(itemID); }
  // The role himself, and the one who is in a run. When an update has taken him away, it is the first one.
  std::shared_ptr<RoleAttr> current() const { return orFirst(curRoleID()); }
  std::shared_ptr<RoleAttr> fighting() const;

  bool isAllRoleGot() const;
  bool isAllStarPackage() const;  // all stars but the first role, whom everybody has
  int getAllStarCount() const;
  int getUnlockRoleID() const;  // somebody whom the player does not own, else one whom he does not play
  void UnlockAllRole() const;

  int findSkinOwner(int skinId, int& index) const;  // -1 when nobody has it
  bool isAllSkinGot(int roleId) const;
  static int getSkinIDWithRoleID(int /*roleId*/) { return 0; }
  static int getNewSkinID() { return 0; }

  static Ref<Object> getRoleGiftModel();  // a new one

  // What roles add to a run.
  bool PlayerResurrectAdd(int resurrectCount) const;  // whether he may come back to life once more
  float PlayerRideSharkTimeAdd();
  int getRedPaperAbility() const;
  static float PlayerScoreAdd() { return 0; }
  static float PlayerItemDropAdd() { return 0; }
  static float PlayerSingleRoundCoinAdd() { return 0; }
  static float PlayerUserPropTimeAdd() { return 0; }

 private:
  std::shared_ptr<RoleAttr> orFirst(int itemID) const;
};
