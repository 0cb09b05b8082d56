// The golden armour of all roles, a page for each role.
#pragma once

#include "ui/gear/panels/RolePage.h"

class GoldenSkinUI final : public RolePage {
 public:
  static const Class description;
  static constexpr const char* Name = "GoldenSkinUI";

  static void Show();

  std::vector<int> pages() const override;
  Thing thingOn(int page) const override;
  int firstPage() const override;
  void Refresh(bool isModel) override;

 private:
  void showOnPreview() const;
};
