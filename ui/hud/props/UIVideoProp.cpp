/*
 * Pauses the game, asks a question in a panel and runs the callback once a video has been watched.
 * Each pause is ended by OnClose, whether a video was seen or not.
 */
#include "ui/hud/props/UIVideoProp.h"

#include "ui/flow/doors/WQUIInterface.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/UIManager.h"

const Class UIVideoProp::description =
    Class::of<UIVideoProp, IptvPanel>("UIVideoProp")
        .field("context", &UIVideoProp::context)
        .operation("OnClickVideo", &UIVideoProp::OnClickVideo);

namespace {

constexpr int kAboveCards = 1500;

}  // namespace

void UIVideoProp::Show(const std::string& text, const Callback<>& onVideoSuccess) {
  if (!WQUIInterface::instance->PauseGame()) return;
  // The panel is opened before `instance` is used, because onCreated is what sets it.
  UIManager::instance->ShowPanel(Name, UIManager::instance->GetTopPanelZ() + kAboveCards);
  instance->Init(text, onVideoSuccess);
}

void UIVideoProp::Init(const std::string& text, const Callback<>& onVideoSuccess) {
  context->setText(text);
  m_onVideoSuccess = onVideoSuccess;
}

void UIVideoProp::OnClickVideo() {
  GameHelper::ShowDomobVideo(DomobVideoPosType::游戏道具, {*this, &UIVideoProp::OnVideoSuccess});
}

void UIVideoProp::OnVideoSuccess() {
  // Closing first lets the game resume before the callback acts on it.
  OnClose();
  m_onVideoSuccess.fire();
}

void UIVideoProp::OnClose() {
  WQUIInterface::instance->ResumeGame();
  UIManager::instance->HidePanel(Name);
}
