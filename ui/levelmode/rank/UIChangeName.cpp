/*
 * Lets the player enter a nickname, sends it to the server and then goes on to the rank list.
 * UIRank::Show() opens this panel while s_isFirstTime() holds. OnClickGet() sends the text, and
 * once the server accepts it, the answer stores the name in UIRank, closes this panel and shows
 * the ranks again.
 */
#include "ui/levelmode/rank/UIChangeName.h"

#include "core/saved/Saved.h"
#include "services/facade/TavrinManager.h"
#include "services/facade/TavrinSDK.h"
#include "ui/levelmode/rank/UIRank.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"

const Class UIChangeName::description =
    Class::of<UIChangeName, IptvPanel>("UIChangeName")
        .field("m_input", &UIChangeName::m_input)
        .operation("OnClickGet", &UIChangeName::OnClickGet);

namespace {

Saved<bool> wasAsked{"rank_first_open_open", Store::Plain};

}  // namespace

bool UIChangeName::s_isFirstTime() {
  return !wasAsked;
}

void UIChangeName::Show() {
  UIManager::instance->ShowPanel(Name);
  instance->m_input->setText("");
  // Set on showing, not on success, so UIRank::Show() does not bring the panel back after it was
  // closed without a name.
  wasAsked = true;
}

void UIChangeName::OnClickGet() {
  std::string name = m_input->text();
  if (name.empty()) return GameHelper::refuse("昵称不能为空!");
  // The server knows him by that name also when he does not wait for its answer.
  auto answered = [name, goOn = LateCallback<>(*this, &UIChangeName::showRanks)](bool isTaken) {
    if (!isTaken) return;
    UIRank::setNickName(name);
    goOn();
  };
  TavrinManager::instance->tavrinSDK->UpdateNickName(name, "", {std::function<void(bool)>(answered), false});
}

void UIChangeName::showRanks() {
  OnClose();
  UIRank::Show();
}

void UIChangeName::OnClose() {
  UIManager::instance->HidePanel(Name);
}
