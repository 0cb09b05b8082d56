/*
 * Turns a payment into a yes or no question and sends the answer as a device message with the
 * result code as text: yes is a success, no a cancellation by the operator.
 */
#include "services/payment/PAY_Editor.h"

#include "engine/base/Numbers.h"
#include "engine/device/DeviceMessages.h"
#include "services/payment/PaymentResultCode.h"
#include "services/payment/TestPayConfirm.h"

namespace {

void ask(const std::string& question) {
  TestPayConfirm::Show(
      question, Callback<bool>([](bool isPaid) {
        int code = isPaid ? PaymentResultCode::PAYMENT_SUCCESS : PaymentResultCode::PAYMENT_OPERATORE_CANCEL;
        DeviceMessages::send("JavaInterface", "handleResult", toText(code));
      }));
}

}  // namespace

void PAY_Editor::startPayment(int chargeId) {
  ask("是否确认购买计费点:" + toText(chargeId));
}
// The channel makes no difference here.
void PAY_Editor::StartLargePayment(int chargeId, const std::string&) {
  ask("是否确认购买大额计费点:" + toText(chargeId));
}
