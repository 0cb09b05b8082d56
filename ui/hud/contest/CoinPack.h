// The coins of a contest, where something takes them besides shots, and the pack of coins that is offered when they do not suffice.
#pragma once

#include "engine/base/Function.h"
#include "ui/shop/pay/PayPosCustom.h"

class Component;

namespace CoinPack {

constexpr int kInContest = 14;  // in the logs

// Takes them from the contest. The item store hears of it, so that it can tell what was spent.
void spend(int coins);

// Sells a pack of coins, the usual one if there is none with `count`. The question before the payment says what it costs. Once they
// are paid, all coins that the player has join those of the contest, if it still goes on and the panel that asked is still open.
void buyForContest(Component& asker, PayPosCustom position, int count, Function<void(bool isPaid)> answered);

}  // namespace CoinPack
