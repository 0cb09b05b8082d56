// A list in which a short drag counts as a tap.
#pragma once

#include "engine/ui/ScrollView.h"

class ScrollViewCustom final : public ScrollView {
 public:
  static const Class description;

  void onBeginDrag(const Pointer& pointer) override;
  void onEndDrag(const Pointer& pointer) override;

 private:
  Vec2 startPos{0};
};
