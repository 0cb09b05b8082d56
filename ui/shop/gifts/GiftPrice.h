// What a gift costs, in the words of its panel.
#pragma once

#include "engine/base/Format.h"
#include "services/payment/PaymentManager.h"
#include "ui/shop/buttons/PriceManager.h"

struct GiftPrice {
  static std::string of(const std::string& tag) {
    float money = PaymentManager::instance->FindGiftMoney(tag);
    return money > 0 ? "花费" + PriceManager::inYuan(toText(money)) + "即可获得" : "";
  }
};
