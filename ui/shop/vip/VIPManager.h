// The player's VIP level, which is the count of an item, and what each level brings.
#pragma once

#include "core/items/IPayData.h"
#include "core/items/ItemManager.h"
#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"

// A row of the table "VipCfg". It can only be unlocked.
struct VipMessage : IPayData {
  static const Record description;

  int level = 0;
  std::string rewards = "1_2";  // of each day
  std::string vipName = "钻石VIP";
  int additionId = 1;                       // the bonus of a VIP
  int bindItemId = 100, bindItemLevel = 1;  // comes with the level
  int timeToRefresh = 100;
  int unlock = 0;  // the price

  ItemManager::Items getRewards() const { return ItemManager::instance->CloneItems(rewards); }

  std::shared_ptr<Item> Iitem() const override;
  void dealSuccess(DealReason reason, int toLevel) override;
  int getPayConfigIDUnlock() const override { return unlock; }
  int getPayConfigIDUpgradeByLevel(int) const override { return -1; }
  int getPayConfigIDQuickReborn() const override { return -1; }
  int getPayConfigIDQuickUpgrade() const override { return -1; }
  int getMaxLevel() const override { return 3; }
  int getMinLevel() const override { return 1; }
  bool isGet() const override;
  int getRebornMaxCount() const override { return 0; }
};

class VIPManager {
 public:
  static inline Lazy<VIPManager> instance;

  void Init();  // reads the table

  int getVipLevel() const;
  bool isVip() const { return getVipLevel() > 0; }
  int getMaxLevel() const { return int(m_levels.rows().size()); }
  bool hasNextLevel() const { return getVipLevel() < getMaxLevel(); }

  std::shared_ptr<VipMessage> getMessage(int level) const;  // -1: the present one, or the first
  std::shared_ptr<VipMessage> getBuyMessage() const;        // the one to buy next; none after the last
  bool willBring(const IPayData& thing) const;              // with the next level, or a better one of it

  bool isTodayHasCollected(int level) const;
  void setTodayHasCollected(int level, int isCollection);

  // A VIP comes back to life for nothing as many times a day as the VIP level says.
  bool canResurrect() const;
  void AddResurrectd();

 private:
  ConfigTable<VipMessage> m_levels{"VipCfg", &VipMessage::level};
};
