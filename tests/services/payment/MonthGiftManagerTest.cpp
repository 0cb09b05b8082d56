/*
 * Follows the monthly gift from the choice of who bills it to its daily claim, and above all its
 * place in ordinary purchases: a charge within a price range is held back while the player is
 * offered the gift instead. His answer decides which charge goes to the device, and a paid gift
 * also brings what he first wanted. The fixture plays the shop, the server's parameters and the
 * panel that shows the offer. It keeps the offer, so a test can answer it later, twice or not at
 * all.
 */
#include "services/payment/MonthGiftManager.h"

#include "engine/base/Clock.h"
#include "engine/base/Dates.h"
#include "engine/ui/Text.h"
#include "services/payment/PayListeners.h"
#include "services/server/ServerData.h"
#include "tests/support/ServicesTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using enum MonthGiftTypeEnum;
using Gift = MonthGiftManager;

// The gift costs 10, the small charge 6 and the large one 30.1, so of the two ordinary charges one
// lies on the lower edge of the range 6 to 30 and the other just above it.
constexpr int kGift = 40, kSmall = 12, kLarge = 13;

struct MonthGiftManagerTest : ServicesTest {
  MonthGiftManagerTest() {
    table("chargeItems", R"(<ArrayOfChargeConfig>
      <chargeConfig chargeId="12" money="6" desc="diamonds"/><chargeConfig chargeId="13" money="30.1"/>
      <chargeConfig chargeId="40" money="10"/></ArrayOfChargeConfig>)");
    table("item_charge", R"(<ArrayOfChargeItemTmp>
      <ChargeItemTmp id="1" type="1" itemId="1" content="1_70_12,1_500_13"/></ArrayOfChargeItemTmp>)");
  }

  // A phone with a card of that operator, from that shop.
  void phoneOf(const char* card, const char* channel = "0000001") {
    // Compared as a std::string, because == on the plain pointers would compare addresses and not
    // letters.
    std::string operatorOf = card;
    device("Payment",
           fmt::format(R"(<device class="com.tavr.PaymentSdkV2.PaymentTav"><method name="onCreate"/>
      <method name="getPcardType" text="{}"/><method name="isCT" flag="{}"/><method name="isCMuser" flag="{}"/>
      <method name="doCharge"/></device>)",
                       card, operatorOf == "CT", operatorOf == "CM"));
    device("Services",
           fmt::format(R"(<device class="com.tavr.gamecenter.sdk.offline.api.SdkAPI"><method name="initAPIT"/>
      <method name="doInit"/><method name="getPacksListT"/><method name="getChannelId" text="{}"/></device>)",
                       channel));
    start();
  }
  // The gift is for sale, and offered in place of small charges.
  void sellGift() {
    // This also starts the services, so it comes before the gift is configured.
    phoneOf("CT");
    Gift::SetMonthGiftChargeId(电信, kGift);
    // The two bounds are separated by a full-width comma, and both belong to the range.
    server("monthGiftPriceRange", "6，30");
    // The first callback hears of the gift itself, bought or claimed. The second stands for the
    // panel that shows the offer.
    Gift::Initialize(
        Gift::Reward([](bool isDone, bool isBought) {
          Journal::note(fmt::format("{} {}", isBought ? "bought" : "claimed", isDone));
        }),
        Callback<MonthGiftCallbackParam>([this](MonthGiftCallbackParam shown) {
          Journal::note("offer for " + shown.title);
          // With isShown off, the offer goes out of scope here unanswered, as if no panel had
          // taken it.
          if (isShown) offer = std::move(shown);
        }));
    calls();
    Journal::take();
  }
  static void server(const char* key, const char* value) { (*ServerData::Dynamicparams)[key] = value; }

  // The amount selects the charge point: 70 diamonds lead to 12, and 500 to 13.
  static bool buy(int chargeId = kSmall) {
    return PaymentManager::instance->StartBuyItem(
        7, ItemID::Diamond, chargeId == kSmall ? 70 : 500,
        PaymentManager::CallBack_Void_BII([](bool isPaid, int, int) {
          Journal::note(isPaid ? "paid" : "unpaid");
        }));
  }
  static void result(const char* code) { answer("JavaInterface", "handleResult", code); }
  static std::vector<std::string> charged() { return calls("doCharge"); }
  // One button does both: it orders the gift as long as it is not bought and collects the day's
  // share afterwards.
  static void claim() {
    Gift::OnBuyMonthGiftButtonClick(
        Gift::Reward([](bool isDone, bool) { Journal::note(isDone ? "yes" : "no"); }));
  }

  bool isShown = true;
  // Holds the callback that the waiting purchase depends on, so the purchase stays open while this
  // is kept.
  MonthGiftCallbackParam offer;
};

