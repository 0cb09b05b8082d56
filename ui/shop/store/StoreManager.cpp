/*
 * Loads the table of packs and answers questions about its rows. Position and count go through
 * offered(), which may leave the video row out, while the searches by fish, item or confirm icon
 * scan the whole table with first(). A search that finds nothing gives a null row, so callers must
 * test it.
 */
#include "ui/shop/store/StoreManager.h"

#include "core/data/Channels.h"
#include "services/ads/ZLQSDK.h"
#include "ui/shell/ads/Videos.h"

const Record StoreItemModel::description =
    Record::of<StoreItemModel>("StoreItemModel")
        .FIELDS(StoreItemModel, iconName, price, count, itemId, discounts, desc, fish, isConfirm);

std::string StoreItemModel::iconConfirm() const {
  return StoreManager::instance->getStoreConfirmByItemID(itemId);
}

void StoreManager::load() {
  std::string name = GameHelper::IsIOS() ? "shopCfg-vios" : "shopCfg";
  std::vector<Row> rows;
  // The callback takes the name by value because it may run long after load() has returned.
  FileUtil::loadConfig(name, rows, FileUtil::CallBack_Void_S([name](const std::string& updated) {
                         if (updated == name) instance->load();
                       }));
  // An empty read leaves the earlier rows in place, so the store does not go blank.
  if (!rows.empty()) m_listShoreItem = std::move(rows);
}

// Works on a copy of the list, so erasing the video leaves the table whole and it can come back on
// a later call.
std::vector<StoreManager::Row> StoreManager::offered() const {
  auto rows = m_listShoreItem;
  bool hasVideo = GameHelper::IsIOS() || ZLQSDK::checkCanDisplayVideoEnter(int(DomobVideoPosType::商城));
  if (!hasVideo) std::erase_if(rows, [](const Row& row) { return row->isVideo(); });
  return rows;
}

template <class Test>
StoreManager::Row StoreManager::first(Test test) const {
  auto row = std::ranges::find_if(m_listShoreItem, test);
  return row == m_listShoreItem.end() ? nullptr : *row;
}

StoreManager::Row StoreManager::getStoreItemByIndex(int index) const {
  auto rows = offered();
  return index < 1 || index > int(rows.size()) ? nullptr : rows[index - 1];
}
StoreManager::Row StoreManager::getStoreItemByFish() const {
  return first([](const Row& row) { return row->fish; });
}
StoreManager::Row StoreManager::getStoreItemByItemIDCount(int itemID, int count) const {
  return first([=](const Row& row) { return row->itemId == itemID && row->count == count; });
}
std::string StoreManager::getStoreConfirmByItemID(int itemID) const {
  auto row = first([=](const Row& row) { return row->isConfirm && row->itemId == itemID; });
  return row ? row->iconName : "";
}

// The index drops only at rows that are not the video. With video, A, B, packAt(2) passes the
// video, counts 2 to 1 at A and 1 to 0 at B, and returns B. An index below 1 never meets 0 and
// gives null.
StoreManager::Row StoreManager::packAt(int index) const {
  return first([&](const Row& row) { return !row->isVideo() && --index == 0; });
}
