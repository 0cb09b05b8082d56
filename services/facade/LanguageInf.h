// What the device's services tell the player.
#pragma once

#include "core/log/Log.h"
#include "engine/base/Format.h"

// Supplies the texts for the player as virtual methods with Chinese defaults, so that a derived
// class can replace single ones. Methods with values put them into numbered places through fillIn.
class LanguageInf {
 public:
  virtual ~LanguageInf() = default;

  virtual std::string getInvalidTip() const { return "无效的操作"; }
  virtual std::string getNetErrorTip() const { return "网络异常，请检查你的网络！"; }
  virtual std::string getSensitivewordTip() const { return "用户名带有敏感词，请重新输入！"; }

  // The name goes to {0} and the number to {1}; the item's id appears only in the log.
  virtual std::string getAddItemTip(int itemId, const std::string& name, int num) const {
    Log::d(fmt::format("getAddItemTip:{}_{}_{}", itemId, name, num));
    return fillIn("恭喜你获得{0} x {1}", name, num);
  }
  // Here the number is a level, as the 级 behind it says.
  virtual std::string getUpgradeTip(int /*itemId*/, const std::string& name, int num) const {
    return fillIn("恭喜你升级 {0} x {1}级", name, num);
  }
  virtual std::string getCostItemTip(int /*itemId*/, const std::string& name, int num) const {
    return fillIn("消耗 {0} x {1}", name, num);
  }
  virtual std::string getOpenLevelTip(int num) const { return fillIn("恭喜你解锁了{0}关卡", num); }
  virtual std::string getOpenAllLevelTip() const { return "恭喜你解锁所有关卡"; }
};