// One phone, by its card and its shop, and the operator expected to bill the gift there.
struct Biller {
  const char *card, *channel;
  MonthGiftTypeEnum type;
};
struct MonthGiftTypeTest : MonthGiftManagerTest, testing::WithParamInterface<Biller> {};

TEST_P(MonthGiftTypeTest, TheCardAndTheShopDecideWhoBills) {
  phoneOf(GetParam().card, GetParam().channel);
  EXPECT_EQ(Gift::MonthGiftType(), GetParam().type) << GetParam().card << " " << GetParam().channel;
}

// The card alone is not enough. A CU card is billed in shop 2000000 but not in 3000000, and for CT
// it is the other way round. No card gives no biller.
INSTANTIATE_TEST_SUITE_P(
    Phones, MonthGiftTypeTest,
    testing::Values(Biller{"CU", "2000000", 联通}, Biller{"CU", "3000000", 无}, Biller{"CT", "3000000", 电信},
                    Biller{"CT", "2000000", 无}, Biller{"CM", "1000000", 移动}, Biller{"CM", "2000000", 无},
                    Biller{"CM", "0001582", 无}, Biller{"", "0000001", 无}));

TEST_F(MonthGiftManagerTest, TheServerChoosesThePrice) {
  phoneOf("CT");
  EXPECT_EQ(Gift::GetMonthGiftChargeId(电信), -1);
  EXPECT_FALSE(Gift::GetHasMonthGift());
  // The first id, 40, holds until the server names a price; with "5" it is 42. All ids given here
  // still count as gift charges, so 41 is recognised though it is not the one on sale.
  Gift::SetMonthGiftChargeId(电信, {40, 41, 42});
  EXPECT_TRUE(Gift::GetHasMonthGift());
  EXPECT_EQ(Gift::GetMonthGiftChargeId(电信), 40);
  server("MonthGiftPriceUse", "5");
  EXPECT_EQ(Gift::GetMonthGiftChargeId(电信), 42);
  EXPECT_TRUE(Gift::IsMonthGiftCharge(41));
  EXPECT_FALSE(Gift::IsMonthGiftCharge(12));
}

TEST_F(MonthGiftManagerTest, ItIsClaimedOnceADay) {
  sellGift();
  Ref<Text> caption = Object::create("caption").add<Text>();
  // A registered caption gets its text at once and follows the state by itself, as the check after
  // the payment shows.
  Gift::AddMonthGiftUIText(caption);
  EXPECT_EQ(caption->text(), "立即订购");
  claim();
  // A failed order leaves the gift unbought, so the next press asks for money again.
  EXPECT_THAT(charged(), ElementsAre("PaymentTav.doCharge(40)"));
  result("2");
  EXPECT_THAT(Journal::take(), ElementsAre("bought false", "no"));
  claim();
  result("1");
  EXPECT_THAT(Journal::take(), ElementsAre("bought true", "yes"));
  EXPECT_EQ(caption->text(), "已领取");
  // On the day of purchase the gift counts as claimed already: this press is refused and no charge
  // begins.
  claim();
  EXPECT_THAT(Journal::take(), ElementsAre("claimed false", "no"));
  // A new day allows one more claim, and the second press is refused. Together with the day of
  // purchase that makes the 2 times counted below.
  Clock::setWallTicks(Date::now().plusDays(1).ticks());
  claim();
  claim();
  EXPECT_THAT(Journal::take(), ElementsAre("claimed true", "yes", "claimed false", "no"));
  EXPECT_EQ(Gift::GetMonthGiftGetTimes(), 2);
  // -1 from the server ends the gift even though this phone has recorded a purchase.
  Gift::SetAlreadyBuyMontyGiftPriceType(-1);
  EXPECT_FALSE(Gift::GetIsMonthGiftHasBuy()) << "the server says that it has ended";
  Clock::followWallClock();
}

