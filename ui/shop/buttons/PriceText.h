// A price as a sentence: "花费500金币或6元即可立即获取".
#pragma once

#include <string>

struct PayConfigItem;

struct PriceText {
  static std::string of(const PayConfigItem& price, bool isShort);  // without the end of the sentence
};
