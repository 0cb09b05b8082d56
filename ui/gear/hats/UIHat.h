// The hats, a page for each.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/gear/hats/HatManager.h"
#include "ui/gear/panels/WornPage.h"

// Connects the general WornPage to the hats: paging, buying and wearing stay in the base, which
// gets its manager, pages and records from the overrides here.
class UIHat final : public WornPage {
 public:
  static const Class description;
  static inline Singleton<UIHat> instance;
  static constexpr const char* Name = "UIHat";

  static void Show();
  static void Show(int index);  // turns to that hat

  IManager& manager() const override { return *HatManager::instance; }
  std::vector<int> wornPages() const override { return HatManager::instance->pages(); }
  // The page number is used directly as the hat's index.
  std::shared_ptr<WornRecord> wornOn(int page) const override {
    return HatManager::instance->getHatConfigByIndex(page);
  }

  void buy(const Thing& thing, DealReason reason) override;
  void OnClose() override;

  void onCreated() override;
};
