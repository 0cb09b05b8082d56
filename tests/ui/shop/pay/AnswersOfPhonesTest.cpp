// Every way in which a phone answers a payment, against everything that money is paid for, while the player waits or goes on.
#include "core/saved/PlayerUtils.h"
#include "engine/device/DeviceMessages.h"
#include "services/payment/PaymentManager.h"
#include "services/server/ServerData.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/hud/cards/CardItemUI.h"
#include "ui/hud/cards/CardManager.h"
#include "ui/hud/cards/CardUI.h"
#include "ui/hud/contest/CoinPack.h"
#include "ui/hud/offers/PushUI.h"
#include "ui/hud/results/GameRetreatPanel.h"
#include "ui/levelmode/gifts/Online_Reward_Panel.h"
#include "ui/levelmode/rewards/UIGameResultReward.h"
#include "ui/shop/buttons/PriceManager.h"
#include "ui/shop/gifts/GiftUI.h"
#include "ui/shop/offers/UIGameEndBuy.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/packages/PackagePanels.h"
#include "ui/shop/pay/Catalogue.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/store/StoreItemUI.h"
#include "ui/shop/store/StoreUI.h"
#include "ui/shop/vip/UIVIP.h"
#include "ui/shop/vip/VIPManager.h"
#include "ui/shop/vip/VIPPurchaseUI.h"

