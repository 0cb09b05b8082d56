/*
 * Hands each request to a Java object by the name of its method. doInitPayment creates the bridge
 * to that object, and the other calls go through it, so it has to come first. canCharge tells
 * whether the bridge is there; isMusic and GetBwcCode fall back on IPay when it is not. Starting a
 * payment returns nothing, so its outcome is not known when the call comes back.
 */
#include "services/payment/PAY_CN.h"

void PAY_CN::doInitPayment() {
  mJavaClass = Bridge("com.tavr.PaymentSdkV2.PaymentTav");
  mJavaClass.call("onCreate", currentActivity);
}

void PAY_CN::InitOperator() {
  mJavaClass.call("initOperator", currentActivity);
}
void PAY_CN::SetMobileNet(bool isOpen) {
  mJavaClass.call("setMobileNet", currentActivity, isOpen);
}

void PAY_CN::startPayment(int chargeId) {
  mJavaClass.call("doCharge", chargeId);
}
void PAY_CN::StartLargePayment(int chargeId, const std::string& channel) {
  mJavaClass.call("doCharge", chargeId, channel);
}
bool PAY_CN::HasLargeCharge() {
  // Any pay type that contains this word counts, wherever it stands in the text.
  return mJavaClass.call<std::string>("getPayType").find("CHANNEL") != std::string::npos;
}

void PAY_CN::exitGame() {
  mJavaClass.call("exitGame", currentActivity);
}
bool PAY_CN::haveMoreGame() {
  return mJavaClass.call<bool>("haveMoreGame");
}
void PAY_CN::startMoreGame() {
  mJavaClass.call("startMoreGame", currentActivity);
}
bool PAY_CN::isMusic() {
  return mJavaClass ? mJavaClass.call<bool>("isMusicon") : IPay::isMusic();
}
std::string PAY_CN::getAbout() {
  return mJavaClass.call<std::string>("getaboutstr");
}
std::string PAY_CN::getHelp() {
  return mJavaClass.call<std::string>("gethelpstr");
}

bool PAY_CN::isCTCard() {
  return mJavaClass.call<bool>("isCT");
}
bool PAY_CN::IsCMUser() {
  return mJavaClass.call<bool>("isCMuser");
}
bool PAY_CN::isCUCard() {
  return GetPhoneCardSymbol() == "CU";
}
std::string PAY_CN::GetPhoneCardSymbol() {
  // The phone is asked until it gives an answer that is not empty. That one is kept as long as
  // this object lives, so a card changed later is not noticed.
  if (phoneCardSymbl.empty()) phoneCardSymbl = mJavaClass.call<std::string>("getPcardType", currentActivity);
  return phoneCardSymbl;
}

std::string PAY_CN::GetBwcCode() {
  return mJavaClass ? mJavaClass.call<std::string>("getBwcCode") : IPay::GetBwcCode();
}
