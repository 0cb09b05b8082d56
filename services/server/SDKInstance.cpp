/*
 * Opens the game's own rank panel, sends scores through tavrinSDK and leaves the exit to the
 * payment SDK, unless a platform overrides these.
 */
#include "services/server/SDKInstance.h"

#include "services/facade/TavrinManager.h"
#include "services/facade/TavrinSDK.h"
#include "services/payment/PaymentManager.h"
#include "services/payment/PaymentSDK.h"

bool SDKInstance::ShowRank(const std::string& defaultPanelName) {
  TavrinManager::ui().ShowPanel(defaultPanelName, 0);
  return false;
}
void SDKInstance::SubmitScore(int score) {
  TavrinManager::instance->tavrinSDK->addRankData(score);
}
void SDKInstance::ExitGame() {
  PaymentManager::instance->paymentSdk->exitGame();
}
