/*
 * Runs a full screen whose Pager holds the page number, which thingOn turns into the thing that
 * GearPanel draws and sells. Opening hides the panel underneath and keeps its name, and closing
 * brings back that panel or the main menu. Without an m_model of its own the page uses the shared
 * UIModelShow stage for the figure and its effects.
 */
#include "ui/gear/panels/GearPage.h"

#include "core/items/Item.h"
#include "ui/figures/UIModelShow.h"
#include "ui/gear/panels/GearButton.h"
#include "ui/gear/panels/PageButton.h"
#include "ui/gear/panels/Pager.h"
#include "ui/menu/UIMain.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/vip/VIPManager.h"

const Class GearPage::description =
    Class::of<GearPage, GearPanel>("GearPage").FIELDS(GearPage, m_objectVIP, m_objectUnlockVIP);

int GearPage::page() const {
  return object().get<Pager>()->page();
}

std::string GearPage::iconOf(int page) const {
  return thingOn(page)->Iitem()->spriteName;
}

void GearPage::onEnabled() {
  takePlace();
  object().get<Pager>()->turned = {*this, &GearPage::RefreshModel};
  // The pager needs its page before the base call below, which refreshes at once and asks thing()
  // for the thing on that page.
  showPages(firstPage());
  GearPanel::onEnabled();
}

void GearPage::showPages(int page) {
  Pager& pager = *object().get<Pager>();
  pager.init(page, pages());
  // Button i stands for the i-th entry of the list and not for page i: with the pages 1, 3, 4 the
  // second button gets the icon of page 3. A page without a thing leaves its button as it was.
  for (int i = 0; i < int(pager.m_listPage.size()) && i < pager.count(); ++i)
    if (int shown = pager.pages()[i]; Thing there = thingOn(shown))
      pager.m_listPage[i]->init(iconOf(shown), there->Iitem()->name);
}

void GearPage::Refresh(bool isModel) {
  // An update may have removed the page that is shown. showPages then moves to another one, so the
  // figure has to be drawn again even if the caller did not ask for it.
  bool isOtherTable = object().get<Pager>()->pages() != pages();
  if (isOtherTable) showPages(page());
  GearPanel::Refresh(isModel || isOtherTable);
  if (m_objectVIP) showVIP();
}

// Nobody pays for levels that he gets with the next VIP level.
void GearPage::showVIP() {
  // Without a thing this is false, so both objects are hidden and the buttons are left alone.
  bool isGift = thing() && VIPManager::instance->willBring(*thing());
  m_objectVIP->setActive(isGift);
  m_objectUnlockVIP->setActive(isGift && thing()->isGet());
  if (!isGift) return;
  for (const auto& button : object().getAllBelow<GearButton>())
    if (button->reason != DealReason::Unlock) button->object().setActive(false);
}

void GearPage::takePlace() {
  UIManager& panels = *UIManager::instance;
  if (!m_model) UIModelShow::Show();
  Ref<Object> below = panels.GetTopPanel(1);
  m_opener = below ? panels.nameOf(*below) : "";
  // The stage itself may be what lies underneath. It is no opener, so the name is cleared and
  // OnClose goes to UIMain.
  if (m_opener == UIModelShow::Name) m_opener.clear();
  if (!m_opener.empty()) panels.HidePanel(m_opener);
}

void GearPage::showModel(const std::shared_ptr<Item>& item) {
  m_model ? GearPanel::showModel(item) : UIModelShow::instance->init(item, nullptr, false);
}

void GearPage::celebrate() {
  if (m_model) return GearPanel::celebrate();
  UIModelShow::instance->PlayRoleUpgradeEffect();
  UIModelShow::instance->playUpgradeAnimation();
}

// The stage goes first, behind the page: otherwise its picture would fade in front of whoever stands there next.
void GearPage::OnClose() {
  if (!m_model) UIModelShow::Hide();
  GearPanel::OnClose();
  // UIMain has its own call because it is told which role to go on with; other panels are shown by
  // name alone.
  if (m_opener.empty() || m_opener == UIMain::Name)
    UIMain::Show(false, true, roleShown(), true);
  else
    UIManager::instance->ShowPanel(m_opener);
}
