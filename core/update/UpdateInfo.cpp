/*
 * Describes the records of the update list and merges a newer list into the stored one. The new
 * list decides which files there are to install, while the old one knows what this device has.
 */
#include "core/update/UpdateInfo.h"

const Record UpdateItem::description =
    Record::of<UpdateItem>("UpdateItem")
        .FIELDS(UpdateItem, fileName, id, url, version, localVer, downloadVer, type);

const Record UpdeteGroup::description =
    Record::of<UpdeteGroup>("UpdeteGroup").FIELDS(UpdeteGroup, groupId, groupIds);

const Record UpdateInfo::description =
    Record::of<UpdateInfo>("UpdateInfo").FIELDS(UpdateInfo, url, version, items, groups);

namespace {

using Items = std::vector<std::shared_ptr<UpdateItem>>;

template <class T>
std::shared_ptr<UpdateItem> find(const Items& items, T UpdateItem::*field, const T& value) {
  auto found = std::find_if(items.begin(), items.end(), [&](auto& item) { return (*item).*field == value; });
  return found == items.end() ? nullptr : *found;
}

}  // namespace

void UpdateInfo::merge(const UpdateInfo& newer) {
  if (items.empty()) version = newer.version;
  groups = newer.groups;

  Items before = std::exchange(items, {});
  for (const auto& item : newer.items) {
    auto known = find(before, &UpdateItem::fileName, item->fileName);
    auto merged = std::make_shared<UpdateItem>(*item);
    // If the device has localVer 3 and downloadVer 4 and the new list names version 5, the item
    // keeps 3 and 4 and so still differs from 5. A negative localVer in the new list stays and
    // withdraws the file; a file that was withdrawn before and is offered again starts from 0.
    merged->downloadVer = known ? known->downloadVer : 0;
    if (item->localVer >= 0) merged->localVer = known ? std::max(0, known->localVer) : 0;
    items.push_back(merged);
  }
  // Files that the new list leaves out stay, unless another file has their number now.
  for (const auto& item : before)
    if (!find(items, &UpdateItem::fileName, item->fileName) && !find(items, &UpdateItem::id, item->id))
      items.push_back(item);
}
