// The weapons of all roles. Which one a role carries, the role knows.
#pragma once

#include "ui/gear/records/RecordManager.h"
#include "ui/gear/weapons/EquipmentConfig.h"

class EquipmentManage final : public RecordManager<EquipmentConfig> {
 public:
  static inline Lazy<EquipmentManage> instance;
  EquipmentManage();
  void loadEquipmentAttrs() { Initialize(); }

  std::shared_ptr<EquipmentConfig> getEquipmentByItemID(int id) const { return records.find(id); }
  std::shared_ptr<EquipmentConfig> getEquipmentByIndex(int i) const { return records.find(kFirst + i); }
  int getEquipmentOrder(int id) const { return id - kFirst; }
  // What is heard when the line of weapons that begins with this one is shown: the sound of its last one.
  static int soundOfLine(int firstWeapon) { return firstWeapon - kFirst + 2; }
  int getEquipmentCount() const { return count(); }
  std::vector<int> pages() const;  // from 1 on, for their index is that of their role
  // The next one of its line; the last one itself.
  std::shared_ptr<EquipmentConfig> getNextEquipmentItemID(
      const std::shared_ptr<EquipmentConfig>& weapon) const;

  int getCurEquipmentItemID() const { return ICurrentID(); }  // the one chosen on the panel, -1 for none
  void setCurEquipmentItemID(int id) { setICurrentID(id); }

  // The steps that the player has done on the weapon's present level, from 1 on.
  int getEquipmentUpgradeCount(int id) const;
  void setEquipmentUpgardeCount(int id, int n) const;

  int getCurEquipmentForShow() const;  // one that the player could buy, or else make stronger
  bool isAllEquip() const;
  bool isAllMaxLevel() const;

  // Whether the player can have one, or make it stronger, without real money.
  bool isBuyVailable() const;
  bool isUpgradeVailable(const EquipmentConfig& weapon) const;

  int FindEquipmentOwner(int id) const;
  int getEquipmentStream(int /*role*/) const { return 0; }
  int getEquipmentItemID(int /*role*/) const { return -1; }
  int getEquipmentItemIDTeach(int /*role*/) const { return -1; }
  std::vector<int> getNotBuyList() const { return {}; }

 private:
  static constexpr int kFirst = 850;    // the item of the first weapon
  static constexpr int kHighLevel = 5;  // counts as the highest one, whatever the table says
};
