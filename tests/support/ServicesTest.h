// The device's services and the player's items, as in the first scene, on a device that a test describes.
//
//   device("Payment", R"(<device class="com.tavr.PaymentSdkV2.PaymentTav"><method name="doCharge"/></device>)");
//   start();
//   answer("JavaInterface", "handleResult", "1");
#pragma once

#include "core/items/ItemManager.h"
#include "engine/scene/Template.h"
#include "engine/storage/Resources.h"
#include "services/facade/TavrinManager.h"
#include "services/payment/PaymentManager.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"
#include "tests/support/GameContent.h"
#include "tests/support/TestDevice.h"

class ServicesTest : public EngineTest {
 protected:
  ServicesTest();

  // In place of the file of that name in content/Device.
  void device(const std::string& name, const std::string& text);
  void table(const std::string& name, const std::string& text);
  void start();

  // What the device says arrives with the next frame.
  static void answer(const std::string& object, const std::string& operation, const std::string& text);
  // What the game has asked of the device since the last time, with that word in it.
  static std::vector<std::string> calls(const std::string& word = "");

  static int count(int itemId) { return ItemManager::instance->GetItem(itemId)->Count(); }

  GameContent ownContent;
  ContentFolder content;  // wins over the game's own
  TestDevice phone;
};
