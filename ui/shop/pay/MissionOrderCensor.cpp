/*
 * Hearing and delivering are kept apart here, with the stored text between them. `MissionOrders`
 * turns a report into charges and stores them, and the routine `deliver` later takes them off that
 * list one at a time. A charge that knows its contents is given as it is. For the others
 * `MakeUpWithChargeId` works out the contents from the charge point, first by the noted record and
 * then by a fixed table. Both ways end in the same `give`, and its answer decides whether the
 * order leaves the list or stays.
 */
#include "ui/shop/pay/MissionOrderCensor.h"

#include "core/items/ItemManager.h"
#include "core/log/Log.h"
#include "engine/base/Console.h"
#include "engine/base/Format.h"
#include "engine/base/Guard.h"
#include "engine/scene/Class.h"
#include "engine/storage/Preferences.h"
#include "services/device/JsonExtension.h"
#include "services/payment/MonthGiftManager.h"
#include "services/payment/PaymentManager.h"
#include "services/publisher/SDKLinkUI.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/pay/Catalogue.h"
#include "ui/shop/pay/OrderRecord.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/store/StoreManager.h"

const Class MissionOrderCensor::description =
    Class::of<MissionOrderCensor>("MissionOrderCensor")
        .field("mission", &MissionOrderCensor::mission)
        .OPERATIONS(MissionOrderCensor, TestProcessMissionOrder, TestMakeUpMoney1, TestMakeUpMoney2,
                    TestMakeUpMoney3);

namespace {

// `deliver` waits for this. A change that is still under way holds it back as well.
bool isInMenu() {
  const WQUIInterface& facade = *WQUIInterface::instance;
  return !facade.IsSarvel() && !facade.isChanging();
}

// Most things say themselves that the player has got them; then there is nothing to add.
std::string newsOf(const Charge& order) {
  ItemManager& items = *ItemManager::instance;
  // A thing that the catalogue lacks is announced by its goods, like an order without a thing.
  if (order.thing && Catalogue::find(order.thing)) {
    auto item = items.GetItem(order.thing);
    bool isPet = item->tag == TagString::Pet;
    switch (DealReason(order.reason)) {
      case DealReason::Evolution:
        return isPet ? "恭喜您获得宠物一键进化！" : "恭喜您获得一键进化！";
      case DealReason::SuperEvolution:
        return isPet ? "恭喜您获得宠物超级进化！" : "恭喜您获得超级进化！";
      case DealReason::QuickUpgrade:
        // At the highest level only pets and wings are announced. The empty text makes `give` show
        // nothing.
        return isPet || item->tag == TagString::Wing ? "恭喜您一键满级成功 " + item->name : "";
      default:
        return "";
    }
  }
  std::string news;
  // One line for each of the goods: A once and B twice read 恭喜您获得AX1 and below it 获得BX2.
  for (const auto& item : items.CloneItems(order.goods))
    news += fillIn(news.empty() ? "恭喜您获得{0}X{1}" : "\n获得{0}X{1}", item->name, item->Count());
  return news;
}

bool give(const Charge& order) {
  if (!order.deliver()) return false;
  // The goods are given by now. Trouble with the news must not reach `deliver`, which would keep
  // the order and give it again.
  guarded("the news of a late order", UIManager::instance.get(), [&] {
    std::string news = newsOf(order);
    if (!news.empty()) UIManager::instance->showAlertTip(news);
  });
  return true;
}

// Gives a thing just as its purchase would.
bool give(const std::shared_ptr<IPayData>& thing, DealReason reason) {
  // The lookups answer null for what does not exist. False then makes `deliver` keep the order.
  if (!thing) return false;
  Charge order;
  order.record = thing;
  order.thing = thing->Iitem()->itemId;
  order.reason = int(reason);
  // What is unlocked is itself the goods, once: item 205 becomes "205_1".
  if (reason == DealReason::Unlock) order.goods = fmt::format("{}_1", order.thing);
  // `termsOf` has no case for `UnlockAll` and would log an error.
  if (reason != DealReason::UnlockAll) order.toLevel = GameHelper::termsOf(*thing, reason).toLevel;
  return give(order);
}

}  // namespace

void MissionOrderCensor::onCreated() {
  instance = this;
  MonthGiftManager::Initialize(
      MonthGiftManager::Reward([](bool isDone, bool isBought) {
        Log::d(fmt::format("MonthGift1:{}|{}", isDone, isBought));
      }),
      Callback<MonthGiftCallbackParam>([](MonthGiftCallbackParam offer) {
        Log::d(fmt::format(
            "MonthGift2:{}|{}", offer.chargeId, *names(offer.giftType).nameOf(int(offer.giftType))));
      }));
  SDKLinkUI::CheckEnv();
  SDKLinkUI::Instance->hearMissionOrders({*this, &MissionOrderCensor::MissionOrders});
}