namespace {

constexpr int kWeapon = 850;                                   // of the first role
constexpr int kTicket = 2001;                                  // for the wheel, comes with wings
constexpr int kRevival = -1, kRetreat = -2, kCoinsOfRun = -3;  // beside the numbers of items

using Goods = std::map<int, int>;

struct Fight : FakeGame {
  float getCurNum() override { return 1; }
  void OnClickRetreat() override { ++retreats; }
  int retreats = 0;
};

// The panel of whatever has none of its own.
constexpr const char* kPlain = "Seller";
Object& plainPanel() {
  return *Scene::find("Game")->find(kPlain);
}
// The callback is tied to the plain panel: once that was closed nothing is heard, even if it is
// open again. Further arguments are ignored, so the same note serves callbacks with and without
// the two numbers.
template <class... A>
LateCallback<bool, A...> hear() {
  return {plainPanel(), [](bool isPaid, A...) { Journal::note(isPaid ? "yes" : "no"); }};
}
GameHelper::Paid hearOnce() {
  return {hear<>(), false};
}

// One thing that money is paid for. show brings its panel up and press starts the purchase. bought
// is everything owned() must report once it went through, net of what was spent. Sales on the
// plain panel have their answers checked too.
struct Sale {
  const char* name;
  const char* panel;
  void (*show)();
  void (*press)();
  Goods bought;
  // What money brings when the rest is over; empty where money pays for the thing itself.
  Goods currency;
  bool isMoment;  // it can only happen at once
};

void showNothing() {}

const Sale kSales[] = {
    {"diamonds",
     kPlain,
     showNothing,
     [] { PaymentManager::instance->StartBuyItem(-1, ItemID::Diamond, 70, hear<int, int>()); },
     {{ItemID::Diamond, 70}}},
    {"pack",
     kPlain,
     showNothing,
     [] { PaymentManager::instance->StartPayByTag(-1, "petgift", 1, hear<int, int>()); },
     {{31, 1}, {32, 1}, {33, 1}, {34, 1}, {35, 1}, {170, 1}, {171, 1}, {172, 1}, {173, 1}, {174, 1}}},
    {"package",
     kPlain,
     showNothing,
     [] {
       GameHelper::dealPay(
           PackageManager::instance->getPackage(126), DealReason::Unlock, PayPosCustom::None, hearOnce());
     },
     {{126, 1}, {ItemID::Diamond, 120}, {ItemID::Coin, 10000}}},
    {"wings",
     kPlain,
     showNothing,
     [] {
       // The money buys 10000 coins and the wings take 1380 of them, so 8620 remain. The ticket
       // comes along with the wings.
       GameHelper::dealPay(WingManger::instance->getWingAttrsByItemID(4000), DealReason::Unlock,
                           PayPosCustom::None, hearOnce());
     },
     {{4000, 1}, {kTicket, 1}, {ItemID::Coin, 10000 - 1380}},
     {{ItemID::Coin, 10000}}},
    {"evolution",
     kPlain,
     showNothing,
     [] {
       constexpr int kSixYuan = 202;  // as an update may ask for it
       auto weapon = EquipmentManage::instance->getEquipmentByItemID(kWeapon);
       // This sale lists no currency: the money pays for the evolution itself, so weapon 851 must
       // come even if the phone is late.
       GameHelper::dealPay(weapon, DealReason::Evolution, PayPosCustom::None, kSixYuan,
                           weapon->getEvolutionMaxLevel(), hearOnce());
     },
     {{851, 1}}},
    {"stars",
     kPlain,
     showNothing,
     [] { PaymentManager::instance->StartBuyItem(-1, 300, 1, hear<int, int>()); },
     {{300, 1}}},
    {"stamina",
     kPlain,
     showNothing,
     [] { GameHelper::dealPay(240, 42, PayPosCustom::None, hearOnce(), 10); },
     {{240, 10}, {ItemID::Coin, 10000 - 2500}},
     {{ItemID::Coin, 10000}}},
    {"store",
     "StorePanel",
     [] { StoreUI::Show(); },
     [] {
       // The pack is picked by its label, and the return ends the loop so that only one is bought.
       for (const auto& pack : StoreUI::instance->m_listStoreItem)
         if (pack->labName->text() == "60000金币") return pack->OnClickBuy();
     },
     {{ItemID::Coin, 60000}}},
    {"gift",
     "GiftUI",
     [] { GiftUI::Show(GiftType::QBGift, {}, false); },
     [] { GiftUI::instance->OnBuy(); },
     {{102, 1}, {158, 1}, {ItemID::Diamond, 180}, {ItemID::Coin, 10000}}},  // he knows his first skill
    {"luck",
     "UIPackageLucky",
     [] { UIPackageLucky::Show(); },
     [] { UIPackageLucky::instance->OnClickBuy(); },
     {{126, 1}, {ItemID::Diamond, 120}, {ItemID::Coin, 10000}}},
    {"offer",
     "UIGameEndBuy",
     [] { UIGameEndBuy::Show(Catalogue::find(4000), {}); },
     [] { UIGameEndBuy::instance->buy(UIGameEndBuy::instance->thing(), DealReason::Unlock); },
     {{4000, 1}, {kTicket, 1}, {ItemID::Coin, 10000 - 1380}},
     {{ItemID::Coin, 10000}}},
    {"privileges",
     "UIVIP",
     [] {
       VIPManager::instance->setTodayHasCollected(1, true);  // what each day brings is no part of it
       UIVIP::Show(PayPosCustom::None);
     },
     [] { UIVIP::s_instance->OnClickButtonOne(); },
     {{ItemID::VIP, 1}, {101, 1}, {154, 1}}},
    {"VIP",
     "VIPPurchasePanel",
     [] { VIPPurchaseUI::Show("青铜VIP"); },
     [] { VIPPurchaseUI::instance->OnClickPurchaseVIPButton(); },
     {{ItemID::VIP, 1}, {101, 1}, {154, 1}}},
    {"rewards",
     "UIGameResultReward",
     [] {
       GameOverMessage result;
       result.Full_Message = ModelLevelManager::instance->getModelLevelMessage(4);
       UIGameResultReward::Show(result, {}, {}, 0, 0);
     },
     [] {
       UIManager::instance->GetPanel("UIGameResultReward")->find("Plate/m_buttonVIP")->get<Button>()->click();
     },
     {{ItemID::VIP, 1}, {101, 1}, {154, 1}, {ItemID::Coin, 70}}},
    {"revival",
     "PushPanel",
     [] { PushUI::Show({}); },
     [] { PushUI::instance->OnClickContinue(); },
     {{kRevival, 1}, {ItemID::Diamond, 70 - 5}},
     {{ItemID::Diamond, 70}},
     true},
    {"retreat",
     "GameRetreatPanel",
     GameRetreatPanel::Show,
     [] { GameRetreatPanel::instance->OnClickRetreat(); },
     {{kRetreat, 1}, {ItemID::Diamond, 70 - 10}},
     {{ItemID::Diamond, 70}},
     true},
    {"chest",
     "Online_Reward_Panel",
     [] {
       PlayerUtils::Save("online_first_time", 1);
       UIManager::instance->ShowPanel("Online_Reward_Panel");
     },
     [] { Online_Reward_Panel::instance->OnClickDoubleRewards(); },
     {{ItemID::Coin, 100}, {ItemID::Diamond, 70 - 10}},
     {{ItemID::Diamond, 70}},
     true},
    {"contest",
     kPlain,
     showNothing,
     [] {
       // These coins go to the run's own counter and not to the player's items, hence the key
       // kCoinsOfRun.
       CoinPack::buyForContest(
           *plainPanel().get<PriceManager>(), PayPosCustom::None, 0, [](bool isPaid) { hear<>()(isPaid); });
     },
     {{kCoinsOfRun, 10000}},
     {{ItemID::Coin, 10000}},
     true},
    {"cards",
     "CardUI",
     [] {
       (*ServerData::Dynamicparams)["cardCollection"] = "1_50";
       CardUI::Show();
       // Each card is bound to the one kind in the test's cardCfg, item 51 once, so collecting all
       // four brings 51 four times. The price of 50 diamonds comes from the parameter "1_50".
       for (const auto& card : CardUI::instance->cards) card->Bind(CardManager::instance->items().front());
     },
     [] { CardUI::instance->CollectionAll(); },
     {{51, 4}, {ItemID::Diamond, 70 - 50}},
     {{ItemID::Diamond, 70}},
     true},
};

// The test runs through these as numbers from 0 to HeBeginsAnother, so that one has to stay last.
enum class Meanwhile { HeWaits, HeCloses, HeOpensItAgain, HeLeavesTheRun, HeBeginsAnother };

struct PhoneAnswer {
  const char* name;
  std::vector<const char*> codes;
  int after = 0;  // seconds
};
constexpr const char* kPaid = "1";
// The delays lie on both sides of the 300 seconds that count as in time: 10 before, 301 and 360
// after. All rows run in one game, so anything left open by a late payment would show in the row
// after it.
const PhoneAnswer kAnswers[] = {
    {"paid", {kPaid}},
    {"twice", {kPaid, kPaid}},
    {"refused", {"2"}},
    {"cancelled", {"-9"}},
    {"never", {}, 301},
    {"10 s late", {kPaid}, 10},
    {"6 minutes late", {kPaid}, 360},
    {"twice again", {kPaid, kPaid}},
    {"unknown at first", {"-1", kPaid}}};

class AnswersOfPhonesTest : public FlowTest, public testing::WithParamInterface<Sale> {
 protected:
  AnswersOfPhonesTest() {
    content.write("data/cardCfg.xml",
                  "<ArrayOfCardItem><CardItem id='1' itemId='51' count='1' rate='100'/></ArrayOfCardItem>");
    // The doubled reward 2_100 is what the chest sale expects as 100 coins.
    content.write("data/Online_Reward_Config.xml",
                  "<ArrayOfOnlineRewardData><OnlineRewardData time='1' rewards='2_1' doubleRewards='2_100'/>"
                  "</ArrayOfOnlineRewardData>");
    prepare();
  }

