// Bundles of things that a player with privileges may get, from the table "privilegeattrs", and what he was awarded. Nobody is
// awarded any so far.
#pragma once

#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"

struct PrivilegeItem {
  static const Record description;

  int ID = 0;
  // "1_10_50_30_20#…": what, how many, and in how many percent of all cases: for nothing, for coins, for diamonds
  std::string infostring;

  // The same, one entry for each thing.
  std::vector<int> m_itemSpecies, m_itemNumbers;
  std::vector<float> m_itemProbabilityForFree, m_itemProbabilityForCoin, m_itemProbabilityForDiamond;

  void parse();

 private:
  void check(const std::vector<float>& shares, const char* label) const;  // they have to be a hundred
};

struct Privilege {
  int coinNumber = 0, diamondNumber = 0, collectNumber = 0, magnetNum = 0, shildNum = 0, doubleCoinNum = 0;
};

class PrivilegeManage {
 public:
  static inline Lazy<PrivilegeManage> instance;
  static constexpr const char* c_privilege_attrs_filename = "privilegeattrs";

  void Initialize();
  std::shared_ptr<PrivilegeItem> getPrivilegeItem(int id) const { return m_rows.find(id); }

  Privilege getPrivilegeAward() const;
  void setPrivilegeAward(const Privilege& pri);
  void initPrivilegeAward(Privilege& pri) const { pri = {}; }
  void UsePrivilege() const;  // puts the award into what the run has brought

 private:
  ConfigTable<PrivilegeItem> m_rows{c_privilege_attrs_filename, &PrivilegeItem::ID};
};
