// What the OPPO store sells, with a list for each country. The editor checks the lists against each other.
#pragma once

#include "engine/scene/Component.h"
#include "engine/storage/Json.h"
#include "services/stores/ChargeGroup.h"

class QD_OppoChargeConfig final : public Component {
 public:
  static const Class description;
  static Ref<QD_OppoChargeConfig> Instance();

  std::vector<QDChargeConfigGroup> groups;

  // A country without a list has that of "TW".
  static std::optional<QD_ChargeItem> findByChargeIndex(const std::string& country, int index);
  bool isValidCountry(std::string code) const;

  void resetNames();
  void validCharges();  // each country against the one before it
  void validToQD();     // each country against `VkxPayConfig`
  void saveToLocal();   // as "oppo_charge.json"
  static Json readDatas(const QDChargeConfigGroup& group);

  QD_OppoChargeConfig();
  void onCreated() override;

 private:
  const QDChargeConfigGroup* groupOf(std::string_view code) const;
};
