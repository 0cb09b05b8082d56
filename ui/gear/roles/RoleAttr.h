// A row of the table "roleAttrs": a role that the player can fight as, with skills, wings and weapons of his own.
#pragma once

#include "core/tables/NumberList.h"
#include "ui/gear/records/FighterRecord.h"

struct EquipmentConfig;

struct RoleAttr final : FighterRecord {
  static const Record description;

  std::string smallLogo;  // a small portrait
  int allStar = 1;        // 1: he belongs to the stars
  int cameraSkillID = 0;  // what he shows on the preview stage

  NumberList skillInfoIds, pkSkillInfoIds;
  int unlockSkillPayConfigId = 0;  // the price of all his skills at once
  NumberList skinIds;              // their items have numbers from 900 on

  LevelValues<float> critValue{',', -1}, critMultipleValue{',', -1};

  // Items.
  int weaponID = 0;       // the first of his three weapons; the others have the next two numbers
  int weaponModelID = 0;  // shows him with the last one
  int wingID = 0;
  int pushPetID = 31;  // the pet that is offered with him

  // Columns that tables of servers have, too.
  std::string prefabName;
  LevelValues<int> bloods{"1,2,3,4,5"};
  int getBlood(int level) const { return bloods.nearest(level, 0); }

  float getCritDataByLevel(int level) const { return critValue.nearest(level); }
  float getCritMutipleByLevel(int level) const { return critMultipleValue.nearest(level); }
  std::string getRoleDesc() const { return desc; }
  int getPushPetID() const { return pushPetID; }
  static int SelectedSkin() { return 0; }  // he has one look
  static void SelectedSkin(int /*skin*/) {}
  int CompareTo(const RoleAttr& other) const { return showIndex - other.showIndex; }

  bool isGetWing() const;
  bool isGetAllSkill() const;

  // The weapon that he carries. When it is a later one, the player gets the earlier ones on their highest levels.
  int getCurWeaponItemID() const;
  int curWeaponID() const { return getCurWeaponItemID(); }
  int getCurWeaponStep() const;  // its stage, from 1 to 3
  void setCurWeaponItemID(int itemID) const;
  std::shared_ptr<EquipmentConfig> getWeaponByItemID() const;  // the first of the three

  void dealSuccess(DealReason reason, int toLevel) override;
  void giveOpenSkills() const;  // those that his level opens
  void Init() const override;

 private:
  void giveSkills() const;
};
