// How the device says that a payment has ended. Every other number is a failure too.
#pragma once

struct PaymentResultCode {
  static constexpr int PAYMENT_SUCCESS = 1;
  static constexpr int PAYMENT_FAILED = 2;
  static constexpr int PAYMENT_NORESULT = -1;
  static constexpr int PAYMENT_CANCEL = -9;
  static constexpr int PAYMENT_OPERATORE_CANCEL = 4;
};
