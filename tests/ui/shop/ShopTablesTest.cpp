// Follows every number by which one table names a row of another, from prices to rewards.
#include <regex>

#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"
#include "services/prices/ChargeItem.h"
#include "services/prices/PayConfigManager.h"
#include "tests/support/ServicesTest.h"
#include "ui/events/gifts/BossSystem.h"
#include "ui/events/gifts/CallsManager.h"
#include "ui/events/gifts/RewardTimeManager.h"
#include "ui/events/guess/GuessConfig.h"
#include "ui/events/wheel/BigWheelConfig.h"
#include "ui/gear/bonuses/AdditionItem.h"
#include "ui/hud/cards/CardManager.h"
#include "ui/levelmode/gifts/OnlineManger.h"
#include "ui/levelmode/gifts/Online_Reward_Mananger.h"
#include "ui/levelmode/levels/ModelLevelConfig.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/levelmode/speak/SpeakSystem.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/store/StoreManager.h"
#include "ui/shop/vip/VIPManager.h"

namespace {

struct ShopTablesTest : ServicesTest {
  ShopTablesTest() {
    start();
    PayConfigManager::instance->Initialize();
    VIPManager::instance->Init();
  }

  // Loads the table anew and returns its rows by value, since the table itself ends with this
  // function. The key is the member that holds the number of a row.
  template <class Row>
  static auto rowsOf(const char* name, int Row::*key) {
    ConfigTable<Row> table(name, key);
    table.load();
    return table.rows();
  }
  static std::shared_ptr<PayConfigItem> price(int id) { return PayConfigManager::instance->getPayConfig(id); }
  static bool isItem(int id) { return ItemManager::instance->GetItem(id)->hasCount(); }
  // An empty list is a mistake as well, not just an unknown item or a count of 0.
  static void expectItems(const ItemManager::Items& items, const std::string& who) {
    EXPECT_FALSE(items.empty()) << who;
    for (const auto& item : items)
      EXPECT_TRUE(isItem(item->itemId) && item->Count() > 0) << who << ": " << item->itemId;
  }
  // What the player reads is what the device charges.
  static void expectCharged(int item, int priceId) {
    // Leaves just this helper, before the missing price would be dereferenced; the caller goes on
    // with its next row.
    ASSERT_TRUE(price(priceId)) << item;
    EXPECT_TRUE(PaymentManager::instance->HasChargeInfo(ChargeType::ITEM, item, 1)) << item;
    EXPECT_EQ(price(priceId)->priceInMoney, PaymentManager::instance->FindItemBuyMoney(item, 1)) << item;
    // What is paid with money must not have a price in coins or diamonds too.
    EXPECT_TRUE(price(priceId)->priceInCoin == 0 && price(priceId)->priceInDiamond == 0) << item;
  }
};

// "撤退: 10钻石" and "50000 或者 8元" name what they cost. The words of prices in fragments are free.
TEST_F(ShopTablesTest, APriceReadsAsItIs) {
  static const std::regex number("[0-9.]+");
  for (const auto& row : rowsOf("pay_config", &PayConfigItem::id)) {
    // A price in fragments and the item that serves as fragment come together or not at all.
    EXPECT_EQ(row->priceInFragment > 0, isItem(row->buyInFragmentId)) << row->id;
    // Collected as coins, diamonds, money, so the text has to name them in this order. For "50000
    // 或者 8元" both lists are "50000" and "8".
    std::vector<std::string> asked;
    for (float amount : {float(row->priceInCoin), float(row->priceInDiamond), row->priceInMoney})
      if (amount > 0) asked.push_back(toText(amount));
    if (asked.empty()) continue;
    // Just what follows the last colon is read, so a number in the name of the thing does not
    // count. A text without a colon is read whole.
    std::string price = split(row->desc, ':').back();
    // The iterators point into price and number, which have to outlive them; the vector then holds
    // copies.
    std::vector<std::string> read(std::sregex_token_iterator(price.begin(), price.end(), number), {});
    EXPECT_EQ(read, asked) << row->id << ": " << row->desc;
  }
}

TEST_F(ShopTablesTest, TheStoreTakesWhatItSays) {
  // Both tables have to keep the same rules.
  for (const char* name : {"shopCfg", "shopCfg-vios"}) {
    std::vector<StoreItemModel> rows;
    FileUtil::loadConfig(name, rows);
    auto has = [&](int item, int count) {
      return std::ranges::any_of(
          rows, [=](const auto& row) { return row.itemId == item && row.count == count; });
    };
    for (const auto& row : rows) {
      if (row.itemId == StoreItemModel::kVideo) continue;
      ASSERT_TRUE(PaymentManager::instance->HasChargeInfo(ChargeType::ITEM, row.itemId, row.count))
          << row.desc;
      float money = PaymentManager::instance->FindItemBuyMoney(row.itemId, row.count);
      // Compared as text, so the table must write the amount just as toText does, followed by 元.
      EXPECT_EQ(row.price, toText(money) + "元") << row.desc;
    }
    for (const auto& price : rowsOf("pay_config", &PayConfigItem::id)) {
      // A positive priceInLess is the size of the pack that is offered to a player who has too
      // little. The store must have a pack of exactly that many coins, or of diamonds if the price
      // is not in coins.
      if (price->priceInLess <= 0) continue;
      EXPECT_TRUE(has(price->priceInCoin > 0 ? ItemID::Coin : ItemID::Diamond, price->priceInLess))
          << name << ": " << price->desc;
    }
  }
}

// A fight accepts no props, and nothing is made of fragments.
TEST_F(ShopTablesTest, PrizesAndGiftsCanBeUsed) {
  // Pairs of the giver, for the message, and the item it gives. All tables are gathered first, so
  // that one loop at the end applies the same rule to them.
  std::vector<std::pair<std::string, int>> prizes;
  for (const auto& wheel : rowsOf("BigWheelConfigList", &BigWheelConfig::id))
    prizes.emplace_back("wheel " + toText(wheel->id), wheel->rewarditem_id());
  for (const auto& guess : rowsOf("GuessConfigList", &GuessConfig::id))
    prizes.emplace_back("guess " + toText(guess->id), guess->rewarditem_id);
  for (const auto& envelopes : rowsOf("redpaperAttrs", &RedPaperItem::ID))
    prizes.emplace_back("envelopes " + toText(envelopes->ID), envelopes->rewardID);
  for (const auto& card : rowsOf("cardCfg", &CardItem::id))
    prizes.emplace_back("card " + toText(card->id), card->itemId);
  for (const auto& chest : rowsOf("Online_Reward_Config", &OnlineRewardData::index))
    for (const auto& item : chest->getDoubleRewards())
      prizes.emplace_back("chest " + toText(chest->index), item->itemId);
  // For givers that hand out several items at once.
  auto add = [&](const std::string& giver, const ItemManager::Items& items) {
    for (const auto& item : items) prizes.emplace_back(giver, item->itemId);
  };
  for (int boss = 0; boss < BossSystem::instance->getRewardCount(); ++boss)
    add("boss " + toText(boss), BossSystem::instance->getRewardItem(boss));
  for (const auto& gift : rowsOf("onlineReward", &OnlineConfig::OnlineID))
    add("gift " + toText(gift->OnlineID), gift->gifts());
  // These rows are loaded as a plain list, without a key.
  std::vector<RewardTimeItem> waits;
  FileUtil::loadConfig("RewardTimeAttr", waits);
  for (const RewardTimeItem& wait : waits) add("wait " + toText(wait.time), wait.rewardItems());
  // A freeItemID of -1 means that the bonus has no free item.
  for (const auto& bonus : rowsOf("additionCfg", &AdditionItem::id))
    if (bonus->freeItemID != -1) prizes.emplace_back("bonus " + toText(bonus->id), bonus->freeItemID);
  for (const auto& [game, prize] : prizes) {
    auto item = ItemManager::instance->GetItem(prize);
    EXPECT_TRUE(item->tag != TagString::Prop && item->tag != TagString::Fragment)
        << game << ": " << item->name;
  }
}

TEST_F(ShopTablesTest, WhateverIsNamedIsThere) {
  for (int id : {ModelLevelConfig::physicPayConfigId, ModelLevelConfig::endLessPayConfigId, 100, 101})
    EXPECT_TRUE(price(id) && price(id)->priceInCoin + price(id)->priceInDiamond > 0) << id;
  // A price of 0 means that the item has no row in the price table.
  for (const auto& item : ItemManager::instance->getItems())
    EXPECT_TRUE(item->price == 0 || price(item->price)) << item->name;

  // Levels count from 1, and the highest is included.
  for (int level = 1; level <= VIPManager::instance->getMaxLevel(); ++level) {
    auto row = VIPManager::instance->getMessage(level);
    expectCharged(ItemID::VIP, row->unlock);
    // Every level is compared with the one price of the VIP item, so they must share the same
    // unlock row.
    EXPECT_EQ(ItemManager::instance->GetItem(ItemID::VIP)->price, row->unlock) << "one panel shows that one";
    expectItems(row->getRewards(), row->vipName);
    EXPECT_TRUE(isItem(row->bindItemId)) << row->vipName;
  }
  for (const auto& data : PackageManager::instance->IData()) {
    // A cast to a reference throws for a row of another type, so such a row fails the test instead
    // of being left out.
    auto& package = dynamic_cast<const PackageConfigUI&>(*data);
    expectCharged(package.itemID, package.getPayConfigIDUnlock());
    for (int gift : package.getGiftItemID()) EXPECT_TRUE(isItem(gift)) << package.itemID;
  }
  for (const auto& level : rowsOf("ModelLevelData", &ModelLevelMessage::levelID)) {
    // These rows come straight from the table, so their rewards are worked out here before they
    // are read.
    level->analyzeData();
    // A level may have no groups, but a group without items fails in expectItems.
    for (const auto* groups : {&level->getStarReward(), &level->getVIPReward()})
      for (const auto& group : *groups) expectItems(group, fmt::format("level {}", level->levelID));
  }
  for (const auto& bonus : rowsOf("additionCfg", &AdditionItem::id))
    EXPECT_TRUE(bonus->freeItemID == -1 || isItem(bonus->freeItemID)) << bonus->id;
  for (const auto& charged : rowsOf("item_charge", &ChargeItem::id))
    for (const auto& [item, count, point] : charged->content) {
      EXPECT_TRUE(isItem(item) && count > 0) << charged->id << ": " << item;
      // A point of 0 means that there is nothing to look up for this entry.
      EXPECT_TRUE(point == 0 || PaymentManager::instance->getChargeItem(point))
          << charged->id << ": " << point;
    }
  // Must come before the loop, which takes just the ID from the row and the lines from the record
  // that SpeakSystem holds.
  SpeakSystem::instance->Initialize();
  for (const auto& script : rowsOf("speakModelLevels", &SpeakModelLevel::ID))
    for (int line : SpeakSystem::instance->getSpeakModelLevel(script->ID)->speaksList)
      EXPECT_TRUE(SpeakSystem::instance->getSpeakItem(line)) << script->ID << ": " << line;
}

}  // namespace
