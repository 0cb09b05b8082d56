/*
 * Opens the hat panel, turns it to a hat and logs some actions before leaving the work to
 * WornPage.
 */
#include "ui/gear/hats/UIHat.h"

#include "core/log/OstrunLog.h"
#include "ui/gear/panels/Pager.h"
#include "ui/shell/panels/UIManager.h"

const Class UIHat::description = Class::of<UIHat, WornPage>("UIHat");

void UIHat::onCreated() {
  WornPage::onCreated();
  instance = this;
}

void UIHat::Show() {
  UIManager::instance->ShowPanel(Name);
}

void UIHat::Show(int index) {
  // Does not open the panel, so it must have been created before.
  instance->object().get<Pager>()->turnTo(index);
}

void UIHat::buy(const Thing& thing, DealReason reason) {
  if (isGift()) OstrunLog::Log("解锁宝箱");
  WornPage::buy(thing, reason);
}

void UIHat::OnClose() {
  OstrunLog::Log("UIHat:OnClose");
  WornPage::OnClose();
}
