/*
 * Shows the panel that offers a video, logs the press and starts the video, with diamonds as its
 * reward and closing the panel as its follow-up.
 */
#include "ui/shop/packages/UIPackageVideo.h"

#include "services/logs/LogSender.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/packages/PackageConfigUI.h"

const Class UIPackageVideo::description =
    Class::of<UIPackageVideo, IptvPanel>("UIPackageVideo")
        .operation("OnClickVideo", &UIPackageVideo::OnClickVideo);

void UIPackageVideo::Show(PayPosCustom payPos) {
  UIManager::instance->ShowPanel(c_name);
  // `onCreated` sets the instance, so the panel has to be shown before anything is stored in it.
  instance->m_payPos = payPos;
}

void UIPackageVideo::OnClickVideo() {
  // Logged before the video starts, so it records the intent and not a finished video.
  LogSender::SaveIntentPayInfo(PayReason::Buy, int(TypePackage::视频礼包), -1, -1, m_payPos, "");
  Videos::earn(DomobVideoPosType::视频礼包, Videos::giveDiamonds, {*this, &UIPackageVideo::OnClose});
}

void UIPackageVideo::OnClose() {
  UIManager::instance->HidePanel(c_name);
}
