/*
 * Splits the text of table rows into lists, and keeps one award in saved values. The two halves do
 * not touch each other: rows are parsed and checked for their sums, while setPrivilegeAward and
 * getPrivilegeAward copy a Privilege to and from the saved values, and UsePrivilege adds some of
 * its counts to the game's data.
 */
#include "ui/levelmode/cards/PrivilegeManage.h"

#include "core/data/GameDataManager.h"
#include "core/log/OstrunLog.h"
#include "core/saved/Saved.h"
#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"

const Record PrivilegeItem::description =
    Record::of<PrivilegeItem>("PrivilegeItem").FIELDS(PrivilegeItem, ID, infostring);

namespace {

// Ties a count of Privilege to its saved value. Reading and writing both walk through kAwards, so
// a new count needs an entry there or it is lost.
struct Award {
  int Privilege::*count;
  Saved<int> saved;
};
Award kAwards[] = {
    {&Privilege::coinNumber, {"privilege_coin", Store::Scrambled}},
    {&Privilege::diamondNumber, {"privilege_diamond", Store::Scrambled}},
    {&Privilege::collectNumber, {"privilege_collection", Store::Scrambled}},
    {&Privilege::magnetNum, {"privilege_magnet", Store::Scrambled}},
    {&Privilege::shildNum, {"privilege_shildNum", Store::Scrambled}},
    {&Privilege::doubleCoinNum, {"privilege_doubleCoinNum", Store::Scrambled}},
};

}  // namespace

void PrivilegeItem::parse() {
  m_itemSpecies.clear(), m_itemNumbers.clear();
  std::vector<float>* shares[] = {
      &m_itemProbabilityForFree, &m_itemProbabilityForCoin, &m_itemProbabilityForDiamond};
  // Emptying all lists first lets a row be parsed again without doubling its things. An empty text
  // ends here, before the sums are checked.
  for (auto list : shares) list->clear();
  if (infostring.empty()) return;
  for (const std::string& thing : split(infostring, '#')) {
    auto fields = split(thing, '_');
    // "1_10_50_30_20" puts 1 and 10 here and 50, 30 and 20 into the three share lists. The lists
    // match by index as long as each thing has five fields that are numbers.
    for (std::size_t i = 0; i < fields.size() && i < 2; ++i)
      if (auto number = parseInt(fields[i])) (i ? m_itemNumbers : m_itemSpecies).push_back(*number);
    for (std::size_t i = 2; i < fields.size() && i < 5; ++i)
      if (auto share = parseFloat(fields[i])) shares[i - 2]->push_back(*share);
  }
  check(m_itemProbabilityForFree, "_免费奖励物品概率和为 == ");
  check(m_itemProbabilityForCoin, "_金币奖励物品概率和为 == ");
  check(m_itemProbabilityForDiamond, "_钻石奖励物品概率和为 == ");
}

void PrivilegeItem::check(const std::vector<float>& shares, const char* label) const {
  float sum = 0;
  for (float share : shares) sum += share;
  // A wrong sum is only logged, and the row stays in use: shares of 50 and 30 report 80.
  if (sum != 100) OstrunLog::Error("ID==" + toText(ID) + label + toText(sum) + "——————请修正");
}

void PrivilegeManage::Initialize() {
  m_rows.parse = [](PrivilegeItem& row) { row.parse(); };
  m_rows.load();
}

Privilege PrivilegeManage::getPrivilegeAward() const {
  Privilege award;
  for (const Award& part : kAwards) award.*part.count = part.saved;
  return award;
}

void PrivilegeManage::setPrivilegeAward(const Privilege& pri) {
  for (Award& part : kAwards) part.saved = pri.*part.count;
}

// The saved award is not cleared, so each call adds it once more.
void PrivilegeManage::UsePrivilege() const {
  Privilege award = getPrivilegeAward();
  GameDataManager::addVal(G_DataType::Coin_Collection, award.coinNumber);
  GameDataManager::addVal(G_DataType::Diamond_Collectdion, award.diamondNumber);
  GameDataManager::addVal(G_DataType::Collect_Item, award.collectNumber);
}
