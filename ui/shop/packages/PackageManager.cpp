#include "ui/shop/packages/PackageManager.h"

PackageManager::PackageManager() {
  m_packages.parse = [](PackageConfigUI& package) { package.check(); };
  m_packages.load();
}

std::vector<std::shared_ptr<IPayData>> PackageManager::IData() const {
  return {m_packages.rows().begin(), m_packages.rows().end()};
}
