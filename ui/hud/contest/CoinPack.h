// The coins of a contest, where something takes them besides shots, and the pack of coins that is offered when they do not suffice.
#pragma once

#include <string>

#include "engine/base/Function.h"
#include "ui/shop/pay/PayPosCustom.h"

class Component;

namespace CoinPack {

constexpr int kInContest = 14;  // in the logs

// Takes them from the contest. The item store hears of it, so that it can tell what was spent.
void spend(int coins);

struct Question {
  std::string title = "提 示";
  std::string ok = "购 买", cancel;
  PayPosCustom position = PayPosCustom::None;
  int count = 0;  // of the pack; without one of that size it is the usual one
};

// Once they are paid, all coins that the player has join those of the contest, if it still goes on and the panel that asked is still
// open. The answer is false when he closes the question.
void offerForContest(Component& asker, const Question& question, Function<void(bool)> answered);

}  // namespace CoinPack
