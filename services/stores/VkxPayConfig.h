// What the game sells by the billing of app stores, and under which name and price in the store that it is built for. The payments
// of the game do not ask it.
#pragma once

#include <map>

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "services/stores/ChargeGroup.h"

class VkxPayConfig final : public Component {
 public:
  static const Class description;

  struct PayItem {
    static const Record description;

    int chargeId = 0;
    bool isMonthly = false;
    std::string displayName, qdName;
    float qdPrice = 0;
    std::string miName;
    float miPrice = 0;
    std::string iosName;
    float iosPrice = 0;
  };

  static Ref<VkxPayConfig> getInstance();

  std::string tag;  // of the file of `writeToLocal`
  std::vector<PayItem> QDPayItems;
  EnumChargeType mChargeType = EnumChargeType::GooglePlay;  // the store

  void doInit();  // to be called after a change of `QDPayItems`
  void AddDynamicCharge(const PayItem* item);

  std::optional<QD_ChargeItem> GetPayItem(int chargeIndex) const;
  int GetChargeIndexByProductId(const std::string& productId) const;  // -1 when there is none
  bool HasChargeConfig(int chargeIndex) const;
  std::vector<int> getAllChargeIds() const;
  std::vector<std::string> getAllCharges(bool isMonth) const;  // names, as the store lists them
  std::vector<std::string> getAllNormalCharges() const { return ownCharges(false); }
  std::vector<std::string> getAllMonthCharges() const { return ownCharges(true); }

  void writeToLocal();
  void loadFromConfig();

  void onCreated() override;

 private:
  std::optional<QD_ChargeItem> ownItem(int chargeIndex) const;
  std::vector<std::string> ownCharges(bool isMonth) const;
  std::optional<std::string> file() const;

  static inline Singleton<VkxPayConfig> Instance;
  std::map<int, PayItem> payIndexMaps;  // by `chargeId`
};
