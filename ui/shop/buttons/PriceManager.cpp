#include "ui/shop/buttons/PriceManager.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"

const Class PriceManager::description =
    Class::of<PriceManager>("PriceManager").field("IsChinesePrice", &PriceManager::IsChinesePrice);

namespace {

constexpr const char* kDigits[] = {"", "一", "二", "三", "四", "五", "六", "七", "八", "九"};
constexpr int kLargest = 99;

std::string words(int amount) {
  std::string tens = amount < 10 ? "" : amount < 20 ? "十" : std::string(kDigits[amount / 10]) + "十";
  return tens + kDigits[amount % 10];
}

}  // namespace

std::string PriceManager::GetChinesePrice(const std::string& numPrice) {
  if (Instance && !Instance->IsChinesePrice) return numPrice;
  if (numPrice == "0.1") return "一角钱";
  if (numPrice == "0.01") return "一分钱";
  auto amount = parseInt(numPrice);
  return amount && *amount > 0 && *amount <= kLargest ? words(*amount) : numPrice;
}
