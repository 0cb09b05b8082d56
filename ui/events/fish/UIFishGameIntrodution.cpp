/*
 * Opens the introduction with a callback, and on closing hides the panel first and then fires the
 * callback.
 */
#include "ui/events/fish/UIFishGameIntrodution.h"

#include "ui/shell/panels/UIManager.h"

const Class UIFishGameIntrodution::description =
    Class::of<UIFishGameIntrodution, IptvPanel>("UIFishGameIntrodution");

void UIFishGameIntrodution::Show(const Callback<>& callback) {
  UIManager::instance->ShowPanel(Name);
  instance->init(callback);
}

void UIFishGameIntrodution::OnClose() {
  UIManager::instance->HidePanel(Name);
  m_callback.fire();
}
