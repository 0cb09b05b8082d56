/*
 * Gathers the bonus rows of the present role, ship, VIP level and backpack into one
 * `AdditionCount` and answers questions from it. `CalcCount` is the centre: methods such as
 * `CalcCoinResult` call it, pick one sum and work it into the caller's value, while others such as
 * `CalcLuckyResult` return the bonus alone. Sums aren't kept between calls. The list `additions`
 * stands apart from this and only feeds `CalcAdditions()`.
 */
#include "ui/gear/bonuses/AdditionManager.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "engine/base/Numbers.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/skills/SkillConfigManager.h"
#include "ui/shop/vip/VIPManager.h"

namespace {

// How many bonus slots are read for one level of each kind of record.
constexpr int kRoleBonuses = 2, kShipBonuses = 4, kBackpackBonuses = 2;

// Reads slots 0 to `bonuses` - 1. A slot with an unknown ID gets the empty row from `GetAddition`,
// which changes nothing in the sum.
void add(AdditionCount& sum, const UpgradableRecord& record, int level, int bonuses) {
  for (int i = 0; i < bonuses; ++i)
    sum.add(*AdditionManager::instance->GetAddition(record.getPropertyDataByLevel(level, i)));
}
// A null record, such as a missing ship or backpack, leaves the sum as it was.
void add(AdditionCount& sum, const std::shared_ptr<UpgradableRecord>& record, int bonuses) {
  if (record) add(sum, *record, GameHelper::getLevel(*record), bonuses);
}

// The game data hold the role as a distance from the first one: 2 means item `Role1` + 2.
std::shared_ptr<RoleAttr> presentRole() {
  int number = GameDataManager::getVali(G_DataType::Role_Id);
  return RoleManager::instance->getRoleAttrsByItemID(ItemID::Role1 + number);
}
// A negative ship ID or an empty list of ships means that no ship counts.
std::shared_ptr<ShipConfig> presentShip() {
  const ShipManager& ships = *ShipManager::instance;
  bool isAboard = GameDataManager::getVali(G_DataType::Ship_ID) >= 0 && !ships.pages().empty();
  return isAboard ? ships.sailing() : nullptr;
}

// An amount that its own rate makes larger.
float grown(const BonusSum& sum) {
  // An amount of 20 with a rate of 0.5 gives 30. A rate without an amount gives 0.
  return sum.amount * (1 + sum.rate);
}

// Logs the parts as one text, and answers the last one.
template <class... Parts>
auto logged(const Parts&... parts) {
  auto text = [](const auto& part) {
    if constexpr (std::is_arithmetic_v<std::remove_cvref_t<decltype(part)>>)
      return toText(part);
    else
      return std::string(part);
  };
  OstrunLog::Log((text(parts) + ...));
  // `tie` holds references, but the return type `auto` makes a copy, so the answer outlives
  // temporary arguments.
  return std::get<sizeof...(Parts) - 1>(std::tie(parts...));
}

}  // namespace

AdditionManager::AdditionManager() {
  m_items.load();
}

void AdditionManager::init() const {
  OstrunLog::Log("Additon init");
}

std::shared_ptr<const AdditionItem> AdditionManager::GetAddition(int additionId) const {
  // One empty row is made on the first call and shared by all unknown IDs. Callers rely on this
  // and dereference the answer without a check.
  static const auto empty = std::make_shared<const AdditionItem>(AdditionItem{.id = -1});
  std::shared_ptr<const AdditionItem> item = m_items.find(additionId);
  return item ? item : empty;
}

// The order role, ship, VIP, backpack decides the bullet's type and effect, because the last row
// that names one wins. The other numbers are plain sums.
AdditionCount AdditionManager::CalcCount(bool ship, bool vip, bool backpack) const {
  AdditionCount sum;
  add(sum, presentRole(), kRoleBonuses);
  if (ship) add(sum, presentShip(), kShipBonuses);
  auto level = VIPManager::instance->getMessage(-1);
  // The VIP level brings a single row, so it needs no slots.
  if (vip && level && VIPManager::instance->isVip()) sum.add(*GetAddition(level->additionId));
  if (backpack) add(sum, BackpackManager::instance->counted(), kBackpackBonuses);
  return sum;
}

// Takes the level from the caller instead of the ship's record, so another level can be looked at
// without changing the ship. Without a ship the sum stays empty.
AdditionCount AdditionManager::CalcCountShipByLevel(int level) const {
  AdditionCount sum;
  if (auto ship = presentShip()) add(sum, *ship, level, kShipBonuses);
  return sum;
}

AdditionCount AdditionManager::CalcAdditionCount() const {
  // The backpack still counts here, by the default of the third parameter.
  AdditionCount sum = CalcCount(true, false);
  logged(
      "CalcAdditionCount--  fishCostCoinValue :", sum.fishCostCoinValue, " bulletSpeeds:  ", sum.bulletSpeeds,
      " bulletNumbers: ", sum.bulletNumbers, " bulletAngles: ", sum.bulletAngles,
      "  bulletType: ", sum.bulletType, " bulletEffect:   ", sum.bulletEffect,
      "  bulletInterval: ", sum.bulletInterval, " bulletCrazy:  ", sum.bulletCrazy);
  return sum;
}

