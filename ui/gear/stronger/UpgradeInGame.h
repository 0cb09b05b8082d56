// Offers to make something stronger during a run. So far there is no such panel, and nothing opens.
#pragma once

#include <memory>

struct IPayData;

struct UpgradeInGame {
  static void Show(const std::shared_ptr<IPayData>& /*payData*/, bool /*isGuid*/) {}
};
