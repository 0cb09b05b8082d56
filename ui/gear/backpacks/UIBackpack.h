// The backpacks, a page for each. It opens on one that the player lacks.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/panels/WornPage.h"

class UIBackpack final : public WornPage {
 public:
  static const Class description;
  static inline Singleton<UIBackpack> instance;
  static constexpr const char* Name = "UIBackpack";

  static void Show();
  static void Show(int index);  // turns to that backpack

  IManager& manager() const override { return *BackpackManager::instance; }
  std::vector<int> wornPages() const override { return BackpackManager::instance->pages(); }
  std::shared_ptr<WornRecord> wornOn(int page) const override {
    return BackpackManager::instance->getBackpackConfigByIndex(page);
  }
  int firstPage() const override;
  void buy(const Thing& thing, DealReason reason) override;

  void OnClickVIPLOG();

  void onCreated() override;
};
