// Lets play scripts buy for real money, and counts the answers:
//
//   buy item Diamond 70         or: buy pack petgift / buy charge 12
//   expect paid = 1             unpaid counts the others
#include "core/items/ItemID.h"
#include "engine/base/Names.h"
#include "engine/base/Numbers.h"
#include "engine/play/PlayWords.h"
#include "services/payment/PaymentManager.h"

namespace {

Global<int> paid, unpaid;

PaymentManager::CallBack_Void_BII count() {
  return PaymentManager::CallBack_Void_BII([](bool isPaid, int, int) { ++*(isPaid ? paid : unpaid); });
}

int readItem(PlayLine& line) {
  std::string name = line.word();
  if (auto id = valueOf<ItemID::Id>(name)) return *id;
  return toInt(name, ItemID::None);
}

const PlayCommand buyItem("buy item", [](PlayLine& line) {
  int itemId = readItem(line);
  PaymentManager::instance->StartBuyItem(-1, itemId, line.integer(), count());
});
const PlayCommand buyPack("buy pack", [](PlayLine& line) {
  PaymentManager::instance->StartPayByTag(-1, line.word(), 1, count());
});
const PlayCommand buyCharge("buy charge", [](PlayLine& line) {
  PaymentManager::instance->StartPayment(line.integer(), -1, count());
});
const PlayValue paidValue("paid", [](PlayLine&) { return [] { return double(*paid); }; });
const PlayValue unpaidValue("unpaid", [](PlayLine&) { return [] { return double(*unpaid); }; });

}  // namespace
