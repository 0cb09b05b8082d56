/*
 * Writes an amount of money in Chinese words, or hands it back unchanged where digits are wanted
 * or no words exist. inYuan builds on GetChinesePrice, which answers the two amounts below one
 * yuan itself and leaves whole numbers to inWords.
 */
#include "ui/shop/buttons/PriceManager.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"

const Class PriceManager::description =
    Class::of<PriceManager>("PriceManager").field("IsChinesePrice", &PriceManager::IsChinesePrice);

namespace {

constexpr int kLargest = 99;
constexpr std::string_view kYuan = "元";

struct Numerals {
  const char* ten;
  const char* digits[10];
};
constexpr Numerals kPlain{"十", {"", "一", "二", "三", "四", "五", "六", "七", "八", "九"}};
constexpr Numerals kFormal{"拾", {"", "壹", "贰", "叁", "肆", "伍", "六", "柒", "捌", "镹"}};

}  // namespace

std::string PriceManager::inWords(const std::string& amount, bool isFormal) {
  // The digit before the ten is written from 20 on: 12 has tens = 1 and becomes "十二", 35 becomes
  // "三十五".
  const Numerals& numerals = isFormal ? kFormal : kPlain;
  auto number = parseInt(amount);
  if (!number || *number < 1 || *number > kLargest) return amount;
  int tens = *number / 10;
  return (tens > 1 ? numerals.digits[tens] : std::string()) + (tens > 0 ? numerals.ten : "") +
         numerals.digits[*number % 10];
}

std::string PriceManager::GetChinesePrice(const std::string& numPrice) {
  if (Instance && !Instance->IsChinesePrice) return numPrice;
  if (numPrice == "0.1") return "一角钱";
  if (numPrice == "0.01") return "一分钱";
  // A unit at the end is cut off by its length in bytes, so "6元" and "6" both give "六".
  return inWords(
      numPrice.ends_with(kYuan) ? numPrice.substr(0, numPrice.size() - kYuan.size()) : numPrice, false);
}

std::string PriceManager::inYuan(const std::string& amount) {
  std::string words = GetChinesePrice(amount);
  // "一角钱" names its unit already; a second one would make it "一角钱元".
  return words.ends_with("钱") ? words : words + std::string(kYuan);
}
