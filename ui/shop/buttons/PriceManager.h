// Writes prices in real money: with digits, or in words if the scene has this component and it says so.
#pragma once

#include <string>

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class PriceManager : public Component {
 public:
  static const Class description;
  static inline Singleton<PriceManager> Instance;

  bool IsChinesePrice = false;

  // "6" is "六" in words, "0.1" is "一角钱". Amounts that have no words here keep their digits.
  static std::string GetChinesePrice(const std::string& numPrice);

  // The same with its unit: "6元", "六元", "一角钱".
  static std::string inYuan(const std::string& amount);

  // Formal words are those of cheques: "拾贰" in place of "十二".
  static std::string inWords(const std::string& amount, bool isFormal);

  void onCreated() override { Instance = this; }
};
