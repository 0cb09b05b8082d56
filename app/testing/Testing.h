// For developers: gives items, changes numbers of the game, writes tables to begin from and reads files of the game. It gets its
// buttons and fields from `RoadEditor`, which shows the object "Testing".
#pragma once

#include "core/items/ItemID.h"
#include "engine/base/Names.h"
#include "engine/scene/Component.h"

class Testing final : public Component {
 public:
  static const Class description;

  ItemID::Id itemId = ItemID::None;
  int value1 = 0, value2 = 0;
  std::string filePath = "testing.txt";

  void AddItem();   // `value2` of `itemId`
  void AddItem2();  // `value2` of the item `value1`
  void ShowItemData();
  void SetGameData();  // the cell `value1` becomes `value2`
  void GetGameData();
  void TestPickUpPet();  // the pet `value2`
  void GiveStar();       // `value2` stars for the level `value1`
  void SetGuidFinish();  // the lesson is over

  // From then on the written table counts, not that of the game.
  void CreatePropPageConfig();
  void CreateDefaultPushConfig();
  void CreateDefaultShopCfg();
  void CreateDefaultVIPMessage();
  void CreateDeafultLevelGiftCfg();
  void CreateDefaultPlayerLevelExpCfg();
  void CreateDefaultRoleAttrConfig();
  void CreateDefaultAdditioniCfg();
  void CreateDefaultPushNoticeConfig();

  void Write();
  void Read();   // a table, scrambled or not
  void Read2();  // a table of roles
  void Read3();  // three numbers, a text and the bytes behind it
};
