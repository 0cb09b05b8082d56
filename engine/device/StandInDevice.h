// Takes the place of an Android phone on a computer: all services that the game calls exist, and answer as the files in
// content/Device say.
#pragma once

#include <string>
#include <vector>

namespace StandInDevice {

void install();

// The calls since the last time, as "PaymentTav.doCharge(12, CHANNEL)". For tests.
std::vector<std::string> takeCalls();

}  // namespace StandInDevice