TEST_F(MonthGiftManagerTest, ItIsOfferedInPlaceOfSomeCharges) {
  sellGift();
  // Both edges are included: 6 and 30 are offered the gift, 5.9 and 30.1 are not.
  const std::pair<float, bool> cases[] = {{5.9f, false}, {6, true}, {30, true}, {30.1f, false}};
  for (auto [money, isOffered] : cases)
    EXPECT_EQ(PaymentManager::instance->IsNeedShowMonthGiftUI(money), isOffered) << money;
  buy(kLarge);
  EXPECT_THAT(charged(), ElementsAre("PaymentTav.doCharge(13)"));
  result("2");
  // The gift's own price, 10, is within the range, yet buying it directly must not lead to an
  // offer of itself.
  PaymentManager::instance->StartPayment(kGift, -1);
  EXPECT_THAT(charged(), ElementsAre("PaymentTav.doCharge(40)"));
  result("2");
  EXPECT_THAT(Journal::take(), ElementsAre("unpaid"));
  // An offer that nobody keeps must not block the purchase, so the original charge goes to the
  // device at once.
  isShown = false;
  buy();
  EXPECT_THAT(charged(), ElementsAre("PaymentTav.doCharge(12)")) << "nobody shows the offer";
  result("1");
  EXPECT_THAT(Journal::take(), ElementsAre("offer for diamonds", "paid"));
}

TEST_F(MonthGiftManagerTest, WhoeverDeclinesItPaysWhatHeWanted) {
  sellGift();
  buy();
  EXPECT_THAT(charged(), IsEmpty());
  // An unanswered offer occupies the payment just as an open charge does, although the device has
  // not been asked yet.
  EXPECT_FALSE(buy()) << "the first one is open";
  Journal::take();
  // The first answer counts. The later yes and the release of the offer start nothing more, so 12
  // is charged once and 40 not at all.
  offer.OnPlayerCallback(false);
  offer.OnPlayerCallback(true);
  offer = {};
  EXPECT_THAT(charged(), ElementsAre("PaymentTav.doCharge(12)"));
  result("1");
  EXPECT_THAT(Journal::take(), ElementsAre("paid"));
  EXPECT_EQ(count(ItemID::Diamond), 70);

  // With this callback registered, declining leads to a second question that names both charges,
  // 12 and 40. A no there cancels the purchase: the buyer hears "unpaid", nothing is charged, and
  // the next payment may begin.
  Gift::Register_CancelMontyCharge_ConfirmOriCharge_Callback(
      Callback<MonthGiftCallOriChargeParam>([](MonthGiftCallOriChargeParam question) {
        Journal::note(fmt::format("{} or {}", question.oriCInfo.chargeId, question.monthCInfo.chargeId));
        question.OnPlayerCallback(false);
      }));
  buy();
  offer.OnPlayerCallback(false);
  EXPECT_THAT(Journal::take(), ElementsAre("offer for diamonds", "12 or 40", "unpaid"));
  EXPECT_THAT(charged(), IsEmpty());
  EXPECT_TRUE(PaymentManager::instance->CheckCanPay());
}

TEST_F(MonthGiftManagerTest, WhoeverTakesItGetsWhatHeWantedWithIt) {
  sellGift();
  buy();
  Journal::take();
  offer.OnPlayerCallback(true);
  EXPECT_THAT(charged(), ElementsAre("PaymentTav.doCharge(40)"));
  // When the gift's charge fails, the charge he first wanted follows by itself. The failure of
  // that one too leaves him without diamonds.
  result("-9");
  EXPECT_THAT(Journal::take(), ElementsAre("bought false"));
  EXPECT_THAT(charged(), ElementsAre("PaymentTav.doCharge(12)")) << "he still wants it";
  result("2");
  EXPECT_EQ(count(ItemID::Diamond), 0);

  buy();
  Journal::take();
  offer.OnPlayerCallback(true);
  // One payment covers both: the gift is bought, the 70 diamonds arrive, and no charge for 12
  // follows.
  result("1");
  EXPECT_THAT(Journal::take(), ElementsAre("bought true", "paid"));
  EXPECT_EQ(count(ItemID::Diamond), 70);
  EXPECT_THAT(charged(), ElementsAre("PaymentTav.doCharge(40)"));
}

// The phone ended the game while it asked for a password, and the next start finds what is stored.
TEST_F(MonthGiftManagerTest, AGiftThatIsPaidAfterAKillStillBringsWhatHeWanted) {
  sellGift();
  buy();
  offer.OnPlayerCallback(true);
  // The open charge is stored under the gift's id, yet it also has to remember the diamonds behind
  // it.
  auto open = Charge::stored();
  ASSERT_EQ(open.size(), 1);
  EXPECT_EQ(open.front().chargeId, kGift);
  Journal::take();
  // Delivers straight from the stored record, as a new start would. The gift callback hears of it,
  // but the buyer's own callback does not, so there is no "paid".
  EXPECT_TRUE(open.front().deliver());
  EXPECT_THAT(Journal::take(), ElementsAre("bought true"));
  EXPECT_EQ(Gift::MonthGiftStatus(), MonthGiftStatusType::已领取);
  EXPECT_EQ(count(ItemID::Diamond), 70);
}

}  // namespace
