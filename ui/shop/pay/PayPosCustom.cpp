/*
 * Builds the enum's name table once, at its first use.
 */
#include "ui/shop/pay/PayPosCustom.h"

#include "engine/base/EnumNames.h"

const Names& names(PayPosCustom) {
  static const Names table =
      namesOf<PayPosCustom, int(PayPosCustom::UnDefine), int(PayPosCustom::PK赛结算界面)>();
  return table;
}
