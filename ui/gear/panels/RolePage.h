// A screen with a page for each role, such as that of wings. Beside the thing stands the offer of all wings at once.
#pragma once

#include "ui/gear/panels/GearPage.h"

class RolePage : public GearPage {
 public:
  static const Class description;

  std::string iconOf(int page) const override;  // his portrait
  int roleShown() const override { return page(); }
  void Refresh(bool isModel) override;

  void OnClickWingPackage();

  Ref<Object> wingMove;  // offers the package
};
