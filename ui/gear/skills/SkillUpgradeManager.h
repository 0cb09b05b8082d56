// Sells a step of a skill, or of a golden armour, at a price that the caller brings along.
#pragma once

#include <memory>

struct PayConfigItem;

enum class DealSkillReason { Unlock, Upgrade, QuickUpgrade };
enum class DealSkinReason { Unlock, Upgrade, QuickUpgrade };

// The item names the skill or the armour. With `force` it has been paid for.
struct SkillUpgradeManager {
  static void dealPay(const std::shared_ptr<PayConfigItem>& payItem, int itemID, int toLevel, int maxLevel,
                      DealSkillReason reason, bool force);
};
struct SkinUpgradeManager {
  static void dealPay(const std::shared_ptr<PayConfigItem>& payItem, int itemID, int toLevel,
                      DealSkinReason reason, bool force);
};
