// Closes the gaps in a row or column of widgets, all as wide, when some of them are switched off.
//
//   <group><AutoSort itemSize="120" direct="LeftToRight"/> ... </group>
//
// A child with a `UISortItem` lets it do so whenever it is shown or hidden.
#pragma once

#include "engine/base/Names.h"
#include "engine/scene/Object.h"

enum class SortDirect { TopToBottm, BottomToTop, LeftToRight, RightToLeft };
const Names& names(SortDirect);

struct SortItem {
  Ref<Object> obj;
  SortDirect dirct;

  int CompareTo(const SortItem& item) const;  // -1 when this one comes first, otherwise 1
};

class AutoSort : public Component {
 public:
  static const Class description;

  int itemSize = 160;  // from one to the next
  SortDirect direct = SortDirect::BottomToTop;

  void Sort();

  void onCreated() override;
  void onEnabled() override { Sort(); }

 private:
  std::vector<SortItem> sorts;  // those that were there at the beginning
  Vec3 anchorPos{0};            // of the first one
};
