// Before the player is asked for money, he may be offered the monthly gift. Whoever takes it gets what he wanted with it. The wanted
// payment stays open until the offer has its answer.
#include "core/data/GameDataManager.h"
#include "core/tables/LevelValues.h"
#include "engine/base/Console.h"
#include "engine/device/Platform.h"
#include "services/payment/MonthGiftManager.h"
#include "services/payment/PaymentManager.h"
#include "services/server/ServerData.h"

namespace {

constexpr const char* kTestChannel = "9999999";

// From and to, in yuan: "6,30" or a single price. Whoever writes them may use wide commas.
std::pair<float, float> offeredPrices() {
  // The whole byte sequence of the wide comma is searched for and replaced, since a single char
  // cannot hold it. The loop ends because the plain comma that goes in is never found again.
  constexpr std::string_view kWide = "，";
  std::string text = ServerData::GetStringParam("monthGiftPriceRange", "");
  for (std::size_t at; (at = text.find(kWide)) != text.npos;) text.replace(at, kWide.size(), ",");
  LevelValues<float> prices(text);
  // "6,30" gives 6 and 30. A single "6" gives 6 and 6, so only a charge of exactly 6 lies in the
  // range.
  return {prices.exact(1), prices.exact(prices.count() > 1 ? 2 : 1)};
}

// Looks for the reason by elimination: first no operator, then no charge point above 0. What is
// left is put down to the server.
std::string whyNoGift() {
  MonthGiftTypeEnum type = MonthGiftManager::MonthGiftType();
  if (type == MonthGiftTypeEnum::无) return "当前包没有包月礼包";
  return MonthGiftManager::GetMonthGiftChargeId(type) < 1
             ? "没有设置包月礼包计费点ID:MonthGiftManager.SetMonthGiftChargeId"
             : "服务器没有控制开启";
}

}  // namespace

void PaymentManager::PrintOnTest(const std::string& text) {
  if (platform.isEditor || GameDataManager::getValstr(G_DataType::Channel_ID) == kTestChannel)
    Console::error("{}", text);
}

// The order of the checks matters: the gift's charge point is looked up only once there is a gift
// to show that has not been bought.
bool PaymentManager::IsNeedShowMonthGiftUI(float money) const {
  using Gift = MonthGiftManager;
  auto refuse = [](const std::string& reason) {
    PrintOnTest(reason);
    return false;
  };
  if (!*Gift::OnMonthGiftUIShowCallback) return refuse("没有调用包月初始化逻辑 MonthGiftManager.Initialize");
  if (!Gift::GetHasMonthGift()) return refuse(whyNoGift());
  if (Gift::GetIsMonthGiftHasBuy()) return refuse("包月礼包已经超过购买了");
  int giftId = Gift::GetMonthGiftChargeId(Gift::MonthGiftType());
  if (!getChargeItem(giftId)) return refuse("配置表没有配置包月计费点Id:" + toText(giftId));
  auto [from, to] = offeredPrices();
  // Both ends belong to the range: with "6,30" a charge of 30 still gets the offer, one of 31 does
  // not.
  if (money < from || money > to)
    return refuse(fmt::format("价格不在{} - {} 之间，不需要展示包月礼包", from, to));
  PrintOnTest("可以开启包月礼包逻辑");
  return true;
}

void PaymentManager::ShowMonthGiftUI(int requestCode, const chargeConfig& point) {
  MonthGiftTypeEnum type = MonthGiftManager::MonthGiftType();
  // Both callbacks hold the same flag, and std::exchange reads and clears it in one step. So an
  // answer that comes second, or one that is merely dropped after the player has chosen, does
  // nothing.
  auto isOpen = std::make_shared<bool>(true);  // whichever answer comes first closes it
  MonthGiftCallbackParam offer;
  offer.reqCode = requestCode;
  offer.chargeId = point.chargeId;
  offer.isGiftCharge = point.isGift > 0;
  offer.title = point.desc;
  offer.monthPriceType = MonthGiftManager::MonthGiftPriceUse();
  offer.giftType = type;
  offer.OnPlayerCallback = Callback<bool>(*this, [=, this](bool isTaken) {
    if (std::exchange(*isOpen, false)) isTaken ? buyMonthGift(type) : confirmWithoutGift(type);
  });
  offer.doNotShowMonthUICallback = Answer<>(*this, [=, this] {
    if (std::exchange(*isOpen, false)) goOn();
  });
  MonthGiftManager::CallGameMonthUI(std::move(offer));
}

void PaymentManager::buyMonthGift(MonthGiftTypeEnum type) {
  // The payment is moved to shared memory because the callback below has to be copyable and may
  // run after this method has returned.
  auto wanted = std::make_shared<Payment>(std::move(*m_asked));
  m_asked.reset();  // the gift is a payment of its own
  OnPayEvent->emit(false);
  // Set only while the purchase of the gift is being started: it is cleared as soon as that call
  // returns, even if the answer comes later.
  m_withGift = wanted->charge;
  MonthGiftManager::OnBuyMonthGiftButtonClick(
      Callback<bool, bool>(*this, [=, this](bool isDone, bool isBought) {
        // A gift that was only claimed does not settle the wanted payment; it has to be bought
        // just now.
        if (isDone && isBought) return finish(std::move(*wanted), PaymentResultCode::PAYMENT_SUCCESS);
        // Going on would write over m_asked, so the wanted payment is put back only if a payment
        // may begin at this moment.
        if (!CheckCanPay()) return;
        m_asked = std::move(*wanted);
        OnPayEvent->emit(true);
        confirmWithoutGift(type);
      }));
  m_withGift.reset();
}

// Needs a payment in m_asked. The offer leaves it there, and buyMonthGift puts it back before it
// calls this.
void PaymentManager::confirmWithoutGift(MonthGiftTypeEnum type) {
  // A charge point that the table lacks is still passed on with its id, so that the question can
  // be asked all the same.
  auto pointAt = [this](int chargeId) {
    chargeConfig unknown;
    unknown.chargeId = chargeId;
    auto point = getChargeItem(chargeId);
    return point ? *point : unknown;
  };
  Answer<bool> answer(
      *this,
      [this](bool isWanted) {
        if (isWanted) return goOn();
        // Taken out before finish() runs, so that whatever the answer sets off finds no open
        // payment here.
        Payment payment = std::move(*m_asked);
        m_asked.reset();
        OnPayEvent->emit(false);
        finish(std::move(payment), PaymentResultCode::PAYMENT_FAILED);
      },
      false);
  MonthGiftManager::CallBuyOriChargeConfirm(
      m_asked->requestCode, type, pointAt(m_asked->charge.chargeId),
      pointAt(MonthGiftManager::GetMonthGiftChargeId(type)), std::move(answer));
}
