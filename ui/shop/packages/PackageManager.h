// All bundles that the player can buy.
#pragma once

#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"
#include "ui/shop/packages/PackageConfigUI.h"

class PackageManager : public IManager {
 public:
  static inline Lazy<PackageManager> instance;
  PackageManager();

  std::shared_ptr<PackageConfigUI> getPackage(int itemID) const { return m_packages.find(itemID); }
  bool isLacking(int itemID) const;  // false also when an update has taken it away

  // Offers one that the player lacks. Those that are bought for a trifle do not open.
  void ShowRandom() const;

  std::vector<std::shared_ptr<IPayData>> IData() const override;
  std::shared_ptr<IPayData> find(int itemID) const override { return getPackage(itemID); }

  // Nobody carries a package.
  int ICurrentID() const override { return -1; }
  void setICurrentID(int) override {}
  std::vector<int> ICurrentIDs() const override { return {}; }
  void setICurrentIDs(std::vector<int>) override {}

 private:
  ConfigTable<PackageConfigUI> m_packages{"PackageAttr", &PackageConfigUI::itemID};
};
