// What the player is about to buy. The statistics of the purchase tell it.
#pragma once

#include <string>

enum class PayReason { Buy = 1, Unlock_Level = 2, Upgrade_Weapon = 3, Upgrade_Role = 4 };

// The screens on which purchases begin. The shop has an enumeration of its own, `PayPosCustom`, with more of them.
enum class PayPos {
  UnDefine = -2,
  None = -1,
  AD = 1,
  选人界面 = 2,
  武器界面 = 3,
  宠物界面 = 4,
  坐骑界面 = 5,
  换肤界面 = 6,
  选关界面 = 7,
  关前推送界面 = 8,
  结算推送界面 = 9,
  升级界面 = 10,
  游戏中升级界面 = 11,
  商店界面 = 12,
  十连抽界面 = 13,
  大转盘界面 = 14,
  VIP界面 = 15,
  运行界面 = 16,
  死亡复活界面 = 17,
  提升能力界面 = 18,
  账号升级界面 = 19,
  掉落礼包 = 20,
  大礼包界面 = 21,
  关卡结算界面 = 22,
  翻牌界面 = 23,
  结束重新开始游戏界面 = 24,
  游戏自定义开始 = 30,
};

struct PayLogInfo {
  int type = 0;  // PayReason
  int itemId = 0;
  int level = 0;
  int pos = 0;  // another number of the screen's own
  std::string extra;
  int time = 0;  // seconds since the start of the game
  int path = 0;  // PayPos or PayPosCustom

  bool operator==(const PayLogInfo&) const = default;
};
