// Asks the publisher's payment service of the device. So far the service is not called, and these are its answers without it.
#pragma once

struct PaymentSDK {
  static bool isMusic() { return true; }  // the player wants sound
  static void InitOperator() {}           // prepares payments through the carrier; needs a network
  static bool IsCMUser() { return false; }
  static bool isCUCard() { return false; }
  static bool isCTCard() { return false; }
  static bool IsSpecialUser() { return false; }
};