  // Serves the first start and each restart, because every new game needs the plain panel, the
  // fake game and the level put up again.
  void prepare() {
    Object::create(kPlain, Scene::find("Game")).add<PriceManager>();
    facade().SetUIInterface(fight);
    ModelLevelManager::instance->CurLevelID = 4;
    GameDataManager::StartGame(0, 0, 4, 1000);
    // The free revival is used up here, so that the sale of a revival has to ask for payment; the
    // count it may leave is cleared before a round is judged.
    if (facade().CanFreeResurrect()) facade().PayPlayerResurrection(false);
    step(2);
  }

  // The player has only his fighter with his weapon, and every run is the first.
  void begin() {
    UIManager::instance->HidePanels();
    plainPanel().setActive(true);
    fight->revivals = fight->retreats = 0;
    for (const auto& [item, count] : owned()) ItemManager::instance->AddItem(item, -count);
    ItemManager::instance->UpgradeItemTo(ItemID::Role1, 2);
    for (auto cell : {G_DataType::Resurrect_Count, G_DataType::Coin_Collection})
      GameDataManager::setVal(cell, 0);
    // Stored at once, so a kill or power cut later in the round cannot bring back goods of the
    // round before.
    Preferences::commit();
    Journal::take();
  }
  static void wait(int seconds) {
    // Time passes in steps of ten seconds, rounded up: 301 takes 31 steps and 310 seconds, which
    // is past the limit, and 0 takes none.
    for (int past = 0; past < seconds; past += 10) step(1, 10);
  }

