// Captions of buy buttons. One carrier has its own.
#pragma once

#include "services/facade/TavrinSDK.h"

struct UIUtil {
  static const char* getPushBuyBtnText() { return TavrinSDK::IsCMMM() ? "立即购买" : "立即拥有"; }
  static const char* getBuyBtnText() { return TavrinSDK::IsCMMM() ? "购 买" : "解 锁"; }
  static const char* getUnlockBtnText() { return "解 锁"; }
};
