// Says whether the player may buy something now. The rules are a text such as "1_51_0,2_100_3": kind, number, value. The
// first rule that says yes or no counts.
//
//   0_0_0       yes
//   1_51_0      yes for those who have no item 51
//   2_100_3     yes for those whose item 100 is below level 3
//   3_12_0      yes for those who have never paid for charge point 12, no for all others
//
// No rules mean yes. Rules of which none says anything mean no.
#pragma once

#include <optional>
#include <string_view>

namespace ChargeRules {

// When a charge point is given, kind 3 is about that one.
bool allow(std::string_view rules, std::optional<int> chargeId = {});

}  // namespace ChargeRules
