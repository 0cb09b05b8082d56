// Prices in words.
#pragma once

#include <string>

struct IPayData;
struct PayConfigItem;

struct PriceText {
  // A whole sentence: "花费500金币或6元即可立即获取".
  static std::string of(const PayConfigItem& price, bool isShort);  // without the end of the sentence

  // What a press takes now: "500金币". Empty when it takes nothing.
  static std::string ofPress(const PayConfigItem& price);
  // The same for what unlocks a thing. A question that names it is asked again when an update has changed it before the "yes".
  static std::string ofUnlocking(const IPayData& thing);
};
