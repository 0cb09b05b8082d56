// Whose SIM card is in the phone. In the level editor it counts as one of China Mobile and of China Unicom.
#pragma once

#include "engine/device/Platform.h"
#include "services/payment/PaymentSDK.h"

namespace GameHelper {

inline bool isCardCM() {
  return platform.isEditor || PaymentSDK::IsCMUser();
}
inline bool isCardCU() {
  return platform.isEditor || PaymentSDK::isCUCard();
}
inline bool isCardCT() {
  return PaymentSDK::isCTCard();
}
inline bool IsSpecialUsers() {
  return PaymentSDK::IsSpecialUser();
}

}  // namespace GameHelper