// With a rate of 0.15 and an amount of 20, a score of 100 becomes 1.15 * 100 + 20 = 135.
float AdditionManager::CalcScoreResult(float score) const {
  return CalcCount().scoreAdd.on(score);
}
float AdditionManager::CalcCoinResult(float value) const {
  // Kept in a variable because the log needs its rate and amount too, and a second `CalcCount`
  // would add everything up again.
  BonusSum coins = CalcCount().coinAdd;
  float result = coins.on(value);
  OstrunLog::Log("金币加成---[" + toText(value) + "--" + toText(result) + "]__" + toText(coins.rate) + "__" +
                 toText(coins.amount));
  return result;
}
float AdditionManager::CalcRewardResult(float reward) const {
  return logged("奖品加成: ", reward, "------", CalcCount().rewardAdd.on(reward));
}
float AdditionManager::CalcPropTimeResult(float value) const {
  return logged("道具持续时间由 ", value, " 加成到 ", CalcCount().propTime.on(value));
}
float AdditionManager::CalcPropCDTimeResult(float value) const {
  BonusSum shorter = CalcCount().propCDTime;
  // This bonus shortens: 10 seconds with a rate of 0.2 and an amount of 3 become 0.8 * 10 - 3 = 5.
  // The limit of 0 is applied after logging, so the log can show a negative time.
  return std::max(
      0.0f, logged("道具CD时间由 ", value, " 加成到 ", (1 - shorter.rate) * value - shorter.amount));
}
float AdditionManager::CalcDropAddResult(float value) const {
  return logged("关卡掉落物品由 ", value, " 加成到 ", CalcCount().dropAdd.on(value));
}
int AdditionManager::CalcDropResult(int value) const {
  // The fraction is dropped only at the end: 3 with a rate of 0.5 makes 4.5 and answers 4.
  return logged("掉落加成: ", value, "-------", truncated(CalcCount().dropAdd.on(float(value))));
}
float AdditionManager::CalcDropPrababityResult(float value) const {
  // The value is in percentage points and the rate a fraction, hence the 100: 10 with a bonus of
  // "5%" becomes 15, not 10.5. Plain amounts are ignored.
  return logged("关卡掉落概率加成:", value, " ---- ", value + 100 * CalcCount().dropProbalityAdd.rate);
}
float AdditionManager::GetBossHurtAddionResult(float value) const {
  return CalcCount().bossAdd.on(value);
}

// A role with five levels has its second bonus of a level five places behind the first.
int AdditionManager::getCoinMultiple(int coin) const {
  auto role = RoleManager::instance->getRoleAttr(RoleManager::instance->curRoleID());
  if (!role) return coin;
  int level = role->Iitem()->Level();
  // On level 2 the places 2 and 7 are tried in this order, and the first with a coin bonus wins.
  // Its value is itself the factor, so 2 turns 50 coins into 100. If neither has one, the coins
  // come back unchanged.
  for (int place : {level, level + 5})
    if (float times = GetAddition(role->propertyInfos.exact(place))->coinAdd.value; times != 0)
      return truncated(times * float(coin));
  return coin;
}

// Leaves out the rate, which `CalcRewardRateResulet` answers, so a caller who wants the whole
// bonus needs both.
float AdditionManager::CalcRewardNumicResult() const {
  return CalcCount().rewardAdd.amount;
}
float AdditionManager::CalcRewardRateResulet() const {
  return CalcCount().rewardAdd.rate;
}
// Only the amount counts, so an entry with a percent sign adds no free draws.
float AdditionManager::CalcLettryFreeResult() const {
  return CalcCount().letteryAdd.amount;
}
float AdditionManager::CalcPrivilegeResult() const {
  return CalcCount().privilegeAdd.amount;
}
int AdditionManager::CalcResurrection() const {
  return truncated(CalcCount().resurrectionAdd.amount);
}
// Answers a fraction: rows that bring "10%" and "5%" make 0.15.
float AdditionManager::CalcHitPropbality() const {
  return logged("命中基础概率: ", CalcCount().hitAdd.rate);
}
int AdditionManager::CalcLuckyResult() const {
  return logged("幸运值加成: ", CalcCount().luckyAdd);
}
bool AdditionManager::CalcAutoShoot() const {
  bool isOn = CalcCount().autoShoot;
  // `logged` would answer the text, its last part, so the flag is returned separately.
  logged("自动射击: ", isOn ? "True" : "False");
  return isOn;
}
float AdditionManager::CalcCritAddResult() const {
  return logged("暴击加成: ", CalcCount().critAdd.rate);
}
int AdditionManager::CalcAttack() const {
  // The log shows the number before its fraction is dropped.
  return truncated(logged("攻击加成: ", grown(CalcCount().attack)));
}
int AdditionManager::CalcAttackDistance() const {
  return truncated(logged("攻击距离加成: ", grown(CalcCount().attackDistance)));
}
int AdditionManager::CalcAttackSpeed() const {
  return truncated(logged("攻击速度加成: ", grown(CalcCount().attackSpeed)));
}

std::shared_ptr<SkillV2> AdditionManager::CalcSKillAddition(int skillId, int level) const {
  auto skill = skillId == -1 ? nullptr : SkillConfigManager::getSkill(skillId);
  // This sets the level on the shared skill itself. A later call with another level also changes
  // it for those who still hold the earlier answer.
  if (skill) skill->initByLevel(level);
  return skill;
}

// The pointers must not be null. Rows from `GetAddition` meet this even for unknown IDs.
AdditionCount AdditionManager::CalcAdditions(const std::vector<std::shared_ptr<const AdditionItem>>& items) {
  AdditionCount sum;
  for (const auto& item : items) sum.add(*item);
  return sum;
}

// The list holds IDs, and their rows are looked up on each call. An ID that was added twice counts
// twice.
AdditionCount AdditionManager::CalcAdditions() const {
  std::vector<std::shared_ptr<const AdditionItem>> items;
  for (int id : additions) items.push_back(GetAddition(id));
  return CalcAdditions(items);
}
