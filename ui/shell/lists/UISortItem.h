// On a child of an `AutoSort`: the others close up when it is hidden, and make room when it is shown again.
#pragma once

#include "ui/shell/lists/AutoSort.h"

class UISortItem : public Component {
 public:
  static const Class description;

  void onCreated() override;
  void onEnabled() override { sortAll(); }
  void onDisabled() override { sortAll(); }

 private:
  void sortAll();

  Ref<AutoSort> sort;
};