void MissionOrderCensor::MissionOrders(std::string value) {
  Log::d("MissionOrders:" + value);
  // Begins with the orders that still wait, since the whole list is written back below.
  std::vector<Charge> orders = Charge::listIn(orderSave);
  const Json named = JsonHelper::ParseToJson(value);
  // An empty report gets no warning. It still reaches `ProcessMissionOrder`, which tries the
  // stored orders again.
  if (named.isNull() && !value.empty()) Console::warning("these are no orders: {}", value);
  for (const auto& [name, count] : named.members()) {
    auto chargeId = parseInt(name);
    if (!chargeId) {
      Console::warning("\"{}\" is no charge point", name);
      continue;
    }
    // The same order may be reported again until it is delivered.
    bool isWaiting = std::ranges::count(orders, *chargeId, &Charge::chargeId) > 0;
    // A charge point that already waits is taken as a repeat, unless the payment manager has it
    // open. Then it counts as a further order.
    if (isWaiting && !PaymentManager::instance->isOpen(*chargeId)) continue;
    auto order = PaymentManager::instance->TakeOrder(*chargeId);
    if (!order) continue;
    orders.push_back(std::move(*order));
    // Written after each order and not once at the end, so that trouble with a later name does not
    // lose one that was already taken.
    orderSave = Charge::textOf(orders);
  }
  Preferences::commit();
  ProcessMissionOrder();
}

void MissionOrderCensor::ProcessMissionOrder() {
  Log::d("ProcessMissionOrder:" + orderSave.get());
  if (!orderSave.get().empty()) m_delivery.start(*this, &MissionOrderCensor::deliver);
}

Routine MissionOrderCensor::deliver() {
  co_await until(isInMenu);
  // Read only after the wait, so that orders stored in the meantime are among them.
  std::vector<Charge> orders = Charge::listIn(orderSave), kept;
  while (!orders.empty()) {
    Charge order = std::move(orders.front());
    orders.erase(orders.begin());
    // Stores what is kept and what is still to come, without the order in hand. Of A, B and C,
    // with A kept and B in hand, it writes A and C.
    auto store = [&] {
      std::vector<Charge> left = kept;
      left.insert(left.end(), orders.begin(), orders.end());
      orderSave = Charge::textOf(left);
    };
    store();  // before the goods, since whoever hears of them may store everything
    bool isGiven = false;
    // When this breaks off, `isGiven` is still false and the order is kept.
    guarded("a late order", this, [&] {
      isGiven = order.isKnown() ? give(order) : MakeUpWithChargeId(order.chargeId);
    });
    if (isGiven) continue;
    Console::error("nobody knows what was paid for at the charge point {}", order.chargeId);
    // It goes to `kept` and not back to `orders`, or this loop would never end. The next run reads
    // it from the store again.
    kept.push_back(std::move(order));
    store();
  }
  Preferences::commit();
}

bool MissionOrderCensor::MakeUpWithChargeId(int chargeId) {
  // The record comes first. For its charge points 1, 2, 3, 10 and 11 the reason is set even when
  // the thing is null, so a missing record ends in false here and does not go on to the table.
  if (auto noted = OrderRecord::latestOf(chargeId); noted.reason != DealReason::Other)
    return give(noted.thing, noted.reason);
  switch (chargeId) {
    case 4:
      return MakeUpPackage(int(TypePackage::人物礼包));
    case 5:
      return MakeUpPackage(int(TypePackage::宠物礼包));
    case 6:
      return MakeUpPackage(int(TypePackage::翅膀礼包));
    case 7:
      return MakeUpPet(1);
    case 8:
      return MakeUpPet(2);
    case 9:
      return MakeUpPackage(int(TypePackage::cent礼包));
    case 12:
    case 13:
    case 14:
      // The charge points 12, 13 and 14 are the packs 1, 2 and 3: 13 - 11 = 2.
      return MakeUpMoney(chargeId - 11);
    case 15:
      return MakeUpPackage(int(TypePackage::dime礼包));
    case 16:
      return MakeUpPet(5);
    case 17:
      return MakeUpPlayer(2);
    case 18:
      return MakeUpPackage(int(TypePackage::套装礼包));
    case 19:
      return MakeUpPlayer(6);
    case 20:
      return MakeUpPlayer(5);
    default:
      return give(PaymentManager::instance->chargeAt(chargeId));
  }
}

bool MissionOrderCensor::MakeUpPackage(int packageType) {
  return give(PackageManager::instance->getPackage(packageType), DealReason::Unlock);
}
bool MissionOrderCensor::MakeUpPet(int petIndex) {
  return give(PetManger::instance->getPetAttrsByItemIDByIndex(petIndex), DealReason::Unlock);
}
bool MissionOrderCensor::MakeUpPlayer(int index) {
  return give(RoleManager::instance->getRoleAttrsByItemIDByIndex(index), DealReason::Unlock);
}

bool MissionOrderCensor::MakeUpMoney(int index) {
  auto pack = StoreManager::instance->packAt(index);
  if (!pack) return false;
  Charge order;
  // Only goods and no thing, so the news names them: 500 of item 1 are "1_500".
  order.goods = fmt::format("{}_{}", pack->itemId, pack->count);
  return give(order);
}
