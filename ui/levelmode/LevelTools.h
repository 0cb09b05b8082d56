// Small helpers for the panels of the level mode.
#pragma once

#include <string>

#include "core/items/ItemManager.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"

struct Extensions {
  static void DeleteAllChild(Object& t);
  static int ToInt(const std::string& s);  // 0 when it is no number

  // A copy of the template for each item or text. The panel fills them.
  static void AddItemToGrid(Object& t, const Template& cell, const ItemManager::Items& items, bool isZero);
  static void AddItemToGrid(Object& t, const Template& cell, const std::vector<std::string>& texts);
};

// What a list shows that uses its rows again. There is no such list so far.
class ListAdapter {
 public:
  virtual ~ListAdapter() = default;

  bool isDirty = false;
  void OnNotify() { isDirty = true; }

  virtual bool isInitFinish() const { return true; }
  virtual void OnItem(int index, int viewIndex, Object& obj) = 0;  // fills the row with an entry
  virtual int getCount() const = 0;
  virtual Ref<Object> getGameObejct(int index) const = 0;
};

// What players look at and press in the level mode. Nobody collects it so far.
enum class ModelLevelPageID { 大地图 = 7, 关卡描述界面 = 20, 关卡结算界面, 翻牌界面 };
enum class ModelLevelButtonID {
  选关界面无尽按钮 = 13,
  星级奖励按钮,
  选关界面十连抽按钮,
  关卡描述领取VIP按钮 = 17,
  关卡描述我要变强按钮,
  关卡结算领取VIP按钮 = 28,
  关卡结算升级按钮,
  关卡按钮 = 38,
  VIP卡牌 = 40,
  领取全部按钮
};
struct ModelLeveLDebugLog {
  static void SendPageLog(ModelLevelPageID) {}
  static void SendButtonLog(ModelLevelButtonID) {}
};