  // Leaves out the fighter, his first weapon and everything at zero, so an item used up and one
  // never owned compare as equal. What the run itself gained gets the negative keys.
  Goods owned() const {
    Goods all;
    for (const auto& item : ItemManager::instance->getItems())
      if (item->itemId != ItemID::Role1 && item->itemId != kWeapon && item->Count() != 0)
        all[item->itemId] = item->Count();
    if (fight->revivals) all[kRevival] = fight->revivals;
    if (fight->retreats) all[kRetreat] = fight->retreats;
    if (int coins = GameDataManager::getVali(G_DataType::Coin_Collection)) all[kCoinsOfRun] = coins;
    return all;
  }

  void show() {
    sale.show();
    plainPanel().setActive(true);
    step(2);
  }
  void close() {
    // One side is made a string so that texts are compared and not addresses.
    sale.panel == std::string(kPlain)
        ? plainPanel().setActive(false)
        : UIManager::instance->HidePanel(sale.panel, false);
    step(2);
  }
  void goOn(Meanwhile meanwhile) {
    if (meanwhile == Meanwhile::HeWaits) return;
    close();
    if (meanwhile == Meanwhile::HeLeavesTheRun || meanwhile == Meanwhile::HeBeginsAnother) {
      facade().GotoMenuScene(WQUIInterface::kActivities);
      step(20);
    }
    if (meanwhile == Meanwhile::HeBeginsAnother) {
      facade().GoToLevelModelScene();
      step(20);
    }
    if (meanwhile == Meanwhile::HeOpensItAgain || meanwhile == Meanwhile::HeBeginsAnother) show();
  }

  static void answer(const std::string& code) {
    DeviceMessages::send("JavaInterface", "handleResult", code);
    step(2);
  }

  void startAgain(Disk::After end) {
    FlowTest::startAgain(disk, end);
    prepare();
    // fight belongs to the test and outlives the game, so its counts have to be cleared by hand;
    // after a restart only stored goods may count.
    fight->revivals = fight->retreats = 0;
  }

