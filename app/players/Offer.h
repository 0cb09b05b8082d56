// What the player can buy next: a thing that he lacks, or a better one instead of his own.
//
//   for (const Offer& offer : Offer::gearOf(*role))
//     if (offer.isAffordable()) offer.buy();
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/items/IPayData.h"
#include "core/items/PayConfigItem.h"

struct RoleAttr;

struct Offer {
  std::shared_ptr<IPayData> thing;
  DealReason reason;
  std::shared_ptr<PayConfigItem> price;

  static std::vector<Offer> gearOf(const std::shared_ptr<RoleAttr>& role);  // and his own next level
  static std::vector<Offer> skillsOf(const std::shared_ptr<RoleAttr>& role);
  static std::vector<Offer> all();  // of all roles, pets, backpacks and ships

  bool isAffordable() const;  // without real money
  int power() const;          // by which the fighter becomes stronger, as panels show it
  bool buy() const;           // through the pay flow
  std::string name() const;
  bool operator<(const Offer& other) const;  // cheaper
};
