// An older way to buy: with fragments, else with coins or diamonds, else with real money. The shop has taken its place.
#pragma once

#include "engine/base/Callback.h"

struct PayConfigItem;

enum class DealPayReason { 解锁, 升级, 一键满级, 购买物品 };

class PayLogicManager {
 public:
  using CallBack_Void_B = Callback<bool>;
  using Price = std::shared_ptr<PayConfigItem>;  // none: what the charge tables say

  // `position` is the screen on which the player buys.
  static void dealGift(const std::string& tag, int itemId, int position, const CallBack_Void_B& callback);
  static void dealBuy(Price price, int itemId, int count, int position, const CallBack_Void_B& callback);
  static void dealUnlock(Price price, int itemId, int minLevel, int position,
                         const CallBack_Void_B& callback);
  static void dealUpgrade(Price price, int itemId, int level, int position, const CallBack_Void_B& callback);
  static void dealQuickUpgrade(Price price, int itemId, int topLevel, int position,
                               const CallBack_Void_B& callback);
};
