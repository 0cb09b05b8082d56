/*
 * Puts a yes-or-no question about a sale on the screen and holds the asker's answer until a button
 * or the hiding of the panel settles it. One answer is held at a time: a press takes it out before
 * the panel hides, and hiding drops whatever is left.
 */
#include "ui/shop/pay/PaymentQuestion.h"

#include "services/payment/PaymentManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/pay/CostCurrencyListener.h"
#include "ui/shop/pay/OnStartPayListenerImpl.h"

const Class PaymentQuestion::description =
    Class::of<PaymentQuestion, UniversalDialog>("PaymentQuestion")
        .field("m_buttonVideo", &PaymentQuestion::m_buttonVideo)
        .operation("OnClickVideo", &PaymentQuestion::OnClickVideo);

namespace {

constexpr float kRoomForVideo = 110;  // the other buttons move aside by so much

}  // namespace

void PaymentQuestion::install() {
  PaymentManager::instance->SetPaymentListener(std::make_shared<OnStartPayListenerImpl>());
  PaymentManager::instance->RegisterCostCurrencyCallback(std::make_shared<CostCurrencyListener>());
}

void PaymentQuestion::onCreated() {
  UniversalDialog::onCreated();
  instance = this;
}

void PaymentQuestion::Ask(const Offer& offer, Answer<bool> answer) {
  // Opening comes first, because onCreated is what sets the instance used below.
  open(Name, offer.depth);
  PaymentQuestion& panel = *instance;
  panel.fill(
      {.tile = offer.title,
       .info = offer.text,
       .spriteName = offer.spriteName,
       .ok = "购 买",
       .cancel = "取 消",
       .callback = {panel, &PaymentQuestion::hear}});
  bool hasVideo = !offer.video.empty();
  // Both buttons are placed from their stored home positions, so asking again does not add up the
  // shift: +110 and -110 with a video, 0 without.
  Vec3 aside{hasVideo ? kRoomForVideo : 0, 0, 0};
  panel.m_buttonOK->object().setLocalPosition(panel.m_vec3OK + aside);
  panel.m_buttonCancel->object().setLocalPosition(panel.m_vec3Cancel - aside);
  panel.m_buttonVideo->setActive(hasVideo);
  panel.m_buttonVideo->get<Text>()->setText(offer.video);
  panel.m_watch = offer.watch;
  panel.m_answer = std::move(answer);
}

// The question is gone before the device asks for its money.
void PaymentQuestion::hear(int answer) {
  // Hiding the panel leads to onDisabled, which drops m_answer, so a yes still lying there would
  // be lost.
  Answer<bool> asker = std::move(m_answer);
  UIManager::instance->HidePanel(Name);
  asker(answer == kOK);
}

void PaymentQuestion::onDisabled() {
  UniversalDialog::onDisabled();
  m_answer.drop();
}
