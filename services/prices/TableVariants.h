// Some SIM cards, channels and builds have price tables of their own, such as "pay_config-vCU".
#pragma once

#include <initializer_list>
#include <string>

namespace TableVariants {

// The table of the first variant that there is one for, otherwise the table itself.
std::string choose(const std::string& table, std::initializer_list<std::string> variants);

std::string ofSimCard();
std::string ofBuild();

}  // namespace TableVariants
