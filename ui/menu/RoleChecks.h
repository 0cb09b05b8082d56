// Whether a role can go to a fight, for whatever starts one.
#pragma once

struct RoleAttr;

namespace RoleChecks {

bool hasCome(const RoleAttr& role);  // his figure is there; else the player hears that he is still on his way

}  // namespace RoleChecks
