/*
 * Registers a player for duels. Opening the panel fills the pager with pictures and proposes a
 * name; turning a page writes the picture straight into ChallengeManager, while the name gets
 * there through OnComfirmClick, the server's answer and registerPlayer. That last step resets the
 * duel record and opens the lobby, whereas cancelling goes back to the main menu.
 */
#include "ui/pk/lobby/LoginPlayerInfoPanel.h"

#include "engine/base/Numbers.h"
#include "engine/base/Utf8.h"
#include "services/facade/TavrinManager.h"
#include "services/facade/TavrinSDK.h"
#include "services/logs/LogSender.h"
#include "ui/gear/panels/PageButton.h"
#include "ui/gear/panels/Pager.h"
#include "ui/menu/UIMain.h"
#include "ui/pk/lobby/PKGameMainPanel.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"

const Class LoginPlayerInfoPanel::description =
    Class::of<LoginPlayerInfoPanel, IptvPanel>("LoginPlayerInfoPanel")
        .field("m_nickName", &LoginPlayerInfoPanel::m_nickName)
        .OPERATIONS(LoginPlayerInfoPanel, OnComfirmClick, OnCancelClick);

namespace {

constexpr const char* kLogged = "选择头像界面";
constexpr int kAvatars = 8, kLongestName = 9;

std::string avatar(int number) {
  return "game_head" + toText(number);
}

}  // namespace

void LoginPlayerInfoPanel::Show() {
  UIManager::instance->ShowPanel(Name);
}

void LoginPlayerInfoPanel::onCreated() {
  object().get<Pager>()->turned = {*this, &LoginPlayerInfoPanel::chooseAvatar};
}

void LoginPlayerInfoPanel::onEnabled() {
  Pager& avatars = *object().get<Pager>();
  avatars.init(1, kAvatars);
  // Pages count from 1 and the list from 0, so m_listPage[0] gets game_head1 and m_listPage[7]
  // gets game_head8.
  for (int i = 0; i < kAvatars; ++i) avatars.m_listPage[i]->init(avatar(i + 1), "");
  IptvPanel::onEnabled();
  // Takes over the picture of the page shown at opening, even if the player turns none.
  chooseAvatar();
  m_nickName->setText(cut(TavrinSDK::getUid(), 0, kLongestName));
}

void LoginPlayerInfoPanel::chooseAvatar() {
  ChallengeManager::PlayerIconName = avatar(object().get<Pager>()->page());
}

// The server says whether the name may be used.
void LoginPlayerInfoPanel::OnComfirmClick() {
  GameHelper::sendLogButton(kLogged, "确认按钮", "未确定进入");
  std::string name = m_nickName->text();
  if (name.empty()) return GameHelper::refuse("昵称不能为空!");
  if (int(lengthOf(name)) > kLongestName) return GameHelper::refuse("您输入的字数超过9个，请重新输入!");
  // The name is captured by value, so what is registered is the name sent, even if the field has
  // changed by the time of the answer.
  TavrinManager::instance->tavrinSDK->UpdateNickName(
      name, "",
      {*this,
       [this, name](bool isTaken) {
         if (isTaken) registerPlayer(name);
       },
       false});
}

void LoginPlayerInfoPanel::registerPlayer(const std::string& name) {
  GameHelper::sendLogButton(kLogged, "确认按钮", "确定进入");
  // The lobby reads the name and the points as it opens, so they are set before it is shown.
  ChallengeManager::NickName = name;
  ChallengeManager::IsRegistered = true;
  ChallengeManager::CurrentBoxNum = 1;
  ChallengeManager::PlayerPoint = 0;
  ChallengeManager::HighPoint = 0;
  UIManager::instance->HidePanel(Name);
  PKGameMainPanel::Show(true, ChallengeManager::SelectRoleIndex);
}

void LoginPlayerInfoPanel::OnCancelClick() {
  GameHelper::sendLogButton(kLogged, "取消按钮", "");
  UIManager::instance->HidePanel(Name);
  UIMain::Show(false, true, 0, true);
}
