// The course of an offer in a run: the hero stands while a dialogue makes it, and then shows in a close-up what he has got.
// Whatever the answer is, he can go on afterwards.
//
//   RunOffer::make(UISpeak::ShowPush_Wing, speakID, {*this, &PropSpawn::WingPushCallBack});
//
// Whoever makes it hears whether the hero has got something. He then opens the hero's `pushCamera`, if there is one.
#pragma once

#include <functional>

#include "engine/base/Callback.h"
#include "engine/math/Math.h"

namespace RunOffer {

// Asks, answers whether it could, and calls back. The point is that of the hero on the screen.
using Question = std::function<bool(const Callback<bool>& answered, Vec3 hero)>;
using Dialogue = bool (*)(int speakID, const Callback<bool>& answered, Vec3 hero, const std::string& key);

bool isPossible();  // nothing else holds the hero
void make(const Question& ask, const Callback<bool>& answered);
void make(Dialogue dialogue, int speakID, const Callback<bool>& answered);

}  // namespace RunOffer
