/*
 * Keeps a loop of winners' lines running on one panel. Show opens the panel and calls init through
 * instance, which onCreated must have set by then. init keeps the rows of the given version and
 * starts the routine, which waits, picks a row and shows it.
 */
#include "ui/events/activity/UIBroadCast.h"

#include "core/toolkit/Lots.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "services/facade/TavrinSDK.h"
#include "ui/events/wheel/UIBigWheelManager.h"
#include "ui/shell/panels/UIManager.h"

const Class UIBroadCast::description =
    Class::of<UIBroadCast>("UIBroadCast")
        .FIELDS(UIBroadCast, m_textTips, m_animatorTips, m_FMinTime, m_FMaxTime);

void UIBroadCast::Show(int id) {
  UIManager::instance->ShowPanel(c_name);
  instance->init(id);
}

void UIBroadCast::Hide() {
  UIManager::instance->HidePanel(c_name);
}

void UIBroadCast::init(int id) {
  typeID = id;
  m_listBroadConfig = UIBigWheelManager::instance->broadcasts();
  // The member is a vector of its own, so erasing here leaves the manager's rows alone.
  std::erase_if(m_listBroadConfig, [id](const auto& row) { return row.competition_version != id; });
  HideBradCast();
  RefreshBroadCast();
}

void UIBroadCast::RefreshBroadCast() {
  m_showing.start(*this, &UIBroadCast::RefreshBroadCast1);
}

Routine UIBroadCast::RefreshBroadCast1() {
  while (true) {
    co_await seconds(Random::range(m_FMinTime, m_FMaxTime));
    // Skipping a turn leads back to the wait above, so a lost network costs no busy loop.
    if (m_listBroadConfig.empty() || !TavrinSDK::IsHaveInternet()) continue;
    const auto& row = Lots::oneOf(m_listBroadConfig);
    m_textTips->setText(fmt::format("玩家****{}{}{}", Random::range(1000, 9999), row.desc, row.itemname));
    // The object may still be active from the last line; without this, switching it on would
    // change nothing.
    HideBradCast();
    m_animatorTips->setActive(true);  // from its beginning
  }
}

void UIBroadCast::HideBradCast() {
  m_animatorTips->setActive(false);
}

void UIBroadCast::setToTop() {
  object().makeLastSibling();
}