  const Sale& sale = GetParam();
  std::shared_ptr<Fight> fight = std::make_shared<Fight>();
  Disk disk{player.path()};
};

TEST_P(AnswersOfPhonesTest, NobodyPaysTwiceAndNothingPaidIsLost) {
  // Nine answers times five ways to spend the time make 45 rounds for each sale, and every round
  // starts from begin().
  for (const PhoneAnswer& phone : kAnswers)
    for (int i = 0; i <= int(Meanwhile::HeBeginsAnother); ++i) {
      SCOPED_TRACE(fmt::format("{}, and meanwhile {}", phone.name, i));
      begin();
      show();
      sale.press();
      agreeToPay();
      goOn(Meanwhile(i));
      wait(phone.after);
      for (const char* code : phone.codes) answer(code);
      stepFor(1.2f);

      // The last code decides whether it is paid, while the first code and the delay decide
      // whether that was in time. "-1" followed by "1" is therefore paid, yet not in time.
      bool isPaid = !phone.codes.empty() && phone.codes.back() == std::string(kPaid);
      bool isInTime = isPaid && phone.after < 300 && phone.codes.front() == std::string(kPaid);
      bool isWaiting = Meanwhile(i) == Meanwhile::HeWaits;
      // Wings paid after 360 seconds bring 10000 coins and no wings; after 10 seconds they are
      // bought even if the panel was closed. A revival paid in time behind a closed panel brings
      // only its 70 diamonds, since its moment is over. Sales without a currency are whole
      // whenever they are paid.
      bool isWhole = sale.currency.empty() || (isInTime && (isWaiting || !sale.isMoment));
      EXPECT_EQ(owned(), !isPaid ? Goods() : isWhole ? sale.bought : sale.currency);
      if (sale.panel != std::string(kPlain)) continue;
      std::vector<std::string> heard;
      // One answer is heard even when the phone reports twice, and none once the panel was closed.
      if (isWaiting) heard.push_back(isInTime ? "yes" : "no");
      EXPECT_EQ(Journal::take(), heard);
    }
}

// Whoever has enough is asked nothing, and spends it once.
TEST_P(AnswersOfPhonesTest, CoinsAndDiamondsAreSpentAtOnce) {
  if (sale.currency.empty() || sale.bought.contains(kCoinsOfRun)) GTEST_SKIP() << "only money buys it";
  begin();
  // He gets just what the money would have bought, so the same bought map holds: for the wings,
  // 10000 coins less 1380.
  for (const auto& [item, count] : sale.currency) ItemManager::instance->AddItem(item, count);
  show();
  sale.press();
  step(2);
  EXPECT_FALSE(widget(PaymentQuestion::Name));
  stepFor(1.2f);
  EXPECT_EQ(owned(), sale.bought);
}

// The phone ends the game while it asks for a password. Once it is paid, somebody pulls the plug.
TEST_P(AnswersOfPhonesTest, WhatIsPaidOutlivesTheGame) {
  for (auto end : {Disk::After::Kill, Disk::After::PowerCut}) {
    SCOPED_TRACE(int(end));
    begin();
    show();
    sale.press();
    startAgain(end);  // before he has agreed
    // Without his agreement no payment was opened, so a paid answer after the restart belongs to
    // nothing.
    answer(kPaid);
    EXPECT_EQ(owned(), Goods());

    show();
    sale.press();
    agreeToPay();
    startAgain(end);
    answer("2");
    EXPECT_EQ(owned(), Goods());

    show();
    sale.press();
    agreeToPay();
    startAgain(end);
    answer(kPaid);
    answer(kPaid);
    // After a restart the purchase behind the money is not carried on: the sale of wings leaves
    // just the 10000 coins.
    Goods paid = sale.currency.empty() ? sale.bought : sale.currency;
    EXPECT_EQ(owned(), paid);
    startAgain(end);
    EXPECT_EQ(owned(), paid) << "it was stored";
    answer(kPaid);
    EXPECT_EQ(owned(), paid) << "nothing is open any more";

    begin();
    show();
    sale.press();
    agreeToPay();
    answer(kPaid);
    Goods bought = sale.bought;
    // The negative keys, which are revivals, retreats and coins of the run, end with the game. A
    // bought revival leaves only the 65 diamonds that remained.
    std::erase_if(bought, [](const auto& entry) { return entry.first < 0; });
    startAgain(end);
    EXPECT_EQ(owned(), bought);
  }
}

// GoogleTest makes this part of the test's name, so the names in kSales must be unique and hold
// only letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(Everything, AnswersOfPhonesTest, testing::ValuesIn(kSales), [](const auto& sale) {
  return std::string(sale.param.name);
});

}  // namespace
