/*
 * Connects the buttons of the settings with the music, the other panels and the publisher's pages.
 * The toggle means silence, so its value is the reverse of what MusicManager holds, both when it
 * is shown and when it is clicked.
 */
#include "ui/menu/settings/UISet.h"

#include "core/log/OstrunLog.h"
#include "services/publisher/WCommonAPI.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/menu/settings/InformationPanels.h"
#include "ui/shell/panels/UIManager.h"

const Class UISet::description =
    Class::of<UISet, IptvPanel>("UISet")
        .FIELDS(UISet, musicToggle, beiAnText)
        .OPERATIONS(UISet, OnClickMusic, OnClickHelp, OnClickAbout, OnClickSecret, OnClickUserAgent,
                    OnClickAccount, OnClickInfo, OnClickSDK);

void UISet::Show() {
  UIManager::instance->ShowPanel(Name);
}

void UISet::onEnabled() {
  IptvPanel::onEnabled();
  // Read anew each time the panel is enabled, and set silently so that showing the state does not
  // count as a click.
  musicToggle->setOnSilently(!MusicManager::IsMusicOn());  // perhaps it is the phone that wants no sound
  beiAnText->setText(WCommonAPI::GetGameLicense());
}

void UISet::OnClickMusic(bool isMute) {
  // A true isMute turns the music off here, while WQUIInterface takes the flag unreversed.
  MusicManager::Toogle(!isMute);
  WQUIInterface::instance->IsMute(isMute);
}

void UISet::OnClickHelp() {
  UIHelp::Show();
}

void UISet::OnClickAbout() {
  AboutUI::Show();
}

void UISet::OnClickSecret() {
  UserJumpAPI::jumpUserprivacyPage();
}

void UISet::OnClickUserAgent() {
  UserJumpAPI::jumpUserServerPage();
}

void UISet::OnClickAccount() {
  WCommonAPI::AccountCancellation(
      {*this,
       [](bool isDeleted) {
         // Only a deletion that did not happen is logged.
         if (!isDeleted) OstrunLog::Log("取消注销");
       },
       false});
}

void UISet::OnClickInfo() {
  WCommonAPI::ShowPersionInfo("");
}

void UISet::OnClickSDK() {
  WCommonAPI::ShowSDKInfo();
}

void UISet::OnClose() {
  UIManager::instance->HidePanel(Name);
}
