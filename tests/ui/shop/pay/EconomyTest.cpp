// Plays the prices from the first coin to the last upgrade, as a player who always buys the cheapest thing next. It prints after
// how many fights each step came: the place to look at when prices or incomes change.
#include "services/prices/PayConfigManager.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/events/ships/ShipManager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/roles/RoleManager.h"
#include "ui/roles/armour/GoldenSkinManger.h"
#include "ui/roles/backpacks/BackpackManager.h"
#include "ui/roles/bonuses/AdditionManager.h"
#include "ui/roles/skills/SkillManager.h"
#include "ui/roles/weapons/EquipmentManage.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/pay/Progression.h"

namespace {

// What a fight brings, on the average. The coins are those that virtual players collect on the fourth level in two minutes and a
// half. Diamonds come from stars, daily gifts and the like.
constexpr float kCoinsOfAFight = 500;
constexpr int kDiamondsOfAFight = 2;

// What is fair, in fights.
constexpr int kLongestWait = 25;  // for the next new thing
constexpr int kSecondRole = 100;  // until the player can choose whom to play
constexpr int kEverything = 800;

using Thing = std::shared_ptr<IPayData>;

struct Offer {
  Thing thing;
  DealReason reason;
  std::shared_ptr<PayConfigItem> price;

  bool isAffordable() const {
    return GameHelper::isEnoughCoin(*price) && GameHelper::isEnoughDiamond(*price);
  }
  bool operator<(const Offer& other) const {
    return std::pair(price->priceInCoin, price->priceInDiamond) <
           std::pair(other.price->priceInCoin, other.price->priceInDiamond);
  }
};

struct EconomyTest : FlowTest {
  std::vector<Offer> offers;
  std::map<std::string, std::string> steps;  // of each thing, the fights after which they came

  void offer(const Thing& thing, DealReason reason, int priceId) {
    auto price = PayConfigManager::instance->getPayConfig(priceId);
    ASSERT_TRUE(price) << thing->Iitem()->name;
    offers.push_back({thing, reason, price});
  }
  void offerNextLevel(const Thing& thing) {
    if (!thing->isGet())
      offer(thing, DealReason::Unlock, thing->getPayConfigIDUnlock());
    else if (!GameHelper::isMaxLevel(*thing))
      offer(thing, DealReason::Upgrade, thing->getPayConfigIDUpgradeByLevel(GameHelper::getLevel(*thing)));
  }

  // Weapons and pets evolve after the last level of a stage.
  template <class Evolving>
  void offerNextStage(const std::shared_ptr<Evolving>& thing, int level) {
    if (level == thing->evolutionStep1Lv)
      offer(thing, DealReason::Evolution, thing->getPayConfigIDEvolution());
    else if (level == thing->evolutionStep2Lv)
      offer(thing, DealReason::SuperEvolution, thing->getPayConfigIDSuperEvolution());
    else
      offerNextLevel(thing);
  }

  void offerAllOf(const std::shared_ptr<RoleAttr>& role) {
    offerNextLevel(role);
    if (!role->isGet()) return;
    offerNextLevel(WingManger::instance->getWingAttrsByItemID(role->wingID));
    offerNextLevel(GoldenSkinManger::instance->getSkinbyShowIndex(role->showIndex));
    auto weapon = EquipmentManage::instance->getEquipmentByItemID(role->getCurWeaponItemID());
    offerNextStage(weapon, GameHelper::getLevel(*weapon));
    for (int id : role->skillInfoIds) {
      auto skill = SkillManager::instance->getSkillAttrsBySkillID(id);
      if (skill->isGet()) offerNextLevel(skill);  // the others come with his levels
    }
  }

  void offerEverything() {
    offers.clear();
    for (const auto& role : RoleManager::instance->GetRoleAttrs()) offerAllOf(role);
    for (int place = 1; auto pet = PetManger::instance->getPetAttrsByItemIDByIndex(place); ++place)
      offerNextStage(pet, pet->isGet() ? GameHelper::getLevel(*pet) : 0);
    for (const IManager* manager :
         std::initializer_list<const IManager*>{&*BackpackManager::instance, &*ShipManager::instance})
      for (const Thing& thing : manager->IData()) offerNextLevel(thing);
  }

  // False when the player can afford nothing.
  bool buyTheCheapest(int fight) {
    offerEverything();
    std::erase_if(offers, [](const Offer& offer) { return !offer.isAffordable(); });
    if (offers.empty()) return false;
    const Offer& best = *std::ranges::min_element(offers, std::less<>());
    bool isBought = false;
    GameHelper::dealPay(
        best.thing, best.reason, PayPosCustom::None, {[&](bool isPaid) { isBought = isPaid; }, false});
    EXPECT_TRUE(isBought) << best.thing->Iitem()->name;
    steps[best.thing->Iitem()->name] += fmt::format(" {}", fight);
    return isBought;
  }
};

TEST_F(EconomyTest, ThereIsAlwaysSomethingToBuySoon) {
  int fight = 0, lastNews = 0, secondRole = 0;
  for (;; ++fight) {
    while (buyTheCheapest(fight)) lastNews = fight;
    if (!secondRole && RoleManager::instance->getRoleAttr(1)->isGet()) secondRole = fight;
    if (offerEverything(), offers.empty()) break;
    ASSERT_LE(fight - lastNews, kLongestWait) << "after " << lastNews << " fights";
    ASSERT_LE(fight, kEverything);
    ItemManager::instance->AddItem(
        ItemID::Coin, int(AdditionManager::instance->CalcCoinResult(kCoinsOfAFight)));
    ItemManager::instance->AddItem(ItemID::Diamond, kDiamondsOfAFight);
    step();
  }
  for (const auto& [name, fights] : steps) fmt::print("{}:{}\n", name, fights);
  fmt::print("everything after {} fights\n", fight);
  EXPECT_TRUE(steps["阿灯"].starts_with(" 0")) << "the first gifts buy something at once";
  EXPECT_LE(secondRole, kSecondRole);
}

}  // namespace
