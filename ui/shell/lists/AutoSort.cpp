/*
 * Lines up the children of a list from a fixed anchor. onCreated records them once, in their order
 * along the direction, and takes the place of the first as the anchor. Each Sort walks this record
 * and gives the next slot to every child that is switched on, so hidden ones leave no gap.
 */
#include "ui/shell/lists/AutoSort.h"

#include "engine/scene/Class.h"

const Class AutoSort::description =
    Class::of<AutoSort>("AutoSort").FIELDS(AutoSort, itemSize, direct).operation("Sort", &AutoSort::Sort);

const Names& names(SortDirect) {
  static const Names table{
      {"TopToBottm", SortDirect::TopToBottm},
      {"BottomToTop", SortDirect::BottomToTop},
      {"LeftToRight", SortDirect::LeftToRight},
      {"RightToLeft", SortDirect::RightToLeft}};
  return table;
}

namespace {

Vec3 wayOf(SortDirect direct) {
  switch (direct) {
    case SortDirect::TopToBottm:
      return -kUp;
    case SortDirect::BottomToTop:
      return kUp;
    case SortDirect::LeftToRight:
      return kRight;
    case SortDirect::RightToLeft:
      return -kRight;
  }
  return kUp;
}

float along(const SortItem& item) {
  return glm::dot(item.obj->localPosition(), wayOf(item.dirct));
}

}  // namespace

int SortItem::CompareTo(const SortItem& item) const {
  return along(*this) < along(item) ? -1 : 1;
}

void AutoSort::onCreated() {
  for (const Ref<Object>& child : object().children()) sorts.push_back({child, direct});
  // Equal places answer 1 both ways, which counts as not less, so the stable sort keeps their
  // order in the tree.
  std::ranges::stable_sort(sorts, [](auto& one, auto& other) { return one.CompareTo(other) < 0; });
  if (!sorts.empty()) anchorPos = sorts.front().obj->localPosition();
}

void AutoSort::Sort() {
  // Rises only for children that are placed: with an itemSize of 160 and the second of three
  // hidden, the third stands 160 from the anchor.
  int slot = 0;
  for (const SortItem& item : sorts)
    if (item.obj && !item.obj->isLeaving() && item.obj->isActiveSelf())
      item.obj->setLocalPosition(anchorPos + wayOf(direct) * float(itemSize * slot++));
}
