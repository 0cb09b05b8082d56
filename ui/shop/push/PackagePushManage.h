// Offers a package where the player goes from one screen to the next, as the server wishes.
//
//   PackagePushManage::Show(TypePos::选人到宠物);
//
// The server's text "ShowGiftsbox" is a list of rules. "3_4_30_2" offers the package of pets (3) on the way to them (4), in 30 of
// 100 times, but only twice until the game is started again. Without the text nothing is offered.
#pragma once

#include "engine/base/Global.h"
#include "ui/shop/pay/PayPosCustom.h"

enum class TypePos {
  封面到选人 = 1,
  选人到备战,
  选人到战翅,
  选人到宠物,
  选人到武器,
  游戏到主菜单,
  大地图到主菜单,
  loading到封面,
  PK赛主界面,
  PK赛结算界面,
};

struct PackagePushItem {
  int pushPos = -1;
  int pushCountMax = 0;
  int pushProbalility = -1;  // in percent
  int pushType = -1;
  int pushCount = 0;  // since the start of the game
};

class PackagePushManage {
 public:
  // The item of each package has the number behind it, from 120 on. There is none for a video, and none for 6 and 8.
  enum class TypePackage {
    None,
    人物礼包,
    翅膀礼包,
    宠物礼包,
    套装礼包,
    视频礼包,
    超值优惠礼包 = 7,
    dime礼包 = 9,
    cent礼包,
  };

  static void Show(TypePos pos);
  static std::string s_stringPush();
  static void initItem();  // reads the rules, once
  static void showPage(TypePos pos);
  static PayPosCustom getPayPos(TypePos pos);

 private:
  static bool isCandidate(const PackagePushItem& rule, TypePos pos);
  static void open(TypePackage type, PayPosCustom payPos);

  static inline Global<std::optional<std::vector<PackagePushItem>>> s_listItem;
};
