/*
 * Passes the game's payment calls on to the IPay that ServerLibControl supplies, fetched anew for
 * each call. Results do not come back this way: PaymentManager hears them through JavaInterface.
 */
#include "services/payment/PaymentSDK.h"

#include "engine/device/Platform.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "engine/storage/Preferences.h"
#include "services/payment/PaymentManager.h"
#include "services/server/ServerLibControl.h"

const Class PaymentSDK::description =
    Class::of<PaymentSDK>("PaymentSDK").field("mIsMonthlyStatusPC", &PaymentSDK::mIsMonthlyStatusPC);

IPay& PaymentSDK::pay() {
  return ServerLibControl::getPay();
}

void PaymentSDK::initPaymentSDK(const Callback<bool>& callback) {
  object().keepAcrossScenes();
  pay().doInitPayment();
  // Says only that doInitPayment has returned, not how it went.
  callback(true);
}

void PaymentSDK::startPayment(int chargeId) {
  // Emitted first, because a service that answered within the call would otherwise have its false
  // overtaken by this true.
  PaymentManager::OnPayTriggerEvent->emit(true, chargeId);
  pay().startPayment(chargeId);
}
void PaymentSDK::StartLargePayment(int chargeId, const std::string& channel) {
  PaymentManager::OnPayTriggerEvent->emit(true, chargeId);
  pay().StartLargePayment(chargeId, channel);
}

void PaymentSDK::exitGame() {
  // Comes first, as the process may not outlive the next call.
  Preferences::commit();
  pay().exitGame();
}
void PaymentSDK::onPaused() {
  Preferences::commit();
}

bool PaymentSDK::MonthlyStatus() const {
  return platform.isEditor ? mIsMonthlyStatusPC : pay().GetMonthlyStatus();
}
bool PaymentSDK::isHaveInternet() {
  return platform.isNetworkReachable();
}
