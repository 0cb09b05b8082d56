/*
 * Shows the packs page by page in a grid of reused cells. The page index is the only paging state:
 * opening resets it, the arrows turn it, and Refresh() draws cells, dots and arrows from it.
 * Changes to the table, to upgrades and to package counts lead to the same Refresh().
 */
#include "ui/shop/store/StoreUI.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/TableUpdateEvent.h"
#include "core/items/ItemManager.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/widgets/Cells.h"
#include "ui/shop/store/StoreItemUI.h"
#include "ui/shop/store/StoreManager.h"

const Class StoreUI::description =
    Class::of<StoreUI, IptvPanel>("StoreUI")
        .FIELDS(StoreUI, m_listStoreItem, m_width, m_height, m_positonPoint, m_listObjectLeftRight)
        .OPERATIONS(StoreUI, OnClickPrevious, OnClickNext);

namespace {

constexpr int kAboveAll = 5000;

}  // namespace

// init() has to follow ShowPanel(), since onEnabled() calls init() with an empty callback and
// would wipe out this one.
void StoreUI::Show(const CallBack_Void& callBack) {
  UIManager::instance->ShowPanel(c_name, UIManager::instance->GetTopPanelZ() + kAboveAll);
  instance->init(callBack);
}

// Buttons that only know its name open it, too.
void StoreUI::onEnabled() {
  IptvPanel::onEnabled();
  GameEventDispatcher::listen<TableUpdateEvent>(*this, &StoreUI::Refresh);
  GameEventDispatcher::listen<ItemUpgradeEvent>(*this, &StoreUI::onUpgraded);
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &StoreUI::onCountChanged);
  init({});
}

void StoreUI::init(const CallBack_Void& callBack) {
  m_index = 0;
  s_callBack = callBack;
  Refresh();
}

void StoreUI::OnClose() {
  UIManager::instance->HidePanel(c_name);
  s_callBack.fire();
}

// --- pages

int StoreUI::getCount() {
  return StoreManager::instance->getCount();
}
// Rounds up: 13 packs at 6 a page give (13 + 5) / 6 = 3 pages, 12 give 2, and none give 0. The
// layout must keep both sides of the page above zero.
int StoreUI::getCountPosition() const {
  return (getCount() + pageSize() - 1) / pageSize();
}

// Wraps at both ends. Adding count keeps the sum from going negative: back from page 0 of 3 is (0
// - 1 + 3) % 3 = 2. The lower limit of 1 avoids a division by zero in an empty store.
void StoreUI::turn(int pages) {
  int count = std::max(getCountPosition(), 1);
  m_index = (m_index + pages + count) % count;
  Refresh();
}

void StoreUI::Refresh() {
  int pages = getCountPosition();
  m_index = std::clamp(m_index, 0, std::max(pages - 1, 0));  // a video may have gone
  int first = m_index * pageSize();
  // The last page may be partly filled: with 13 packs and 6 a page, page 2 starts at 12 and shows
  // 1.
  int shown = std::min(getCount() - first, pageSize());
  // Must come before the loop, as the layout brings only the first cell and the loop needs one for
  // each pack shown.
  showCells(m_listStoreItem, shown);
  for (int i = 0; i < shown; ++i)
    m_listStoreItem[i]->BindItem(StoreManager::instance->getStoreItemByIndex(first + i + 1));
  m_positonPoint->init(m_index, pages);
  for (const Ref<Object>& arrow : m_listObjectLeftRight) arrow->setActive(pages > 1);
}

// --- what was bought

void StoreUI::onUpgraded(const ItemUpgradeEvent&) {
  // A panel that is not open can skip this, because onEnabled() draws it afresh.
  if (GameHelper::isOnEnable(*this)) Refresh();
}
void StoreUI::onCountChanged(const ItemCountChangeEvent& event) {
  if (ItemManager::instance->GetItem(event.itemId)->tag == TagString::Package &&
      GameHelper::isOnEnable(*this))
    Refresh();
}
