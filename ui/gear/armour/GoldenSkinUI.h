// The golden armour of all roles, a page for each role.
#pragma once

#include "ui/gear/panels/GearPage.h"

class GoldenSkinUI final : public GearPage {
 public:
  static const Class description;
  static constexpr const char* Name = "GoldenSkinUI";

  static void Show();

  std::vector<int> pages() const override;
  Thing thingOn(int page) const override;
  int firstPage() const override;
  std::string iconOf(int page) const override;
  int roleShown() const override { return page(); }
  void Refresh(bool isModel) override;

 private:
  void showOnPreview() const;
};
