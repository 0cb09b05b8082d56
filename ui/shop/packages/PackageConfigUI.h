// A row of the table "PackageAttr": a bundle of things that the player buys once.
#pragma once

#include "core/items/IPayData.h"
#include "core/tables/LevelValues.h"
#include "engine/base/Record.h"

// The items of the bundles that code asks for by name. There are others.
enum class TypePackage {
  人物礼包 = 120,
  翅膀礼包 = 121,
  宠物礼包 = 122,
  套装礼包 = 123,
  超值优惠礼包 = 126,
  dime礼包 = 128,
  cent礼包 = 129,
  视频礼包 = 9999,
};

struct PackageConfigUI : IPayData {
  static const Record description;

  int itemID = 0;
  LevelValues<int> GiftItemID, GiftItemCount, GiftLevel;  // equally long
  int unlockPayID = 0;

  const std::vector<int>& getGiftItemID() const { return GiftItemID.values(); }
  const std::vector<int>& getGiftItemCount() const { return GiftItemCount.values(); }
  const std::vector<int>& getGiftItemLevel() const { return GiftLevel.values(); }

  // What the server makes of offers.
  static bool s_isShowSpecialText();   // they have the words for whoever reviews the game
  static bool s_isBigButton();         // a press beside the buy button counts as well
  static bool s_isShowDoubleWindow();  // a second offer may follow one that was declined

  void check() const;  // throws for lists that do not fit together

  std::shared_ptr<Item> Iitem() const override;
  void dealSuccess(DealReason reason, int toLevel) override;
  void restore() const;  // the player has paid for it before
  int getPayConfigIDUnlock() const override { return unlockPayID; }
  int getMaxLevel() const override { return 1; }
  int getMinLevel() const override { return 1; }
  int getRebornMaxCount() const override { return 0; }
  bool isGet() const override;  // it was bought, or the player owns all that is in it

  // It can only be unlocked.
  int getPayConfigIDUpgradeByLevel(int) const override { return -1; }
  int getPayConfigIDQuickReborn() const override { return -1; }
  int getPayConfigIDQuickUpgrade() const override { return -1; }

 private:
  std::string giveAll(std::string_view word) const;
  void use() const;
};
