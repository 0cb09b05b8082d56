// A phone that answers every payment once: at once or late, by a result or by an order, perhaps after the game was ended.
#include "engine/base/Random.h"
#include "engine/device/DeviceMessages.h"
#include "services/payment/PaymentManager.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/shop/pay/MissionOrderCensor.h"

namespace {

constexpr int kPack = 10000, kMinute = 60;

// Plays random purchases, answers, restarts and changes of scene, and keeps its own account of
// what the phone was paid. At the end of a game the coins must match that account.
struct PaidPacksTest : FlowTest {
  PaidPacksTest() { content.write("Scenes/Menu.xml", "<scene/>"); }

  static bool chance() { return Random::range(0, 2) == 0; }
  static void say(const char* object, const char* method, const char* text) {
    DeviceMessages::send(object, method, text);
    step(2);
  }

  void buy() {
    // The game may decline to start a payment, for instance while another is open. Then the phone
    // was not asked and nothing is counted.
    if (!PaymentManager::instance->StartBuyItem(-1, ItemID::Coin, kPack)) return;
    step(2);
    bool isAgreed = Random::range(0, 4) > 0;
    agreeToPay(isAgreed);
    if (isAgreed) ++open;
    done += isAgreed ? " buy" : " decline";
  }
  void answer() {
    // The pause here and the longer one after a paid answer keep two separate payments from being
    // taken for one that is reported twice.
    step(1, 5);  // two answers within seconds are taken for one
    --open;
    // A refusal closes the payment without raising paid, so no coins are expected for it.
    if (Random::range(0, 4) == 0) {
      done += " refused";
      return say("JavaInterface", "handleResult", chance() ? "2" : "-9");
    }
    ++paid;
    bool isOrder = chance();
    done += isOrder ? " order" : " paid";
    isOrder ? say("SDKLinkUI", "MissionOrders", R"({"14":1})") : say("JavaInterface", "handleResult", "1");
    step(1, kMinute + 1);
  }
  void end(Disk::After end) {
    startAgain(disk, end);
    if (chance()) enter("Menu");
    done += " end";
  }

  // A restart does not lower open: the phone still owes the answer, and several payments can be
  // open at once this way.
  int open = 0, paid = 0;
  std::string done;
  Disk disk{player.path()};
};

TEST_F(PaidPacksTest, EachComesExactlyOnce) {
  constexpr int kGames = 12, kEvents = 25;
  for (int game = 0; game < kGames; ++game) {
    int before = count(ItemID::Coin);
    paid = 0;
    done.clear();
    // Two of the numbers buy, and the default branch answers only when something is open.
    for (int i = 0; i < kEvents; ++i) switch (Random::range(0, 7)) {
        case 0:
        case 1:
          buy();
          break;
        case 2:
          step(1, float(Random::range(0, 7 * kMinute)));
          break;
        case 3:
          end(chance() ? Disk::After::Kill : Disk::After::PowerCut);
          break;
        case 4:
          enter(chance() ? "Menu" : "Run");
          break;
        default:
          if (open > 0) answer();
      }
    while (open > 0) answer();
    // Orders that came during a fight or before there was a menu are still waiting, and have to be
    // delivered before the coins are counted.
    enter("Menu");
    MissionOrderCensor::instance->ProcessMissionOrder();
    step(3);
    ASSERT_EQ(count(ItemID::Coin), before + paid * kPack) << done;
    // The coins must also be on disk and may not come again at the next start.
    startAgain(disk, Disk::After::Kill);
    ASSERT_EQ(count(ItemID::Coin), before + paid * kPack) << done;
  }
}

}  // namespace
