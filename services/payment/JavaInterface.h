// Hears from the device how a payment has ended. The device knows its object by the name "JavaInterface".
#pragma once

#include "engine/base/Global.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Signal.h"

class JavaInterface : public Component {
 public:
  static const Class description;
  static inline Singleton<JavaInterface> self;

  // Gets one of the `PaymentResultCode`s. The device fills neither of the other numbers.
  static inline Global<Signal<int, int, int>> OnPayResultHandle;

  void handleResult(std::string text);
  // As if the device had been paid; the charge point counts for nothing.
  static void testSuccess(int chargeId);

  void onCreated() override;
};
