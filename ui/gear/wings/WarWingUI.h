// The wings of all roles, a page for each role.
#pragma once

#include "ui/gear/panels/RolePage.h"

class WarWingUI final : public RolePage {
 public:
  static const Class description;
  static constexpr const char* Name = "WarWingUI";

  static void Show();

  std::vector<int> pages() const override;
  Thing thingOn(int page) const override;
  int firstPage() const override;
  void Refresh(bool isModel) override;

  // On the preview stage: the role of that `showIndex` shows what he can do with wings.
  static void PlaySmallVideo(int showIndex);

  void onCreated() override;

 protected:
  void showModel(const std::shared_ptr<Item>& item) override;
};
