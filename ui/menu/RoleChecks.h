// Whether a role can go to a fight, for whatever starts one. Roles are named by their `showIndex`.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Callback.h"
#include "ui/shop/pay/PayPosCustom.h"

class Component;
struct RoleAttr;

namespace RoleChecks {

// With whom a menu opens: the one who fights. With `isShowUnlock` the server can want one to be seen whom the player lacks.
int first(bool isShowUnlock);
int anyOwned();

bool hasCome(const RoleAttr& role);  // his figure is there; else the player hears that he is still on his way

// Lets him fight from now on and goes on, if he can. One whom the player lacks is offered; without him, `declined` runs.
void take(Component& panel, const std::shared_ptr<RoleAttr>& role, PayPosCustom pos, const Callback<>& ready,
          const Callback<>& declined);

// Offers a role whom the player lacks, and `called` is how the question names him. Whoever has to pay money for him is asked only by
// `PaymentManager`.
void offer(Component& panel, const std::shared_ptr<RoleAttr>& role, const std::string& called,
           PayPosCustom pos, const Callback<>& declined);

}  // namespace RoleChecks
