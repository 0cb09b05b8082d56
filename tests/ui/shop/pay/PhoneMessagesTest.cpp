/*
 * Plays short stories of purchases, such as "coins unclear later paid", and compares what the
 * player has gained with the packs he should get. Each word of a story is looked up and carried
 * out in turn: it buys, lets the phone reply or report an order, lets time pass or starts the game
 * again. Before each story begin() puts the files of a new player back, so that the stories do not
 * build on each other's purchases.
 */
#include "engine/base/Clock.h"
#include "engine/base/Utf8.h"
#include "engine/device/DeviceMessages.h"
#include "services/payment/PaymentManager.h"
#include "tests/ui/flow/FlowTest.h"

namespace {

constexpr int kPackOfCoins = 10000, kPackOfDiamonds = 70;

struct PhoneMessagesTest : FlowTest {
  PhoneMessagesTest() { content.write("Scenes/Menu.xml", "<scene/>"); }

  // The old game is cleared before its files are replaced, and the new one starts only afterwards,
  // so it begins with the new player.
  void begin() {
    Engine::clear();
    disk.put(newPlayer);
    Resources::load<Template>("UI/UIRoot")->copy();
    step();
    startGame();
    enter("Menu");
  }

  static void buy(int item, int count) {
    step(1, 4);  // the time that a player needs
    PaymentManager::instance->StartBuyItem(-1, item, count);
    agreeToPay();
  }
  static void say(const char* object, const char* operation, const char* text) {
    DeviceMessages::send(object, operation, text);
    step(3);
  }
  static void answer(const char* code) { say("JavaInterface", "handleResult", code); }
  static void report(const char* orders) { say("SDKLinkUI", "MissionOrders", orders); }

  void play(const std::string& word) {
    // The map is static and outlives a single test, so its functions are handed the fixture
    // instead of capturing it. A misspelt word makes at() throw and does not pass unnoticed.
    static const std::map<std::string, std::function<void(PhoneMessagesTest&)>> kWords = {
        {"coins", [](auto&) { buy(ItemID::Coin, kPackOfCoins); }},
        {"diamonds", [](auto&) { buy(ItemID::Diamond, kPackOfDiamonds); }},
        {"paid", [](auto&) { answer("1"); }},
        {"failed", [](auto&) { answer("2"); }},
        {"cancelled", [](auto&) { answer("-9"); }},
        {"unclear", [](auto&) { answer("-1"); }},
        {"order", [](auto&) { report(R"({"14":1})"); }},  // of coins
        {"later", [](auto&) { step(1, 10); }},
        {"covered",  // by a page of the phone, so the game stands still
         [](auto&) { Clock::setWallTicks(Date::now().plusSeconds(30).ticks()); }},
        {"silence",
         [](auto&) {
           // 31 steps of 10 seconds make 310.
           for (int i = 0; i < 31; ++i) step(1, 10);
         }},  // until nobody waits any more
        {"restart",
         [](PhoneMessagesTest& test) {
           // Goes on with what a killed game leaves on the disk, so a story with this word also
           // checks that a charge was saved in time.
           test.startAgain(test.disk, Disk::After::Kill);
           enter("Menu");
         }},
    };
    kWords.at(word)(*this);
  }

  // Must stay above newPlayer, which is read from it: members are initialised in the order of
  // their declaration.
  Disk disk{player.path()};
  const Disk::Files newPlayer = disk.left(Disk::After::Kill);
};

TEST_F(PhoneMessagesTest, NothingPaidIsLost) {
  // A charge that was cancelled, failed or left unclear can still be paid: "coins cancelled paid"
  // brings one pack. A repeated message brings nothing new: "coins paid paid" is one pack too.
  // Time can decide whether it is a repeat: the story ending in "coins unclear coins paid order"
  // after an earlier purchase gives 2 packs, and 3 if "covered" stands before the order.
  const struct {
    const char* messages;
    int coins, diamonds;  // packs
  } kCases[] = {
      {"coins paid", 1, 0},
      {"coins paid paid", 1, 0},
      {"coins paid order later order", 1, 0},
      {"coins order paid order", 1, 0},
      {"coins order coins order", 2, 0},
      {"coins restart paid paid", 1, 0},
      {"coins restart order paid", 1, 0},

      {"coins cancelled cancelled", 0, 0},
      {"coins cancelled paid", 1, 0},
      {"coins failed later paid paid", 1, 0},
      {"coins failed order paid", 1, 0},
      {"coins failed restart order", 1, 0},
      {"coins cancelled coins paid paid", 1, 0},
      {"coins cancelled coins paid order", 1, 0},
      {"coins cancelled diamonds cancelled paid", 0, 1},
      {"coins cancelled diamonds paid later paid", 1, 1},
      {"coins cancelled diamonds paid restart paid", 0, 1},

      {"coins unclear later unclear later paid", 1, 0},
      {"coins unclear diamonds paid paid", 1, 1},
      {"coins unclear diamonds order later paid", 1, 1},
      {"coins unclear coins paid order", 2, 0},
      {"coins unclear restart diamonds paid later paid", 1, 1},
      {"coins silence unclear later paid", 1, 0},
      {"coins silence diamonds paid paid", 1, 1},
      {"coins silence diamonds cancelled later paid later paid", 1, 1},
      {"coins silence cancelled diamonds paid later paid", 1, 1},
      {"coins restart coins restart paid later paid", 2, 0},

      {"coins paid paid later coins unclear diamonds paid paid", 1, 1},
      {"coins paid paid later coins unclear diamonds paid paid later paid paid", 2, 1},
      {"coins paid paid later coins cancelled diamonds paid paid later", 1, 1},
      {"coins paid paid later coins cancelled paid", 2, 0},
      {"coins paid order later coins unclear coins paid order", 2, 0},
      {"coins paid order later coins unclear coins paid covered order", 3, 0},
      {"coins paid order later coins unclear coins paid order later order", 3, 0},
  };
  for (const auto& [messages, coins, diamonds] : kCases) {
    SCOPED_TRACE(messages);
    begin();
    int coinsBefore = count(ItemID::Coin), diamondsBefore = count(ItemID::Diamond);
    for (const std::string& word : split(messages, ' ')) play(word);
    EXPECT_EQ(count(ItemID::Coin) - coinsBefore, coins * kPackOfCoins);
    EXPECT_EQ(count(ItemID::Diamond) - diamondsBefore, diamonds * kPackOfDiamonds);
  }
}

}  // namespace
