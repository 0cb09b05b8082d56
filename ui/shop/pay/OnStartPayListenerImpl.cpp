/*
 * Passes the payment's question on to `PaymentQuestion`, after rewriting the price inside its
 * text.
 */
#include "ui/shop/pay/OnStartPayListenerImpl.h"

#include "ui/shop/buttons/PriceManager.h"
#include "ui/shop/pay/PaymentQuestion.h"

namespace {

constexpr std::string_view kBeforePrice = "点击即为二次确认,花费", kAfterPrice = "元";

}  // namespace

void OnStartPayListenerImpl::OnShowGift(
    int, const std::string& title, const std::string& message, Answer<bool> callback) {
  PaymentQuestion::Ask({.title = title, .text = HandleMsg(message)}, std::move(callback));
}

std::string OnStartPayListenerImpl::HandleMsg(const std::string& msg) {
  std::size_t end = msg.find(kAfterPrice, kBeforePrice.size());
  // Messages of another form stay unchanged. In one shorter than the prefix, `find` starts past
  // the end and finds nothing.
  if (!msg.starts_with(kBeforePrice) || end == msg.npos) return msg;
  std::string price = msg.substr(kBeforePrice.size(), end - kBeforePrice.size());
  // The old 元 is left out along with the old price.
  return std::string(kBeforePrice) + PriceManager::inYuan(price) + msg.substr(end + kAfterPrice.size());
}
