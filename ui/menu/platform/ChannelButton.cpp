/*
 * Shows a login button to players of one channel until they have logged in. All living buttons are
 * kept in a shared list, and the login state in a saved flag. The device reports a login to
 * ActivitysInterface, which calls setLogin(); that stores the flag and refreshes every button in
 * the list.
 */
#include "ui/menu/platform/ChannelButton.h"

#include "core/data/GameDataManager.h"
#include "core/saved/Saved.h"
#include "engine/base/Global.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "services/server/SDKManager.h"

const Class ChannelButton::description =
    Class::of<ChannelButton>("ChannelButton")
        .field("m_type", &ChannelButton::m_type)
        .operation("OnClickChannel", &ChannelButton::OnClickChannel);

namespace {

Global<std::vector<Ref<ChannelButton>>> s_listChannelButton;
Saved<int> hasLogin{"HasLogin", Store::Scrambled};

// Hears of a login to the channel. It stands on the object "TavrinManager", where the device looks for it.
class ActivitysInterface final : public Component {
 public:
  static const Class description;
  // Creating this object resets the saved flag, so a login from an earlier run does not keep the
  // button hidden.
  void onCreated() override { ChannelButton::setLogin(false); }
  void LoginQHSuccess(std::string) { ChannelButton::setLogin(true); }
};
const Class ActivitysInterface::description =
    Class::of<ActivitysInterface>("ActivitysInterface")
        .deviceOperation("LoginQHSuccess", &ActivitysInterface::LoginQHSuccess);

}  // namespace

bool ChannelButton::isLogin() {
  return hasLogin == 1;
}
void ChannelButton::setLogin(bool isLogin) {
  hasLogin = isLogin;
  RefreshButton();
}

void ChannelButton::RefreshButton() {
  // Walks over a copy, because setActive() can enable a button, whose onEnabled() comes back here,
  // and buttons may join or leave the list meanwhile. The check skips those that are gone.
  for (const Ref<ChannelButton>& button : std::vector(*s_listChannelButton))
    if (button) button->refresh();
}

void ChannelButton::refresh() {
  bool isOfChannel = m_type == 0 && GameDataManager::getCurrentChannel() == GameChannel::QIHOO;
  object().setActive(isOfChannel && !isLogin());
}

void ChannelButton::onCreated() {
  s_listChannelButton->push_back(this);
}
void ChannelButton::onEnabled() {
  RefreshButton();
}
void ChannelButton::onDestroyed() {
  std::erase(*s_listChannelButton, Ref<ChannelButton>(this));
}

void ChannelButton::OnClickChannel() {
  if (m_type == 0) SDKManager::instance->sdkInstance->Login();
}
